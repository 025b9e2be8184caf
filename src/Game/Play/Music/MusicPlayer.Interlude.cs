namespace Fivelane.Game;

public sealed partial class MusicPlayer
{
    static AudioSource? interlude;
    static bool wasInterrupted;

    /// <summary>Another world's track for a moment. What was playing waits until <see cref="EndInterlude"/>.</summary>
    public void PlayInterlude(int number)
    {
        EndInterlude();
        wasInterrupted = mChannel.State == ChannelState.Playing;
        if (wasInterrupted) mChannel.Pause();
        if (!isEnabled || mChannel.Source!.Mute) return;
        interlude = interlude.OrNull() ?? Object.AddComponent<AudioSource>(s => s.Volume = TrackVolume);
        interlude.Clip = TrackOf(number);
        interlude.Play();
    }

    public void EndInterlude()
    {
        interlude.OrNull()?.Stop();
        if (wasInterrupted) mChannel.Resume();
        wasInterrupted = false;
    }
}
