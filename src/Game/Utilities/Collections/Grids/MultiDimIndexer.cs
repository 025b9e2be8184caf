using System.Text;

namespace Fivelane.Game;

/// <summary>The shape of a grid of any number of dimensions. Its cells stand in one row; the first dimension runs fastest.</summary>
public sealed class MultiDimIndexer
{
    readonly int[] bases;

    public MultiDimIndexer(TileCoord sizes) : this(sizes.ToArray()) { }
    public MultiDimIndexer(SegmentTileIndex sizes) : this(sizes.ToArray()) { }

    /// <summary>Without sizes it is a single cell.</summary>
    public MultiDimIndexer(int[]? sizes)
    {
        if (sizes is null or []) Log.Message("ARUT:  MTIN: Received zero indexes for configuring a multi-dimensional collection");
        DimensionSizes = sizes is null or [] ? [1] : [.. sizes];
        bases = new int[DimensionCount];
        TotalCount = 1;
        for (int d = 0; d < DimensionCount; d++)
        {
            bases[d] = TotalCount;
            TotalCount *= DimensionSizes[d];
        }
    }

    public int[] DimensionSizes { get; }
    public int DimensionCount => DimensionSizes.Length;
    public int TotalCount { get; }

    /// <summary>Without any check.</summary>
    public int FlatIndex(int[] indexes)
    {
        int flat = 0;
        for (int d = 0; d < DimensionCount; d++) flat += indexes[d] * bases[d];
        return flat;
    }

    /// <summary>What lies past the last cell ends up in the last dimension.</summary>
    public int[] ToIndexes(int flat)
    {
        var indexes = new int[DimensionCount];
        if (flat < 0 || TotalCount < 1) return indexes;
        for (int d = DimensionCount - 1; d >= 0; flat %= bases[d], d--) indexes[d] = flat / bases[d];
        return indexes;
    }

    /// <summary>False, with a log line, for a cell that isn't there. A single index is taken as the flat one.</summary>
    public bool TryGetFlatIndex(int[] indexes, out int flat)
    {
        flat = -1;
        if (indexes.Length != 1 && indexes.Length != DimensionCount)
        {
            Log.Message($"ARUT: CTMC: Received {indexes.Length} indexes for a {DimensionCount}-dimensional array");
            return false;
        }
        bool single = indexes.Length == 1;
        flat = single ? indexes[0] : FlatIndex(indexes);
        // Each index for itself: one too large would otherwise pass as a cell of the next row.
        bool valid = single ? MathUtils.IsValidIndex(flat, TotalCount)
            : !indexes.Where((index, d) => MathUtils.IsInvalidIndex(index, DimensionSizes[d])).Any();
        if (valid) return true;
        string problem = single
            ? $"Problem with received single index: {flat}"
            : $"Problem converting indices: {ArrayUtils.IntArrayToText(indexes)} indexes to a {DimensionCount}-dimensional index: {flat}";
        Log.Message($"ARUT: CTMC: {problem},\n"
            + $"  which is outside the range of this array (whose indexes are 0 to {TotalCount - 1})\n"
            + $"  dimensionBases: {ArrayUtils.IntArrayToText(bases)}");
        return false;
    }

    /// <summary>A flat index passes unchecked: the collection checks it.</summary>
    internal bool TryLocate(GridIndex index, out int flat)
    {
        if (!index.IsFlat) return TryGetFlatIndex(index.Indexes, out flat);
        flat = index.Indexes[0];
        return true;
    }

    /// <summary>How many dimensions begin again at this cell.</summary>
    public int WrapCount(int flat)
    {
        if (flat == 0) return 0;
        int[] before = ToIndexes(flat - 1);
        return ToIndexes(flat).Where((index, d) => index == 0 && before[d] != 0).Count();
    }

    /// <summary>A comma within a row, a new line for each row, an empty one between planes.</summary>
    public string SeparatorBefore(int flat) => WrapCount(flat) is > 0 and var lines ? new('\n', lines) : ", ";

    internal string Describe(Func<int, string> cellText)
    {
        var text = new StringBuilder(cellText(0));
        for (int flat = 1; flat < TotalCount; flat++) text.Append(SeparatorBefore(flat)).Append(cellText(flat));
        return text.ToString();
    }
}
