namespace Fivelane.Game;

/// <summary>Every item carries a second value, which moves and goes with it. Writing an item sets its second value back to the default.</summary>
public abstract class ParallelCollection<T, TParallel> : SmartCollectionBase<T>
{
    ParallelValueStore<TParallel> store = new(0, false);

    public TParallel GetParallel(int index)
    {
        store.CatchUp(StoredCount);
        return store[index];
    }

    public void SetParallel(int index, TParallel value)
    {
        store.CatchUp(StoredCount);
        store[index] = value;
    }

    public override string ToString() =>
        TryDescribeEmpty(out string? text) ? string.Join(", ", Enumerable.Range(0, Count).Select(ItemToString)) : text!;

    protected string ItemToString(int index) => $"{ValueText.Of(items![index])} : {ValueText.Of(GetParallel(index))}";

    protected override void OnAllocated(T[]? source) => store = new(StoredCount, StoredCount > 0);
    protected override void OnCleared(bool hard) => store.Clear();
    protected override void OnSet(int index, T value) => SetParallel(index, default!);

    protected override void OnAdded(int index, bool appended)
    {
        store.CatchUp(StoredCount - 1);
        if (appended) store.Add(default!);
        else store.Insert(index, default!);
    }

    protected override void OnRemoved(int start, int count)
    {
        if (IsNull) return; // the store went with the items
        store.CatchUp(StoredCount + count);
        store.RemoveAt(start, count);
    }
}

/// <summary>Lets everybody add and insert.</summary>
public abstract class ParallelList<T, TParallel> : ParallelCollection<T, TParallel>
{
    public int Add(T value) => AddItem(value);
    public void AddIfAbsent(T value) => AddUnique(value);
    public void Insert(int index, T value) => InsertAt(index, value);

    public int AddWithParallel(T value, TParallel parallel)
    {
        int index = Add(value);
        SetParallel(index, parallel);
        return index;
    }
}
