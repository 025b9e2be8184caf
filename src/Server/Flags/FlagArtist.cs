using System.Globalization;
using SkiaSharp;

namespace Fivelane.Server;

/// <summary>Draws a flag from its line in flags.txt.</summary>
static class FlagArtist
{
    const float Width = 1.5f;
    const int Height = 96;

    static readonly Dictionary<string, SKColor> colours = new()
    {
        ["black"] = new(0x22, 0x22, 0x2a), ["white"] = new(0xfa, 0xfa, 0xfa), ["gray"] = new(0x9a, 0xa0, 0xa8), ["red"] = new(0xd8, 0x2b, 0x36),
        ["orange"] = new(0xf4, 0x86, 0x28), ["gold"] = new(0xf5, 0xb8, 0x2e), ["yellow"] = new(0xfb, 0xd4, 0x3a), ["green"] = new(0x1f, 0x8f, 0x4e),
        ["sky"] = new(0x5c, 0xb0, 0xe6), ["blue"] = new(0x23, 0x55, 0xb0), ["navy"] = new(0x1c, 0x2c, 0x6e), ["brown"] = new(0x8a, 0x2a, 0x3c),
    };

    static readonly Dictionary<string, Action<SKCanvas, string[]>> drawings = new()
    {
        ["rows"] = (c, w) => Stripes(c, w, upright: false),
        ["cols"] = (c, w) => Stripes(c, w, upright: true),
        ["box"] = (c, w) => c.DrawRect(N(w[0]), N(w[1]), N(w[2]), N(w[3]), Paint(w[4])),
        ["disc"] = (c, w) => c.DrawCircle(N(w[0]), N(w[1]), N(w[2]), Paint(w[3])),
        ["star"] = (c, w) => c.DrawPath(Star(N(w[0]), N(w[1]), N(w[2])), Paint(w[3])),
        ["moon"] = (c, w) =>
        {
            c.DrawCircle(N(w[0]), N(w[1]), N(w[2]), Paint(w[3]));
            c.DrawCircle(N(w[0]) + N(w[2]) * 0.28f, N(w[1]), N(w[2]) * 0.8f, Paint(w[4]));
        },
        ["cross"] = (c, w) =>
        {
            c.DrawRect(N(w[0]) - N(w[2]) / 2, 0, N(w[2]), 1, Paint(w[3]));
            c.DrawRect(0, N(w[1]) - N(w[2]) / 2, Width, N(w[2]), Paint(w[3]));
        },
        ["saltire"] = (c, w) =>
        {
            using var line = Paint(w[1]);
            line.StrokeWidth = N(w[0]);
            c.DrawLine(0, 0, Width, 1, line);
            c.DrawLine(0, 1, Width, 0, line);
        },
        ["hoist"] = (c, w) => c.DrawPath(Polygon(new(0, 0), new(N(w[0]), 0.5f), new(0, 1)), Paint(w[1])),
    };

    public static byte[] Draw(string drawing)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(Height * Width), Height));
        surface.Canvas.Scale(Height);
        foreach (string step in drawing.Split(';', StringSplitOptions.TrimEntries))
        {
            string[] words = step.Split(' ');
            drawings[words[0]](surface.Canvas, words[1..]);
        }
        using var picture = surface.Snapshot();
        return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    static void Stripes(SKCanvas canvas, string[] stripes, bool upright)
    {
        var parts = stripes.Select(s => s.Split('*')).Select(p => (Colour: p[0], Share: p.Length > 1 ? N(p[1]) : 1)).ToArray();
        float whole = parts.Sum(p => p.Share), start = 0;
        foreach (var (colour, share) in parts)
        {
            float from = start / whole, size = share / whole;
            using var paint = Paint(colour);
            if (upright) canvas.DrawRect(from * Width, 0, size * Width, 1, paint);
            else canvas.DrawRect(0, from, Width, size, paint);
            start += share;
        }
    }

    static SKPath Star(float x, float y, float radius) => Polygon([.. Enumerable.Range(0, 10).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
        float r = i % 2 == 0 ? radius : radius * 0.4f;
        return new SKPoint(x + sin * r, y - cos * r);
    })]);

    static SKPath Polygon(params SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        return builder.Detach();
    }

    static SKPaint Paint(string colour) => new() { Color = colours[colour], IsAntialias = true };
    static float N(string number) => float.Parse(number, CultureInfo.InvariantCulture);
}
