using SkiaSharp;

namespace Fivelane.Engine;

/// <summary>
/// Letters and sprites as small pictures, each painted once for every size at which it is shown and kept side by side on a few
/// textures. So they are as sharp as the screen allows, and a whole screen takes a handful of draw calls.
/// </summary>
static class UiAtlas
{
    const int PageSize = 2048;
    const int MostPages = 4;

    readonly record struct LetterKey(Face Face, ushort Glyph, float Size, int Shift, float Outline);
    readonly record struct SpriteKey(SpritePicture Sprite, int Width, int Height);

    static readonly List<AtlasPage> pages = [];
    static readonly Dictionary<LetterKey, AtlasPlace?> letters = [];
    static readonly Dictionary<SpriteKey, AtlasPlace?> sprites = [];

    /// <summary>Changes when all pictures were thrown away and have to be asked for again.</summary>
    public static int Generation { get; private set; }

    /// <summary>
    /// A white letter around its pen point, moved right by quarters of a pixel, optionally grown by an outline; null without ink.
    /// </summary>
    public static AtlasPlace? Letter(Face face, ushort glyph, float pixels, int quarters, float outline)
    {
        var key = new LetterKey(face, glyph, pixels, quarters, outline);
        return letters.TryGetValue(key, out var known) ? known : letters[key] = Paint(key);
    }

    /// <summary>A sprite drawn in the given number of pixels.</summary>
    public static AtlasPlace? Sprite(SpritePicture sprite, int width, int height)
    {
        var key = new SpriteKey(sprite, width, height);
        return sprites.TryGetValue(key, out var known) ? known : sprites[key] = Paint(key);
    }

    /// <summary>Starts afresh when many sizes have piled up, as after the window was resized again and again.</summary>
    public static void TidyUp()
    {
        if (pages.Count <= MostPages) return;
        foreach (var p in pages) p.Texture.Release();
        pages.Clear();
        letters.Clear();
        sprites.Clear();
        Generation++;
    }

    static AtlasPlace? Paint(LetterKey letter)
    {
        using var shape = letter.Face.Outline(letter.Glyph, letter.Size);
        if (shape is null || shape.IsEmpty) return null;
        shape.Transform(SKMatrix.CreateTranslation(letter.Shift / 4f, 0));
        var box = shape.TightBounds;
        box.Inflate(letter.Outline, letter.Outline);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        if (letter.Outline > 0) (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, letter.Outline * 2, SKStrokeJoin.Round);
        return Add(SKRectI.Ceiling(box, true), canvas => canvas.DrawPath(shape, paint));
    }

    static AtlasPlace? Paint(SpriteKey key) => Add(new SKRectI(0, 0, key.Width, key.Height), canvas =>
    {
        canvas.Scale(key.Width / key.Sprite.Width, key.Height / key.Sprite.Height);
        canvas.DrawPicture(key.Sprite.Drawing);
    });

    static AtlasPlace? Add(SKRectI box, Action<SKCanvas> paint)
    {
        if (box.Width <= 0 || box.Height <= 0) return null;
        foreach (var p in pages)
            if (p.Add(box, paint) is { } place) return place;
        var page = new AtlasPage(Math.Max(PageSize, Math.Max(box.Width, box.Height) + 4));
        pages.Add(page);
        return page.Add(box, paint);
    }
}
