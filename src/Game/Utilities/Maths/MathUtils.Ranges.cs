namespace Fivelane.Game;

public static partial class MathUtils
{
    public static T Wrap<T>(T value, NumberRange<T> range) where T : struct, INumber<T> => range.Wrap(value);
    public static T PingPong<T>(T value, NumberRange<T> range) where T : struct, INumber<T> => range.PingPong(value);
    public static bool IsWithin<T>(T v, NumberRange<T> range) where T : struct, INumber<T> => range.IsWithin(v);
    public static bool IsWithin<T>(T v, NumberRange<T> range, out bool below) where T : struct, INumber<T> => range.IsWithin(v, out below);
    public static bool IsNotWithin<T>(T v, NumberRange<T> range) where T : struct, INumber<T> => range.IsNotWithin(v);
    public static bool IsNotWithin<T>(T v, NumberRange<T> range, out bool below) where T : struct, INumber<T> => range.IsNotWithin(v, out below);
    public static bool IsNotAtBound(int v, IntRange range) => range.IsNotAtBound(v);

    /// <summary>
    /// Whether a value lies in the positive range (true), mirrored in the negative one (special true), between the two
    /// (special false) or beyond both (false), and how far into the range it is.
    /// </summary>
    public static Quad ClassifySigned(float v, FloatRange positive, FloatRange negative, out float fraction)
    {
        fraction = 0;
        if (v > positive.Maximum || v < -negative.Maximum) return new(false, false);
        if (positive.Contains(v))
        {
            fraction = positive.InverseLerp(v);
            return new(true, false);
        }
        bool mirrored = negative.Contains(-v);
        fraction = mirrored ? negative.InverseLerp(-v) : 1;
        return new(mirrored, true);
    }
}
