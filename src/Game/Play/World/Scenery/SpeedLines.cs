namespace Fivelane.Game;

/// <summary>Streaks that rush past near the picture's borders while the ball is in the air. They hang on the camera.</summary>
public sealed class SpeedLines : Component
{
    /// <summary>How far ahead a streak begins, how fast it comes, and how long all of them take to appear or to go.</summary>
    public float Reach = 17, Speed = 30, FadeSeconds = 0.2f;
    public float Strength = 0.75f;

    WorldSprite[] lines = [];
    float shown;

    protected override void OnStart()
    {
        lines = [.. Object.GetComponentsBelow<WorldSprite>()];
        Show(0);
    }

    protected override void OnLateUpdate()
    {
        float target = Ball.Present.OrNull()?.IsJumping == true ? 1 : 0;
        if (shown == 0 && target == 0) return;
        Show(Motion.MoveTowards(shown, target, Time.Delta / FadeSeconds));
        foreach (var line in lines)
        {
            var at = line.Transform.LocalPosition;
            at.Y -= Speed * Time.Delta;
            line.Transform.LocalPosition = at with { Y = at.Y < 0 ? at.Y + Reach : at.Y };
        }
    }

    void Show(float share)
    {
        shown = share;
        foreach (var line in lines) line.Color = Color.White.WithAlpha(Strength * share);
    }
}
