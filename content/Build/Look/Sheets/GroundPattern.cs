using SkiaSharp;
using static Fivelane.Content.SheetPattern;

namespace Fivelane.Content;

/// <summary>Tops of the path, plain and with an inlay, and the wall below an edge.</summary>
static class GroundPattern
{
    static readonly SKPaint line = Ink.Line(Ink.Mark, 5), fill = Ink.Fill(Ink.Mark);

    public static void Paint(SKCanvas canvas, Action<SKCanvas>? inlay)
    {
        foreach (var top in (ReadOnlySpan<SKRect>)[UpperLeft, LowerLeft]) canvas.Fade(top, true, (Ink.Light, 0), (Ink.None, 0.45f), (Ink.Dark, 1));
        canvas.Fade(LowerRight with { Bottom = Middle + 28 }, Ink.Mark, Ink.None);
        if (inlay is null) return;
        canvas.Translate(LowerLeft.MidX, LowerLeft.MidY);
        inlay(canvas);
    }

    /// <summary>Drawn around the middle of a cell; they reach 40 pixels far.</summary>
    public static readonly Dictionary<string, Action<SKCanvas>> Inlays = new()
    {
        ["sun"] = c =>
        {
            c.DrawCircle(0, 0, 27, line);
            c.DrawCircle(0, 0, 9, fill);
        },
        ["blossom"] = c => Around(c, 4, 45, "M0,-8 Q14,-24 0,-40 Q-14,-24 0,-8 Z", fill),
        ["diamond"] = c =>
        {
            Draw(c, "M0,-34 L34,0 L0,34 L-34,0 Z", line);
            Draw(c, "M0,-12 L12,0 L0,12 L-12,0 Z", fill);
        },
        ["waves"] = c =>
        {
            for (int y = -18; y <= 18; y += 18) Draw(c, $"M-32,{y} C-12,{y - 18} 12,{y + 18} 32,{y}", line);
        },
        ["frost"] = c => Around(c, 6, 0, "M0,-10 L0,-36 M-9,-30 L0,-22 L9,-30", line),
        ["blocks"] = c =>
        {
            for (int i = 0; i < 4; i++, c.RotateDegrees(90)) c.DrawRoundRect(-30, -30, 22, 22, 5, 5, i % 2 == 0 ? fill : line);
        },
        ["leaf"] = c =>
        {
            Draw(c, "M-24,24 C-34,-14 -4,-34 28,-28 C34,4 14,34 -24,24 Z", line);
            Draw(c, "M-24,24 L12,-12 M-6,6 L-8,-12 M-6,6 L12,8", line);
        },
        ["star"] = c => Around(c, 5, 0, "M0,0 L-9,-12 L0,-37 L9,-12 Z", fill),
        ["circuit"] = c => Around(c, 4, 0, "M0,-10 L0,-24 L14,-36 M14,-36 L15,-36", line),
        ["arch"] = c =>
        {
            for (int r = 12; r <= 36; r += 12) c.DrawArc(new(-r, 14 - r, r, 14 + r), 180, 180, false, line);
        },
    };

    static void Draw(SKCanvas canvas, string outline, SKPaint paint)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        canvas.DrawPath(path, paint);
    }

    static void Around(SKCanvas canvas, int times, float turned, string outline, SKPaint paint)
    {
        canvas.RotateDegrees(turned);
        for (int i = 0; i < times; i++, canvas.RotateDegrees(360f / times)) Draw(canvas, outline, paint);
    }
}
