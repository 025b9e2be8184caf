namespace Fivelane.Engine;

public enum PlayStyle { Once, Loop }

/// <summary>Plays clips on the nodes below its object, one at a time.</summary>
public sealed class ClipPlayer : Component, IAnimated
{
    public List<Clip> Clips = [];

    /// <summary>Clip that <see cref="Play()"/> and playing by itself use; the first one when empty.</summary>
    public string DefaultClip = "";
    public PlayStyle Style = PlayStyle.Once;

    /// <summary>Starts the default clip whenever the player is enabled.</summary>
    public bool PlaysByItself;

    ClipState[]? states;
    ClipState? playing;

    /// <summary>One state for each clip.</summary>
    public IReadOnlyList<ClipState> States => All;

    // Loops over the interface would allocate.
    ClipState[] All => states ??= [.. Clips.Select(c => new ClipState(c, Transform))];

    public bool IsPlaying => playing is not null;

    /// <summary>The clip being played, or null.</summary>
    public ClipState? Current => playing;

    public ClipState? State(string clip)
    {
        foreach (var s in All)
            if (s.Name == clip) return s;
        return null;
    }

    public void Add(Clip clip)
    {
        Clips.Add(clip);
        states = null;
    }

    public bool Play() => Default() is { } s && Play(s);

    /// <summary>
    /// Ends other clips. A clip that is already playing goes on; a stopped one starts from its present time, which code may
    /// have set. To start anew, stop first.
    /// </summary>
    public bool Play(string clip)
    {
        if (State(clip) is { } s) return Play(s);
        EngineLog.Warning($"\"{Name}\" has no clip \"{clip}\"");
        return false;
    }

    /// <summary>All clips back to their start; the pose stays.</summary>
    public void Stop()
    {
        foreach (var s in All) s.Time = 0;
        playing = null;
        Animations.Remove(this);
    }

    /// <summary>Sets the speed of all clips; 0 holds them where they are.</summary>
    public void SetSpeed(float speed)
    {
        foreach (var s in All) s.Speed = speed;
    }

    /// <summary>Applies the playing clip, or the default one, at its present time; also while nothing moves.</summary>
    public void Sample() => (playing ?? Default())?.Apply();

    public void Advance()
    {
        if (playing is not { } s) return;
        s.Time += Time.Delta * s.Speed;
        bool over = s.Speed >= 0 ? s.Time >= s.Length : s.Time <= 0;
        if (over && Style == PlayStyle.Loop && s.Length > 0)
        {
            s.Time -= Math.Floor(s.Time / s.Length) * s.Length;
            over = false;
        }
        if (over) s.Time = s.Speed >= 0 ? s.Length : 0;
        s.Apply();
        if (over) Stop();
    }

    /// <summary>A copy has its clips and gets their states at once, not when it first plays in the middle of a run.</summary>
    protected internal override void OnCreate()
    {
        if (Clips.Count > 0) _ = All;
    }

    protected internal override void OnEnable()
    {
        if (playing is not null) Animations.Add(this); // it was only held
        else if (PlaysByItself) Play();
    }

    protected internal override void OnDisable() => Animations.Remove(this);

    bool Play(ClipState s)
    {
        if (ReferenceEquals(playing, s)) return true;
        foreach (var other in All)
            if (!ReferenceEquals(other, s)) other.Time = 0;
        Animations.Remove(this);
        playing = s;
        s.Apply();
        if (IsRunning) Animations.Add(this);
        return true;
    }

    ClipState? Default() => DefaultClip != "" ? State(DefaultClip) : All.Length > 0 ? All[0] : null;
}
