namespace Fivelane.Game;

/// <summary>
/// Dyes the few patterns of the package in a theme's colours. A sheet is dyed when it is first drawn or asked for,
/// which takes less time than reading a picture would.
/// </summary>
public static class ThemeSheets
{
    /// <summary>What the ground of a pattern and its three inks become.</summary>
    readonly record struct Inks(Color Ground, Color Light, Color Dark, Color Mark)
    {
        public Inks(Color all) : this(all, all, all, all) { }
    }

    const int Size = 256;

    public static Texture Create(WorldTextureKind kind, WorldTheme theme) =>
        new(Size, Size, () => Paint(kind, theme), $"{theme.Name} {kind}") { Repeats = kind == WorldTextureKind.Background };

    static byte[] Paint(WorldTextureKind kind, WorldTheme theme)
    {
        string path = "Base/Look/" + kind switch
        {
            WorldTextureKind.General => "General-" + theme.Inlay,
            WorldTextureKind.Background => "Background-" + theme.Land,
            WorldTextureKind.Enemy => theme.Danger,
            WorldTextureKind.FragileActive => "Fragile",
            WorldTextureKind.MoverAuto => "Mover",
            _ => kind.ToString(),
        };
        if (Assets.Load<Texture>(path) is { } pattern) return Dye(pattern, kind, theme);
        EngineLog.Error($"MTMN: ERROR: there is no pattern \"{path}\"");
        return new byte[Size * Size * 4];
    }

    /// <summary>The pixels of a pattern in a theme's colours.</summary>
    public static byte[] Dye(Texture pattern, WorldTextureKind kind, WorldTheme theme)
    {
        const int half = Size / 2;
        byte[] source = pattern.Pixels, pixels = new byte[Size * Size * 4];
        var cells = InksOf(kind, theme);
        for (int cell = 0; cell < cells.Length; cell++)
        {
            var ground = cells[cell].Ground.ToVector3();
            var light = (cells[cell].Light.ToVector3() - ground) / 255;
            var dark = (cells[cell].Dark.ToVector3() - ground) / 255;
            var mark = (cells[cell].Mark.ToVector3() - ground) / 255;
            for (int y = 0; y < half; y++)
            {
                int start = ((cell / 2 * half + y) * Size + cell % 2 * half) * 4;
                for (int i = start; i < start + half * 4; i += 4)
                {
                    var c = (ground + light * source[i] + dark * source[i + 1] + mark * source[i + 2]) * 255 + new Vector3(0.5f);
                    (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = ((byte)c.X, (byte)c.Y, (byte)c.Z, source[i + 3]);
                }
            }
        }
        return pixels;
    }

    /// <summary>The colours of the sheet's four cells, row by row.</summary>
    static Inks[] InksOf(WorldTextureKind kind, WorldTheme theme)
    {
        var look = theme.Look;
        var pane = Mix(look.Path, look.Power, 0.30f);
        switch (kind)
        {
            case WorldTextureKind.General: return Ground(look, theme.Floor, Tone.Of(theme.Floor).With(-0.022f, 1.15f).ToColor(), theme.FloorInk);
            case WorldTextureKind.Mover or WorldTextureKind.MoverAuto:
                return Ground(look, look.Plate, Tone.Of(look.Plate).With(-0.03f).ToColor(), look.Plate);
            case WorldTextureKind.Fragile: return Panes(look, pane);
            case WorldTextureKind.FragileActive: return Panes(look, Mix(pane, look.Power, 0.66f));
            case WorldTextureKind.Enemy:
                var sides = new Inks(look.Danger, Mix(look.Danger, look.DangerTop, 0.9f), look.Danger, Mix(look.DangerTop, look.Edge, 0.25f));
                return
                [
                    sides,
                    new(look.Danger),
                    new(look.Danger, look.DangerTop, Mix(look.Danger, look.DangerTop, 0.6f), look.Danger),
                    new(look.Danger),
                ];
            case WorldTextureKind.BallQuad:
                var ball = new Inks(look.Ball, Color.White, Tone.Of(look.Ball).With(-0.2f).ToColor(), look.Theme.EnergyColor);
                return [ball, ball, ball, ball];
            default:
                var land = new Inks(look.Land, look.Roof, look.Danger, look.Window);
                return [land, land, land, land];
        }
    }

    static Inks[] Ground(ThemeLook look, Color top, Color shade, Color inlay)
    {
        var tops = new Inks(top, Mix(top, Color.White, 0.3f), shade, inlay);
        return [tops, new(top), tops, new(look.Wall, look.Wall, look.Wall, look.Trim)];
    }

    static Inks[] Panes(ThemeLook look, Color pane)
    {
        var roof = Mix(look.Scenery, Color.White, 0.24f);
        return
        [
            new(pane, Mix(pane, Color.White, 0.35f), look.GemLit, Mix(look.Wall, pane, 0.15f)),
            new(roof, Mix(roof, Color.White, 0.12f), roof, Mix(look.Scenery, look.Wall, 0.3f)),
            new(look.Scenery, Mix(look.Scenery, Color.White, 0.12f), look.Scenery, look.Window),
            new(look.Wall, look.Power, look.Wall, look.Wall),
        ];
    }

    static Color Mix(Color a, Color b, float share) => Color.Lerp(a, b, share);
}
