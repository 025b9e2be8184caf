using System.Diagnostics.CodeAnalysis;

namespace Fivelane.Game;

/// <summary>
/// A short stored list of numbers: their count lies under the key and each one under "key[index]". It is sorted at every change
/// if told so, or keeps only the newest if it has a largest size. A list that nothing was ever put into holds no array at all.
/// Negative indices count from the end.
/// </summary>
public abstract class PersistantList<T> : PersistantValue where T : struct, INumber<T>
{
    readonly bool autoSorted;
    readonly int? maximumSize;
    readonly List<string> elementKeys = [];
    T[]? items;

    protected PersistantList(string key, string name, string owner, bool autoSorted, int? maximumSize) : base(key, name, owner)
    {
        (this.autoSorted, this.maximumSize) = (autoSorted, maximumSize);
        if (autoSorted && maximumSize is not null)
            EngineLog.Error("PSPL: ERROR: Attempt to create an auto-sorted Persistant List WITH a maximum size - "
                + "these two functions are incompatible.  Check logic that allowed the creation of this invalid listtype");
    }

    /// <summary>Number of items; 0 before the list was first used.</summary>
    public int Count => items?.Length ?? 0;

    /// <summary>Nothing was ever stored, or all was cleared.</summary>
    [MemberNotNullWhen(false, nameof(items))]
    public bool IsEmpty => GetAll() is null;

    [MemberNotNullWhen(true, nameof(items))]
    public bool HasItems => !IsEmpty;

    public T this[int index] { get => Get(index); set => SetAt(index, value); }

    /// <summary>The item, or the kind's "none" for an index outside.</summary>
    public T Get(int index) => Get(index, out _);

    public T Get(int index, out bool found)
    {
        found = TryFindPlace(ref index);
        return found ? items![index] : InvalidValue;
    }

    public T GetLast() => Get(-1);

    /// <summary>The live array, not a copy.</summary>
    public T[]? GetAll()
    {
        EnsureLoaded();
        return items;
    }

    /// <summary>Replaces the contents; the same ones are written again only by force.</summary>
    public void SetAll(T[]? values, bool force = false)
    {
        EnsureLoaded();
        if (values is null || !force && values.AsSpan().SequenceEqual(items)) return;
        items = [.. values];
        OnChanged();
    }

    public void SetAt(int index, T value) => TrySetAt(index, value);

    /// <summary>False for an index outside.</summary>
    public bool TrySetAt(int index, T value)
    {
        if (!TryFindPlace(ref index)) return false;
        if (items![index] == value) return true;
        items[index] = value;
        OnChanged();
        return true;
    }

    /// <summary>Adds to an item and answers its new value.</summary>
    public T Increment(int index) => Increment(index, T.One);

    public T Increment(int index, T amount)
    {
        TryIncrement(index, amount, out var value);
        return value;
    }

    public bool TryIncrement(int index, T amount, out T value)
    {
        bool found = TryFindPlace(ref index);
        value = found ? items![index] += amount : InvalidValue;
        if (found) OnChanged();
        else Log.Message("!4: " + index);
        return found;
    }

    public void Add(T value)
    {
        var old = GetAll() ?? [];
        int surplus = maximumSize is { } most ? Math.Max(0, old.Length + 1 - most) : 0;
        SetAll([.. old.AsSpan(Math.Min(surplus, old.Length)), value]);
    }

    /// <summary>Answers whether it was added.</summary>
    public bool TryAddUnique(T value)
    {
        if (Contains(value)) return false;
        Add(value);
        return true;
    }

    /// <summary>Answers whether it was there, and where; otherwise it is added now.</summary>
    public bool FindOrAdd(T value, out int index)
    {
        bool isKnown = IndexOf(value, out index);
        if (!isKnown) Add(value);
        return isKnown;
    }

    public bool Contains(T value) => IndexOf(value, out _);

    public bool IndexOf(T value, out int index)
    {
        index = HasItems ? Array.IndexOf(items, value) : -1;
        return index >= 0;
    }

    public void Sort(bool ascending = true)
    {
        if (IsEmpty || items.Length < 2) return;
        Arrange(ascending);
        Store();
    }

    /// <summary>Takes the list out of the preferences.</summary>
    public void Clear()
    {
        if (IsEmpty) return;
        for (int i = 0; i < items.Length; i++) PrefsGate.DeleteKey(ElementKey(i));
        PrefsGate.DeleteKey(Key);
        items = null;
    }

    public T Total()
    {
        var total = T.Zero;
        foreach (var item in GetAll() ?? []) total += item;
        return total;
    }

    public float Average() => GetAll() is { Length: > 0 } all ? float.CreateTruncating(Total()) / all.Length : 0;
    public int AverageAsInt() => (int)Average();

    public override string ToString() => IsEmpty ? "Null" : items.Length == 0 ? "Empty" : ValueText.Join(items);

    /// <summary>What stands for an item that is not there.</summary>
    protected abstract T InvalidValue { get; }
    protected abstract T Read(string key);
    protected abstract void Write(string key, T value);

    protected sealed override void WriteToStore()
    {
        if (items is null) return;
        for (int i = 0; i < items.Length; i++) Write(ElementKey(i), items[i]);
        PrefsGate.SetInt(Key, items.Length);
    }

    protected sealed override bool LoadFromStore()
    {
        if (!PrefsGate.HasKey(Key)) return false;
        // The count may have been edited: what counts is what is there.
        int count = PrefsGate.GetInt(Key);
        var stored = new List<T>();
        while (stored.Count < count && PrefsGate.HasKey(ElementKey(stored.Count))) stored.Add(Read(ElementKey(stored.Count)));
        if (stored.Count > 0) items = [.. stored];
        return true;
    }

    string ElementKey(int index)
    {
        for (int i = elementKeys.Count; i <= index; i++) elementKeys.Add($"{Key}[{i}]");
        return elementKeys[index];
    }

    bool TryFindPlace(ref int index)
    {
        if (IsEmpty) return false;
        if (index < 0) index += items.Length;
        return MathUtils.IsValidIndex(index, items.Length);
    }

    void Arrange(bool ascending)
    {
        Array.Sort(items!);
        if (!ascending) Array.Reverse(items!);
    }

    void OnChanged()
    {
        if (autoSorted) Arrange(true);
        Store();
    }
}

/// <summary>-1 stands for an item that is not there.</summary>
public sealed class IntList(string key, string name = "", string owner = "", bool autoSorted = false, int? maximumSize = null)
    : PersistantList<int>(key, name, owner, autoSorted, maximumSize)
{
    protected override int InvalidValue => -1;
    protected override int Read(string key) => PrefsGate.GetInt(key);
    protected override void Write(string key, int value) => PrefsGate.SetInt(key, value);
}
