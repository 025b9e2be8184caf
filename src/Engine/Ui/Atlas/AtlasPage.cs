using System.Buffers;
using SkiaSharp;

namespace Fivelane.Engine;

/// <summary>Where a small picture lies on a page, in pixels, and how far its upper left corner is from the point it was drawn around.</summary>
readonly record struct AtlasPlace(Texture Texture, int Left, int Top, int Width, int Height, int OffsetX, int OffsetY);

/// <summary>A large texture on which small pictures are painted side by side. Only the graphics device keeps it.</summary>
sealed unsafe class AtlasPage(int size)
{
    /// <summary>Empty pixels around each picture, so that neighbours never shine through.</summary>
    const int Gap = 1;

    readonly FreeRoom room = new(size);

    public Texture Texture { get; } = new(size, size, [], "Atlas") { IsPremultiplied = true };

    /// <summary>Paints a picture into a free place; null when there is none of that size.</summary>
    public AtlasPlace? Add(SKRectI box, Action<SKCanvas> paint)
    {
        int width = box.Width + 2 * Gap, height = box.Height + 2 * Gap, bytes = width * height * 4;
        if (room.Take(width, height) is not { } at) return null;
        byte[] pixels = ArrayPool<byte>.Shared.Rent(bytes);
        Array.Clear(pixels, 0, bytes);
        fixed (byte* p = pixels)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)p, width * 4);
            surface.Canvas.ClipRect(new SKRect(Gap, Gap, Gap + box.Width, Gap + box.Height));
            surface.Canvas.Translate(Gap - box.Left, Gap - box.Top);
            paint(surface.Canvas);
            surface.Flush();
        }
        Graphics.Device.Paint(Texture, at.Left, at.Top, width, pixels.AsSpan(0, bytes));
        ArrayPool<byte>.Shared.Return(pixels);
        return new AtlasPlace(Texture, at.Left + Gap, at.Top + Gap, box.Width, box.Height, box.Left, box.Top);
    }
}
