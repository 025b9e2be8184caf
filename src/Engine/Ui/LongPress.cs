namespace Fivelane.Engine;

/// <summary>
/// Buttons that lead on answer as soon as they are pressed. A press that stays clicks each such button that comes into its place,
/// too: whoever keeps pressing passes them all. Mouse, finger and key do so alike.
/// </summary>
static class LongPress
{
    /// <summary>Seconds that no click lasts.</summary>
    const double Lasting = 0.5;

    const double Never = double.MaxValue;

    static double since = Never;

    /// <summary>The press means whatever is in its place by now.</summary>
    public static bool IsDue => Time.Real - since >= Lasting;

    /// <summary>Something is pressed, and meant; tells whether it leads on.</summary>
    public static bool Begin(SceneObject o)
    {
        bool leads = LeadsOn(o);
        since = leads ? Time.Real : Never;
        return leads;
    }

    public static void End() => since = Never;

    public static bool Clicks(SceneObject? o, Vector2 at) => IsDue && LeadsOn(o) && Steadiness.IsSteady(o!, at);

    static bool LeadsOn(SceneObject? o) => o?.GetComponent<Button>() is { LeadsOn: true, IsRunning: true };
}
