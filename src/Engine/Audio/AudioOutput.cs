namespace Fivelane.Engine;

/// <summary>Where all sources are mixed into one stream. Without a sound device they play on in silence, by the clock.</summary>
public static class AudioOutput
{
    static readonly List<AudioSource> playing = new(64);
    static AudioDevice? device;

    /// <summary>The sound device changed, as when headphones are plugged in; the argument says whether one is there.</summary>
    public static event Action<bool>? DeviceChanged;

    /// <summary>Whether there is any use in making a sound.</summary>
    public static bool CanBeHeard => device is not null;

    /// <summary>Seconds until the player hears what a source plays now; 0 where the system doesn't tell.</summary>
    public static double Delay { get; internal set; }

    internal static AudioMixer Mixer { get; } = new();

    /// <summary>Sends the sound to the system's device from now on; having none is no error.</summary>
    public static void Open()
    {
        device ??= AudioDevice.Open(Mixer);
        Delay = device?.Delay ?? 0;
    }

    public static void Close()
    {
        device?.Close();
        device = null;
    }

    internal static MixerVoice? Start(AudioSource source, AudioClip clip, double from)
    {
        var voice = Mixer.FreeVoice();
        if (voice is null)
        {
            EngineLog.Warning($"Too many sounds at once: \"{clip.Name}\" is not heard");
            return null;
        }
        voice.Begin(clip, from, source.Mute ? 0 : source.Volume, source.Pan, source.Pitch, source.Loop);
        if (!playing.Contains(source)) playing.Add(source);
        return voice;
    }

    /// <summary>Once a frame: takes over the sources' settings and what has ended meanwhile.</summary>
    /// <param name="passed">seconds since the last frame, however many they were: sound does not slow down with the game</param>
    internal static void Update(double passed)
    {
        if (passed > 0 && device is not { IsRunning: true }) Mixer.Skip(passed * AudioClip.Rate);
        for (int i = playing.Count - 1; i >= 0; i--)
            if (!playing[i].Follow()) playing.RemoveAt(i);
        Mixer.RecycleVoices();
        if (device is not null && device.HasChanged(passed)) RaiseDeviceChanged(device.IsRunning);
    }

    internal static void RaiseDeviceChanged(bool present) => Guard.Run(() => DeviceChanged?.Invoke(present));
}
