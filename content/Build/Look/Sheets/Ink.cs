using SkiaSharp;

namespace Fivelane.Content;

/// <summary>
/// Sheets are not painted in colours but in three inks on an empty ground. Every theme dyes them: what each ink stands for is up to the game
/// (see ThemeSheets). A half-transparent stroke mixes the colours, as paint does.
/// </summary>
static class Ink
{
    public static readonly SKColor None = SKColors.Black, Light = new(255, 0, 0), Dark = new(0, 255, 0), Mark = new(0, 0, 255);

    public static SKColor Share(this SKColor ink, float share) => ink.WithAlpha((byte)(share * 255 + 0.5f));

    public static SKPaint Fill(SKColor ink) => new() { Color = ink, IsAntialias = true };

    public static SKPaint Line(SKColor ink, float width) =>
        new()
        {
            Color = ink,
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round
        };

    /// <summary>Fills a part of the sheet from one ink to another, downwards or, with both directions, to the lower right.</summary>
    public static void Fade(this SKCanvas canvas, SKRect area, SKColor from, SKColor to, bool slanting = false) =>
        canvas.Fade(area, slanting, (from, 0), (to, 1));

    public static void Fade(this SKCanvas canvas, SKRect area, bool slanting, params ReadOnlySpan<(SKColor Ink, float At)> steps)
    {
        var colors = new SKColor[steps.Length];
        var places = new float[steps.Length];
        for (int i = 0; i < steps.Length; i++) (colors[i], places[i]) = steps[i];
        var end = slanting ? new SKPoint(area.Right, area.Bottom) : new SKPoint(area.Left, area.Bottom);
        using var shader = SKShader.CreateLinearGradient(new(area.Left, area.Top), end, colors, places, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(area, paint);
    }
}
