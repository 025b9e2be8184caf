using SkiaSharp;

namespace Fivelane.Content;

/// <summary>
/// A texture sheet before it is dyed. It has four cells, which all sheets use alike (see <see cref="Sheet"/>). Sheets have no smaller copies,
/// so nothing on them may be thinner than four pixels, and the path has only soft contrasts.
/// </summary>
static class SheetPattern
{
    public const int Size = 256, Middle = Size / 2;

    public static readonly SKRect
        UpperLeft = new(0, 0, Middle, Middle),
        UpperRight = new(Middle, 0, Size, Middle),
        LowerLeft = new(0, Middle, Middle, Size),
        LowerRight = new(Middle, Middle, Size, Size);

    /// <summary>The pattern as a PNG file.</summary>
    /// <param name="alpha">The sheet's alpha from 0 to 1 by pixel; 1 without it. It is a picture of its own.</param>
    public static byte[] Paint(Action<SKCanvas> paint, Func<int, int, float>? alpha = null)
    {
        var info = new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(Ink.None);
            paint(canvas);
        }
        byte[] pixels = bitmap.GetPixelSpan().ToArray();
        if (alpha is not null)
            for (int y = 0, i = 3; y < Size; y++)
                for (int x = 0; x < Size; x++, i += 4) pixels[i] = (byte)(Math.Clamp(alpha(x, y), 0, 1) * 255 + 0.5f);
        return Pictures.EncodePng(new Texture(Size, Size, pixels));
    }
}
