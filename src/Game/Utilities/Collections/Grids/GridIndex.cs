namespace Fivelane.Game;

/// <summary>A cell of a grid, given by one index for each dimension or by its place in the row of all cells.</summary>
public readonly struct GridIndex
{
    GridIndex(int[] indexes, bool isFlat) => (Indexes, IsFlat) = (indexes, isFlat);

    public int[] Indexes { get; }
    public bool IsFlat { get; }

    public static implicit operator GridIndex(int flat) => new([flat], true);
    /// <summary>A single index is the place in the row of all cells, whatever the dimensions.</summary>
    public static implicit operator GridIndex(int[] indexes) => new(indexes, false);
    public static implicit operator GridIndex(TileCoord c) => new(c.ToArray(), false);
    public static implicit operator GridIndex(SegmentTileIndex i) => new(i.ToArray(), false);
}
