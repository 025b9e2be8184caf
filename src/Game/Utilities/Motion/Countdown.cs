namespace Fivelane.Game;

/// <summary>Counts frame time towards a duration, which may be drawn anew at every start.</summary>
public abstract class Countdown
{
    FloatRange? durationRange;
    bool keepCounting;

    protected Countdown() { }
    protected Countdown(float duration) => Duration = duration;
    protected Countdown(float min, float max) => InitRandom(min, max);

    public float Duration { get; set; }
    public float Elapsed { get; set; }
    public bool IsDone { get; set; }

    public float Progress => Elapsed / Duration;
    public float Remaining => Duration - Elapsed;
    public float RemainingFraction => Remaining / Duration;

    /// <summary>Counts one frame. It stands still at its end, unless it was told to keep counting.</summary>
    public void Tick()
    {
        if (IsDone && !keepCounting) return;
        Elapsed += Time.Smooth;
        if (Elapsed < Duration) return;
        if (!keepCounting) Elapsed = Duration;
        IsDone = true;
    }

    public void Restart()
    {
        if (durationRange is not null) Duration = durationRange.RandomValue;
        IsDone = false;
        Elapsed = 0;
    }

    /// <summary>One that is done stays so until it is restarted.</summary>
    public void SetDuration(float duration, bool keepCounting = false)
    {
        (Duration, Elapsed) = (duration, 0);
        this.keepCounting = keepCounting;
    }

    public void RestartWithDuration(float duration, bool restart = true)
    {
        Duration = duration;
        if (restart) Restart();
    }

    protected void InitRandom(float min, float max)
    {
        durationRange = new(min, max);
        SetDuration(durationRange.RandomValue);
    }
}
