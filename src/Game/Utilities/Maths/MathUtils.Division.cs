namespace Fivelane.Game;

public static partial class MathUtils
{
    public static int DivideToInt(float a, float b, bool down) => RoundTowardToInt(a / b, down);
    public static int FloorDivide(float a, float b) => DivideToInt(a, b, true);
    public static int CeilDivide(float a, float b) => DivideToInt(a, b, false);

    public static float Ratio(int a, int b) => (float)a / b;
    public static float FromPercent(int v) => v / 100f;

    public static float Scale(int v, float factor) => v * factor;
    public static float Scale(int v, float t, bool reverse) => v * Reverse(t, reverse);
    public static int ScaleTruncate(int v, float factor) => (int)Scale(v, factor);
    public static int ScaleTruncate(int v, float t, bool reverse) => (int)Scale(v, t, reverse);

    /// <summary>Answers the remainder, with the sign of <paramref name="a"/>; the quotient is rounded down.</summary>
    public static int DivRem(int a, int b, out int quotient)
    {
        quotient = FloorDivide(a, b);
        return b switch { 0 => a, -1 => 0, _ => a % b };
    }

    /// <summary>Mind the order: the divisor comes first. By 0 gives 0.</summary>
    public static int SignedDivide(int divisor, int dividend) => SignedDivide(divisor, dividend, out int _);

    /// <summary>The remainder is never negative.</summary>
    public static int SignedDivide(int divisor, int dividend, out int remainder)
    {
        remainder = 0;
        if (divisor == 0) return 0;
        int d = Abs(divisor), n = Abs(dividend);
        remainder = n % d;
        return divisor < 0 == dividend < 0 ? n / d : -(n / d);
    }

    /// <summary>The whole part of the quotient. Mind the order: the divisor comes first. By 0 gives 0.</summary>
    public static float SignedDivide(float divisor, float dividend) => SignedDivide(divisor, dividend, out float _);

    public static float SignedDivide(float divisor, float dividend, out float remainder)
    {
        remainder = 0;
        if (ApproxEqual(divisor, 0)) return 0;
        float d = Abs(divisor), n = Abs(dividend);
        remainder = n % d;
        float quotient = (n - remainder) / d;
        return divisor < 0 == dividend < 0 ? quotient : -quotient;
    }

    public static int SignedDivideToInt(float divisor, float dividend) => (int)SignedDivide(divisor, dividend);

    public static int SignedDivideToInt(float divisor, float dividend, out int remainder)
    {
        int quotient = (int)SignedDivide(divisor, dividend, out float rest);
        remainder = (int)rest;
        return quotient;
    }

    public static bool QuotientIsEven(float divisor, float dividend, out float remainder) => IsEven(SignedDivide(divisor, dividend, out remainder));
}
