namespace Fivelane.Content;

/// <summary>
/// A strip of cloth that comes off while its picture is shifted: half of the picture is cloth, the other half empty.
/// </summary>
static class Bandage
{
    public const string Sheet = "Bandage";
    const int Size = 128;

    /// <summary>Share of the picture that holds cloth.</summary>
    public const float Length = 0.5f;

    public static byte[] Paint() => Skin.Paint(Size, static (x, y) =>
    {
        float along = (x + 0.5f) / Size, across = MathF.Abs((y + 0.5f) * 2 / Size - 1);
        float thread = 0.5f + 0.5f * MathF.Sin(along * 160) * MathF.Sin(across * 18), fray = Length - 0.03f * MathF.Abs(MathF.Sin(y * 0.7f)) - along;
        var cloth = Color.Lerp(Skin.Ink(0xe2cc96), Skin.Ink(0xf4e6be), thread).With(0x9a7a48, 0.84f - across);
        return cloth.ToVector4() with { W = Math.Clamp(fray * Size, 0, 1) };
    });
}
