namespace Fivelane.Game;

/// <summary>Slides a whole screen in or out, over a ground that stays. A screen rests in the origin; that is where slides begin or end.</summary>
public static class ScreenSlide
{
    /// <summary>Ways that clear the picture, whatever its shape.</summary>
    public static readonly Vector3 Up = new(0, 1500, 0), Down = new(0, -1500, 0);

    const float Seconds = 0.5f;

    public static void SlideIn(this Widgets screen, Vector3 from, Action? finished = null) => Run(screen.Root, from, Vector3.Zero, finished);
    public static void SlideOut(this Widgets screen, Vector3 to, Action? finished = null) => Run(screen.Root, Vector3.Zero, to, finished);

    /// <summary>The screen is back at rest, and nothing follows any more.</summary>
    public static void StopSlide(this Widgets screen)
    {
        if (screen.Root.GetComponent<PositionTween>() is not { } tween) return;
        tween.ClearFinished();
        tween.Enabled = false;
        screen.Root.Transform.LocalPosition = Vector3.Zero;
    }

    static void Run(SceneObject root, Vector3 from, Vector3 to, Action? finished)
    {
        var tween = root.GetComponent<PositionTween>() ?? root.AddComponent<PositionTween>();
        (tween.From, tween.To, tween.Duration, tween.Curve, tween.StartsByItself) = (from, to, Seconds, Curve.EaseOut, false);
        tween.ClearFinished();
        if (finished is not null) tween.AddFinished(finished);
        tween.ResetToStart();
        tween.PlayForward();
    }
}
