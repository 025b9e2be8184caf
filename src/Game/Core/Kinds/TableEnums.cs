namespace Fivelane.Game;

/// <summary>Languages of the game; the numbers are stored and give the order of the text columns.</summary>
public enum LanguageType
{
    Normal = -1,
    English = 0,
    Spanish = 1,
    ChineseSimplified = 2,
    ChineseTraditional = 3,
    Japanese = 4,
    French = 5,
    German = 6,
    Italian = 7,
    Dutch = 8,
    Russian = 9,
    Arabic = 10,
    Korean = 11,
}

/// <summary>The one list of languages: what else depends on them follows it.</summary>
public static class Languages
{
    /// <summary>In the order of the text columns.</summary>
    public static IReadOnlyList<LanguageType> All { get; } = [.. Enum.GetValues<LanguageType>().Where(static l => l != LanguageType.Normal).Order()];
}

/// <summary>How a level stands on the world map.</summary>
public enum LevelType
{
    LEVEL_MAIN = 0,
    LEVEL_REWARD = 1,
    LEVEL_HIDE_LIST = 2,
}

/// <summary>How hard a world is, in stars.</summary>
public enum LevelDifficulty { ONE = 1, TWO, THREE, FOUR, FIVE, Six }
