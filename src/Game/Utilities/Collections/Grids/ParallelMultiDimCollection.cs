namespace Fivelane.Game;

/// <summary>A grid whose cells carry a second value each; writing a cell sets it back to the default.</summary>
public abstract class ParallelMultiDimCollection<T, TParallel> : ParallelCollection<T, TParallel>
{
    readonly MultiDimIndexer indexer;

    protected ParallelMultiDimCollection(int[] sizes, string code, string displayName)
    {
        indexer = new(sizes);
        Initialise(indexer.TotalCount, true, code, displayName);
    }

    public T Get(GridIndex index) => indexer.TryLocate(index, out int flat) ? this[flat] : default!;

    public void Set(GridIndex index, T value)
    {
        if (indexer.TryLocate(index, out int flat)) this[flat] = value;
    }

    public int FlatIndex(int[] indexes) => indexer.FlatIndex(indexes);
    public int[] ToIndexes(int flat) => indexer.ToIndexes(flat);
    public bool TryGetFlatIndex(int[] indexes, out int flat) => indexer.TryGetFlatIndex(indexes, out flat);

    /// <summary>False when the cell is not there.</summary>
    protected bool TryGetState(GridIndex index, out TParallel state)
    {
        bool found = indexer.TryLocate(index, out int flat);
        state = found ? GetParallel(flat) : default!;
        return found;
    }

    protected void SetState(GridIndex index, TParallel state)
    {
        if (indexer.TryLocate(index, out int flat)) SetParallel(flat, state);
    }

    public override string ToString() => TryDescribeEmpty(out string? text) ? indexer.Describe(ItemToString) : text!;
}

/// <summary>A grid whose cells carry a flag.</summary>
public sealed class BooleanedMultiArray<T>(int[] sizes) : ParallelMultiDimCollection<T, bool>(sizes, "BLMA", "Booleaned Multi-Dimensional Array")
{
    public BooleanedMultiArray(TileCoord sizes) : this(sizes.ToArray()) { }
    public BooleanedMultiArray(SegmentTileIndex sizes) : this(sizes.ToArray()) { }

    public void SetTrue(GridIndex index) => SetState(index, true);
    /// <summary>Mind the order: the value comes first.</summary>
    public void SetValue(bool value, GridIndex index) => SetState(index, value);
    public bool IsTrue(GridIndex index) => TryGetState(index, out bool value) && value;
    public bool IsFalse(GridIndex index) => !IsTrue(index);
}
