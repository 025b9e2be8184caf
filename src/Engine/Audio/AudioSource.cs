namespace Fivelane.Engine;

/// <summary>Plays a clip. Without one it is silent; deactivating its object stops it.</summary>
public sealed class AudioSource : Component
{
    public float Volume = 1;
    public float Pitch = 1;
    /// <summary>-1 is left, 1 right.</summary>
    public float Pan;
    public bool Mute;
    public bool Loop;
    [Copied] AudioClip? clip;

    public AudioClip? Clip { get => clip.OrNull(); set => clip = value; }

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds into the clip; may be set while stopped, the next play starts there. 0 without a clip.</summary>
    public double Position { get; set; }

    public void Play() => IsPlaying = true;
    public void Stop() => IsPlaying = false;

    protected internal override void OnDisable() => Stop();
}
