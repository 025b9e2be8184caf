using SkiaSharp;
using static Fivelane.Content.SheetPattern;

namespace Fivelane.Content;

/// <summary>
/// Sides and lids of what kills. The sheet's alpha holds the soft shapes, so that it also serves beams, trails and sparks.
/// </summary>
static class DangerPattern
{
    public static void Paint(SKCanvas canvas) => Paint(canvas, "plates");

    /// <summary>What covers the sides is up to the world. It stays dim, so that a body is black from afar.</summary>
    public static void Paint(SKCanvas canvas, string hide)
    {
        canvas.Fade(UpperLeft, Ink.Light, Ink.None);
        canvas.Save();
        canvas.ClipRect(UpperLeft);
        if (!Hides.TryGetValue(hide, out var paint)) throw new FormatException($"There is no hide \"{hide}\"");
        paint(canvas);
        canvas.Restore();
        canvas.Fade(LowerLeft, Ink.Light, Ink.Dark);
    }

    /// <summary>From the upper left corner of a side, 128 pixels wide. Sides are bent and stretched, so patterns are simple.</summary>
    public static readonly Dictionary<string, Action<SKCanvas>> Hides = new()
    {
        ["plates"] = static c =>
        {
            using var frame = Ink.Line(Ink.Mark.Share(0.55f), 4);
            c.DrawRoundRect(18, 26, 92, 84, 10, 10, frame);
        },
        ["bones"] = static c =>
        {
            using var rib = Ink.Line(Ink.Mark.Share(0.9f), 7);
            c.DrawLine(64, 14, 64, 114, rib);
            for (int y = 26; y < 110; y += 22)
                Draw(c, $"M64,{y} C92,{y - 8} 108,{y + 4} 104,{y + 14} M64,{y} C36,{y - 8} 20,{y + 4} 24,{y + 14}", rib);
        },
        ["scales"] = static c =>
        {
            using var scale = Ink.Line(Ink.Mark.Share(0.8f), 5);
            for (int row = 0; row < 6; row++)
                for (int x = row % 2 * 16 - 16; x < 128; x += 32) c.DrawArc(new(x, row * 20 - 12, x + 32, row * 20 + 20), 0, 180, false, scale);
        },
        ["uniform"] = static c =>
        {
            using var braid = Ink.Line(Ink.Mark, 6);
            using var button = Ink.Fill(Ink.Mark);
            for (int y = 26; y < 116; y += 26)
            {
                c.DrawLine(30, y, 98, y, braid);
                c.DrawCircle(30, y, 7, button);
                c.DrawCircle(98, y, 7, button);
            }
        },
        ["jersey"] = static c =>
        {
            using var stripe = Ink.Fill(Ink.Mark.Share(0.7f));
            for (int x = 10; x < 128; x += 40) c.DrawRect(x, 0, 16, 128, stripe);
        },
        ["weave"] = static c =>
        {
            using var thread = Ink.Line(Ink.Mark.Share(0.9f), 6);
            for (int y = 22; y < 120; y += 28) Draw(c, $"M-4,{y} l17,-13 l17,13 l17,-13 l17,13 l17,-13 l17,13 l17,-13 l17,13", thread);
        },
        ["diamonds"] = static c =>
        {
            using var patch = Ink.Fill(Ink.Mark.Share(0.75f));
            for (int i = 0; i < 6; i++) Draw(c, $"M{i % 2 * 64 + 32},{i / 2 * 43} l26,21 l-26,21 l-26,-21 Z", patch);
        },
        ["barnacles"] = static c =>
        {
            using var shell = Ink.Line(Ink.Mark.Share(0.9f), 6);
            foreach (var (x, y, r) in (ReadOnlySpan<(int, int, int)>)
                [(30, 96, 17), (66, 104, 11), (94, 86, 20), (46, 62, 12), (84, 48, 10), (24, 34, 9), (106, 22, 7)])
                c.DrawCircle(x, y, r, shell);
        },
        ["rivets"] = static c =>
        {
            using var rivet = Ink.Fill(Ink.Mark);
            using var seam = Ink.Line(Ink.Mark.Share(0.6f), 4);
            c.DrawLine(0, 64, 128, 64, seam);
            for (int i = 0; i < 8; i++) c.DrawCircle(18 + i % 4 * 31, i < 4 ? 44 : 84, 5, rivet);
        },
        ["bark"] = static c =>
        {
            using var crack = Ink.Line(Ink.Mark.Share(0.75f), 5);
            foreach (int x in (ReadOnlySpan<int>)[14, 44, 74, 104]) Draw(c, $"M{x},0 C{x + 16},36 {x - 14},72 {x + 6},128", crack);
        },
        ["bricks"] = static c =>
        {
            using var joint = Ink.Line(Ink.Mark.Share(0.7f), 4);
            for (int row = 0; row < 5; row++)
                for (int x = row % 2 * -21; x < 128; x += 43) c.DrawRect(x, row * 26, 43, 26, joint);
        },
        ["circuits"] = static c =>
        {
            using var wire = Ink.Line(Ink.Mark.Share(0.85f), 5);
            Draw(c, "M24,0 L24,44 L56,76 L56,128 M80,0 L80,30 L108,58 L108,128", wire);
            using var knot = Ink.Fill(Ink.Mark);
            c.DrawCircle(24, 44, 8, knot);
            c.DrawCircle(108, 58, 8, knot);
        },
        ["drips"] = static c =>
        {
            using var wax = Ink.Fill(Ink.Mark.Share(0.7f));
            foreach (var (x, length) in (ReadOnlySpan<(int, int)>)[(6, 60), (28, 96), (48, 44), (68, 78), (90, 110), (110, 52)])
                c.DrawRoundRect(x, -10, 13, length, 7, 9, wax);
        },
    };

    static void Draw(SKCanvas canvas, string outline, SKPaint paint)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        canvas.DrawPath(path, paint);
    }
}
