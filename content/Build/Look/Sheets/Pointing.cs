using SkiaSharp;

namespace Fivelane.Content;

/// <summary>Arrows on the road tell where a tile carries the ball, so nothing else on a floor may point.</summary>
static class Pointing
{
    const int Size = 64;

    /// <summary>Of arrowheads it is 0.9, of other ornaments seldom more than a half.</summary>
    const float Most = 0.75f;

    /// <param name="ornament">drawn around the middle of a tile, 64 pixels to each side</param>
    public static bool Points(Action<SKCanvas> ornament)
    {
        using var bitmap = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(Size / 2f, Size / 2f);
            canvas.Scale(Size / 128f);
            ornament(canvas);
        }
        return Slant([.. bitmap.Pixels.Select(static p => p.Alpha / 255f)]) > Most;
    }

    /// <summary>How much of all borders leans to one side on the left and to the other on the right, or so above and below.</summary>
    static float Slant(float[] ink)
    {
        float all = 0, upright = 0, lying = 0;
        for (int y = 1; y < Size - 1; y++)
            for (int x = 1; x < Size - 1; x++)
            {
                int i = y * Size + x;
                float across = ink[i + 1] - ink[i - 1], along = ink[i + Size] - ink[i - Size], lean = 2 * across * along;
                all += across * across + along * along;
                upright += x < Size / 2 ? lean : -lean;
                lying += y < Size / 2 ? lean : -lean;
            }
        return all > 0 ? MathF.Max(MathF.Abs(upright), MathF.Abs(lying)) / all : 0;
    }
}
