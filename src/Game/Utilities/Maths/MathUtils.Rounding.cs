namespace Fivelane.Game;

/// <summary>
/// Stateless functions on whole numbers and floats. Rounding here has a rule of its own: see <see cref="RoundToward(float, bool)"/>.
/// </summary>
public static partial class MathUtils
{
    /// <summary>
    /// The next whole number in one direction. Cutting off towards zero keeps a whole number, the other direction always
    /// goes one further: 2 up is 3 and -2 down is -3. Level layouts count on it.
    /// </summary>
    public static float RoundToward(float v, bool down)
    {
        float whole = MathF.Truncate(v);
        return v >= 0 == down ? whole : down ? whole - 1 : whole + 1;
    }

    public static float RoundToward(float v, bool down, out float fraction)
    {
        fraction = MathF.Abs(v) % 1;
        return RoundToward(v, down);
    }

    public static int RoundTowardToInt(float v, bool down) => (int)RoundToward(v, down);
    public static int RoundTowardToInt(float v, bool down, out float fraction) => (int)RoundToward(v, down, out fraction);

    /// <summary>Rounds down; a whole negative number goes one further: -2 gives -3.</summary>
    public static int FloorToInt(float v) => RoundTowardToInt(v, true);

    /// <summary>Rounds up; a whole positive number goes one further: 2 gives 3.</summary>
    public static int CeilToInt(float v) => RoundTowardToInt(v, false);

    public static float Floor(float v) => FloorToInt(v);

    public static int HalfCeil(float v) => CeilToInt(v * 0.5f);
    public static int HalfCeil(float v, out float fraction) => RoundTowardToInt(v * 0.5f, false, out fraction);
    public static int HalfCeil(int v) => HalfToInt(v, false);
    public static int HalfToInt(float v, bool down) => RoundTowardToInt(v * 0.5f, down);

    /// <summary>Half of a whole number; only an odd one needs the direction.</summary>
    public static int HalfInt(int v, bool down) => IsEven(v) ? v / 2 : HalfToInt(v, down);

    public static int ScaleToInt(float v, float factor, bool down) => RoundTowardToInt(v * factor, down);
    public static int ScaleFloorToInt(float v, float factor) => ScaleToInt(v, factor, true);
    public static int ToPercentInt(float v) => ScaleFloorToInt(v, 100);
}
