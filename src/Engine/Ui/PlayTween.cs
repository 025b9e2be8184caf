namespace Fivelane.Engine;

/// <summary>Plays all tweens of one group on its object and below it, and tells when the last has ended.</summary>
public sealed class PlayTween : Component, IAnimated
{
    public int Group;

    /// <summary>Every play begins at the start values.</summary>
    public bool ResetOnPlay;

    /// <summary>Where to look for tweens, instead of its own object.</summary>
    public SceneObject? Target;

    readonly List<Tween> playing = [];
    Action? finished;

    public void SetFinished(Action handler) => finished = handler;

    public void Play(bool forward = true)
    {
        playing.Clear();
        foreach (var tween in (Target.OrNull() ?? Object).GetComponentsBelow<Tween>())
        {
            if (tween.Group != Group) continue;
            if (ResetOnPlay) tween.ResetToStart();
            if (forward) tween.PlayForward();
            else tween.PlayReverse();
            playing.Add(tween);
        }
        Animations.Add(this);
    }

    public void Advance()
    {
        foreach (var tween in playing)
            if (tween.Exists() && tween.IsRunning) return;
        playing.Clear();
        Animations.Remove(this);
        if (finished is not null) Guard.Run(finished);
    }

    protected internal override void OnDisable()
    {
        playing.Clear();
        Animations.Remove(this);
    }
}
