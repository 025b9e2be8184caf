namespace Fivelane.Game;

/// <summary>
/// Stores each entry once and lets it answer at as many positions as it weighs. Reading and writing by index go by position;
/// searches by value give entries.
/// </summary>
public abstract class WeightedCollection<T> : SmartCollectionBase<T>
{
    /// <summary>The entry behind every position.</summary>
    protected SmartList<int> Positions { get; } = new();

    public override int Count => Positions.Count;
    public int EntryCount => StoredCount;

    /// <summary>The entries once each, or one for every position.</summary>
    public string Describe(bool raw, string? format = null) => Describe(format, raw);
    public override string ToString(string? format) => Describe(format, false);

    protected void AddPositions(int entry, int count)
    {
        for (int i = 0; i < count; i++) Positions.Add(entry);
    }

    // A position that is not there is logged by the list of positions. It reads as the first entry, but must not change it.
    protected override void MapIndex(ref int index, bool toWrite)
    {
        bool known = MathUtils.IsValidIndex(index, Positions.Count);
        index = Positions[index];
        if (toWrite && !known) index = -1;
    }

    protected override void OnCleared(bool hard) => Positions.Clear();

    protected override void OnAdded(int index, bool appended)
    {
        if (!appended) Renumber(index, 0, 1);
        Positions.Add(index);
    }

    protected override void OnRemoved(int start, int count) => Renumber(start, count, -count);

    // Drops the positions of entries that went, and moves on those of the entries behind them.
    void Renumber(int start, int gone, int shift)
    {
        for (int i = Positions.LastIndex; i >= 0; i--)
        {
            int entry = Positions[i];
            if (entry >= start + gone) Positions[i] = entry + shift;
            else if (entry >= start) Positions.RemoveAt(i);
        }
    }
}
