namespace Fivelane.Game;

/// <summary>Knows the special levels, which are opened with fragments.</summary>
public sealed partial class LevelInformationDataModule
{
    /// <summary>What is told about each special level, by its number.</summary>
    public static readonly Dictionary<int, LevelInformationEntry> levelInformation = [];
}

/// <summary>A special level.</summary>
public sealed partial class LevelInformationEntry
{
    public int level = 1;
}
