/*
 * Draws one PNG that compares a screen with its mock-up. The mock-up takes the first cell, and
 * each picture goes to the column of its language and the row of its guest; missing pictures leave
 * their cells empty.
 */
using SkiaSharp;

namespace Fivelane.Journeys;

/// <summary>Lays pictures of one screen beside its mock-up: a row for each guest, a column for each language.</summary>
static class Sheet
{
    const int Width = 378, Height = 672, Gap = 12;

    static readonly SKSamplingOptions smooth = new(SKCubicResampler.Mitchell);

    /// <param name="mockup">the drawing, if there is one</param>
    /// <param name="only">the one who sees the screen; the row of the other says so</param>
    public static void Lay(string file, string mockup, Guest? only, SystemLanguage[] languages, Func<Guest, SystemLanguage, string?> pictureOf)
    {
        var guests = Enum.GetValues<Guest>();
        // One column more than there are languages, for the mock-up: four languages and two guests
        // make 1962 by 1380.
        using var surface = SKSurface.Create(new SKImageInfo((languages.Length + 1) * (Width + Gap) + Gap, guests.Length * (Height + Gap) + Gap));
        surface.Canvas.Clear(new SKColor(0x20, 0x22, 0x33));
        if (File.Exists(mockup)) Draw(mockup, 0, 0);
        // Without an only, g is compared with itself and nothing is written. The guest's value
        // serves as the row, so the values have to count up from 0.
        foreach (var guest in guests.Where(g => (only ?? g) != g)) Write($"Only for the {only.ToString()!.ToLowerInvariant()}", (int)guest);
        foreach (var guest in guests)
            foreach (var (column, language) in languages.Index())
                if (pictureOf(guest, language) is { } picture) Draw(picture, column + 1, (int)guest);
        using var sheet = surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, sheet.ToArray());

        void Write(string text, int row)
        {
            using var font = new SKFont(SKTypeface.Default, 40);
            using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
            surface.Canvas.DrawText(text, 2 * Gap + Width, Gap + row * (Height + Gap) + Height / 2, SKTextAlign.Left, font, white);
        }

        void Draw(string picture, int column, int row)
        {
            using var image = SKImage.FromEncodedData(picture);
            // Fits the cell and keeps the proportions: 540 by 960 fills 378 by 672, while 960 by
            // 540 becomes about 378 by 213.
            float height = Math.Min(Height, Width * image.Height / (float)image.Width);
            var place = SKRect.Create(Gap + column * (Width + Gap), Gap + row * (Height + Gap), height * image.Width / image.Height, height);
            surface.Canvas.DrawImage(image, place, smooth);
        }
    }
}
