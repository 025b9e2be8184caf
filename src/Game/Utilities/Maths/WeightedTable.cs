namespace Fivelane.Game;

/// <summary>A weight and the number under which it was added.</summary>
public readonly record struct WeightedEntry(int Index, float Weight = 0)
{
    public override string ToString() => $"{Index}, {ValueText.Of(Weight)}";
}

/// <summary>Ranks weights: numbered in the order of adding, kept from the lightest to the heaviest.</summary>
public sealed class WeightedTable(int capacity)
{
    readonly List<WeightedEntry> entries = new(capacity);

    public WeightedTable(float[] weights) : this(weights.Length)
    {
        foreach (float weight in weights) Add(weight);
    }

    /// <summary>-1 when there is nothing.</summary>
    public int TopPosition => entries.Count - 1;
    public bool IsValidPosition(int position) => MathUtils.IsValidIndex(position, entries.Count);
    public int IndexAt(int position) => IsValidPosition(position) ? entries[position].Index : -1;
    public int[] ToIndexArray() => [.. entries.Select(e => e.Index)];

    /// <summary>Behind all that are not heavier.</summary>
    public void Add(float weight) => entries.Insert(entries.FindLastIndex(e => e.Weight <= weight) + 1, new(entries.Count, weight));
    public void Clear() => entries.Clear();

    public string Join(string separator) => entries.Count == 0 ? "Null" : string.Join(separator, entries);
    public override string ToString() => Join(", ");
}
