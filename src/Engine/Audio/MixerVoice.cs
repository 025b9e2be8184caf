using System.Threading;

namespace Fivelane.Engine;

/// <summary>
/// One sounding clip in the mixer. The game starts it, turns its knobs and asks for its end; the mixing thread moves it
/// along. Nobody waits: the phase says whose turn it is, and everything else is a number that may be read at any time.
/// </summary>
sealed class MixerVoice
{
    const float Fastest = 4;

    /// <summary>Samples that a voice may need to look at for so many frames of the mix.</summary>
    public static int Sight(int frames) => 2 * ((int)(frames * Fastest) + 6);

    enum Phase { Free, Sounding, Ending, Done }

    volatile Phase phase;
    AudioClip? clip;
    PackedSound? sound;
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
        (this.clip, sound, at) = (clip, clip.NextTake(), seconds * AudioClip.Rate);
        Turn(volume, pan, pitch, loop);
        // In the middle of a sound a sudden start would click; at its beginning the first stroke needs all its force.
        (left, right) = seconds > 0 || sound is null ? (0, 0) : (leftWanted, rightWanted);
        isHeld = true;
        phase = Phase.Sounding;
    }

    public void Turn(float volume, float pan, float pitch, bool loop)
    {
        leftWanted = volume * Math.Clamp(1 - pan, 0, 1);
        rightWanted = volume * Math.Clamp(1 + pan, 0, 1);
        speed = Math.Clamp(pitch, 0, Fastest);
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
        (clip, sound) = (null, null);
        phase = Phase.Free;
    }

    /// <summary>Adds a stretch of the voice to the mix.</summary>
    /// <param name="samples">room to work in, as large as <see cref="Sight"/> says</param>
    public void AddTo(Span<float> toLeft, Span<float> toRight, Span<short> samples)
    {
        var now = phase;
        if (now is Phase.Free or Phase.Done) return;
        // While the sound device comes or goes the game's thread may end and recycle the voice in the middle of this.
        var sound = this.sound ??= clip?.Sound;
        if (sound is not { Frames: > 0 })
        {
            Skip(toLeft.Length);
            return;
        }
        var (targetLeft, targetRight) = now == Phase.Ending ? (0, 0) : (leftWanted, rightWanted);
        float stepLeft = (targetLeft - left) / toLeft.Length, stepRight = (targetRight - right) / toLeft.Length;
        double position = at, step = speed;
        bool round = loop, over = now == Phase.Ending;
        int first = (int)position - 1; // the curve begins a sample earlier, and ends two later
        samples = samples[..(2 * ((int)(position + step * toLeft.Length) - first + 4))];
        sound.Read(first, samples, round);
        for (int i = 0; i < toLeft.Length; i++, position += step)
        {
            if (!round && position >= sound.Frames) { over = true; break; }
            left += stepLeft;
            right += stepRight;
            int whole = (int)position;
            float part = (float)(position - whole);
            var near = samples.Slice(2 * (whole - 1 - first), 8);
            toLeft[i] += left * Between(near[0], near[2], near[4], near[6], part);
            toRight[i] += right * Between(near[1], near[3], near[5], near[7], part);
        }
        Volatile.Write(ref at, round ? position % sound.Frames : position);
        if (over) phase = Phase.Done;
    }

    /// <summary>Moves on without a sound.</summary>
    public void Skip(double frames)
    {
        var now = phase;
        if (now is Phase.Free or Phase.Done) return;
        double position = at + frames * speed;
        double length = sound?.Frames ?? (clip?.Length ?? 0) * AudioClip.Rate;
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
