using System.Runtime.InteropServices;
using SkiaSharp;

namespace Fivelane.Content;

/// <summary>Paints the sheet of soft shapes. Colours come from whoever uses it; it holds only how strong a shape is at each place.</summary>
public sealed class SpriteSheetStep : IBuildStep
{
    public const string Path = "Textures/Shapes";
    const int Cell = 64, Across = 4;

    public string[] Code => ["content/Build/Look/Sprite*.cs"];

    public IEnumerable<Job> Plan(Sources sources) => [new Job("sprite sheet", [], output => output.Write(Path + ".png", Paint()))];

    static byte[] Paint()
    {
        const int size = Cell * Across;
        var pixels = new byte[size * size * 4];
        Array.Fill(pixels, (byte)255);
        for (int i = 0; i < size * size; i++) pixels[i * 4 + 3] = (byte)(Math.Clamp(Strength(i % size, i / size), 0, 1) * 255 + 0.5f);
        using var bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Marshal.Copy(pixels, 0, bitmap.GetPixels(), pixels.Length);
        using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    /// <summary>How strong the sheet is at a pixel.</summary>
    public static float Strength(int x, int y) =>
        Strength((SpriteCell)(x / Cell + y / Cell * Across), (x % Cell + 0.5f) * 2 / Cell - 1, (y % Cell + 0.5f) * 2 / Cell - 1);

    /// <summary>How strong a shape is at a place from -1 to 1, where v grows downwards. All fade out before their borders.</summary>
    static float Strength(SpriteCell shape, float u, float v)
    {
        float r = MathF.Sqrt(u * u + v * v), across = MathF.Abs(u);
        float inside = 1 - Smooth(0.86f, 0.97f, MathF.Max(across, MathF.Abs(v)));
        return shape switch
        {
            SpriteCell.SoftDisc => Fade(r / 0.95f, 1.8f),
            SpriteCell.Ring => Smooth(0.68f, 0.8f, r) * (1 - Smooth(0.82f, 0.95f, r)),
            SpriteCell.Spark => 2.2f * Fade((MathF.Sqrt(across) + MathF.Sqrt(MathF.Abs(v))) * 0.98f, 0.8f),
            SpriteCell.Streak => Fade(across / 0.95f, 1.6f) * Smooth(-0.96f, -0.1f, v) * (1 - Smooth(0.5f, 0.96f, v)),
            SpriteCell.SquareShadow => (1 - Smooth(0.45f, 0.95f, across)) * (1 - Smooth(0.45f, 0.95f, MathF.Abs(v))),
            // darkest at its upper end, where the thing stands
            SpriteCell.CastShadow =>
                (1 - Smooth(0.4f - 0.1f * v, 0.785f - 0.165f * v, across)) * MathF.Pow(Math.Clamp((1 - v) * 0.525f, 0, 1),
                0.8f) * (1 - Smooth(0.8f, 0.96f, -v)),
            SpriteCell.Beam => Fade(across / 0.95f, 2.2f) + 0.9f * (1 - Smooth(0.12f, 0.24f, across)),
            SpriteCell.Trail => (1 - Smooth(0.78f, 0.95f, across)) * (0.45f + 0.55f * Smooth(0.45f, 0.85f, across)),
            // a burning edge, and narrow stripes that leave the ground dark
            SpriteCell.Stripes =>
                inside * MathF.Max(Smooth(0.74f, 0.80f, MathF.Max(across, MathF.Abs(v))),
                Smooth(0.58f, 0.70f, MathF.Abs((u + v + 4) % 0.8f - 0.4f) / 0.4f)),
            SpriteCell.Plain => inside,
            // strongest at its foot
            SpriteCell.Curtain => (1 - Smooth(0.6f, 0.95f, across)) * MathF.Pow(Math.Clamp((v + 1) / 2, 0, 1), 1.8f),
            SpriteCell.Dot => 1 - Smooth(0.7f, 0.9f, r),
            SpriteCell.Halo => MathF.Exp(-MathF.Pow((r - 0.52f) / 0.22f, 2)) * (1 - Smooth(0.8f, 0.97f, r)),
            SpriteCell.Shard => v is > -0.9f and < 0.85f && across < (v + 0.9f) * 0.5f ? 1 : 0,
            SpriteCell.Reflection => MathF.Exp(-7 * u * u) * MathF.Pow(Math.Clamp((1 - v) / 2, 0, 1), 1.4f) * Smooth(0, 0.15f, 1 + v),
            _ => 1 - Smooth(0.5f, 0.95f, r),
        };
    }

    static float Fade(float share, float power) => MathF.Pow(MathF.Max(0, 1 - share), power);

    static float Smooth(float from, float to, float at)
    {
        float t = Math.Clamp((at - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
