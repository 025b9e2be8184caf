namespace Fivelane.Game;

public static partial class Easing
{
    /// <summary>Takes this frame's time off what remains and answers whether it ran out; the progress runs from 0 to 1, or back.</summary>
    public static bool TimerStep(ref float remaining, float duration, out float progress, bool countDown = false) =>
        TimerStep(ref remaining, duration, out progress, false, false, countDown);

    /// <summary>Mind the order: out comes before in.</summary>
    public static bool TimerStep(ref float remaining, float duration, out float progress, bool easeOut, bool easeIn, bool countDown = false)
    {
        remaining = MathUtils.Max(remaining - Time.Smooth, 0);
        bool done = remaining <= 0;
        float left = done ? 0 : Sine(remaining / duration, easeIn, easeOut);
        progress = countDown ? left : 1 - left;
        return done;
    }

    public static bool TimerStepDown(ref float remaining, float duration, out float progress, bool easeOut, bool easeIn) =>
        TimerStep(ref remaining, duration, out progress, easeOut, easeIn, true);
}
