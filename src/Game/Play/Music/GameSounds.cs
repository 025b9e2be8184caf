using Fivelane.Music;

namespace Fivelane.Game;

/// <summary>Sounds of the run that any tile may play.</summary>
public enum AudioName { Jump = 0, Fragile = 4 }

/// <summary>Answers the paths of the game's short sounds. They are always in the key of the track that is playing.</summary>
public sealed class GameSounds : IAssetProvider
{
    public const string Path = "Base/Sound/";

    /// <summary>Nothing loads these before they are to be heard at once, so they get ready with the first track.</summary>
    static readonly string[] ofScreens = [UiSounds.Button, UiSounds.Open, UiSounds.Close, "Count", "Best", "Finish", "Uncover"];

    /// <summary>Sounds that any tile may play; the run's scene brings them.</summary>
    public static readonly Dictionary<AudioName, AudioClip> Sounds = [];

    /// <summary>For whoever works on the game.</summary>
    public static bool DisableSounds;

    /// <summary>The run makes its sounds.</summary>
    public static bool AreOn => UserSettings.IsSoundOn && !DisableSounds;

    readonly Dictionary<string, AudioClip> clips = new(StringComparer.OrdinalIgnoreCase);
    readonly Queue<AudioClip> waiting = new();

    /// <summary>
    /// What only runs let hear, while none is near; null from the first one on. The pools name it all at the start, before anybody knows in what key
    /// it will be wanted.
    /// </summary>
    List<AudioClip>? ofRuns = [];

    MusicKey key = new("D major");

    public EngineObject? Load(string path, Type type)
    {
        if (type != typeof(AudioClip) || !path.StartsWith(Path, StringComparison.OrdinalIgnoreCase)) return null;
        string name = path[Path.Length..];
        if (clips.TryGetValue(name, out var clip)) return clip;
        if (!SynthesisedSound.Book.Effects.Has(name)) return null;
        clips[name] = clip = new AudioClip(name, 0.5);
        if (ofRuns is null) Record(clip);
        else ofRuns.Add(clip);
        return clip;
    }

    /// <summary>The sound of a name, to be heard at once wherever the player is.</summary>
    public AudioClip? OfScreen(string name)
    {
        var clip = Load(Path + name, typeof(AudioClip)) as AudioClip;
        if (clip is not null && ofRuns?.Remove(clip) == true) Record(clip);
        return clip;
    }

    /// <summary>Makes what a run lets hear.</summary>
    public void PrepareRun()
    {
        if (ofRuns is not { } left) return;
        ofRuns = null;
        Record([.. left]);
    }

    /// <summary>Brings all sounds into another key; whoever holds their clips hears the new ones.</summary>
    public void Tune(MusicKey to)
    {
        if (to != key)
        {
            key = to;
            Record([.. clips.Values.Except(ofRuns ?? [])]);
        }
        foreach (string name in ofScreens) OfScreen(name);
    }

    void Record(params AudioClip[] these)
    {
        lock (waiting)
            foreach (var clip in these)
                if (!waiting.Contains(clip)) waiting.Enqueue(clip);
        SynthesisedSound.Record(this, () =>
        {
            while (Next() is var (clip, now)) SynthesisedSound.Book.Effects.Record(clip, clip.Name, now);
        });
    }

    /// <summary>The key is that of this moment: at the start all sounds are wanted shortly before the first track.</summary>
    (AudioClip, MusicKey)? Next()
    {
        lock (waiting) return waiting.TryDequeue(out var clip) ? (clip, key) : null;
    }
}
