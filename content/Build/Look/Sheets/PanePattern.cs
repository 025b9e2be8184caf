using SkiaSharp;
using static Fivelane.Content.SheetPattern;

namespace Fivelane.Content;

/// <summary>Crumbling panes with their border, and the tops and sides of the city in the mist, which share the sheet.</summary>
static class PanePattern
{
    public static void Paint(SKCanvas canvas)
    {
        canvas.Fade(UpperLeft, Ink.Light, Ink.None);
        using (var cracks =
            SKPath.ParseSvgPathData("M20,12 L44,46 L38,74 L60,112 M44,46 L84,56 L114,40 M84,56 L92,90 L112,108 M38,74 L14,88 M84,56 L76,14"))
        using (var line = Ink.Line(Ink.Mark.Share(0.55f), 4))
            canvas.DrawPath(cracks, line);
        using (var gem = Ink.Fill(Ink.Dark)) canvas.DrawRect(0, 0, 1, 1, gem); // pickups are as small as that where they have no glass

        canvas.Fade(UpperRight, Ink.Light, Ink.None);
        using (var frame = Ink.Line(Ink.Mark.Share(0.5f), 5)) canvas.DrawRect(Middle + 18, 18, 92, 92, frame);

        canvas.Fade(LowerLeft, Ink.Light, Ink.None);
        using var window = Ink.Fill(Ink.Mark);
        foreach (var (x, y, height) in (ReadOnlySpan<(int, int, int)>)[(16, 12, 34), (38, 49, 57), (82, 23, 43), (104, 60, 36)])
            canvas.DrawRect(x, Middle + y, 6, height, window);

        canvas.Fade(LowerRight, Ink.Light, Ink.None);
    }
}
