namespace Fivelane.Game;

// What the home page may point out when the game starts. None of it is built yet.

public enum ELevelSetOpenType { First, LastComeIn, CanEnable, Next, Special }

/// <summary>Sets of special levels.</summary>
public static class LevelSetDataModule
{
    /// <summary>Looks anew which of them are open.</summary>
    public static void Refresh() { }

    /// <summary>The player went into a world from its set, and wants to come back there.</summary>
    public static bool EnteredFromLevelSet;

    /// <summary>Which level of the set is shown when it opens.</summary>
    public static ELevelSetOpenType OpenType;

    /// <summary>Shows that level when the set opens; false for one that is in none.</summary>
    public static bool SelectLevel(int level) => false;

    /// <summary>A level of a set stays open once it was finished.</summary>
    public static bool IsLevelInSet(int level) => false;
}
