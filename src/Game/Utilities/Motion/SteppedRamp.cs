namespace Fivelane.Game;

/// <summary>Goes from one value to another in equal steps.</summary>
public sealed class SteppedRamp
{
    const float UsualFraction = 0.2f;

    readonly FloatRange range;
    readonly RepeatingTimer timer;
    readonly float fraction;
    bool firstPending = true;

    /// <param name="fraction">The share of the way, and of the time, that one step takes.</param>
    public SteppedRamp(float duration, float fraction = UsualFraction, float end = 1, float start = 0)
    {
        this.fraction = fraction is > 0 and <= 1 ? fraction : UsualFraction;
        range = new(start, end);
        timer = new(this.fraction * duration);
    }

    public SteppedRamp(float duration, int steps, float end = 1, float start = 0) : this(duration, 1f / steps, end, start) { }

    public int StepCount => timer.Count;
    public bool IsDone => StepCount * fraction > 0.9999f;
    public float Value => IsDone ? range.Maximum : range.Lerp(StepCount * fraction);

    /// <summary>Counts one frame; true when the value changed, and the first time.</summary>
    public bool Step()
    {
        bool first = firstPending;
        firstPending = false;
        return timer.TickRepeating() || first;
    }

    public void Reset()
    {
        timer.Reset();
        firstPending = true;
    }
}
