using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>Arithmetic on whole blocks of samples.</summary>
static class Blocks
{
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Span<float> to, ReadOnlySpan<float> from, float gain)
    {
        var sums = Vectors(to);
        var more = MemoryMarshal.Cast<float, Vector<float>>(from);
        var factor = new Vector<float>(gain);
        for (int i = 0; i < sums.Length && i < more.Length; i++) sums[i] += more[i] * factor;
        for (int i = sums.Length * Vector<float>.Count; i < to.Length; i++) to[i] += from[i] * gain;
    }

    /// <summary>Turns two blocks into their sum and their difference.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Cross(Span<float> a, Span<float> b)
    {
        Span<Vector<float>> x = Vectors(a), y = Vectors(b);
        for (int i = 0; i < x.Length; i++) (x[i], y[i]) = (x[i] + y[i], x[i] - y[i]);
    }

    public static float Peak(ReadOnlySpan<float> block)
    {
        var peak = Vector<float>.Zero;
        foreach (var v in MemoryMarshal.Cast<float, Vector<float>>(block)) peak = Vector.Max(peak, Vector.Abs(v));
        float most = 0;
        for (int i = 0; i < Vector<float>.Count; i++) most = MathF.Max(most, peak[i]);
        return most;
    }

    public static Span<Vector<float>> Vectors(Span<float> samples) => MemoryMarshal.Cast<float, Vector<float>>(samples);
}
