namespace Fivelane.Game;

/// <summary>Lets everybody add and insert.</summary>
public abstract class ResizableCollection<T> : SmartCollectionBase<T>
{
    /// <summary>Answers the index of the new item.</summary>
    public int Add(T value) => AddItem(value);
    public void AddIfAbsent(T value) => AddUnique(value);

    /// <summary>Only before an item that is there; to append, add.</summary>
    public void Insert(int index, T value) => InsertAt(index, value);
}
