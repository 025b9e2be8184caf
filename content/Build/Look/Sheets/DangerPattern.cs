using SkiaSharp;
using static Fivelane.Content.SheetPattern;

namespace Fivelane.Content;

/// <summary>
/// Sides and lids of what kills. The sheet's alpha holds the soft shapes, so that it also serves beams, trails and sparks.
/// </summary>
static class DangerPattern
{
    public static void Paint(SKCanvas canvas)
    {
        canvas.Fade(UpperLeft, Ink.Light, Ink.None);
        using (var frame = Ink.Line(Ink.Mark.Share(0.55f), 4)) canvas.DrawRoundRect(18, 26, 92, 84, 10, 10, frame);
        canvas.Fade(LowerLeft, Ink.Light, Ink.Dark);
    }
}
