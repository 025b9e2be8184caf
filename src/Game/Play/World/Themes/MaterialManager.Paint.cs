using static Fivelane.Game.MaterialKind;

namespace Fivelane.Game;

// What a theme writes, and where.
public sealed partial class MaterialManager
{
    /// <summary>For which devices a value is written.</summary>
    enum For { All, NotPour, OnlyLow, OnlyHigh }

    static readonly (For Devices, MaterialKind Kind, string Property, Func<WorldTheme, Color> Of)[] themedColors =
    [
        (For.OnlyHigh, Pickup, "_ColorD", static t => t.Palette.PickupColorD),
        (For.OnlyHigh, Pickup, "_ColorS", static t => t.Palette.PickupColorS),
        (For.OnlyHigh, Pickup, "_ColorR", static t => t.Palette.PickupColorR),
        (For.OnlyHigh, BallInner, "_ColorE", static t => t.Palette.EnergyHighColor),
        (For.OnlyHigh, BallInner, "_ColorEAlt", static t => t.Palette.EnergyLowColor),
        (For.OnlyLow, Pickup, "_Color", static t => t.Palette.PickupColorS),
        (For.All, MaterialKind.Ball, "_ColorD", static t => t.Palette.BallColor),
        (For.All, MaterialKind.Ball, "_ColorS", static t => t.Palette.BallColorS),
        (For.All, MaterialKind.Ball, "_ColorSa", static t => t.Palette.BallColorSa),
        (For.NotPour, Enemy, "_Color", static t => t.Palette.EnemyColor),
        (For.NotPour, Midground, "_ColorF", static t => t.Palette.BackdropColor),
        (For.All, BallInner, "_Color", static t => t.Palette.EnergyColor),
        (For.All, MaterialKind.Ball, "_ColorF", static t => t.Palette.BackdropColor),

        // What the palettes leave open: rims and light of the path, edges of dangers, windows of the city, the ball's joints.
        (For.All, General, "_ColorR", static t => t.Look.Rim),
        (For.All, General, "_ColorG", static t => t.Look.Power),
        (For.All, Mover, "_ColorR", static t => t.Look.Rim),
        (For.All, MoverAuto, "_ColorR", static t => t.Look.Rim),
        (For.All, Fragile, "_ColorR", static t => t.Look.Rim),
        (For.All, Fragile, "_ColorG", static t => t.Look.PaneLight),
        (For.All, FragileActive, "_ColorR", static t => t.Look.Rim),
        (For.All, FragileActive, "_ColorG", static t => t.Look.PaneLight),
        (For.All, Finish, "_ColorR", static t => t.Look.Rim),
        (For.All, Finish, "_ColorG", static t => t.Look.PaneLight),
        (For.All, Enemy, "_ColorR", static t => t.Look.Edge),
        (For.All, Enemy, "_ColorG", static t => t.Look.Edge),
        (For.All, Laser, "_Color", static t => t.Look.Edge),
        (For.All, Midground, "_ColorR", static t => t.Look.Cornice),
        (For.All, Midground, "_ColorG", static t => WorldFaces.LightIn(t.Look)),
        (For.All, MaterialKind.Ball, "_ColorE", static t => t.Palette.EnergyHighColor),
        (For.All, MaterialKind.Ball, "_ColorEAlt", static t => t.Palette.EnergyColor),
        (For.All, BallTrail, "_Color", static t => t.Look.Power),
    ];

    /// <summary>The soft shapes around things: shadows, the light of dangers, pickups and plates. Each material has one colour.</summary>
    static readonly (Material? Material, Func<WorldTheme, Color> Of)[] themedShapes =
    [
        (Assets.Load<Material>("Materials/Shadow"), static t => t.Look.Shadow),
        (Assets.Load<Material>("Materials/Ember"), static t => t.Look.Edge),
        (Assets.Load<Material>("Materials/Beam"), static t => t.Look.Edge),
        (Assets.Load<Material>("Materials/Halo"), static t => t.Look.Halo),
        (Assets.Load<Material>("Materials/Burst"), static t => t.Look.Halo),
        (Assets.Load<Material>("Materials/Glow"), static t => t.Look.Power),
        (Assets.Load<Material>("Materials/Signal"), static t => t.Look.Plate),
        (Assets.Load<Material>("Materials/OtherSignal"), static t => t.Look.OtherPlate),
        (Assets.Load<Material>("Materials/Whirl"), static t => t.Look.Power),
        (Assets.Load<Material>("Materials/Mote"), static t => t.Look.Dust),
        (Assets.Load<Material>("Materials/Lantern"), static t => WorldFaces.LightIn(t.Look)),
        (Assets.Load<Material>("Materials/Streak"), static t => t.Look.Streak),
    ];

