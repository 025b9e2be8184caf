namespace Fivelane.Game;

/// <summary>Knows the special levels, which are opened with fragments.</summary>
public sealed partial class LevelInformationDataModule
{
    /// <summary>The present world has walls that bring fragments.</summary>
    public static bool fragmentWallsActive { get; private set; }

    /// <summary>Decides for the world that begins. No special level can be opened with fragments yet.</summary>
    public static bool ShouldCreateFragmentWalls() => fragmentWallsActive = false;

    /// <summary>How far a special level may be tried, 0 to 1; null where it is open.</summary>
    public static float? TrialEnd(int level) => null;

    /// <summary>What is told about each special level, by its number.</summary>
    public static readonly Dictionary<int, LevelInformationEntry> levelInformation = [];
}

/// <summary>A special level.</summary>
public sealed partial class LevelInformationEntry
{
    public int level = 1;
}
