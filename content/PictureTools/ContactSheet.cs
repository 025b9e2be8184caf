using System.Globalization;
using SkiaSharp;

namespace Fivelane.Pictures;

/// <summary>Lays the pictures of worlds side by side, a line for each world, and repeats them as small and grey as a glance sees them.</summary>
static class ContactSheet
{
    const int PicturesOfAWorld = 5, Columns = 2, Width = 108, Height = 192, Glance = 3, Margin = 8, Caption = 30;
    const int LineWidth = Caption + PicturesOfAWorld * (Width + Width / Glance) + Margin * 2, LineHeight = Height + Margin;

    static readonly SKColorFilter grey = SKColorFilter.CreateColorMatrix(
        [0.21f, 0.72f, 0.07f, 0, 0, 0.21f, 0.72f, 0.07f, 0, 0, 0.21f, 0.72f, 0.07f, 0, 0, 0, 0, 0, 1, 0]);

    /// <param name="folder">Its pictures begin with the world's number.</param>
    /// <param name="worlds">None means all.</param>
    public static SKImage Of(string folder, int[] worlds)
    {
        var lines = Directory.GetFiles(folder, "??-*.png").Order(StringComparer.Ordinal)
            .GroupBy(static f => int.Parse(Path.GetFileName(f)[..2], CultureInfo.InvariantCulture))
            .Where(w => worlds.Length == 0 || worlds.Contains(w.Key)).OrderBy(w => Array.IndexOf(worlds, w.Key)).ToArray();
        using var sheet =
            SKSurface.Create(new SKImageInfo(LineWidth * Math.Min(Columns, lines.Length), LineHeight * ((lines.Length + Columns - 1) / Columns)));
        sheet.Canvas.Clear(SKColors.White);
        using var font = new SKFont(SKTypeface.Default, 20);
        using SKPaint black = new() { Color = SKColors.Black }, plain = new(), dim = new() { ColorFilter = grey };
        foreach (var (i, world) in lines.Index())
        {
            int x = i % Columns * LineWidth, y = i / Columns * LineHeight;
            sheet.Canvas.DrawText(world.Key.ToString(CultureInfo.InvariantCulture), x + 2, y + 24, SKTextAlign.Left, font, black);
            x += Caption;
            foreach (var (at, file) in world.Take(PicturesOfAWorld).Index())
            {
                using var picture = SKImage.FromEncodedData(file);
                Draw(picture, SKRect.Create(x + at * Width, y, Width, Height), plain);
                Draw(picture, SKRect.Create(x + PicturesOfAWorld * Width + Margin + at * Width / Glance, y, Width / Glance, Height / Glance), dim);
            }
        }
        return sheet.Snapshot();

        void Draw(SKImage picture, SKRect place, SKPaint paint) =>
            sheet.Canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }
}
