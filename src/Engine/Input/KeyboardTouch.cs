namespace Fivelane.Engine;

/// <summary>
/// Steering keys as a finger: it begins in the middle and slides while a direction is held, so that the game knows
/// only touches. Space and Enter are a finger that stays.
/// </summary>
static class KeyboardTouch
{
    /// <summary>Shares of the screen's width a second.</summary>
    const float Speed = 0.9f;

    /// <summary>How long the finger stays down after the last arrow, so that the ball keeps its place between two taps.</summary>
    const float Linger = 0.25f;

    static readonly Key[] keys = [Key.Left, Key.Right, Key.A, Key.D, Key.Space, Key.Enter];

    static float sinceKey;

    /// <summary>The last key was an arrow; the others let go at once, and the next press counts as one.</summary>
    static bool steered;

    public static bool HasNewKey => Array.Exists(keys, Input.WentDown);

    public static void Reset() => sinceKey = float.MaxValue;

    public static Touch? Next(Touch? held)
    {
        int way = (Input.IsDown(Key.Right) || Input.IsDown(Key.D) ? 1 : 0) - (Input.IsDown(Key.Left) || Input.IsDown(Key.A) ? 1 : 0);
        bool any = way != 0 || Input.IsDown(Key.Space) || Input.IsDown(Key.Enter);
        if (any) (sinceKey, steered) = (0, way != 0);
        else sinceKey += Time.UnscaledDelta;

        if (held is not { } touch)
            return any ? new Touch(new Vector2(Screen.Width, Screen.Height) / 2, TouchPhase.Began) : null;
        if (!any && (sinceKey > Linger || !steered)) return new Touch(touch.Position, TouchPhase.Ended);
        if (way == 0) return new Touch(touch.Position, TouchPhase.Stationary);
        return new Touch(touch.Position + new Vector2(way * Speed * Screen.Width * Time.UnscaledDelta, 0), TouchPhase.Moved);
    }
}
