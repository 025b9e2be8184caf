namespace Fivelane.Engine;

/// <summary>Plays a clip. Without one it is silent; deactivating its object stops it.</summary>
public sealed class AudioSource : Component
{
    public float Volume = 1;
    /// <summary>How fast the clip runs, and so how high it sounds.</summary>
    public float Pitch = 1;
    /// <summary>-1 is left, 1 right.</summary>
    public float Pan;
    public bool Mute;
    public bool Loop;
    [Copied] AudioClip? clip;

    MixerVoice? voice;
    double start;

    /// <summary>Another clip ends what is playing.</summary>
    public AudioClip? Clip
    {
        get => clip.OrNull();
        set
        {
            if (ReferenceEquals(clip, value)) return;
            Stop();
            clip = value;
        }
    }

    public bool IsPlaying => voice is { IsSounding: true };

    /// <summary>Seconds into the clip; may be set while stopped, the next play starts there. 0 without a clip.</summary>
    public double Position
    {
        get => Clip == null ? 0 : IsPlaying ? voice!.Position : start;
        set
        {
            if (Clip == null) return;
            start = Math.Max(0, value);
            if (IsPlaying) Play();
        }
    }

    /// <summary>Plays from the position that was set, else from the beginning, also when it is playing already.</summary>
    public void Play()
    {
        double from = start;
        Stop();
        if (Clip == null || !IsSwitchedOn) return;
        voice = AudioOutput.Start(this, clip!, from);
    }

    /// <summary>Ends the sound; the next play starts at the beginning.</summary>
    public void Stop()
    {
        start = 0;
        voice?.End();
        voice = null;
    }

    protected internal override void OnDisable() => Stop();

    /// <summary>Hands the present settings to the sounding voice; false once there is none.</summary>
    internal bool Follow()
    {
        if (!IsPlaying)
        {
            voice?.End();
            voice = null;
            return false;
        }
        voice!.Turn(Mute ? 0 : Volume, Pan, Pitch, Loop);
        return true;
    }
}
