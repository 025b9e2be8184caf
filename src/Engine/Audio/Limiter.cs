using System.Runtime.CompilerServices;

namespace Fivelane.Engine;

/// <summary>
/// Holds peaks below a ceiling without distorting them: the sound leaves 0.7 ms after it came in, so that the gain is down
/// before a peak arrives.
/// </summary>
sealed class Limiter(float ceiling)
{
    /// <summary>Frames looked ahead; blocks hold a whole number of these parts.</summary>
    public const int Part = 32;

    const float Recovery = 1.002f; // a part: 24 dB a second

    /// <summary>What the samples around it add to the place between two of them, where the wave may be higher than at any sample.</summary>
    static readonly float[] shares = [-0.0127f, 0.0599f, -0.1664f, 0.6192f, 0.6192f, -0.1664f, 0.0599f, -0.0127f];

    readonly float[] heldLeft = new float[Part], heldRight = new float[Part];
    readonly float[] around = new float[2 * Part], between = new float[Part];
    float needed = 1, reached = 1;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Run(Span<float> left, Span<float> right)
    {
        for (int start = 0; start < left.Length; start += Part)
        {
            Span<float> l = left.Slice(start, Part), r = right.Slice(start, Part);
            float coming = MathF.Min(1, ceiling / (MathF.Max(Peak(heldLeft, l), Peak(heldRight, r)) + 1e-9f));
            float target = MathF.Min(MathF.Min(needed, coming), reached * Recovery);
            float gain = reached, step = (target - reached) / Part;
            for (int i = 0; i < Part; i++, gain += step)
            {
                (heldLeft[i], l[i]) = (l[i], heldLeft[i] * gain);
                (heldRight[i], r[i]) = (r[i], heldRight[i] * gain);
            }
            (needed, reached) = (coming, target);
        }
    }

    /// <summary>The highest place of the wave from the last samples before a part to its end.</summary>
    float Peak(float[] before, ReadOnlySpan<float> part)
    {
        float peak = Blocks.Peak(part);
        if (peak < ceiling / 2) return peak;
        before.CopyTo(around, 0);
        part.CopyTo(around.AsSpan(Part));
        Array.Clear(between);
        for (int i = 0; i < shares.Length; i++) Blocks.Add(between, around.AsSpan(Part + 1 - shares.Length + i, Part), shares[i]);
        return MathF.Max(peak, Blocks.Peak(between));
    }
}
