namespace Fivelane.Game;

/// <summary>A grid whose cells are false or true each, plain or special. What is asked with "not" is true of a cell that is not there.</summary>
public sealed class QuadedMultiArray<T>(int[] sizes) : TwoFlagGrid<T, Quad>(sizes, "QDMA", "Quaded Multi-Dimensional Array")
{
    public QuadedMultiArray(TileCoord sizes) : this(sizes.ToArray()) { }
    public QuadedMultiArray(SegmentTileIndex sizes) : this(sizes.ToArray()) { }

    public void SetTrue(GridIndex index) => SetValue(index, true);
    /// <summary>A special cell stays special.</summary>
    public void SetValue(GridIndex index, bool value) => SetValue(index, value, IsSpecial(index));
    public void SetPlainTrue(GridIndex index) => SetValue(index, true, false);
    public void SetPlainFalse(GridIndex index) => SetValue(index, false, false);
    public void SetSpecialTrue(GridIndex index) => SetValue(index, true, true);
    public void SetSpecialFalse(GridIndex index) => SetValue(index, false, true);

    public bool IsPlainFalse(GridIndex index) => Is(index, false, false);
    public bool IsSpecialTrue(GridIndex index) => Is(index, true, true);
    public bool IsSpecialFalse(GridIndex index) => Is(index, false, true);

    public bool IsFalse(GridIndex index) => !IsTrue(index);
    public bool IsNotSpecial(GridIndex index) => !IsSpecial(index);
    public bool IsNotPlainTrue(GridIndex index) => !IsPlainTrue(index);
    public bool IsNotPlainFalse(GridIndex index) => !IsPlainFalse(index);
    public bool IsTrueOrSpecial(GridIndex index) => !IsPlainFalse(index);
    public bool IsNotSpecialTrue(GridIndex index) => !IsSpecialTrue(index);
    public bool IsFalseOrPlain(GridIndex index) => !IsSpecialTrue(index);
    public bool IsNotSpecialFalse(GridIndex index) => !IsSpecialFalse(index);
}
