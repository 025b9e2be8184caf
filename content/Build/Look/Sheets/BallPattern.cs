using SkiaSharp;
using static Fivelane.Content.SheetPattern;

namespace Fivelane.Content;

/// <summary>A picture of the ball, for devices that can't draw its shell.</summary>
static class BallPattern
{
    const float Radius = 122;

    public static void Paint(SKCanvas canvas)
    {
        using (var shader = SKShader.CreateRadialGradient(
            new(Middle - 36, Middle - 46), Radius * 1.6f, [Ink.None, Ink.None, Ink.Dark], [0, 0.45f, 1], SKShaderTileMode.Clamp))
        using (var body = new SKPaint { Shader = shader })
            canvas.DrawRect(0, 0, Size, Size, body);
        using (var groove = Ink.Line(Ink.Dark, 13)) Joints(canvas, groove);
        using (var joint = Ink.Line(Ink.Mark, 6)) Joints(canvas, joint);
        using (var diamond = SKPath.ParseSvgPathData("M128,100 L156,128 L128,156 L100,128 Z"))
        using (var window = Ink.Fill(Ink.Mark))
            canvas.DrawPath(diamond, window);
        using var light = Ink.Fill(Ink.Light);
        canvas.DrawOval(Middle - 46, Middle - 58, 17, 12, light);
    }

    /// <summary>A little wider than the disc, so that its border stays clean.</summary>
    public static float Disc(int x, int y) => Radius + 0.5f - Vector2.Distance(new(x + 0.5f, y + 0.5f), new(Middle, Middle));

    static void Joints(SKCanvas canvas, SKPaint paint)
    {
        using var joints =
            SKPath.ParseSvgPathData("M128,0 L128,96 M128,160 L128,256 M0,128 L96,128 M160,128 L256,128 M128,96 L160,128 L128,160 L96,128 Z");
        canvas.DrawPath(joints, paint);
    }
}
