namespace Fivelane.Game;

// What the home page may point out when the game starts. None of it is built yet.

/// <summary>Sets of special levels.</summary>
public static class LevelSetDataModule
{
    /// <summary>Looks anew which of them are open.</summary>
    public static void Refresh() { }
}

/// <summary>The offer to try a new level.</summary>
public static class NewLevelDataModule
{
    public static bool ShouldShowLocalPlumage() => false;
    public static void RecordLocalPlumageShown() { }
}

/// <summary>A level that suits the player.</summary>
public static class RecommendLevelDataModule
{
    public static bool ShouldShowAtStart() => false;
}
