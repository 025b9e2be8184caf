using System.Threading;

namespace Fivelane.Engine;

/// <summary>
/// One sounding clip in the mixer. The game starts it, turns its knobs and asks for its end; the mixing thread moves it
/// along. Nobody waits: the phase says whose turn it is, and everything else is a number that may be read at any time.
/// </summary>
sealed class MixerVoice
{
    enum Phase { Free, Sounding, Ending, Done }

    volatile Phase phase;
    AudioClip? clip;
    short[] samples = [];
    double at; // frames into the clip
    float left, right; // loudness reached
    bool isHeld; // by a source, known to the game's thread only
    volatile float leftWanted, rightWanted, speed;
    volatile bool loop;

    public bool IsFree => phase == Phase.Free;
    public bool IsSounding => phase == Phase.Sounding;

    /// <summary>Seconds into the clip.</summary>
    public double Position => Volatile.Read(ref at) / AudioClip.Rate;

    public void Begin(AudioClip clip, double seconds, float volume, float pan, float pitch, bool loop)
    {
        (this.clip, samples, at) = (clip, clip.NextTake(), seconds * AudioClip.Rate);
        Turn(volume, pan, pitch, loop);
        // In the middle of a sound a sudden start would click; at its beginning the first stroke needs all its force.
        (left, right) = seconds > 0 || samples.Length == 0 ? (0, 0) : (leftWanted, rightWanted);
        isHeld = true;
        phase = Phase.Sounding;
    }

    public void Turn(float volume, float pan, float pitch, bool loop)
    {
        leftWanted = volume * Math.Clamp(1 - pan, 0, 1);
        rightWanted = volume * Math.Clamp(1 + pan, 0, 1);
        speed = Math.Max(0, pitch);
        this.loop = loop;
    }

    /// <summary>The source lets go of the voice; what still sounds fades out within a few milliseconds.</summary>
    public void End()
    {
        isHeld = false;
        if (phase == Phase.Sounding) phase = Phase.Ending;
    }

    /// <summary>Makes a voice that has ended and belongs to nobody ready for another clip.</summary>
    public void Recycle()
    {
        if (phase != Phase.Done || isHeld) return;
        (clip, samples) = (null, []);
        phase = Phase.Free;
    }

    /// <summary>Adds a stretch of the voice to the mix.</summary>
    public void AddTo(Span<float> toLeft, Span<float> toRight)
    {
        var now = phase;
        if (now is Phase.Free or Phase.Done) return;
        // While the sound device comes or goes the game's thread may end and recycle the voice in the middle of this.
        var samples = this.samples;
        if (samples.Length == 0) this.samples = samples = clip?.Samples ?? [];
        if (samples.Length == 0)
        {
            Skip(toLeft.Length);
            return;
        }
        var (targetLeft, targetRight) = now == Phase.Ending ? (0, 0) : (leftWanted, rightWanted);
        float stepLeft = (targetLeft - left) / toLeft.Length, stepRight = (targetRight - right) / toLeft.Length;
        double position = at, step = speed;
        int frames = samples.Length / 2;
        bool round = loop, over = now == Phase.Ending;
        for (int i = 0; i < toLeft.Length; i++, position += step)
        {
            if (position >= frames)
            {
                if (!round) { over = true; break; }
                position %= frames;
            }
            left += stepLeft;
            right += stepRight;
            int whole = (int)position;
            float part = (float)(position - whole);
            int before = whole > 0 ? whole - 1 : round ? frames - 1 : 0;
            int next = whole + 1 < frames ? whole + 1 : round ? 0 : whole;
            int after = next + 1 < frames ? next + 1 : round ? 0 : next;
            toLeft[i] += left * Between(samples[2 * before], samples[2 * whole], samples[2 * next], samples[2 * after], part);
            toRight[i] += right * Between(samples[2 * before + 1], samples[2 * whole + 1], samples[2 * next + 1], samples[2 * after + 1], part);
        }
        Volatile.Write(ref at, position);
        if (over) phase = Phase.Done;
    }

    /// <summary>Moves on without a sound.</summary>
    public void Skip(double frames)
    {
        var now = phase;
        if (now is Phase.Free or Phase.Done) return;
        double position = at + frames * speed;
        double length = samples.Length > 0 ? samples.Length / 2 : (clip?.Length ?? 0) * AudioClip.Rate;
        bool over = now == Phase.Ending || length > 0 && !loop && position >= length;
        if (length > 0 && loop) position %= length;
        Volatile.Write(ref at, position);
        if (over) phase = Phase.Done;
    }

    /// <summary>A curve through four samples, taken between the middle two; a straight line there would dull what runs at a changed speed.</summary>
    static float Between(float a, float b, float c, float d, float part)
    {
        const float scale = 1 / 32768f;
        float slope = 0.5f * (c - a), bend = a - 2.5f * b + 2 * c - 0.5f * d, twist = 0.5f * (d - a) + 1.5f * (b - c);
        return scale * (((twist * part + bend) * part + slope) * part + b);
    }
}
