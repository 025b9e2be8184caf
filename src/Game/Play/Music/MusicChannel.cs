namespace Fivelane.Game;

public enum ChannelState { Ready, Playing, FadingIn, FadingOut, Paused }

/// <summary>The one source that all music comes from. Positions are in seconds.</summary>
public sealed class MusicChannel
{
    float pitch = 1;
    float pausedTime, lastTime;

    public AudioSource? Source { get; private set; }
    public ChannelState State { get; private set; }

    public void Attach(SceneObject host)
    {
        Source = host.AddComponent<AudioSource>();
        Source.Loop = true;
    }

    public void Play(AudioClip? clip, float volume, float pitch, float? start)
    {
        Source!.Clip = clip;
        Source.Volume = volume;
        SetPitch(pitch);
        (pausedTime, lastTime) = (0, 0);
        PlayFrom(start ?? 0);
    }

    public void Restart() => PlayFrom(0);

    public void Pause()
    {
        if (State == ChannelState.Paused) return;
        pausedTime = (float)Source!.Position;
        Source.Stop();
        State = ChannelState.Paused;
    }

    /// <summary>Goes on where it was paused; without a pause before, from the beginning.</summary>
    public void Resume() => PlayFrom(pausedTime);

    /// <summary>Goes on where it was last heard.</summary>
    public void ResumeFromLastTime() => PlayFrom(lastTime);

    public void Stop()
    {
        Source!.Stop();
        (pausedTime, lastTime) = (0, 0);
        State = ChannelState.Ready;
    }

    public void TrackTime()
    {
        if (Source!.Position is > 0 and var position) lastTime = (float)position;
    }

    public void SetVolume(float volume) => Source!.Volume = volume;
    public void SetMute(bool mute) => Source!.Mute = mute;
    public void SetPitch(float pitch) => Source!.Pitch = this.pitch = pitch;

    /// <summary>Runs a little faster or slower than the pitch that was set; 1 is just that.</summary>
    public void Lean(double speed) => Source!.Pitch = (float)(pitch * speed);

    void PlayFrom(float seconds)
    {
        Source!.Stop();
        Lean(1);
        Source.Position = seconds;
        Source.Play();
        State = ChannelState.Playing;
    }
}
