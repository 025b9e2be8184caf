namespace Fivelane.Engine;

/// <summary>
/// Adds up all voices and keeps their sum from distorting. It runs on the sound device's own thread, so it allocates
/// nothing and waits for nobody.
/// </summary>
sealed class AudioMixer
{
    /// <summary>How many clips can sound at once.</summary>
    public const int Voices = 96;

    const int Chunk = 256;
    const float Ceiling = 0.92f;

    readonly MixerVoice[] voices = [.. Enumerable.Range(0, Voices).Select(_ => new MixerVoice())];
    readonly float[] left = new float[Chunk], right = new float[Chunk];
    readonly short[] samples = new short[MixerVoice.Sight(Chunk)];
    readonly Limiter limiter = new(Ceiling);
    int given = Chunk;
    float loudness = 1;

    /// <summary>All goes on, but unheard.</summary>
    public volatile bool IsMuted;

    /// <summary>A voice to begin, or null when all are sounding.</summary>
    public MixerVoice? FreeVoice()
    {
        foreach (var v in voices)
            if (v.IsFree) return v;
        return null;
    }

    public int FreeVoices => voices.Count(static v => v.IsFree);

    public void RecycleVoices()
    {
        foreach (var v in voices) v.Recycle();
    }

    /// <summary>Writes the next stretch, left and right in turn.</summary>
    public void Read(Span<float> output)
    {
        for (int i = 0; i + 1 < output.Length; i += 2, given++)
        {
            if (given == Chunk) Mix();
            output[i] = left[given];
            output[i + 1] = right[given];
        }
    }

    /// <summary>Moves everything on without a sound.</summary>
    public void Skip(double frames)
    {
        foreach (var v in voices) v.Skip(frames);
    }

    void Mix()
    {
        given = 0;
        Array.Clear(left);
        Array.Clear(right);
        foreach (var v in voices) v.AddTo(left, right, samples);
        limiter.Run(left, right);
        Fade(IsMuted ? 0 : 1);
    }

    /// <summary>Within a chunk, since a sudden end would click.</summary>
    void Fade(float wanted)
    {
        if (loudness == 1 && wanted == 1) return;
        float step = (wanted - loudness) / Chunk;
        for (int i = 0; i < Chunk; i++)
        {
            left[i] *= loudness + step * (i + 1);
            right[i] *= loudness + step * (i + 1);
        }
        loudness = wanted;
    }
}
