using static Fivelane.Game.MathUtils;

namespace Fivelane.Game;

public static partial class Easing
{
    /// <summary>Exact between 0 and a maximum, or where the bounds are 2 apart; other bounds come out shifted.</summary>
    public static float Oscillate(float t, float min, float max)
    {
        if (ApproxEqual(min, max)) return min;
        if (min > max) Swap(ref min, ref max);
        float shift = min + 1, phase = Asin(-shift) / Tau;
        return (Sin((t + phase) * Tau) + shift) * (max - min) / 2;
    }

    public static void Oscillate(ref float t, float min, float max) => t = Oscillate(t, min, max);

    /// <summary>0 at whole numbers, 1 half-way between them.</summary>
    public static float Pulse(float t) => (1 - Cos(t * Tau)) * 0.5f;

    /// <summary>The higher the power, the longer it stays up.</summary>
    public static float Pulse(float t, float period, int power) => 1 - Pow(1 - Pulse(t / period), power);

    public static void Pulse(ref float t, float period = 1) => t = Pulse(t / period);
    public static void Pulse(ref float t, float period, int power) => t = Pulse(t, period, power);

    /// <summary>A sine of period 1.</summary>
    public static float Cycle(float t) => Sin(t * Tau);
    public static float SineWave(float t) => Cycle(t);
    public static void Cycle(ref float t, float period) => t = Cycle(t / period);
    public static void SineWave(ref float t) => t = Cycle(t);

    /// <summary>Up to 1 and back within 0..1, and 0 outside.</summary>
    public static float Bump(float t) => Sin(Clamp01(t) * Pi);
    public static void Bump(ref float t) => t = Bump(t);

    /// <summary>A sine over one interval of its period, stretched to another one.</summary>
    public static float Wave(float t, float outFrom, float outTo, float inFrom, float inTo, float amplitude, float offset = 0)
    {
        bool same = ApproxEqual(outFrom, inFrom) && ApproxEqual(outTo, inTo);
        float x = same ? t : (t - inFrom) / ((inTo - inFrom) / (outTo - outFrom)) + outFrom;
        return Cycle(x) * amplitude + offset;
    }

    /// <summary>Pulses that point up and down in turn.</summary>
    public static float AlternatingPulse(float t)
    {
        float a = Abs(t) % 2, m = Pulse(a);
        return a > 1 != t < 0 ? -m : m;
    }

    /// <summary>A sine of period 2 whose passage through 0 is softened.</summary>
    internal static float SoftWave(float t) => Abs(t) % 2 is >= 0.5f and <= 1.5f ? Cycle(t * 0.5f) : AlternatingPulse(t);
}
