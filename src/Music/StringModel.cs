namespace Fivelane.Music;

/// <summary>
/// A plucked string: a pulse runs round a loop as long as one cycle and loses its sharp edges on the way, as the wave on a real string does.
/// </summary>
sealed class StringModel
{
    const float Scratch = 0.12f; // noise of nail and finger

    readonly float[] loop;
    readonly float keep, blur, tuning;
    int at;
    float last, before, tuned;

    /// <param name="fall">seconds to a tenth of the loudness</param>
    /// <param name="damping">0 rings like steel, 1 thuds like gut under a palm</param>
    /// <param name="pick">where the string is plucked, as a part of its length</param>
    /// <param name="brightness">0 to 1: a soft finger or a hard pick</param>
    public StringModel(double hertz, double fall, double damping, double pick, double brightness, uint seed)
    {
        blur = (float)(0.02 + 0.48 * Math.Clamp(damping, 0, 1));
        // The blur delays the wave by a part of a sample; what is left of the cycle beyond whole samples is made up by an all-pass.
        double cycle = AudioClip.Rate / hertz - blur, whole = Math.Floor(cycle - 0.2), rest = cycle - whole;
        tuning = (float)((1 - rest) / (1 + rest));
        keep = (float)Math.Pow(10, -1 / (fall * hertz));
        loop = new float[Math.Max(2, (int)whole)];
        Pluck(new Noise(seed), Math.Max(1, (int)(pick * loop.Length)), (float)(0.15 + 0.85 * Math.Clamp(brightness, 0, 1)));
    }

    public void Run(Span<float> block)
    {
        for (int i = 0; i < block.Length; i++)
        {
            float now = loop[at], blurred = keep * (now + blur * (last - now));
            last = now;
            tuned = tuning * (blurred - tuned) + before;
            before = blurred;
            loop[at] = tuned;
            if (++at == loop.Length) at = 0;
            block[i] = now;
        }
    }

    /// <summary>The pulse is as wide as the string is long behind the finger; a soft finger rounds it.</summary>
    void Pluck(Noise noise, int width, float edge)
    {
        float share = width / (float)loop.Length, soft = 0;
        for (int lap = 0; lap < 2; lap++) // the second lap starts from what the first one left
            for (int i = 0; i < loop.Length; i++)
            {
                float pulse = i < width ? 1 - share : -share;
                loop[i] = soft += edge * (pulse + Scratch * noise.Next() - soft);
            }
    }
}
