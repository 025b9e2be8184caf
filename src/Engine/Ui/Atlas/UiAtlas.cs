using SkiaSharp;

namespace Fivelane.Engine;

/// <summary>
/// Letters and sprites as small pictures, each painted once for every size at which it is shown and kept side by side on a few
/// textures. So they are as sharp as the screen allows, and a whole screen takes a handful of draw calls.
/// </summary>
static class UiAtlas
{
    /// <summary>Pixels of all textures, above which those go that no screen shows any more.</summary>
    const int Plenty = 8 << 20;

    /// <summary>A sixteenth of a page; larger pictures get textures of their own.</summary>
    static int Large => PageSize * PageSize / 16;

    /// <summary>Larger pages would take memory and time to no use on usual screens, smaller ones a draw call each on fine ones.</summary>
    static int PageSize => Screen.Height > 1300 ? 2048 : 1024;

    readonly record struct LetterKey(Face Face, ushort Glyph, float Size, int Shift, float Outline);
    readonly record struct SpriteKey(SpritePicture Sprite, int Width, int Height);

    static readonly List<AtlasPage> pages = [];
    static readonly List<Texture> textures = []; // of pages, of large drawings and of the pictures that screens show beside them
    static readonly HashSet<Texture> pictures = [];
    static readonly Dictionary<LetterKey, AtlasPlace?> letters = [];
    static readonly Dictionary<SpriteKey, AtlasPlace?> sprites = [];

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

    /// <summary>Notes that a screen shows a texture in this frame.</summary>
    public static void Note(Texture texture)
    {
        if (texture.ShownIn == 0 && texture.IsPaintedOnDemand && !textures.Contains(texture))
        {
            textures.Add(texture);
            pictures.Add(texture);
        }
        texture.ShownIn = Time.Frame;
    }

    /// <summary>
    /// Takes away what was shown longest ago when much has piled up, as after the window was resized again and again,
    /// or after a long list of pictures. What the last frame showed stays, however much it is.
    /// </summary>
    public static void TidyUp()
    {
        while (CountPixels() > Plenty && FindOldest() is { } oldest && oldest.ShownIn < Time.Frame - 1) Forget(oldest);
    }

    static long CountPixels()
    {
        long all = 0;
        foreach (var t in textures) all += t.Width * t.Height;
        return all;
    }

    static Texture? FindOldest()
    {
        Texture? oldest = null;
        foreach (var t in textures)
            if (oldest is null || t.ShownIn < oldest.ShownIn) oldest = t;
        return oldest;
    }

    static void Forget(Texture texture)
    {
        Graphics.Release(texture);
        textures.Remove(texture);
        if (pictures.Remove(texture))
        {
            texture.ShownIn = 0; // it may come again
            return;
        }
        texture.Release();
        pages.RemoveAll(p => ReferenceEquals(p.Texture, texture));
        foreach (var (key, place) in letters)
            if (ReferenceEquals(place?.Texture, texture)) letters.Remove(key);
        foreach (var (key, place) in sprites)
            if (ReferenceEquals(place?.Texture, texture)) sprites.Remove(key);
    }

    static AtlasPlace? Paint(LetterKey letter)
    {
        using var shape = letter.Face.Outline(letter.Glyph, letter.Size);
        if (shape is null || shape.IsEmpty) return null;
        shape.Transform(SKMatrix.CreateTranslation(letter.Shift / 4f, 0));
        var box = shape.TightBounds;
        box.Inflate(letter.Outline, letter.Outline);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        if (letter.Outline > 0)
            (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, letter.Outline * 2, SKStrokeJoin.Round);
        return Add(SKRectI.Ceiling(box, true), canvas => canvas.DrawPath(shape, paint), again: false);
    }

    static AtlasPlace? Paint(SpriteKey key) => Add(new SKRectI(0, 0, key.Width, key.Height), canvas =>
    {
        canvas.Scale(key.Width / key.Sprite.Width, key.Height / key.Sprite.Height);
        canvas.DrawPicture(key.Sprite.Drawing);
    }, again: true);

    /// <param name="again">It can be painted later, too.</param>
    static AtlasPlace? Add(SKRectI box, Action<SKCanvas> paint, bool again)
    {
        if (box.Width <= 0 || box.Height <= 0) return null;
        var place = (long)box.Width * box.Height > Large || Math.Max(box.Width, box.Height) > PageSize / 2 ? PaintAlone(box, paint, again)
            : PaintOnPage(box, paint);
        place.Texture.ShownIn = Time.Frame; // soon
        return place;
    }

    static AtlasPlace PaintOnPage(SKRectI box, Action<SKCanvas> paint)
    {
        foreach (var p in pages)
            if (p.Add(box, paint) is { } place) return place;
        var page = new AtlasPage(PageSize);
        pages.Add(page);
        textures.Add(page.Texture);
        return page.Add(box, paint)!.Value;
    }

    static AtlasPlace PaintAlone(SKRectI box, Action<SKCanvas> paint, bool again)
    {
        var texture = again ? new Texture(box.Width, box.Height, Render, "Drawing") { IsPremultiplied = true }
            : new Texture(box.Width, box.Height, Render(), "Drawing") { IsPremultiplied = true };
        textures.Add(texture);
        return new AtlasPlace(texture, 0, 0, box.Width, box.Height, box.Left, box.Top);

        unsafe byte[] Render()
        {
            byte[] pixels = new byte[box.Width * box.Height * 4];
            fixed (byte* p = pixels)
            {
                using var surface = SKSurface.Create(
                    new SKImageInfo(box.Width, box.Height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)p, box.Width * 4);
                surface.Canvas.Translate(-box.Left, -box.Top);
                paint(surface.Canvas);
                surface.Flush();
            }
            return pixels;
        }
    }
}
