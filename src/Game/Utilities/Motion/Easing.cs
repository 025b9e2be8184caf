using static Fivelane.Game.MathUtils;

namespace Fivelane.Game;

/// <summary>Curves: each shapes a progress that normally runs from 0 to 1. Forms that take a variable replace its value.</summary>
public static partial class Easing
{
    /// <summary>Powers below 2 give the straight line.</summary>
    public static float Power(float t, bool easeIn, bool easeOut, int power) => power < 2 ? t : (easeIn, easeOut) switch
    {
        (true, true) => t < 0.5f ? Pow(2 * t, power) * 0.5f : (2 - Pow(2 - 2 * t, power)) * 0.5f,
        (true, false) => Pow(t, power),
        (false, true) => 1 - Pow(1 - t, power),
        _ => t,
    };

    public static float Power(float t, int power) => Power(t, false, true, power);
    public static float PowerInOut(float t, int power) => Power(t, true, true, power);
    public static void Power(ref float t, bool easeIn, bool easeOut, int power) => t = Power(t, easeIn, easeOut, power);
    public static void Power(ref float t, int power) => t = Power(t, power);

    /// <summary>A quarter or half of a sine wave, on top of the power ease.</summary>
    public static float Sine(float t, bool easeIn, bool easeOut, int power = 1)
    {
        float p = Power(t, easeIn, easeOut, power);
        return (easeIn, easeOut) switch
        {
            (true, true) => (Sin((p - 0.5f) * Pi) + 1) * 0.5f,
            (true, false) => Sin((p - 1) * HalfPi) + 1,
            (false, true) => Sin(p * HalfPi),
            _ => p,
        };
    }

    /// <summary>Eases out.</summary>
    public static float Sine(float t) => Sin(t * HalfPi);
    public static void Sine(ref float t, bool easeIn, bool easeOut) => t = Sine(t, easeIn, easeOut);

    /// <summary>A quarter sine up to the split and another one on to 1; the split is both the time and the height where they meet.</summary>
    public static float SCurve(float t, float split)
    {
        if (IsOnOrOutsideUnit(split)) split = 0.5f;
        if (t > 1) t %= 1;
        return t < split ? Wave(t, 0, 0.25f, 0, split, split) : Wave(t, 0.75f, 1, split, 1, 1 - split, 1);
    }

    /// <summary>Rises to 1 at the peak, then dips by the amplitude and comes back. Made for peaks of 0.25, 0.5 and 0.75.</summary>
    public static float RiseWobble(float t, float amplitude = 0.25f, float peak = 0.5f)
    {
        float angle = (t - peak) * Tau / peak;
        if (t <= peak) return 1 + Sin(angle * 0.25f);
        if (IsOutsideUnit(amplitude)) amplitude = 0.25f;
        float rate = Pow(3f, (int)(4 * peak) - 1) / 6; // fits half a wave between the peak and the end
        return 1 - amplitude * Sin(angle * rate);
    }

    public static float RiseWobbleLate(float t, float amplitude = 0.25f) => RiseWobble(t, amplitude, 0.75f);
    public static float RiseWobbleEarly(float t, float amplitude) => RiseWobble(t, amplitude, 0.25f);

    /// <summary>From 0 up to 1 at the peak and back to 0. The blend rounds the top on the shorter side.</summary>
    public static float Hump(float t, float? peak = null, float? blend = null)
    {
        if (peak is not { } top || ApproxEqual(top, 0.5f) || IsOnOrOutsideUnit(top)) return Pulse(t);
        float share = Clamp01(blend ?? 0);
        float rise = t * Pi / top, fall = ((t - top) / (1 - top) + 1) * Pi;
        float angle = t < top ? rise : fall;
        if (share > 0 && t < top && top < 0.5f) angle = Mix(rise, fall, InverseLerp(t, (1 - share) * top, top));
        if (share > 0 && t >= top && top > 0.5f) angle = Mix(rise, fall, InverseLerp(t, top, top + (1 - top) * share));
        return (1 - Cos(angle)) * 0.5f;
    }

    public static float HumpAt(float t, float peak) => Hump(t, peak, 0.5f);

    /// <summary>From 0 to the height at the peak, then on to 1.</summary>
    public static float Overshoot(float t, float height, float peak)
    {
        if (IsOutsideUnit(peak)) peak = 0.5f;
        float hump = HumpAt(t, peak);
        return t < peak ? hump * height : (height - 1) * hump + 1;
    }

    /// <summary>So many equal rises, each eased at both ends.</summary>
    public static float Steps(float t, int count)
    {
        if (count <= 1) return Pulse(t * 0.5f);
        float x = count * t, rest = x % 1;
        return (x - rest + Pulse(rest * 0.5f)) / count;
    }
}
