namespace Fivelane.Game;

public static partial class MathUtils
{
    /// <summary>Mind the order: the fraction comes first. It is not held to 0..1.</summary>
    public static float Lerp(float t, float a, float b, bool reverse = false) => (b - a) * Reverse(t, reverse) + a;

    /// <summary>The fraction comes first and is held to 0..1.</summary>
    public static float LerpClamped(float t, float a, float b, bool reverse = false) => Lerp(Clamp01(t), a, b, reverse);

    public static int LerpFloor(float t, int a, int b, bool reverse = false) => LerpRound(t, a, b, reverse, true);
    public static int LerpCeil(float t, int a, int b, bool reverse = false) => LerpRound(t, a, b, reverse, false);
    public static int LerpRound(float t, int a, int b, bool down) => LerpRound(t, a, b, false, down);
    public static int LerpRound(float t, int a, int b, bool reverse, bool down) => RoundTowardToInt(LerpClamped(t, a, b, reverse), down);

    public static int LerpUnclampedFloor(float t, int a, int b, bool reverse = false) => LerpUnclampedRound(t, a, b, reverse, true);
    public static int LerpUnclampedCeil(float t, int a, int b, bool reverse = false) => LerpUnclampedRound(t, a, b, reverse, false);
    public static int LerpUnclampedRound(float t, int a, int b, bool down) => LerpUnclampedRound(t, a, b, false, down);
    public static int LerpUnclampedRound(float t, int a, int b, bool reverse, bool down) => RoundTowardToInt(Lerp(t, a, b, reverse), down);

    /// <summary>The index that a fraction selects among so many items.</summary>
    public static int IndexAt(float t, int count, bool reverse, bool down = true) =>
        Min(LerpRound(t, 0, count - 1, reverse, down), count - 1); // a whole number rounded up would leave the list

    public static int IndexAtCeil(float t, int count) => IndexAt(t, count, false, false);

    /// <summary>From 0 to the count itself, not to the last index.</summary>
    public static float PositionAt(float t, int count, bool reverse) => LerpClamped(t, 0, count, reverse);

    /// <summary>From a to b by a weight that is held to 0..1 and comes last.</summary>
    public static float Mix(float a, float b, float weight)
    {
        weight = Clamp01(weight);
        return weight * b + (1 - weight) * a;
    }

    public static int Mix(int a, int b, float weight) => (int)Mix((float)a, b, weight);
    public static int Mix(int[] values, int i, int j, float weight) => Mix(values[i], values[j], weight);
    public static float Mix(float[] values, int i, int j, float weight) => Mix(values[i], values[j], weight);

    /// <summary>An arc: the peak at x = 0, and 0 at half the width on either side.</summary>
    public static float Parabola(float halfWidth, float peak, float x) => (0 - peak / (halfWidth * halfWidth)) * x * x + peak;

    /// <summary>How far the value is on its way from a to b; not held to 0..1.</summary>
    public static float InverseLerp(float v, float a, float b, bool reverse = false) => Reverse((v - a) / (b - a), reverse);

    public static float InverseLerpClamped(float v, float a, float b, bool reverse = false) => Clamp01(InverseLerp(v, a, b, reverse));
    public static float InverseLerpClamped(float v, float a, float b, out bool inRange) => InverseLerpClamped(v, a, b, false, out inRange);
    public static float InverseLerpClamped(float v, float a, float b, bool reverse, out bool inRange) =>
        Clamp01(InverseLerp(v, a, b, reverse), out inRange);
    public static float InverseLerpClamped(float v, float a, float b, out bool below, out bool above) =>
        InverseLerpClamped(v, a, b, false, out below, out above);

    /// <summary>The flags tell about the fraction after it was reversed.</summary>
    public static float InverseLerpClamped(float v, float a, float b, bool reverse, out bool below, out bool above) =>
        Clamp01(InverseLerp(v, a, b, reverse), out below, out above);

    public static float FractionOf(int index, int count, bool reverse = false) => InverseLerpClamped(index, 0, count - 1, reverse);
    public static float FractionOf(int index, int count, out bool inRange) => FractionOf(index, count, false, out inRange);
    public static float FractionOf(int index, int count, bool reverse, out bool inRange) =>
        InverseLerpClamped(index, 0, count - 1, reverse, out inRange);
    public static float FractionOf(int index, int count, out bool below, out bool above) => FractionOf(index, count, false, out below, out above);
    public static float FractionOf(int index, int count, bool reverse, out bool below, out bool above) =>
        InverseLerpClamped(index, 0, count - 1, reverse, out below, out above);
    public static float FractionOfUnclamped(int index, int count, bool reverse) => InverseLerp(index, 0, count - 1, reverse);

    /// <summary>How far the value is on its way from a to b, held to 0..1, whichever of the bounds is larger.</summary>
    public static float InverseLerpBounded(float v, float a, float b, bool reverse = false) => InverseLerpBounded(v, a, b, reverse, out _, out _);

    public static float InverseLerpBounded(float v, float a, float b, out bool inRange) => InverseLerpBounded(v, a, b, false, out inRange);

    public static float InverseLerpBounded(float v, float a, float b, bool reverse, out bool inRange)
    {
        float t = InverseLerpBounded(v, a, b, reverse, out bool before, out bool after);
        inRange = !before && !after;
        return t;
    }

    public static float InverseLerpBounded(float v, float a, float b, out bool before, out bool after) =>
        InverseLerpBounded(v, a, b, false, out before, out after);

    /// <summary>The flags tell on whose side the value lies outside: <paramref name="a"/>'s or <paramref name="b"/>'s.</summary>
    public static float InverseLerpBounded(float v, float a, float b, bool reverse, out bool before, out bool after)
    {
        before = a > b ? v > a : v < a;
        after = !before && (a > b ? v < b : v > b);
        return before ? Reverse(0, reverse) : after ? Reverse(1, reverse) : InverseLerp(v, a, b, reverse);
    }

    /// <summary>Carries a value from one interval over to another.</summary>
    public static float Remap(float v, float inA, float inB, float outA, float outB, bool reverse = false, bool clamp = false)
    {
        float t = InverseLerp(v, inA, inB, reverse);
        return Lerp(clamp ? Clamp01(t) : t, outA, outB);
    }

    public static float RemapClamped(float v, float inA, float inB, float outA, float outB, bool reverse = false) =>
        Remap(v, inA, inB, outA, outB, reverse, true);

    public static int RemapIndex(int index, int count1, int start1, int count2, int start2, bool reverse = false, bool clamp = false) =>
        FloorToInt(Remap(index, start1, count1 - 1, start2, count2 - 1, reverse, clamp));
    public static int RemapIndex(int index, int count1, int count2, bool reverse) => RemapIndex(index, count1, 0, count2, 0, reverse);

    /// <summary>How far the value has gone past b; relative to the length of the way when asked for.</summary>
    public static float Overshoot(float v, float a, float b, bool relative) => relative ? (v - b) / Abs(b - a) : v - b;
}
