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

    public void Run(Span<float> block)
    {
        TakeLow(block);
        for (int n = 0; n < loops.Length; n++)
            for (int done = 0; done < block.Length;)
            {
                // What a loop gives back entered it a whole round before, so all up to its end can pass at once.
                int count = Math.Min(block.Length - done, loops[n].Length - at[n]);
                Pass(block.Slice(done, count), loops[n].AsSpan(at[n], count));
                done += count;
                at[n] = (at[n] + count) % loops[n].Length;
            }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void TakeLow(Span<float> block)
    {
        float deep = low;
        for (int i = 0; i < block.Length; i++)
        {
            deep = (1 - Low) * deep + Low * block[i];
            block[i] -= deep;
        }
        low = deep;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Pass(Span<float> sound, Span<float> loop)
    {
        Span<Vector<float>> sounds = Blocks.Vectors(sound), olds = Blocks.Vectors(loop);
        var spread = new Vector<float>(Spread);
        for (int i = 0; i < sounds.Length; i++)
        {
            Vector<float> old = olds[i], now = sounds[i] + spread * old;
            (sounds[i], olds[i]) = (old - spread * now, now);
        }
        for (int i = sounds.Length * Vector<float>.Count; i < sound.Length; i++)
        {
            float old = loop[i], now = sound[i] + Spread * old;
            (sound[i], loop[i]) = (old - Spread * now, now);
        }
    }
}
