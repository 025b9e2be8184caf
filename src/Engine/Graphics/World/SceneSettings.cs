namespace Fivelane.Engine;

/// <summary>Fog, light and sky that all surfaces share. A theme writes them together with its materials.</summary>
public static class SceneSettings
{
    /// <summary>Linear fog between two distances from the camera.</summary>
    public static bool Fog { get; set; } = true;
    public static Color FogColor { get; set; } = Color.White;
    public static float FogStart { get; set; } = 10;
    public static float FogEnd { get; set; } = 30;

    /// <summary>Light on faces that are turned away from the lamp; the sky tints it.</summary>
    public static Color AmbientSky { get; set; } = new(0.5f, 0.5f, 0.5f);

    /// <summary>Towards the one lamp; by default to the left, ahead and up.</summary>
    public static Vector3 LightDirection { get; set; } = new(-0.50f, 0.34f, -0.80f);
    /// <summary>Light on faces that look at the lamp; may be brighter than white.</summary>
    public static Color LightColor { get; set; } = new(1.06f, 1.03f, 1);

    /// <summary>What lies behind everything, at the lower and the upper border of the picture.</summary>
    public static Color SkyLow { get; set; } = new(0.5f, 0.55f, 0.6f);
    public static Color SkyHigh { get; set; } = new(0.6f, 0.65f, 0.7f);
    /// <summary>Light added behind the end of the path.</summary>
    public static Color SkyGlow { get; set; } = Color.Black;

    /// <summary>What level surfaces mirror of the sky, strongest in the upper middle of the picture.</summary>
    public static Color Sheen { get; set; } = Color.Black;
    /// <summary>What glossy things see below them: the colour of the path.</summary>
    public static Color GroundColor { get; set; } = new(0.9f, 0.9f, 0.9f);

    /// <summary>How bright rims and burning edges are; they may breathe.</summary>
    public static float RimLight { get; set; } = 1;

    /// <summary>
    /// Where the thing is that the eye follows from behind along y; null while it follows none. What that thing has passed bows to its height
    /// or sinks below it, so that nothing stands between the two.
    /// </summary>
    public static Vector3? Followed { get; set; }

    /// <summary>How much darker the picture gets towards its corners.</summary>
    public static float Vignette { get; set; } = 0.05f;
}
