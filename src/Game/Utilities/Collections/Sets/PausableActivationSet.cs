namespace Fivelane.Game;

/// <summary>Items can also be paused: then they count neither as active nor as inactive, until they go back to where they belong.</summary>
public class PausableActivationSet<T> : ActivationSet<T>
{
    readonly bool[] pausedFlags;
    readonly BoundedList<T> pausedList;

    public PausableActivationSet(T[]? items) : base(items)
    {
        pausedFlags = new bool[Count];
        pausedList = new(Count);
    }

    public int PausedCount => pausedList.Count;
    public bool AnyPaused => pausedList.HasItems;
    public bool NonePaused => pausedList.IsEmpty;
    public bool AllPaused => pausedList.IsFull;

    /// <summary>Answers whether anything changed.</summary>
    public bool Pause(T item) => SetPaused(item, true);

    /// <inheritdoc cref="Pause"/>
    public bool Unpause(T item) => SetPaused(item, false);

    protected override bool IsHeldBack(int index) => pausedFlags[index];
    protected override string ExtendText(string text) => AnyPaused ? ValueText.JoinTwo(text, $"Paused: {pausedList}") : text;

    protected override void OnItemsCleared()
    {
        pausedList.ClearItems();
        Array.Clear(pausedFlags);
    }

    bool SetPaused(T item, bool paused)
    {
        if (Lacks(item, out int index) || pausedFlags[index] == paused) return false;
        pausedFlags[index] = paused;
        var (from, to) = paused ? (ListOf(index), pausedList) : (pausedList, ListOf(index));
        from.Remove(item);
        to.Add(item);
        return true;
    }
}

/// <summary>All whole numbers of a range. Mind the order: the last one comes first.</summary>
public sealed class IntRangePausableSet(int last, int first) : PausableActivationSet<int>(ArrayUtils.IntRangeArray(last, first));