    static readonly (For Devices, MaterialKind Kind, string Property, Func<WorldTheme, float> Of)[] themedNumbers =
    [
        (For.OnlyLow, Pickup, "_Specular", static t => t.Palette.Specular),
        (For.OnlyLow, Pickup, "_Gloss", static t => t.Palette.Gloss),
        (For.NotPour, Enemy, "_Specular", static t => t.Palette.Specular),
        (For.NotPour, Enemy, "_Gloss", static t => t.Palette.Gloss),
    ];

    /// <summary>Writes all colours of a theme, or so much of the way to another.</summary>
    static void Paint(WorldTheme from, WorldTheme to, float t)
    {
        foreach (var (devices, kind, property, of) in themedColors)
            if (Applies(devices)) Materials[kind].SetColor(property, Color.Lerp(of(from), of(to), t));
        foreach (var (material, of) in themedShapes) material?.SetColor("_Color", Color.Lerp(of(from), of(to), t));
        foreach (var (devices, kind, property, of) in themedNumbers)
            if (Applies(devices)) Materials[kind].SetFloat(property, MathUtils.Mix(of(from), of(to), t));
        PaintScene(from, to, t);
        currentBallColor = Materials[MaterialKind.Ball].GetColor("_ColorD");
    }

    /// <summary>Sky, fog and light, and what lies over the picture.</summary>
    static void PaintScene(WorldTheme from, WorldTheme to, float t)
    {
        var (palette, next, look, nextLook) = (from.Palette, to.Palette, from.Look, to.Look);
        if (Camera.Main is { } camera) camera.ClearColor = palette.CameraBackgroundColor.LerpTo(next.CameraBackgroundColor, t);
        SceneSettings.FogColor = palette.FogColor.LerpTo(next.FogColor, t);
        SceneSettings.FogStart = MathUtils.Mix(palette.FogStartDistance, next.FogStartDistance, t);
        SceneSettings.FogEnd = MathUtils.Mix(palette.FogEndDistance, next.FogEndDistance, t);
        SceneSettings.SkyLow = Color.Lerp(look.SkyLow, nextLook.SkyLow, t);
        SceneSettings.SkyHigh = Color.Lerp(look.SkyHigh, nextLook.SkyHigh, t);
        SceneSettings.SkyGlow = Color.Lerp(look.SkyGlow, nextLook.SkyGlow, t);
        SceneSettings.AmbientSky = Color.Lerp(look.Shade, nextLook.Shade, t);
        SceneSettings.Sheen = Color.Lerp(look.Sheen, nextLook.Sheen, t);
        SceneSettings.GroundColor = Color.Lerp(look.Path, nextLook.Path, t);

        Materials[InGameHud].SetColor("_Color", palette.InGameHudColor.LerpTo(next.InGameHudColor, t));
        Materials[NextWorldReveal].SetColor("_Color", palette.GuiRevealColor.LerpTo(next.GuiRevealColor, t));
        Materials[MenuOverlay].SetColor("_Color", palette.GuiOverlayColor.LerpTo(next.GuiOverlayColor, t));
        Materials[MenuOverlay].SetFloat("_Alpha", MathUtils.Mix(palette.GuiOverlayAlpha, next.GuiOverlayAlpha, t));
    }

    static bool Applies(For devices) => devices switch
    {
        For.NotPour => useLitShaders,
        For.OnlyHigh => useFullShaders,
        For.OnlyLow => useLitShaders && !useFullShaders,
        _ => true,
    };
}
