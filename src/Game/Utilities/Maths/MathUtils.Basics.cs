namespace Fivelane.Game;

public static partial class MathUtils
{
    public const float Pi = 3.1415927f, Tau = 6.2831855f, HalfPi = 1.5707964f;

    /// <summary>Equal up to rounding; near 0 practically exact.</summary>
    public static bool ApproxEqual(float a, float b) => Motion.Approximately(a, b);

    public static T Abs<T>(T v) where T : INumber<T> => v < T.Zero ? -v : v;
    public static int AbsToInt(float v) => (int)Abs(v);

    public static T Distance<T>(T a, T b) where T : INumber<T> => Abs(a - b);
    public static float Difference(float a, float b, bool absolute) => absolute ? Abs(a - b) : a - b;
    public static int DistanceToInt(float a, float b) => (int)Distance(a, b);
    public static int DistanceToInt(Vector2 v) => DistanceToInt(v.X, v.Y);

    public static float Hypot(float a, float b) => MathF.Sqrt(a * a + b * b);
    public static float Hypot(Vector2 v) => Hypot(v.X, v.Y);
    public static int Hypot(int a, int b) => (int)Hypot((float)a, b);

    /// <summary>Mind the order: both x first, then both y.</summary>
    public static float Distance2D(float x1, float x2, float y1, float y2) => Hypot(Distance(x1, x2), Distance(y1, y2));
    public static int Distance2DToInt(float x1, float x2, float y1, float y2) => (int)Distance2D(x1, x2, y1, y2);
    public static float Distance2D(int x1, int x2, int y1, int y2) => Hypot(Distance(x1, x2), Distance(y1, y2));

    public static float Distance3D(float x1, float x2, float y1, float y2, float z1, float z2) =>
        Hypot(Distance2D(x1, x2, y1, y2), Distance(z1, z2));
    public static float Distance3D(Vector3 a, Vector3 b) => Distance3D(a.X, b.X, a.Y, b.Y, a.Z, b.Z);
    public static float Distance3D(Vector3 a, float x2, float y2, float z2) => Distance3D(a, new Vector3(x2, y2, z2));
    public static float Distance3D(float x1, float y1, float z1, Vector3 b) => Distance3D(new Vector3(x1, y1, z1), b);

    // Equal values, and a first value that is no number, give the second.
    public static T Min<T>(T a, T b) where T : INumber<T> => a < b ? a : b;
    public static T Max<T>(T a, T b) where T : INumber<T> => a > b ? a : b;

    public static int SmallerMagnitude(int a, int b) => IsSmallerMagnitude(a, b) ? a : b;
    public static bool IsLargerMagnitude<T>(T a, T b) where T : INumber<T> => Abs(a) > Abs(b);
    public static bool IsSmallerMagnitude<T>(T a, T b) where T : INumber<T> => Abs(a) < Abs(b);

    public static float Midpoint(float a, float b) => (a + b) * 0.5f;
    public static int MidpointToInt(float a, float b) => (int)Midpoint(a, b);

    /// <summary>By repeated multiplication, so that curves give the same bits everywhere.</summary>
    public static float Pow(float value, int exponent)
    {
        if (exponent < 0) return 1 / Pow(value, -exponent);
        float result = 1;
        for (int i = 0; i < exponent; i++) result *= value;
        return result;
    }

    /// <summary>In whole numbers, which wrap around when they grow too large.</summary>
    public static float Pow(int value, int exponent)
    {
        if (exponent < 0) return Pow((float)value, exponent);
        int result = 1;
        for (int i = 0; i < exponent; i++) result = unchecked(result * value);
        return result;
    }

    public static float Square(float v) => v * v;
    public static float Sqrt(float v) => MathF.Sqrt(v);

    public static bool IsEven(int v) => (v & 1) == 0;
    public static bool IsOdd(int v) => !IsEven(v);
    public static bool IsEven(float v) => ApproxEqual(v % 2, 0);
    public static bool IsOdd(float v) => !IsEven(v);

    public static int ToNumber(bool b) => b ? 1 : 0;
    public static float OneMinus(float v) => 1 - v;
    public static void OneMinus(ref float v) => v = 1 - v;
    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    static float Reverse(float t, bool reverse) => reverse ? 1 - t : t;
}
