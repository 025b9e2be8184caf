namespace Fivelane.Game;

/// <summary>Reads like the sequence of all values added, but stores equal ones once: writing one changes it everywhere.</summary>
public sealed class GeniusList<T> : WeightedCollection<T>
{
    public GeniusList() : this(DefaultSize) { }
    public GeniusList(int size) => Initialise(size, false, "GNLT", "Genius List");

    public GeniusList(T[] values) : this()
    {
        foreach (var value in values) Add(value);
    }

    /// <summary>Answers the entry that holds the value.</summary>
    public int Add(T value)
    {
        if (!Contains(value, out int entry)) return AddItem(value);
        AddPositions(entry, 1);
        return entry;
    }
}
