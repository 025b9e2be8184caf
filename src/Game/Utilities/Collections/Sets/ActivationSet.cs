namespace Fivelane.Game;

/// <summary>
/// A fixed group of items, each active or not; all start inactive. Two lists in the order of switching answer all questions
/// without a search. Where items are equal, the first one is switched.
/// </summary>
public class ActivationSet<T>
{
    readonly T[] items;
    readonly bool[] activeFlags;

    public ActivationSet(T[]? items)
    {
        this.items = [.. items ?? []];
        activeFlags = new bool[Count];
        ActiveList = new(Count);
        InactiveList = new(this.items);
    }

    protected BoundedList<T> ActiveList { get; }
    protected BoundedList<T> InactiveList { get; }

    public int Count => items.Length;
    public bool HasSlots => Count > 0;
    public bool LacksSlots => !HasSlots;

    /// <summary>The items were cleared for good. A set made of nothing is not empty in this sense.</summary>
    public bool IsEmpty { get; private set; }
    public bool HasItems => !IsEmpty;

    public bool HasIndex(int index) => HasItems && MathUtils.IsValidIndex(index, Count);
    public bool LacksIndex(int index) => !HasIndex(index);
    public bool Contains(T item) => Contains(item, out _);
    public bool Contains(T item, out int index) => (index = IsEmpty ? -1 : Array.IndexOf(items, item)) >= 0;
    public bool Lacks(T item) => !Contains(item);
    public bool Lacks(T item, out int index) => !Contains(item, out index);

    public int ActiveCount => ActiveList.Count;
    public bool AnyActive => ActiveList.HasItems;
    public bool NoneActive => ActiveList.IsEmpty;
    public bool AllActive => ActiveList.IsFull;
    public T[]? ActiveItems => ActiveList.ToArray();
    public T? GetRandomActive() => ActiveList.GetRandom();
    public bool TryGetRandomActive(out T? item) => ActiveList.TryGetRandom(out item);

    public int InactiveCount => InactiveList.Count;
    public bool AnyInactive => InactiveList.HasItems;
    public bool NoneInactive => InactiveList.IsEmpty;
    public bool AllInactive => InactiveList.IsFull;
    public T[]? InactiveItems => InactiveList.ToArray();
    public T? GetRandomInactive() => InactiveList.GetRandom();
    public bool TryGetRandomInactive(out T? item) => InactiveList.TryGetRandom(out item);

    /// <summary>Answers whether anything changed.</summary>
    public bool Activate(T item) => SetActive(item, true);

    /// <inheritdoc cref="Activate"/>
    public bool Deactivate(T item) => SetActive(item, false);

    /// <summary>Makes every item inactive again.</summary>
    public void ClearItems()
    {
        ActiveList.ClearItems();
        InactiveList.ClearItems();
        Array.Clear(activeFlags);
        if (HasItems) Array.ForEach(items, i => InactiveList.Add(i));
        OnItemsCleared();
    }

    /// <summary>Lets go of the items; nothing is found from then on.</summary>
    public void Clear()
    {
        if (LacksSlots) return;
        Array.Clear(items);
        IsEmpty = true;
        ClearItems();
    }

    public override string ToString()
    {
        if (IsEmpty) return "Null";
        string text = AnyActive ? $"Active: {ActiveList}" : "";
        return ExtendText(AnyInactive ? ValueText.JoinTwo(text, $"Inactive: {InactiveList}") : text);
    }

    public string ToString(bool showFlags) => showFlags ? $"{this}\n  {ValueText.Join(activeFlags)}" : ToString();

    /// <summary>The list an item belongs to by its flag.</summary>
    protected BoundedList<T> ListOf(int index) => activeFlags[index] ? ActiveList : InactiveList;

    protected virtual string ExtendText(string text) => text;
    protected virtual void OnItemsCleared() { }

    /// <summary>An item that a subclass keeps elsewhere changes its flag, but no list.</summary>
    protected virtual bool IsHeldBack(int index) => false;

    bool SetActive(T item, bool active)
    {
        if (Lacks(item, out int index) || activeFlags[index] == active) return false;
        if (!IsHeldBack(index)) ListOf(index).Remove(item);
        activeFlags[index] = active;
        if (!IsHeldBack(index)) ListOf(index).Add(items[index]);
        return true;
    }
}

/// <summary>All whole numbers of a range. Mind the order: the last one comes first.</summary>
public sealed class IntRangeActivationSet(int last, int first) : ActivationSet<int>(ArrayUtils.IntRangeArray(last, first));
