namespace Fivelane.Game;

/// <summary>A grid whose cells are false, true or special each. Every question about a cell that is not there is answered with no.</summary>
public sealed class TrinitiedMultiArray<T>(int[] sizes) : TwoFlagGrid<T, Tri>(sizes, "TRMA", "Trinitied Multi-Dimensional Array")
{
    public TrinitiedMultiArray(TileCoord sizes) : this(sizes.ToArray()) { }
    public TrinitiedMultiArray(SegmentTileIndex sizes) : this(sizes.ToArray()) { }

    public void SetTrue(GridIndex index) => SetValue(index, true);

    /// <summary>Makes the cell plain.</summary>
    public void SetValue(GridIndex index, bool value) => SetValue(index, value, false);

    public bool IsFalse(GridIndex index) => Is(index, false, null);
    public bool IsNotSpecial(GridIndex index) => Is(index, null, false);
    public bool IsPlain(GridIndex index) => IsNotSpecial(index);
    public bool IsNotPlainTrue(GridIndex index) => TryGetState(index, out var state) && !state.IsTrue;
}
