namespace Fivelane.Game;

public static partial class MathUtils
{
    // The upper bound is asked first: with bounds the wrong way round, what lies above it gives the upper bound.
    public static T Clamp<T>(T v, T min, T max) where T : INumber<T> => v > max ? max : v < min ? min : v;
    public static void Clamp<T>(ref T v, T min, T max) where T : INumber<T> => v = Clamp(v, min, max);

    /// <summary>A missing bound does not limit.</summary>
    public static float Clamp(float v, float? min, float? max) => v > max ? max.Value : v < min ? min.Value : v;

    public static Vector2 Clamp(Vector2 v, float min, float max) => new(Clamp(v.X, min, max), Clamp(v.Y, min, max));
    public static Vector3 Clamp(Vector3 v, float min, float max) => new(Clamp(v.X, min, max), Clamp(v.Y, min, max), Clamp(v.Z, min, max));
    public static Vector4 Clamp(Vector4 v, float min, float max) =>
        new(Clamp(v.X, min, max), Clamp(v.Y, min, max), Clamp(v.Z, min, max), Clamp(v.W, min, max));

    public static T Clamp01<T>(T v) where T : INumber<T> => v > T.One ? T.One : v <= T.Zero ? T.Zero : v;
    public static void Clamp01(ref float v) => v = Clamp01(v);
    public static Vector3 Clamp01(Vector3 v) => Clamp(v, 0, 1);

    public static float Clamp01(float v, out bool inRange)
    {
        float held = Clamp01(v, out bool below, out bool above);
        inRange = !below && !above;
        return held;
    }

    public static float Clamp01(float v, out bool below, out bool above)
    {
        below = v < 0;
        above = v > 1;
        return above ? 1 : below ? 0 : v;
    }

    public static float OneMinusClamp01(float v) => 1 - Clamp01(v);

    public static T ClampSigned<T>(T v) where T : INumber<T> => Clamp(v, -T.One, T.One);
    public static void ClampSigned(ref int v) => v = ClampSigned(v);
    public static Vector2 ClampSigned(Vector2 v) => Clamp(v, -1, 1);
    public static Vector4 ClampSigned(Vector4 v) => Clamp(v, -1, 1);
}
