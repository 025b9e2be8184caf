using System.Globalization;
using SkiaSharp;

namespace Fivelane.Pictures;

/// <summary>
/// Tells how alike worlds look at a glance: pictures are made as small as memory keeps them, and each patch of one looks for its like near the same
/// place of the other, since the pattern of a floor may lie a row further.
/// </summary>
static class Likeness
{
    const int Width = 27, Height = 48, Reach = 2;

    /// <summary>All pairs of worlds, those first that could be taken for each other. The number is 0 for the same picture.</summary>
    public static IEnumerable<(int One, int Other, float Distance)> Rank(string folder)
    {
        var worlds = Directory.GetFiles(folder, "??-*.png").GroupBy(static f => int.Parse(Path.GetFileName(f)[..2], CultureInfo.InvariantCulture))
            .Select(static w => (Number: w.Key, Pictures: w.Select(Glance).ToArray())).OrderBy(w => w.Number).ToArray();
        return worlds.SelectMany(_ => worlds, static (a, b) => (a, b)).Where(static p => p.a.Number < p.b.Number).AsParallel()
            .Select(static p => (p.a.Number, p.b.Number, Between(p.a.Pictures, p.b.Pictures))).OrderBy(static p => p.Item3);
    }

    /// <summary>A world is as far from another as its pictures are from the nearest ones there.</summary>
    static float Between(Vector3[][] one, Vector3[][] other) =>
        (one.Average(a => other.Min(b => Between(a, b))) + other.Average(b => one.Min(a => Between(a, b)))) / 2;

    static float Between(Vector3[] a, Vector3[] b) => (Search(a, b) + Search(b, a)) / 2;

    static float Search(Vector3[] from, Vector3[] to)
    {
        float sum = 0;
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                float nearest = float.MaxValue;
                for (int v = Math.Max(0, y - Reach); v <= Math.Min(Height - 1, y + Reach); v++)
                    for (int u = Math.Max(0, x - Reach); u <= Math.Min(Width - 1, x + Reach); u++)
                        nearest = MathF.Min(nearest, Vector3.DistanceSquared(from[y * Width + x], to[v * Width + u]));
                sum += MathF.Sqrt(nearest);
            }
        return sum / (Width * Height);
    }

    static Vector3[] Glance(string file)
    {
        using var picture = SKBitmap.Decode(file);
        using var small = picture.Resize(new SKImageInfo(Width, Height, SKColorType.Rgba8888),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return [.. small.Pixels.Select(static p => Tone.ToLab(Color.Bytes(p.Red, p.Green, p.Blue)))];
    }
}
