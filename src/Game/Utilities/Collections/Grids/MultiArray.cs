namespace Fivelane.Game;

/// <summary>A grid of any number of dimensions.</summary>
public sealed class MultiArray<T> : SmartCollectionBase<T>
{
    readonly MultiDimIndexer indexer;

    public MultiArray(TileCoord sizes) : this(sizes.ToArray()) { }
    public MultiArray(SegmentTileIndex sizes) : this(sizes.ToArray()) { }

    public MultiArray(int[] sizes)
    {
        indexer = new(sizes);
        Initialise(indexer.TotalCount, true, "MDAR", "Multi-Array");
    }

    public T Get(GridIndex index) => indexer.TryLocate(index, out int flat) ? this[flat] : default!;

    public void Set(GridIndex index, T value)
    {
        if (indexer.TryLocate(index, out int flat)) this[flat] = value;
    }

    public override string ToString() => TryDescribeEmpty(out string? text) ? indexer.Describe(flat => ValueText.Of(this[flat])) : text!;
}
