using System.Runtime.CompilerServices;

namespace Fivelane.Music;

/// <summary>A two-pole filter that stays stable while its cutoff moves.</summary>
struct SweepFilter
{
    float first, second;

    /// <summary>Fills the filter with a steady signal, so that it does not click when it begins in the middle of a sound.</summary>
    public void Settle(float signal) => (first, second) = (0, signal);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Run(Span<float> block, FilterPass pass, double cutoff, double resonance)
    {
        float g = (float)Math.Tan(Math.PI * cutoff / AudioClip.Rate), k = 1 / (float)resonance;
        float a1 = 1 / (1 + g * (g + k)), a2 = g * a1, a3 = g * a2, x1 = first, x2 = second;
        for (int i = 0; i < block.Length; i++)
        {
            float input = block[i], v3 = input - x2, band = a1 * x1 + a2 * v3, low = x2 + a2 * x1 + a3 * v3;
            x1 = 2 * band - x1;
            x2 = 2 * low - x2;
            block[i] = pass == FilterPass.Low ? low : pass == FilterPass.Band ? band * k : input - k * band - low;
        }
        (first, second) = (x1, x2);
    }
}
