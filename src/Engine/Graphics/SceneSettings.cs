namespace Fivelane.Engine;

/// <summary>Fog and light that all surfaces share.</summary>
public static class SceneSettings
{
    /// <summary>Linear fog between two distances from the camera.</summary>
    public static bool Fog { get; set; } = true;
    public static Color FogColor { get; set; } = Color.White;
    public static float FogStart { get; set; } = 10;
    public static float FogEnd { get; set; } = 30;
    public static Color AmbientSky { get; set; } = new(0.5f, 0.5f, 0.5f);
}
