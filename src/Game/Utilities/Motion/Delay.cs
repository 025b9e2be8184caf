namespace Fivelane.Game;

/// <summary>A countdown that runs once.</summary>
public sealed class Delay : Countdown
{
    public Delay() { }
    public Delay(float duration) : base(duration) { }
    public Delay(float min, float max) : base(min, max) { }

    public void Update() => Tick();

    public bool UpdateAndCheck()
    {
        Tick();
        return IsDone;
    }

    /// <summary>Answers whether it was done, and starts again if so.</summary>
    public bool UpdateAndRestart()
    {
        bool done = UpdateAndCheck();
        if (done) Restart();
        return done;
    }
}
