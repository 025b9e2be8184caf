namespace Fivelane.Engine;

/// <summary>Where all sources are mixed into one stream. Without a sound device they play on in silence, by the clock.</summary>
public static class AudioOutput
{
    static readonly List<AudioSource> playing = new(64);
    static readonly TimeSpan betweenLooks = TimeSpan.FromSeconds(0.25);

    static DeviceKeeper? keeper;

    /// <summary>The sound device changed, as when headphones are plugged in; the argument says whether one is there.</summary>
    public static event Action<bool>? DeviceChanged;

    /// <summary>Whether there is any use in making a sound.</summary>
    public static bool CanBeHeard { get; private set; }

    /// <summary>Nothing is heard, though all plays on.</summary>
    public static bool IsMuted { set => Mixer.IsMuted = value; }

    /// <summary>Seconds until the player hears what a source plays now; 0 where the system doesn't tell.</summary>
    public static double Delay { get; internal set; }

    internal static AudioMixer Mixer { get; } = new();

    /// <summary>Sends the sound to the system's device from now on, as soon as there is one.</summary>
    public static void Open() => Open(static () => AudioDevice.Open(Mixer), betweenLooks);

    internal static void Open(Func<ISoundDevice?> device, TimeSpan betweenLooks) => keeper ??= new DeviceKeeper(device, betweenLooks);

    public static void Close()
    {
        keeper?.Dispose();
        keeper = null;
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
        var device = keeper?.Playing;
        if (passed > 0 && device is null) Mixer.Skip(passed * AudioClip.Rate);
        for (int i = playing.Count - 1; i >= 0; i--)
            if (!playing[i].Follow()) playing.RemoveAt(i);
        Mixer.RecycleVoices();
        if (CanBeHeard == device is not null) return;
        CanBeHeard = device is not null;
        Delay = device?.Delay ?? 0;
        RaiseDeviceChanged(CanBeHeard);
    }

    internal static void RaiseDeviceChanged(bool present) => Guard.Run(() => DeviceChanged?.Invoke(present));
}
