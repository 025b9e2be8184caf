namespace Fivelane.Game;

public static partial class LevelDesigner
{
    public static WorldThemeSchedule CurrentWorldTheme => worldThemes[CurrentWorld.Index];
    public static int CurrentWorldThemeNumber => CurrentWorldTheme.Current.themeNumber;
    public static int CurrentWorldThemeIndex => CurrentWorldTheme.Current.themeIndex;
    public static float CurrentWorldThemeTransition => CurrentWorldTheme.Current.transition;

    /// <summary>Those of the theme under the ball.</summary>
    public static ThemeRules CurrentRules => ThemeRules.Of(CurrentWorldThemeNumber);
    public static int NextWorldThemeIndex => CurrentWorldTheme.Next.themeIndex;

    /// <summary>True when the ball enters another theme with this row.</summary>
    public static bool ShouldRecolorWorld(int row) => CurrentWorldTheme.AdvanceCurrent(row + StartOffset);

    /// <summary>Called before rows are built: from here on the flags below are those of the row's theme.</summary>
    public static void TryChangeGeneratingTheme(int row) => CurrentWorldTheme.AdvanceGenerating(row + StartOffset);

    public static bool GenerateTrees => Generates(ThemeFeatures.Trees);
    public static bool GenerateTowers => Generates(ThemeFeatures.Towers);
    public static bool GenerateAltGround => Generates(ThemeFeatures.AltGround);
    public static bool GeneratePyramids => Generates(ThemeFeatures.Pyramids);
    public static bool GeneratePalmTrees => Generates(ThemeFeatures.PalmTrees);
    public static bool GenerateHammers => !GenerateSlashers;
    public static bool GenerateSlashers => Generates(ThemeFeatures.Slashers);

    /// <summary>No theme of the game builds both.</summary>
    public static bool GenerateHammersAndSlashers => false;
    public static bool GenerateBuildings => Generates(ThemeFeatures.Buildings);
    public static bool GenerateFloodLights => Generates(ThemeFeatures.FloodLights);
    public static bool GenrateAltPalmTrees => Generates(ThemeFeatures.AltPalmTrees);
    public static bool GenerateTeslas => Generates(ThemeFeatures.Teslas);
    public static bool FilmGrainEffect => Generates(ThemeFeatures.FilmGrain);
    public static bool GreenMonitorEffect => Generates(ThemeFeatures.GreenMonitor);
    public static bool ColorMonitorEffect => Generates(ThemeFeatures.ColorMonitor);
    public static bool RetroEffect => Generates(ThemeFeatures.Retro);

    public static int GetStartingThemeNumberFor(int worldNumber) =>
        IsWorld(worldNumber, 1) ? worldThemes[worldNumber - 1].First.themeNumber : 0;

    public static int GetStartingThemeIndexFor(int worldIndex) =>
        IsWorld(worldIndex, 0) ? worldThemes[worldIndex].First.themeIndex : 0;

    /// <summary>Theme number of one of the world's changes, counted from 0.</summary>
    public static int GetThemeNumberByWorldNumberAddIndex(int worldNumber, int entry) =>
        IsWorld(worldNumber, 1) ? worldThemes[worldNumber - 1].Changes[entry].themeNumber : 0;

    /// <summary>The theme changes of any world, by number.</summary>
    public static IReadOnlyList<ThemeChange> GetThemeChanges(int worldNumber) => worldThemes[worldNumber - 1].Changes;

    /// <summary>Whether a world, by number, shows a theme, counted from 0. What isn't a world has none.</summary>
    public static bool HasTheme(int worldNumber, int themeIndex)
    {
        if (worldNumber == 0) return false;
        foreach (var change in GetThemeChanges(worldNumber))
            if (change.themeIndex == themeIndex) return true;
        return false;
    }

    static bool Generates(ThemeFeatures feature) => CurrentWorldTheme.Generating.Has(feature);

    static bool IsWorld(int value, int first)
    {
        int last = first + worldThemes.Length - 1;
        if (value >= first && value <= last) return true;
        EngineLog.Error($"LVDS: ERROR: invalid world {(first == 1 ? "number" : "index")} {value}, expected {first} to {last}");
        return false;
    }
}
