namespace Fivelane.Game;

/// <summary>Switches for whoever works on the game. In release mode those that would change saved progress have no effect.</summary>
public static class DebugSettings
{
    public static bool ReleaseMode = true;

    /// <summary>Shows buttons for testers over a run.</summary>
    public static bool ShowRunPanel { get; set; }

    /// <summary>Every run counts as finished with all gems and crowns.</summary>
    public static bool DebugDeath100 { get; set; }

    /// <summary>Every world can be entered.</summary>
    public static bool LevelUnlock { get; set; }
}
