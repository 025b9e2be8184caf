namespace Fivelane.Game;

public static partial class MathUtils
{
    /// <summary>From 0 to below the length; the length itself becomes 0.</summary>
    public static int Wrap(int value, int length)
    {
        int rest = value % length;
        return rest < 0 ? rest + length : rest;
    }

    /// <summary>Both bounds can be reached.</summary>
    public static int Wrap(int value, int a, int b)
    {
        int low = Min(a, b);
        return Wrap(value - low, Max(a, b) - low + 1) + low;
    }

    public static int Wrap(int value, string text) => Wrap(value, text.Length);

    /// <summary>From 0 to the length, both included; the length itself stays.</summary>
    public static float Wrap(float value, float length) =>
        value > length ? value - SignedDivide(length, value) * length
        : value < 0 ? (SignedDivide(length, -value) + 1) * length + value
        : value;

    public static float Wrap(float value, float a, float b)
    {
        if (ApproxEqual(a, b)) return a;
        float low = Min(a, b);
        return Wrap(value - low, Max(a, b) - low) + low;
    }

    /// <summary>Reflects the value at the bounds, as often as it takes to come to rest between them.</summary>
    public static int PingPong(int value, int a, int b) => a == b ? a : Reflect(value, a, b);

    public static float PingPong(float value, float a, float b) => ApproxEqual(a, b) ? a : Reflect(value, a, b);

    static T Reflect<T>(T value, T a, T b) where T : INumber<T>
    {
        T low = Min(a, b), high = Max(a, b), span = high - low;
        if (value >= low && value <= high) return value;
        bool above = value > high;
        // There and back is two spans; what is left over ends on the way back or on the way out again.
        T over = (above ? value - high : low - value) % (span + span);
        bool back = over <= span;
        if (!back) over -= span;
        return above == back ? high - over : low + over;
    }

    /// <summary>The remainder of the magnitude, never negative.</summary>
    public static float ModAbs(float v, float m) => Abs(v) % m;

    public static float ModAbs(float v, float m, out bool wasNegative)
    {
        wasNegative = v < 0;
        return ModAbs(v, m);
    }

    public static void ModAbs(ref float v, float m) => v = ModAbs(v, m);
    public static void ModAbs(ref float v, float m, out bool wasNegative) => v = ModAbs(v, m, out wasNegative);

    /// <summary>The remainder with the sign of the value.</summary>
    public static float ModSigned(float v, float m) => v % m;

    public static float ModSigned(float v, float m, out bool wasNegative)
    {
        wasNegative = v < 0;
        return ModSigned(v, m);
    }

    public static void ModSigned(ref float v, float m) => v = ModSigned(v, m);
    public static void ModSigned(ref float v, float m, out bool wasNegative) => v = ModSigned(v, m, out wasNegative);

    public static void FractionalPart(ref float v, out bool wasNegative) => ModAbs(ref v, 1, out wasNegative);
}
