namespace Fivelane.Game;

/// <summary>Draws entries by weight, and avoids those it gave out last.</summary>
public sealed class WeightedListRandom<T> : WeightedListBase<T>
{
    SmartBuffer<int>? recent;
    int? recentLength;

    public WeightedListRandom() : this(DefaultSize) { }
    public WeightedListRandom(int size) => Initialise(size, false, "WTLR", "Weighted List Random");
    public WeightedListRandom(T[] values) : this() => AddAll(values);

    /// <param name="recentLength">How many entries to remember; about half of the size when it is not given.</param>
    public WeightedListRandom(int size, int recentLength) : this(size) => this.recentLength = recentLength;

    /// <summary>An entry that was not given out recently, as long as there is one.</summary>
    public T GetRandomNext()
    {
        if (IsEmpty) return Nothing("GetRandomNext");
        int position = FindFresh();
        if (position < 0)
        {
            Log.Warning($"""
                ARUT.WTRN: ERROR: Unable to GetRandomNext() entry for WeightedListRandom, as there are apparently NO available entries that have not recently been returned
                  Total entries: {EntryCount}
                  Total previous tracked indexes: {recent!.Count}
                  Entries: {Describe(true)}
                  Previously tracked indexes: {recent}
                """);
            position = RandomPosition();
        }
        recent!.Add(Positions[position]);
        return this[position];
    }

    /// <summary>Any entry; neither minds nor changes what was given out.</summary>
    public T GetRandom() => GetRandom(out _);

    public T GetRandom(out int position)
    {
        position = IsEmpty ? -1 : RandomPosition();
        return IsEmpty ? Nothing("GetRandom") : this[position];
    }

    /// <summary>A position, not an entry; -1 when there is none.</summary>
    public int GetRandomIndex()
    {
        if (HasItems) return RandomPosition();
        Log.Message("ARUT.WTRN: ERROR: Attempt to GetRandomIndex() from WeightedListRandom BEFORE any entries were added.  "
            + "Returning index of -1 instead");
        return -1;
    }

    public void ClearRecent() => recent?.Clear();

    protected override void OnAllocated(T[]? source)
    {
        recentLength ??= RequestedSize / 2 + 1;
        recent = new(recentLength.Value);
    }

    // Draws first, which keeps the weights; only when every draw hit a recent entry it walks on from the last one.
    int FindFresh()
    {
        int position = 0;
        for (int i = 0; i < Count; i++)
        {
            position = RandomPosition();
            if (IsFresh(position)) return position;
        }
        for (int i = 1; i < Count; i++)
        {
            int next = MathUtils.Wrap(position + i, Count);
            if (IsFresh(next)) return next;
        }
        return -1;
    }

    bool IsFresh(int position) => recent!.Lacks(Positions[position]);
    int RandomPosition() => RandomUtils.Index(Count);

    static T Nothing(string operation)
    {
        Log.Message($"ARUT.WTRN: ERROR: Attempt to {operation}() from WeightedListRandom BEFORE any entries were added.  "
            + $"Returning default {ErrorStrings.TypeName<T>()} value of '{ValueText.Of<T>(default!)}' instead");
        return default!;
    }
}
