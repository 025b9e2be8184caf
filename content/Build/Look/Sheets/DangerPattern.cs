using SkiaSharp;
using static System.MathF;
using static Fivelane.Content.SheetPattern;

namespace Fivelane.Content;

/// <summary>
/// Sides and lids of what kills. The sheet's alpha holds sixteen white shapes in four rows, so that one sheet also serves beams, trails,
/// shadows, halos and sparks.
/// </summary>
static class DangerPattern
{
    const int Cell = Size / 4;

    public static void Paint(SKCanvas canvas)
    {
        canvas.Fade(UpperLeft, Ink.Light, Ink.None);
        using (var frame = Ink.Line(Ink.Mark.Share(0.55f), 4)) canvas.DrawRoundRect(18, 26, 92, 84, 10, 10, frame);
        canvas.Fade(LowerLeft, Ink.Light, Ink.Dark);
    }

    public static float Shape(int x, int y) => Shape(x / Cell + y / Cell * 4, (x % Cell + 0.5f) * 2 / Cell - 1, (y % Cell + 0.5f) * 2 / Cell - 1);

    /// <summary>How much of a shape there is, from -1 to 1 across and down its cell.</summary>
    static float Shape(int cell, float u, float v)
    {
        float r = Sqrt(u * u + v * v), side = Abs(u), border = 1 - Step(0.86f, 0.97f, Max(side, Abs(v)));
        return cell switch
        {
            0 => Power(1 - r / 0.95f, 1.8f), // glow
            1 => Step(0.68f, 0.80f, r) * (1 - Step(0.82f, 0.95f, r)), // ring
            2 => Power(1 - (Sqrt(side) + Sqrt(Abs(v))) * 0.98f, 0.8f) * 2.2f, // spark
            3 => Power(1 - side / 0.95f, 1.6f) * Step(-0.96f, -0.1f, v) * (1 - Step(0.5f, 0.96f, v)), // streak
            4 => (1 - Step(0.45f, 0.95f, side)) * (1 - Step(0.45f, 0.95f, Abs(v))), // shadow below something square
            5 => (1 - Step(0.30f + 0.10f * (1 - v), 0.62f + 0.165f * (1 - v), side)) * Power((1 - v) / 2 * 1.05f, 0.8f) * (1 - Step(0.8f, 0.96f, -v)), // cast shadow, darkest at its foot
            6 => Power(1 - side / 0.95f, 2.2f) + 0.9f * (1 - Step(0.12f, 0.24f, side)), // beam
            7 => (1 - Step(0.78f, 0.95f, side)) * (0.45f + 0.55f * Step(0.45f, 0.85f, side)), // trail with bright borders
            8 => border * (0.4f + 0.6f * Step(0.35f, 0.45f, Abs((u + v + 4) % 0.9f - 0.45f) * 2)), // stripes of a place that will be hit
            9 => border, // plain
            10 => (1 - Step(0.6f, 0.95f, side)) * Power((v + 1) / 2, 1.8f), // curtain of light, strongest at its foot
            11 => 1 - Step(0.7f, 0.9f, r), // dot
            12 => Exp(-Pow((r - 0.52f) / 0.22f, 2)) * (1 - Step(0.8f, 0.97f, r)), // halo
            13 => v is > -0.9f and < 0.85f && side < (v + 0.9f) * 0.5f ? 1 : 0, // shard
            14 => Exp(-u * u * 7) * Power((1 - v) / 2, 1.4f) * Step(0, 0.15f, 1 + v), // reflection on the floor
            _ => 1 - Step(0.5f, 0.95f, r), // round shadow
        };
    }

    static float Power(float x, float power) => Pow(Clamp(x), power);
    static float Clamp(float x) => Math.Clamp(x, 0, 1);

    static float Step(float from, float to, float x)
    {
        x = Clamp((x - from) / (to - from));
        return x * x * (3 - 2 * x);
    }
}
