namespace Fivelane.Game;

/// <summary>The palette of a theme: colours of its screens, materials and particles, and its fog.</summary>
public sealed class ColorTheme
{
    /// <summary>Numbers that make a palette: three for each colour.</summary>
    public const int InputCount = 83;

    static readonly int[] pickupAlphas = [0, 128, 128, 128, 0];
    static readonly float[] energyAlphas = [0, 1, 0.6666f, 0.3333f, 0];

    /// <param name="inputs">Colours count from 0 to 255. The order is that of the properties that are read here.</param>
    public ColorTheme(ReadOnlySpan<float> inputs)
    {
        if (inputs.Length != InputCount) throw new ArgumentException($"A palette has {InputCount} numbers, not {inputs.Length}");
        var rest = inputs;
        PrimaryColor = TakeColor(ref rest);
        SecondaryColor = TakeColor(ref rest);
        GuiLightColor = TakeColor(ref rest);
        GuiLightAltColor = TakeColor(ref rest);
        GuiMidColor = TakeColor(ref rest);
        GuiMidAltColor = TakeColor(ref rest);
        GuiDarkColor = TakeColor(ref rest);
        GuiButtonTextColor = TakeColor(ref rest);
        GuiRevealColor = TakeColor(ref rest);
        GuiOverlayColor = TakeColor(ref rest);
        GuiOverlayAlpha = Take(ref rest);
        EnergyHighColor = TakeColor(ref rest);
        EnergyColor = TakeColor(ref rest);
        EnergyLowColor = TakeColor(ref rest);
        PickupColorD = TakeColor(ref rest);
        PickupColorR = TakeColor(ref rest);
        PickupParticleColors = new Color[pickupAlphas.Length];
        for (int i = 0; i < pickupAlphas.Length; i++) PickupParticleColors[i] = TakeColor(ref rest).color.WithAlpha(pickupAlphas[i] / 255f);
        BallColor = TakeColor(ref rest);
        BallColorS = TakeColor(ref rest);
        BallColorSa = TakeColor(ref rest);
        BackdropColor = TakeColor(ref rest);
        FogColor = TakeColor(ref rest);
        EnemyColor = TakeColor(ref rest);
        Specular = Take(ref rest);
        Gloss = Take(ref rest);
        FogStartDistance = (int)Take(ref rest);
        FogEndDistance = (int)Take(ref rest);

        InGameHudColor = FogColor.LerpToNew(Color.White, MaterialManager.ScoreBrightness);
        PickupColorS = BallColorS.Copy();
        EnergyMidHighColor = EnergyColor.LerpToNew(EnergyHighColor, 0.5f);
        EnergyMidLowColor = EnergyColor.LerpToNew(EnergyLowColor, 0.5f);
        EnergyColors = [EnergyHighColor, EnergyMidHighColor, EnergyColor, EnergyMidLowColor, EnergyLowColor];
        for (int i = 0; i < energyAlphas.Length; i++) EnergyColors[i] = EnergyColors[i].WithAlpha(energyAlphas[i]);
    }

    public ThemeColor PrimaryColor { get; }
    public ThemeColor SecondaryColor { get; }
    public ThemeColor GuiLightColor { get; }
    public ThemeColor GuiLightAltColor { get; }
    public ThemeColor GuiMidColor { get; }
    public ThemeColor GuiMidAltColor { get; }
    public ThemeColor GuiDarkColor { get; }
    public ThemeColor GuiButtonTextColor { get; }
    public ThemeColor GuiRevealColor { get; }
    public ThemeColor GuiOverlayColor { get; }
    public float GuiOverlayAlpha { get; }

    public ThemeColor BallColor { get; }
    public ThemeColor BallColorS { get; }
    public ThemeColor BallColorSa { get; }
    public ThemeColor EnemyColor { get; }
    public float Specular { get; }
    public float Gloss { get; }
    public ThemeColor PickupColorD { get; }
    public ThemeColor PickupColorS { get; }
    public ThemeColor PickupColorR { get; }
    public ThemeColor BackdropColor { get; }
    public ThemeColor FogColor { get; }

    /// <summary>The backdrop's very own object: who changes one changes both.</summary>
    public ThemeColor CameraBackgroundColor => BackdropColor;
    public ThemeColor InGameHudColor { get; }
    public int FogStartDistance { get; }
    public int FogEndDistance { get; }

    public ThemeColor EnergyHighColor { get; }
    public ThemeColor EnergyMidHighColor { get; }
    public ThemeColor EnergyColor { get; }
    public ThemeColor EnergyMidLowColor { get; }
    public ThemeColor EnergyLowColor { get; }

    /// <summary>Five colours over the life of a particle, from the high energy to the low one.</summary>
    public Color[] EnergyColors { get; }
    public Color[] EnergyParticleColors => EnergyColors;

    /// <summary>Colours over the life of what flies from a pickup.</summary>
    public Color[] PickupParticleColors { get; }

    static float Take(ref ReadOnlySpan<float> rest)
    {
        float value = rest[0];
        rest = rest[1..];
        return value;
    }

    static ThemeColor TakeColor(ref ReadOnlySpan<float> rest) => new((int)Take(ref rest), (int)Take(ref rest), (int)Take(ref rest));
}
