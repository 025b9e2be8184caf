namespace Fivelane.Game;

/// <summary>
/// Items in an array that never stops the program: a bad index is logged and reads as the default value. The array is made
/// at first use, grows by exactly one slot, never shrinks and is dropped whole with the last item; who knows the final
/// number passes it at creation. Subclasses keep their own state in step through the hooks.
/// </summary>
/// <remarks>
/// A concrete class sets its own fields first and calls <see cref="Initialise(int, T[], bool, string, string)"/> last in its
/// constructor, since the hooks run during it.
/// </remarks>
public abstract partial class SmartCollectionBase<T>
{
    protected const int DefaultSize = 1;

    /// <summary>What an access was meant to do when it failed.</summary>
    protected enum Function { Get, GetKey, Set, SetKey, Insert }

    protected T[]? items;

    protected string Code { get; private set; } = "";
    protected string DisplayName { get; private set; } = "";

    /// <summary>Every slot of a new array counts as stored. It may still grow.</summary>
    protected bool IsFixedSize { get; private set; }

    /// <summary>Occupied slots, always the first ones.</summary>
    protected int StoredCount { get; private set; }

    /// <summary>The length of the next array that is made; it outlives clearing.</summary>
    protected int RequestedSize { get; private set; }

    protected int ArrayLength => items?.Length ?? 0;
    protected bool IsNull => items is null;

    /// <summary>The live array, no copy: there may be free slots at its end. Null before anything was stored.</summary>
    public T[]? Items => items;

    /// <summary>Number of positions that can be read.</summary>
    public virtual int Count => StoredCount;
    public int LastIndex => StoredCount - 1;
    public bool IsEmpty => StoredCount == 0;
    public bool HasItems => StoredCount > 0;
    public bool IsFull => items is not null && StoredCount == items.Length;
    public bool HasRoom => !IsFull;

    public T First => items is [var first, ..] ? first : default!;
    public T Last => HasItems ? items![LastIndex] : default!;

    /// <summary>An index outside reads as the default value and is not written; either is logged.</summary>
    public T this[int index]
    {
        get => GetChecked(index);
        set => SetChecked(index, value);
    }

    protected void Initialise(bool isFixedSize, string code, string displayName) => Initialise(DefaultSize, null, isFixedSize, code, displayName);
    protected void Initialise(int size, bool isFixedSize, string code, string displayName) => Initialise(size, null, isFixedSize, code, displayName);
    protected void Initialise(T[] source, bool isFixedSize, string code, string displayName) =>
        Initialise(DefaultSize, source, isFixedSize, code, displayName);

    protected void Initialise(int size, T[]? source, bool isFixedSize, string code, string displayName)
    {
        (Code, DisplayName, IsFixedSize) = (code, displayName, isFixedSize);
        Reset(false);
        RequestedSize = Math.Max(size, source?.Length ?? size);
        if (source is not null) Allocate(source);
        else if (isFixedSize) Allocate();
    }

    protected void EnsureAllocated()
    {
        if (items is null) Allocate();
    }

    void Allocate()
    {
        RequestedSize = Math.Max(RequestedSize, 1);
        Allocate(null);
    }

    void Allocate(T[]? source)
    {
        items = new T[RequestedSize];
        source?.CopyTo(items, 0);
        StoredCount = IsFixedSize ? RequestedSize : source?.Length ?? 0;
        OnAllocated(source);
    }

    protected T GetChecked(int index)
    {
        EnsureAllocated();
        MapIndex(ref index, false);
        if (IsValidIndex(index)) return items![index];
        Log.Message(ErrorString(index, Function.Get));
        return default!;
    }

    protected void SetChecked(int index, T value)
    {
        EnsureAllocated();
        MapIndex(ref index, true);
        if (!IsValidIndex(index))
        {
            Log.Message(ErrorString(index, Function.Set, value));
            return;
        }
        OnSetting(index, value);
        items![index] = value;
        OnSet(index, value);
    }

    protected bool IsValidIndex(int index) => (uint)index < (uint)StoredCount;

    /// <summary>Drops the array for good.</summary>
    public void Clear() => Reset(true);

    /// <summary>Drops the array like <see cref="Clear"/>, but subclasses that keep a copy elsewhere keep it.</summary>
    public void SoftClear() => Reset(false);

    protected void Reset(bool hard)
    {
        OnClearing(hard);
        items = null;
        StoredCount = 0;
        OnCleared(hard);
    }

    // Hooks, in the order in which they may run. All indexes are slots.

    /// <summary>A new array is in place; the source is null when it holds only default values.</summary>
    protected virtual void OnAllocated(T[]? source) { }
    protected virtual void OnClearing(bool hard) { }
    protected virtual void OnCleared(bool hard) { }
    protected virtual void OnSetting(int index, T value) { }
    protected virtual void OnSet(int index, T value) { }

    /// <summary>Turns a position that was asked for into the slot that holds it.</summary>
    protected virtual void MapIndex(ref int index, bool toWrite) { }
    protected virtual void OnAdded(int index, bool appended) { }

    /// <summary>The array became one slot longer, at the position or else at its end; the count has not risen yet.</summary>
    protected virtual void OnGrown(int? position) { }

    /// <summary>The array is gone by then if nothing is left.</summary>
    protected virtual void OnRemoved(int start, int count) { }

    /// <summary>Asked when every slot is taken. Who refuses must have moved all items one slot down, over the oldest.</summary>
    protected virtual bool CanGrow() => true;
}
