namespace Fivelane.Game;

/// <summary>Holds the materials and pictures of the worlds.</summary>
public sealed partial class MaterialManager
{
    /// <summary>What everything in a run shares, so that a change of theme repaints it at once.</summary>
    public static readonly Dictionary<MaterialKind, Material> Materials =
        Enum.GetValues<MaterialKind>().ToDictionary(k => k, k => Assets.Load<Material>($"Materials/{k}") ?? new Material("Unlit", k.ToString()));

    /// <summary>The materials know their textures.</summary>
    public static bool isSetup;

    public static MaterialManager m_materialManager { get; } = new();

    /// <summary>The worlds' pictures and tracks come from downloads, because the program brought none along.</summary>
    public bool IsReadCmr => false;

    public static void TrySetup() => isSetup = true;
    public static void SetinitialTextures(int slot) { }

    /// <summary>Paints everything for a theme, counted from 1. There is one palette yet.</summary>
    public static void Initialize(int theme, Transform? scoreText)
    {
        (SceneSettings.SkyLow, SceneSettings.SkyHigh) = (new Color(0.07f, 0.72f, 0.75f), new Color(0.1f, 0.87f, 0.9f));
        (SceneSettings.FogColor, SceneSettings.FogStart, SceneSettings.FogEnd) = (new Color(0.9f, 0.75f, 0.72f), 5, 25);
        if (Camera.Main is { } camera) camera.ClearColor = SceneSettings.SkyLow;
        foreach (var (kind, value, color) in palette) Materials[kind].SetColor(value, Color.Bytes((byte)(color >> 16), (byte)(color >> 8), (byte)color));
    }

    static readonly (MaterialKind Kind, string Value, int Color)[] palette =
    [
        (MaterialKind.General, "_Color", 0xfdebde), (MaterialKind.Fragile, "_Color", 0xf2a37c), (MaterialKind.FragileActive, "_Color", 0xd9603a),
        (MaterialKind.Mover, "_Color", 0x9fd8ef), (MaterialKind.MoverAuto, "_Color", 0x3f9fd0), (MaterialKind.Enemy, "_Color", 0x3a2148),
        (MaterialKind.Enemy, "_ColorR", 0x6c4382), (MaterialKind.Enemy, "_ColorG", 0xff5b3a), (MaterialKind.Props, "_Color", 0xc85a8c),
        (MaterialKind.Ball, "_ColorD", 0xd8430f), (MaterialKind.Ball, "_ColorSa", 0x5c1503), (MaterialKind.Ball, "_ColorE", 0xfff0b8),
        (MaterialKind.Ball, "_ColorEAlt", 0xff9a3c), (MaterialKind.Pickup, "_Color", 0x19c37a), (MaterialKind.Pickup, "_ColorD", 0x19c37a),
        (MaterialKind.Pickup, "_ColorR", 0xb8ffd9), (MaterialKind.Finish, "_ColorR", 0xd8430f), (MaterialKind.Portal, "_Color", 0xfff2c9),
        (MaterialKind.Portal, "_ColorG", 0xfff2c9),
    ];

    /// <summary>The theme, counted from 0, that <see cref="EndRecolor"/> will paint.</summary>
    public static void StartRecolorTo(int themeIndex) { }
    public static void EndRecolor(bool flag) { }

    // The ball may wear another colour for a moment, or another material on weak devices.
    public static void setBallColor(Color color) => Materials[MaterialKind.Ball].SetColor("_Color", color);
    public static void SetBallIndex(int index) { }
    public static Color GetCurrentBallColor() => Color.White;
    public static int GetCurrentBallIndex() => 0;
}
