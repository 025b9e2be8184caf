using SkiaSharp;

namespace Fivelane.Engine;

/// <summary>Where a small picture lies on a page, in pixels, and how far its upper left corner is from the point it was drawn around.</summary>
readonly record struct AtlasPlace(Texture Texture, int Left, int Top, int Width, int Height, int OffsetX, int OffsetY);

/// <summary>A large texture on which small pictures are painted side by side.</summary>
sealed unsafe class AtlasPage
{
    /// <summary>Empty pixels around each picture, so that neighbours never shine through.</summary>
    const int Gap = 1;

    readonly FreeRoom room;
    readonly SKSurface surface;

    public AtlasPage(int size)
    {
        room = new FreeRoom(size);
        byte[] pixels = GC.AllocateArray<byte>(size * size * 4, pinned: true); // the surface below paints straight into it
        Texture = new Texture(size, size, pixels, "Atlas") { IsPremultiplied = true };
        fixed (byte* p = pixels)
            surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)p, size * 4);
    }

    public Texture Texture { get; }

    /// <summary>Paints a picture into a free place; null when there is none of that size.</summary>
    public AtlasPlace? Add(SKRectI box, Action<SKCanvas> paint)
    {
        if (room.Take(box.Width + 2 * Gap, box.Height + 2 * Gap) is not { } at) return null;
        var (left, top) = (at.Left + Gap, at.Top + Gap);
        var canvas = surface.Canvas;
        canvas.Save();
        canvas.ClipRect(new SKRect(left, top, left + box.Width, top + box.Height));
        canvas.Translate(left - box.Left, top - box.Top);
        paint(canvas);
        canvas.Restore();
        surface.Flush();
        Texture.MarkChanged(top, box.Height);
        return new AtlasPlace(Texture, left, top, box.Width, box.Height, box.Left, box.Top);
    }
}
