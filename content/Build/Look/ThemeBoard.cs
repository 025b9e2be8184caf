using SkiaSharp;

namespace Fivelane.Content;

/// <summary>
/// A board with a small scene for each theme: path and drop, the far end in the fog, a crumbling pane, a plate, something that kills, a pickup
/// and the ball.
/// </summary>
sealed class ThemeBoard(SKCanvas canvas)
{
    const int Across = 10, Width = 150, Height = 212, Tile = 34, Rows = 5;

    static readonly SKFont font = new(SKTypeface.Default, 12);

    readonly Dictionary<string, Texture> patterns = [];

    /// <summary>The board as a picture whose colours count from 0 to 255, four bytes a pixel.</summary>
    public static Texture Paint(WorldTheme[] themes)
    {
        var info = new SKImageInfo(Across * Width, (themes.Length + Across - 1) / Across * Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var bitmap = new SKBitmap(info);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.White);
        var board = new ThemeBoard(canvas);
        for (int i = 0; i < themes.Length; i++)
        {
            canvas.Save();
            canvas.Translate(i % Across * Width, i / Across * Height);
            canvas.ClipRect(new(0, 0, Width - 4, Height - 4));
            board.Paint(i + 1, themes[i]);
            canvas.Restore();
        }
        return new Texture(info.Width, info.Height, bitmap.GetPixelSpan().ToArray());
    }

    void Paint(int number, WorldTheme theme)
    {
        var look = theme.Look;
        Fade(new(0, 0, Width, Height - 20), look.SkyHigh, look.SkyLow);
        using (var land = Sheet(WorldTextureKind.Background, theme.Land, () => LandPattern.Paint(theme.Land), theme))
            Draw(land, new(0, 0, 256, 256), new(-10, 40, Width + 10, Height - 20), 0.5f);

        using var ground = Sheet(WorldTextureKind.General, theme.Inlay,
            () => SheetPattern.Paint(c => GroundPattern.Paint(c, GroundPattern.Inlays[theme.Inlay])), theme);
        using var plates = Sheet(WorldTextureKind.Mover, "plate", static () => SheetPattern.Paint(static c => GroundPattern.Paint(c, null)), theme);
        using var panes = Sheet(WorldTextureKind.Fragile, "pane", static () => SheetPattern.Paint(PanePattern.Paint), theme);
        for (int row = 0; row < Rows; row++)
            for (int lane = 0; lane < 3; lane++)
            {
                if (row == 3 && lane == 2 || row == 1 && lane == 0) continue;
                var place = At(lane, row);
                bool isPane = row == 4 && lane == 0, isPlate = row == 2 && lane == 1;
                if (row == Rows - 1) Fade(new(place.Left, place.Bottom, place.Right, place.Bottom + 16), look.Trim, look.Wall);
                Draw(isPane ? panes : isPlate ? plates : ground, row == 3 && lane == 1 ? SheetPattern.LowerLeft : SheetPattern.UpperLeft, place, 1);
                if (isPlate) Shape("M8,22 L17,12 L26,22 L26,29 L17,19 L8,29 Z", place, Color.White);
                Frame(place, look.Rim);
                Fill(place, look.Theme.FogColor, 0.6f * (Rows - 1 - row) / (Rows - 1));
            }

        // The same danger near and far ahead, where it takes half as much fog.
        Danger(At(2, 4), look, 0);
        Danger(At(0, 0), look, 0.33f);
        Gem(At(2, 2), look);
        Gem(At(1, 0), look);
        var ball = At(1, 4);
        using (var body = new SKPaint { Color = Of(look.Ball), IsAntialias = true }) canvas.DrawCircle(ball.MidX, ball.MidY, 13, body);
        using (var joint = new SKPaint { Color = Of(look.Theme.EnergyColor), IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2 })
            canvas.DrawLine(ball.MidX, ball.MidY - 13, ball.MidX, ball.MidY + 13, joint);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        canvas.DrawText($"{number} {theme.Name}", 4, Height - 9, SKTextAlign.Left, font, ink);
    }

    void Danger(SKRect place, ThemeLook look, float fog)
    {
        Color In(Color c) => Color.Lerp(c, look.Theme.FogColor, fog);
        var body = new SKRect(place.Left + 5, place.Top - 8, place.Right - 5, place.Bottom - 6);
        Fade(body, In(look.DangerTop), In(look.Danger));
        Fill(new(body.Left, body.Top, body.Right, body.Top + 4), In(look.Edge), 1);
        Shape("M8,-8 L17,-18 L26,-8 Z", place, In(look.DangerTop));
    }

    void Gem(SKRect place, ThemeLook look)
    {
        using (var halo = new SKPaint { Color = Of(look.Halo).WithAlpha(70), IsAntialias = true })
            canvas.DrawCircle(place.MidX, place.MidY - 2, 15, halo);
        Shape("M9,10 L17,4 L25,10 L17,30 Z", place, look.GemDeep);
        Shape("M9,10 L17,4 L17,30 Z", place, look.GemLit);
    }

    static SKRect At(int lane, int row) => SKRect.Create(20 + lane * (Tile + 2), 8 + row * (Tile + 1), Tile, Tile);

    SKImage Sheet(WorldTextureKind kind, string name, Func<byte[]> paint, WorldTheme theme)
    {
        if (!patterns.TryGetValue(name, out var pattern)) patterns[name] = pattern = Texture.Decode(paint())!;
        return SKImage.FromPixelCopy(
            new SKImageInfo(pattern.Width, pattern.Height, SKColorType.Rgba8888, SKAlphaType.Opaque), ThemeSheets.Dye(pattern, kind, theme));
    }

    void Draw(SKImage sheet, SKRect part, SKRect place, float alpha)
    {
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(alpha * 255)) };
        canvas.DrawImage(sheet, part, place, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    void Fade(SKRect place, Color top, Color bottom)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, place.Top), new(0, place.Bottom), [Of(top), Of(bottom)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(place, paint);
    }

    void Fill(SKRect place, Color color, float alpha)
    {
        using var paint = new SKPaint { Color = Of(color).WithAlpha((byte)(alpha * 255)) };
        canvas.DrawRect(place, paint);
    }

    void Frame(SKRect place, Color color)
    {
        using var paint = new SKPaint { Color = Of(color), Style = SKPaintStyle.Stroke, StrokeWidth = 2 };
        canvas.DrawRect(place, paint);
    }

    void Shape(string outline, SKRect place, Color color)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var paint = new SKPaint { Color = Of(color), IsAntialias = true };
        canvas.Translate(place.Left, place.Top);
        canvas.DrawPath(path, paint);
        canvas.Translate(-place.Left, -place.Top);
    }

    static SKColor Of(Color c) => new((byte)(c.R * 255 + 0.5f), (byte)(c.G * 255 + 0.5f), (byte)(c.B * 255 + 0.5f));
}
