using System.Runtime.CompilerServices;

namespace Fivelane.Music;

/// <summary>
/// Scatters what enters the room, as shelves and corners do: three short loops let every sound pass, but spread it over a twentieth of a second.
/// Without it, a drum is answered by single knocks. The lowest tones stay outside, where they can't blur the bass.
/// </summary>
sealed class Diffuser(int first, int second, int third)
{
    const float Spread = 0.62f, Low = 0.045f; // the latter, at half the sample rate, is about 160 Hz
    readonly float[][] loops = [new float[first], new float[second], new float[third]];
    readonly int[] at = new int[3];
    float low;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Run(Span<float> block)
    {
        for (int i = 0; i < block.Length; i++)
        {
            low += Low * (block[i] - low);
            block[i] -= low;
        }
        for (int n = 0; n < loops.Length; n++)
        {
            float[] loop = loops[n];
            int place = at[n];
            for (int i = 0; i < block.Length; i++)
            {
                float old = loop[place], now = block[i] + Spread * old;
                block[i] = old - Spread * now;
                loop[place] = now;
                if (++place == loop.Length) place = 0;
            }
            at[n] = place;
        }
    }
}
