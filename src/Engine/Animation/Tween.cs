namespace Fivelane.Engine;

public enum TweenStyle { Once, Loop, PingPong }

/// <summary>
/// Moves one value of its object from a start to an end. Follows the frame's step without the time scale, so that screens
/// stay usable while the game stands still.
/// </summary>
public abstract class Tween : Component, IAnimated
{
    public float Duration = 1;
    public float Delay;
    public Curve Curve = Curve.Linear;
    public TweenStyle Style = TweenStyle.Once;
    public int Group;

    /// <summary>Starts whenever it is enabled for the first time; shows its start value at once.</summary>
    public bool StartsByItself = true;

    readonly List<Action> finished = [];
    float progress;
    float waited;
    int direction = 1;
    bool isKnown; // was enabled before
    bool isAsked; // to play, maybe before its object was active

    /// <summary>Called at the end of either direction, each as often as it was added.</summary>
    public void AddFinished(Action handler) => finished.Add(handler);
    public void ClearFinished() => finished.Clear();
    public void SetFinished(Action handler)
    {
        finished.Clear();
        finished.Add(handler);
    }

    /// <summary>0 at the start value, 1 at the end value.</summary>
    public float Progress => progress;

    public void PlayForward() => Play(1);
    public void PlayReverse() => Play(-1);

    /// <summary>Applies the start value at once, and starts from there.</summary>
    public void ResetToStart()
    {
        direction = 1;
        progress = waited = 0;
        Apply(Curve.At(0));
    }

    public void Advance()
    {
        if (waited < Delay)
        {
            waited += Time.UnscaledDelta;
            if (waited < Delay) return;
        }
        progress += direction * (Duration > 0 ? Time.UnscaledDelta / Duration : 1);
        bool ended = progress is >= 1 or <= 0 && (direction > 0 ? progress >= 1 : progress <= 0);
        if (ended && Style == TweenStyle.Loop)
        {
            progress -= MathF.Floor(progress);
            ended = false;
        }
        else if (ended && Style == TweenStyle.PingPong)
        {
            direction = -direction;
            progress = Math.Clamp(progress, 0, 1);
            ended = false;
        }
        progress = Math.Clamp(progress, 0, 1);
        Apply(Curve.At(progress));
        if (!ended) return;
        Enabled = false;
        foreach (var handler in finished.ToArray()) Guard.Run(handler);
    }

    protected abstract void Apply(float share);

    protected internal override void OnEnable()
    {
        if (!isKnown)
        {
            isKnown = true;
            if (StartsByItself && direction > 0) ResetToStart();
            else if (!isAsked)
            {
                Enabled = false;
                return;
            }
        }
        Animations.Add(this);
    }

    protected internal override void OnDisable() => Animations.Remove(this);

    void Play(int way)
    {
        direction = way;
        waited = 0;
        isAsked = true;
        Enabled = true;
    }
}

public sealed class PositionTween : Tween
{
    public Vector3 From, To;
    protected override void Apply(float share) => Transform.LocalPosition = From + (To - From) * share;
}

public sealed class RotationTween : Tween
{
    public Vector3 From, To;
    protected override void Apply(float share) => Transform.LocalAngles = From + (To - From) * share;
}

public sealed class ScaleTween : Tween
{
    public Vector3 From = Vector3.One, To = Vector3.One;
    protected override void Apply(float share) => Transform.LocalScale = From + (To - From) * share;
}
