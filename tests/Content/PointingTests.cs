/*
 * Strokes SVG outlines with a 7 wide pen and checks that Pointing.Points says yes to a double or
 * single arrowhead, and no to a closed diamond, a cross and a slanted open outline.
 */
using Fivelane.Content;
using SkiaSharp;

namespace Fivelane.Tests;

public class PointingTests
{
    [Theory]
    [InlineData(true, "M-32,16 L0,-16 L32,16 M-32,36 L0,4 L32,36")] // as the tiles have that slide
    [InlineData(true, "M-8,-30 L22,0 L-8,30")]
    [InlineData(false, "M0,-34 L34,0 L0,34 L-34,0 Z")]
    [InlineData(false, "M-30,-30 L30,30 M-30,30 L30,-30")]
    [InlineData(false, "M-10,22 L-10,-26 L22,-34 L22,12")]
    public void Only_arrowheads_point(bool points, string outline) => Assert.Equal(points, Pointing.Points(canvas =>
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var line = new SKPaint { IsStroke = true, StrokeWidth = 7 };
        canvas.DrawPath(path, line);
    }));
}
