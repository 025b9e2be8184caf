namespace Fivelane.Game;

// Paints the world in a theme, or between two.
public sealed partial class MaterialManager
{
    static int recolorFromIndex, recolorToIndex;
    static bool isRecoloring;
    static Color currentBallColor = Color.Clear;

    /// <summary>Names the theme, counted from 0, that the next steps lead to. One that was not reached is where they begin.</summary>
    public static int StartRecolorTo(int themeIndex)
    {
        if (isRecoloring) recolorFromIndex = recolorToIndex;
        (recolorToIndex, isRecoloring) = (themeIndex, true);
        return recolorToIndex;
    }

    /// <summary>Goes on to the starting theme of the next world, or of the one before.</summary>
    public static int StartSmartRecolor(bool forward = true)
    {
        if (isRecoloring) recolorFromIndex = recolorToIndex;
        int world = forward ? themeCycler.Next() : themeCycler.Previous(), theme = LevelDesigner.GetStartingThemeIndexFor(world);
        Log.Message($"Ne wWorld: {world}, New Color: {theme}");
        return StartRecolorTo(theme);
    }

    /// <summary>From one world's starting theme to another's; both worlds count from 0.</summary>
    public static int StartSmartRecolor(int firstWorld, int secondWorld) => StartRecolor(Land.Of(firstWorld), Land.Of(secondWorld));

    /// <summary>The same for what need not look like the beginning of a world.</summary>
    public static int StartRecolor(Land from, Land to)
    {
        recolorFromIndex = from.Theme;
        return StartRecolorTo(to.Theme);
    }

    /// <summary>Shows so much of the way; at 1 the new theme has come.</summary>
    public static void Recolor(float t)
    {
        if (t >= 1) EndRecolor(false);
        else Paint(ThemeAt(recolorFromIndex), ThemeAt(recolorToIndex), t);
    }

    /// <summary>The other way round.</summary>
    public static void Recolor(float t, bool flag) => Recolor(1 - t);

    /// <summary>The new theme is there, with its textures.</summary>
    /// <param name="applyTextures">Where they are files: loads them now, instead of showing those that were loaded ahead.</param>
    public static void EndRecolor(bool applyTextures)
    {
        recolorFromIndex = recolorToIndex;
        int textures = MathUtils.Wrap(recolorToIndex, WorldTextures.Length);
        if (bWorkInSpecTexture && applyTextures) LoadSheets(textures);
        else ApplyWorldTextures(textures);
        var theme = ThemeAt(recolorToIndex);
        Paint(theme, theme, 1);
        isRecoloring = false;
    }

    /// <summary>The new theme is there as far as the menu shows it: ball, pickups, dangers and textures keep the old one.</summary>
    public static void MenuEndRecolor()
    {
        recolorFromIndex = recolorToIndex;
        var theme = ThemeAt(recolorToIndex);
        PaintScene(theme, theme, 1);
        Materials[MaterialKind.Midground].SetColor("_ColorF", theme.Palette.BackdropColor);
        isRecoloring = false;
    }

    static WorldTheme ThemeAt(int index) => themes[MathUtils.Wrap(index, themes.Length)];
}
