namespace Fivelane.Engine;

/// <summary>
/// One frame, in its fixed order. The window calls <see cref="Step()"/> once a picture; tests call it by hand, without
/// a window and faster than real time.
/// </summary>
public static class FrameLoop
{
    /// <summary>Seconds between two frames after which nobody can have been playing: the machine slept.</summary>
    const double Sleep = 3;

    static double lastElapsed = -1;
    static double fixedTime;

    /// <summary>Runs a frame as long as the time since the last one.</summary>
    public static void Step()
    {
        double now = Time.Real;
        double measured = lastElapsed < 0 ? 1 / 60d : now - lastElapsed;
        lastElapsed = now;
        Run(measured, isSeen: true);
    }

    /// <summary>Runs a frame of the given length; a manual clock moves along.</summary>
    /// <param name="isSeen">Without it nothing is drawn, and that takes most of a frame's time.</param>
    public static void Step(double seconds, bool isSeen = true)
    {
        if (Time.Source is ManualTime time)
        {
            time.Advance(seconds);
            Background.Settle();
        }
        lastElapsed = Time.Real;
        Run(seconds, isSeen);
    }

    static void Run(double measured, bool isSeen)
    {
        // Between frames: what arrived from outside.
        MainThread.RunQueued();
        WebPump.CheckTimeLimits();
        Scene.RunRequestedLoad();
        if (measured > Sleep) App.ComeBack();

        Time.Advance(measured);
        AudioOutput.Update(measured);

        Input.BeginFrame();
        Guard.Run(UiInput.Route);

        Lifecycle.RunStarts();
        for (fixedTime += Time.Delta; fixedTime >= Time.FixedStep; fixedTime -= Time.FixedStep) Lifecycle.RunFixedUpdates();
        Lifecycle.RunUpdates();
        TaskScheduler.RunDue();
        Animations.Advance();
        Lifecycle.RunLateUpdates();
        Scene.RemoveDestroyed();

        if (isSeen) Graphics.DrawFrame();
        TaskScheduler.RunEndOfFrame();
        // What the end-of-frame tasks destroyed must not see another frame.
        Scene.RemoveDestroyed();
        Graphics.Present();
        Prefs.WriteWhenDue();
    }
}
