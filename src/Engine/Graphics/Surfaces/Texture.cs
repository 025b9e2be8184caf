namespace Fivelane.Engine;

/// <summary>A picture of four bytes a pixel, top row first. The device gets a copy when it is first drawn after a change.</summary>
public sealed class Texture : EngineObject
{
    Func<byte[]>? paint;
    byte[]? pixels;
    Texture? small;

    public Texture(int width, int height, byte[]? pixels = null, string name = "")
    {
        (Width, Height, Name) = (width, height, name);
        this.pixels = pixels ?? new byte[width * height * 4];
    }

    /// <summary>A picture that is painted when somebody needs it. Once the device has it, it takes no other memory.</summary>
    public Texture(int width, int height, Func<byte[]> paint, string name = "") => (Width, Height, this.paint, Name) = (width, height, paint, name);

    public int Width { get; private set; }
    public int Height { get; private set; }
    public byte[] Pixels => pixels ??= paint!();

    /// <summary>The picture goes on beyond its borders.</summary>
    public bool Repeats { get; init; }

    /// <summary>Colours are already multiplied by alpha, as a painter's canvas leaves them; files and world sheets are not.</summary>
    public bool IsPremultiplied { get; init; }

    /// <summary>The pixels are read from a file, and another picture's may follow in the same memory.</summary>
    internal bool AreLent { get; init; }

    /// <summary>Makes the same picture in fewer pixels, across and down; null where only the whole can be had.</summary>
    internal Func<int, int, Texture>? Shrink { get; set; }

    /// <summary>The device's copy can be given back at any time.</summary>
    internal bool IsPaintedOnDemand => paint is not null;

    /// <summary>The last frame that showed it on a screen; kept for the textures of screens alone.</summary>
    internal int ShownIn { get; set; }

    internal object? Device { get; set; }
    internal int Version { get; private set; }

    public void Replace(int width, int height, byte[] pixels)
    {
        (Width, Height, this.pixels, paint, small, Shrink) = (width, height, pixels, null, null, null);
        Version++;
    }

    /// <summary>
    /// What to show in so many pixels. Where that is less than half of it, the whole picture would take many times the memory, and the device would
    /// skip pixels. There is one small size: what grows on the screen would otherwise be read anew for every frame.
    /// </summary>
    internal Texture For(int width, int height)
    {
        if (Shrink is null || width < 1 || height < 1 || 2 * width > Width || 2 * height > Height) return this;
        small ??= Shrink(width, height);
        return (small.Width, small.Height) == (width, height) ? small : this;
    }

    /// <summary>Forgets pixels that can be painted anew.</summary>
    internal void DropPixels()
    {
        if (paint is null) return;
        if (AreLent) Pictures.TakeBack(pixels);
        pixels = null;
    }

    /// <summary>Reads a PNG, JPEG or WebP at its own size; null when it is none.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name = "")
    {
        byte[] kept = file.ToArray();
        return Pictures.Decode(() => kept, name);
    }
}
