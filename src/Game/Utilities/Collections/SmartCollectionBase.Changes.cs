namespace Fivelane.Game;

public abstract partial class SmartCollectionBase<T>
{
    /// <summary>One more slot counts as stored, with whatever it holds.</summary>
    public void AddSlot() => GrowByOne();

    /// <summary>Every slot holds the value and counts as stored.</summary>
    public void Fill(T value)
    {
        EnsureAllocated();
        Array.Fill(items!, value);
        StoredCount = items!.Length;
    }

    /// <summary>Makes room for one more item; the slot at the position, if one is given, is free for it.</summary>
    protected void GrowByOne(int? position = null)
    {
        EnsureAllocated();
        int length = items!.Length;
        if (StoredCount < length)
        {
            MoveUp(position, StoredCount);
        }
        else if (CanGrow())
        {
            Array.Resize(ref items, length + 1);
            MoveUp(position, length);
            OnGrown(position);
        }
        else
        {
            MoveUp(position, length - 1);
            return;
        }
        StoredCount++;
    }

    // Frees the slot at the position by moving what lies between it and a free slot.
    void MoveUp(int? position, int free)
    {
        if (position is not { } p || p < 0 || p >= free) return;
        Array.Copy(items!, p, items!, p + 1, free - p);
        items![p] = default!;
    }

    protected int AddItem(T value)
    {
        GrowByOne();
        items![LastIndex] = value;
        OnAdded(LastIndex, true);
        return LastIndex;
    }

    protected void AddUnique(T value)
    {
        if (Lacks(value)) AddItem(value);
    }

    /// <summary>Only before an item that is there: the end is refused and logged.</summary>
    protected void InsertAt(int index, T value)
    {
        if (!IsValidIndex(index))
        {
            Log.Message(ErrorString(index, Function.Insert, value));
            return;
        }
        GrowByOne(index);
        items![index] = value;
        OnAdded(index, false);
    }

    /// <summary>The first item equal to the value.</summary>
    public void Remove(T value) => RemoveAt(IndexOf(value));
    public void RemoveAt(int index) => RemoveAt(index, 1);

    public void RemoveAt(int index, int count)
    {
        if (IsValidIndex(index)) RemoveRange(index, count);
    }

    public void RemoveFirst() => RemoveRange(0, 1);
    public void RemoveLast() => RemoveRange(LastIndex, 1);
    public void RemoveFirst(int count) => RemoveEnd(0, count);
    public void RemoveLast(int count) => RemoveEnd(StoredCount - count, count);

    void RemoveEnd(int start, int count)
    {
        if (count < StoredCount) RemoveRange(start, count);
        else if (!IsNull) Reset(true);
    }

    /// <summary>Every item equal to the value, from the last to the first.</summary>
    public void RemoveMatches(T value)
    {
        for (int i = LastIndex; i >= 0; i--)
        {
            if (Same(items![i], value)) RemoveRange(i, 1);
        }
    }

    protected void RemoveRange(int start, int count)
    {
        if (IsNull || count <= 0) return;
        if (start < StoredCount) count = Math.Min(count, StoredCount - start); // a run past the end must not cost the items before it
        if (count < StoredCount)
        {
            Array.Copy(items!, start + count, items!, start, StoredCount - start - count);
            StoredCount -= count;
        }
        else Reset(true);
        OnRemoved(start, count);
    }
}
