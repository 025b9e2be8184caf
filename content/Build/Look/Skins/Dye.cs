namespace Fivelane.Content;

/// <summary>The plain colours of what roles wear, all on one sheet. They are the same in every world.</summary>
static class Dye
{
    public const string Sheet = "Dyes";
    const int Across = 4;

    static readonly uint[] colors =
    [
        0xf5f7ff, 0x2b3060, 0xff4c62, 0xff8f3f,
        0xffd45a, 0x4fc66a, 0x2b7f45, 0x46b8f5,
        0x2a1760, 0x9a68f5, 0xff74ac, 0xb4bfda,
        0x7a4a2b, 0xe9d5a6, 0xc98a24, 0x35dcc8,
    ];

    public static readonly Surface White = Of(0), Night = Of(1), Red = Of(2), Orange = Of(3), Gold = Of(4), Green = Of(5), Leaf = Of(6), Blue = Of(7),
        Ink = Of(8), Purple = Of(9), Pink = Of(10), Steel = Of(11), Wood = Of(12), Cloth = Of(13), Brass = Of(14), Teal = Of(15);

    public static Color ColorAt(int x, int y, int size) => Skin.Ink(colors[x * Across / size + y * Across / size * Across]);

    /// <summary>A place well inside its field, so that neighbours don't run into it.</summary>
    static Surface Of(int index)
    {
        const float half = 0.02f;
        var middle = new Vector2(index % Across + 0.5f, index / Across + 0.5f) / Across;
        return new(new(middle.X - half, middle.Y - half, middle.X + half, middle.Y + half), 0.85f, 1);
    }
}
