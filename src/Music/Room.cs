namespace Fivelane.Music;

/// <summary>
/// A small hall: eight delay lines that feed each other, at half the sample rate. They are longer than a block, so a whole
/// block is worked on at once.
/// </summary>
sealed class Room
{
    const int Lines = 8;
    static readonly int[] lengths = [601, 709, 811, 907, 1021, 1151, 1277, 1409];
    readonly float[][] lines = [.. lengths.Select(static l => new float[l])]; // the oldest sample first
    readonly float[][] heard = [.. lengths.Select(static _ => new float[StereoBlock.Length / 2 + 1])];
    readonly float[] decay;
    readonly Diffuser left = new(142, 379, 107), right = new(151, 353, 113);

    /// <param name="seconds">until the sound has fallen by 60 dB</param>
    public Room(double seconds) =>
        decay = [.. lengths.Select(l => (float)(Math.Pow(10, -3 * l / (seconds * AudioClip.Rate / 2)) / Math.Sqrt(Lines)))];

    /// <summary>Replaces what was sent to the room by the room's answer.</summary>
    public void Run(Span<float> l, Span<float> r)
    {
        int count = l.Length;
        left.Run(l);
        right.Run(r);
        for (int n = 0; n < Lines; n++) Hear(lines[n], heard[n], count);
        for (int half = 1; half < Lines; half *= 2)
            for (int n = 0; n < Lines; n++)
                if ((n & half) == 0) Blocks.Cross(heard[n].AsSpan(1, count), heard[n + half].AsSpan(1, count));
        for (int n = 0; n < Lines; n++)
        {
            // What comes back joins what is new at the end of the queue.
            var end = lines[n].AsSpan(lines[n].Length - count);
            (n % 2 == 0 ? l : r).CopyTo(end);
            Blocks.Add(end, heard[n].AsSpan(1, count), decay[n]);
        }
        // Every line is in each of the crossed sums, so any two of them make a wide answer.
        l.Clear();
        r.Clear();
        Blocks.Add(l, heard[1].AsSpan(1, count), 0.7f);
        Blocks.Add(r, heard[2].AsSpan(1, count), 0.7f);
    }

    /// <summary>Takes the oldest samples from a line, each a little blurred with the one before it, and moves the others up.</summary>
    static void Hear(float[] line, float[] heard, int count)
    {
        heard[1] = 0.4f * heard[0];
        heard.AsSpan(2, count - 1).Clear();
        Blocks.Add(heard.AsSpan(1, count), line.AsSpan(0, count), 0.6f);
        Blocks.Add(heard.AsSpan(2, count - 1), line.AsSpan(0, count - 1), 0.4f);
        heard[0] = line[count - 1];
        line.AsSpan(count).CopyTo(line);
    }
}
