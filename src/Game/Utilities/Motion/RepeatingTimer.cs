namespace Fivelane.Game;

/// <summary>Fires and starts again from 0; what a frame ran over the end is dropped.</summary>
public sealed class RepeatingTimer : Countdown
{
    public RepeatingTimer() { }
    public RepeatingTimer(float duration) : base(duration) { }
    public RepeatingTimer(float min, float max) : base(min, max) { }

    /// <summary>Cycles completed since creation or <see cref="Reset"/>.</summary>
    public int Count { get; set; }
    public bool FiredThisTick { get; set; }

    public bool TickRepeating()
    {
        Tick();
        FiredThisTick = IsDone;
        if (!IsDone) return false;
        Restart();
        Count++;
        return true;
    }

    public void Reset()
    {
        Restart();
        Count = 0;
    }
}
