namespace Fivelane.Game;

/// <summary>Holds at most so many items and refuses more. Nothing is logged: the answers tell.</summary>
public sealed class BoundedList<T>(int capacity)
{
    List<T>? items;
    T[]? snapshot;

    public BoundedList(T[] items) : this(items.Length, items) { }

    /// <summary>Items that don't fit are left out.</summary>
    public BoundedList(int capacity, T[] items) : this(capacity)
    {
        foreach (var item in items) Add(item);
    }

    public int Capacity { get; } = capacity;
    public int Count => items?.Count ?? 0;
    public bool IsEmpty => Count == 0;
    public bool HasItems => Count > 0;
    /// <summary>Never so without a capacity: "all of none" is not wanted anywhere.</summary>
    public bool IsFull => Capacity > 0 && Count == Capacity;
    public bool HasRoom => !IsFull;

    public bool Add(T value)
    {
        if (Count >= Capacity) return false;
        (items ??= new(Capacity)).Add(value);
        snapshot = null;
        return true;
    }

    public bool AddUnique(T value) => Lacks(value) && Add(value);

    /// <summary>The first equal item.</summary>
    public bool Remove(T value)
    {
        bool removed = items?.Remove(value) ?? false;
        if (removed) snapshot = null;
        return removed;
    }

    public bool Contains(T value) => Contains(value, out _);
    public bool Contains(T value, out int index) => (index = items?.IndexOf(value) ?? -1) >= 0;
    public bool Lacks(T value) => !Contains(value);
    public bool Lacks(T value, out int index) => !Contains(value, out index);

    public T? GetRandom() => TryGetRandom(out var item) ? item : default;
    public bool LacksRandom(out T? item) => !TryGetRandom(out item);

    public bool TryGetRandom(out T? item)
    {
        item = IsEmpty ? default : items![RandomUtils.Index(Count)];
        return HasItems;
    }

    /// <summary>A copy that never changes, the same one until the list does; null when there is nothing.</summary>
    public T[]? ToArray() => IsEmpty ? null : snapshot ??= [.. items!];

    /// <summary>Keeps the room for the next items.</summary>
    public void ClearItems()
    {
        items?.Clear();
        snapshot = null;
    }

    public void Clear() => items = null;

    public override string ToString() => IsEmpty ? "Null" : items!.Select(ValueText.Of).Aggregate("", ValueText.JoinTwo);
}
