namespace Fivelane.Game;

// Shaders by the quality of the device, and the ball, which weak devices draw as a picture.
public sealed partial class MaterialManager
{
    const string Unlit = "Unlit", BallShell = "Driftmoor/Lit/Diffuse (with Ambient) Specular (with Gloss and Ambient), Custom Fog";

    static readonly (MaterialKind Kind, string Pour, string Low, string High)[] shaders =
    [
        (MaterialKind.Enemy, Unlit, "Enemy", "Enemy"),
        (MaterialKind.Pickup, Unlit, "Pickup", "Pickup Full"),
        (MaterialKind.Fragile, Unlit, "Transparent", "Transparent"),
        (MaterialKind.FragileActive, Unlit, Unlit, Unlit),
        (MaterialKind.Finish, Unlit, "Transparent", "Transparent"),
        (MaterialKind.BallInner, "Ball Inner", "Ball Inner", "Ball Inner Full"),
    ];

    static bool useLitShaders, useFullShaders;

    /// <summary>The texture set applied last; it holds the picture of the ball.</summary>
    static int currentBallIndex;

    /// <summary>Chooses the shaders anew, for another quality. Colours stay.</summary>
    public static void ResetByQuality()
    {
        (useLitShaders, useFullShaders) = (DeviceQualityChecker.QualityIsNotPour, DeviceQualityChecker.QualityIsHigh);
        foreach (var (kind, pour, low, high) in shaders) Materials[kind].Shader = useFullShaders ? high : useLitShaders ? low : pour;
        if (useFullShaders) Materials[MaterialKind.Pickup].SetFloat("_Gloss", 0.05f);
        if (useLitShaders) Materials[MaterialKind.Ball].Shader = BallShell;
        else Materials[MaterialKind.BallQuad].Shader = "Ball Quad";
    }

    // Effects flash the ball in another colour, or on weak devices with another picture, and then bring the theme's back.
    public static void setBallColor(Color color) => Materials[MaterialKind.Ball].SetColor("_ColorD", color);
    public static void SetBallIndex(int index) => Materials[MaterialKind.BallQuad].MainTexture = WorldTextures[index].Get(MaterialKind.BallQuad);
    public static int GetCurrentBallIndex() => currentBallIndex;
    public static Color GetCurrentBallColor() => currentBallColor;
}
