namespace Fivelane.Game;

/// <summary>What a theme brings along besides its colours.</summary>
[Flags]
public enum ThemeFeatures
{
    None = 0,
    Trees = 1 << 0,
    Towers = 1 << 1,
    AltGround = 1 << 2,
    Pyramids = 1 << 3,
    PalmTrees = 1 << 4,
    Slashers = 1 << 5,
    Buildings = 1 << 6,
    FloodLights = 1 << 7,
    FilmGrain = 1 << 8,
    AltPalmTrees = 1 << 9,
    Teslas = 1 << 10,
    Retro = 1 << 11,
    GreenMonitor = 1 << 12,
    ColorMonitor = 1 << 13,
}

/// <summary>From a row on a world wears another colour theme, numbered from 1, and builds other scenery and hazards.</summary>
public readonly record struct ThemeChange(int row, int themeNumber, ThemeFeatures features)
{
    public int themeIndex => themeNumber - 1;

    /// <summary>How much of the new theme is mixed in; every change of the game is complete.</summary>
    public float transition => 1;

    public bool Has(ThemeFeatures feature) => (features & feature) != 0;
}
