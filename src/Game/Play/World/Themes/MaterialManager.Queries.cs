namespace Fivelane.Game;

// What screens and effects want to know of the colours. The palettes are shared and must not be changed.
public sealed partial class MaterialManager
{
    /// <summary>That of a world's first theme. Worlds count from 1.</summary>
    public static ColorTheme PaletteOf(int worldNumber) => StartOf(worldNumber).Palette;

    /// <summary>That of the theme the run is in.</summary>
    public static ColorTheme CurrentPalette => ThemeAt(LevelDesigner.CurrentWorldThemeIndex).Palette;

    /// <summary>That of the gems on a world's path.</summary>
    public static Color GemColorOf(int worldNumber) => StartOf(worldNumber).Look.GemLit;

    static WorldTheme StartOf(int worldNumber) => ThemeAt(LevelDesigner.GetStartingThemeIndexFor(worldNumber - 1));
}
