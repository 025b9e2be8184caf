namespace Fivelane.Music;

/// <summary>A block of stereo sound: what the stations of the mix hand to each other.</summary>
sealed class StereoBlock
{
    public const int Length = 512;
    public readonly float[] Left = new float[Length], Right = new float[Length];

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    public void Add(StereoBlock other, float gain = 1)
    {
        Blocks.Add(Left, other.Left, gain);
        Blocks.Add(Right, other.Right, gain);
    }

    /// <summary>Writes the block as 16-bit samples, from the given frame on; what lies before or beyond the samples is dropped.</summary>
    public void WriteTo(short[] samples, int frame)
    {
        int end = Math.Min(Length, samples.Length / 2 - frame);
        for (int i = Math.Max(0, -frame); i < end; i++)
        {
            samples[2 * (frame + i)] = (short)(Left[i] * 32767);
            samples[2 * (frame + i) + 1] = (short)(Right[i] * 32767);
        }
    }

    /// <summary>Lets whatever still rings at the end of the samples die.</summary>
    public static void FadeOut(short[] samples, int length)
    {
        length = Math.Min(length, samples.Length);
        for (int i = 0; i < length; i++) samples[^(i + 1)] = (short)(samples[^(i + 1)] * (long)i / length);
    }
}
