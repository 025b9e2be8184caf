namespace Fivelane.Game;

// What screens and effects want to know of a palette: that of a world's first theme, of the next world's, and of the theme the run is in. Arrays
// are the palettes' own and must not be changed.
public sealed partial class MaterialManager
{
    static ColorTheme StartingOf(int worldNumber) => ThemeAt(LevelDesigner.GetStartingThemeIndexFor(worldNumber - 1)).Palette;
    static ColorTheme NextStarting => ThemeAt(LevelDesigner.GetStartingThemeIndexFor(GameManager.GetNextWorldIndex())).Palette;
    static ColorTheme Current => ThemeAt(LevelDesigner.CurrentWorldThemeIndex).Palette;

    public static Color GetStartingPrimaryColor(int worldNumber) => StartingOf(worldNumber).PrimaryColor;
    public static Color GetStartingSecondaryColor(int worldNumber) => StartingOf(worldNumber).SecondaryColor;
    public static Color GetStartingGuiLightColor(int worldNumber) => StartingOf(worldNumber).GuiLightColor;
    public static Color GetStartingGuiLightAltColor(int worldNumber) => StartingOf(worldNumber).GuiLightAltColor;
    public static Color GetStartingGuiMidColor(int worldNumber) => StartingOf(worldNumber).GuiMidColor;
    public static Color GetStartingGuiMidAltColor(int worldNumber) => StartingOf(worldNumber).GuiMidAltColor;
    public static Color GetStartingGuiDarkColor(int worldNumber) => StartingOf(worldNumber).GuiDarkColor;
    public static Color GetStartingGuiButtonTextColor(int worldNumber) => StartingOf(worldNumber).GuiButtonTextColor;
    public static Color GetStartingGuiRevealColor(int worldNumber) => StartingOf(worldNumber).GuiRevealColor;
    public static Color GetStartingGuiOverlayColor(int worldNumber) => StartingOf(worldNumber).GuiOverlayColor;
    public static float GetStartingGuiOverlayAlpha(int worldNumber) => StartingOf(worldNumber).GuiOverlayAlpha;
    public static Color GetStartingEnergyHighColor(int worldNumber) => StartingOf(worldNumber).EnergyHighColor;
    public static Color GetStartingEnergyMidHighColor(int worldNumber) => StartingOf(worldNumber).EnergyMidHighColor;
    public static Color GetStartingEnergyColor(int worldNumber) => StartingOf(worldNumber).EnergyColor;
    public static Color GetStartingEnergyMidLowColor(int worldNumber) => StartingOf(worldNumber).EnergyMidLowColor;
    public static Color GetStartingEnergyLowColor(int worldNumber) => StartingOf(worldNumber).EnergyLowColor;
    public static Color[] GetStartingEnergyColors(int worldNumber) => StartingOf(worldNumber).EnergyColors;
    public static Color[] GetStartingEnergyParticleColors(int worldNumber) => StartingOf(worldNumber).EnergyParticleColors;
    public static Color[] GetStartingPickupParticleColors(int worldNumber) => StartingOf(worldNumber).PickupParticleColors;

    /// <summary>That of the gems on a world's path.</summary>
    public static Color GetStartingGemColor(int worldNumber) => ThemeAt(LevelDesigner.GetStartingThemeIndexFor(worldNumber - 1)).Look.GemLit;

    public static Color GetNextStartingPrimaryColor() => NextStarting.PrimaryColor;
    public static Color GetNextStartingSecondaryColor() => NextStarting.SecondaryColor;
    public static Color GetNextStartingGuiLightColor() => NextStarting.GuiLightColor;
    public static Color GetNextStartingGuiLightAltColor() => NextStarting.GuiLightAltColor;
    public static Color GetNextStartingGuiMidColor() => NextStarting.GuiMidColor;
    public static Color GetNextStartingGuiMidAltColor() => NextStarting.GuiMidAltColor;
    public static Color GetNextStartingGuiDarkColor() => NextStarting.GuiDarkColor;
    public static Color GetNextStartingGuiButtonTextColor() => NextStarting.GuiButtonTextColor;
    public static Color GetNextStartingGuiRevealColor() => NextStarting.GuiRevealColor;
    public static Color GetNextStartingGuiOverlayColor() => NextStarting.GuiOverlayColor;
    public static float GetNextStartingGuiOverlayAlpha() => NextStarting.GuiOverlayAlpha;
    public static Color GetNextStartingEnergyHighColor() => NextStarting.EnergyHighColor;
    public static Color GetNextStartingEnergyMidHighColor() => NextStarting.EnergyMidHighColor;
    public static Color GetNextStartingEnergyColor() => NextStarting.EnergyColor;
    public static Color GetNextStartingEnergyMidLowColor() => NextStarting.EnergyMidLowColor;
    public static Color GetNextStartingEnergyLowColor() => NextStarting.EnergyLowColor;
    public static Color[] GetNextStartingEnergyColors() => NextStarting.EnergyColors;
    public static Color[] GetNextStartingEnergyParticleColors() => NextStarting.EnergyParticleColors;
    public static Color[] GetNextStartingPickupParticleColors() => NextStarting.PickupParticleColors;

    public static Color GetCurrentPrimaryColor() => Current.PrimaryColor;
    public static Color GetCurrentSecondaryColor() => Current.SecondaryColor;
    public static Color GetCurrentGuiLightColor() => Current.GuiLightColor;
    public static Color GetGuiLightAltColor() => Current.GuiLightAltColor;
    public static Color GetCurrentGuiMidColor() => Current.GuiMidColor;
    public static Color GetCurrentGuiMidAltColor() => Current.GuiMidAltColor;
    public static Color GetCurrentGuiDarkColor() => Current.GuiDarkColor;
    public static Color GetCurrentGuiButtonTextColor() => Current.GuiButtonTextColor;
    public static Color GetCurrentGuiRevealColor() => Current.GuiRevealColor;
    public static Color GetCurrentGuiOverlayColor() => Current.GuiOverlayColor;
    public static float GetCurrentGuiOverlayAlpha() => Current.GuiOverlayAlpha;
    public static Color GetCurrentEnergyHighColor() => Current.EnergyHighColor;
    public static Color GetCurrentEnergyMidHighColor() => Current.EnergyMidHighColor;
    public static Color GetCurrentEnergyColor() => Current.EnergyColor;
    public static Color GetCurrentEnergyMidLowColor() => Current.EnergyMidLowColor;
    public static Color GetCurrentEnergyLowColor() => Current.EnergyLowColor;
    public static Color[] GetCurrentEnergyColors() => Current.EnergyColors;
    public static Color[] GetCurrentEnergyParticleColors() => Current.EnergyParticleColors;
    public static Color[] GetCurrentPickupParticleColors() => Current.PickupParticleColors;
}
