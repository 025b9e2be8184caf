using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>The graphics card's copy of a <see cref="Texture"/>; renewed when the picture has changed.</summary>
sealed class GpuTexture : GpuName
{
    const int MinFilter = 0x2801, MagFilter = 0x2800, WrapS = 0x2802, WrapT = 0x2803;
    const int Linear = 0x2601, Repeat = 0x2901, ClampToEdge = 0x812F;

    readonly int width, height;
    int version;

    GpuTexture(Texture source, uint id) : base(GpuKind.Texture, id)
    {
        (width, height, version) = (source.Width, source.Height, source.Version);
        Rlgl.TextureParameters(Id, MinFilter, Linear);
        Rlgl.TextureParameters(Id, MagFilter, Linear);
        int wrap = source.Repeats ? Repeat : ClampToEdge;
        Rlgl.TextureParameters(Id, WrapS, wrap);
        Rlgl.TextureParameters(Id, WrapT, wrap);
    }

    public static unsafe GpuTexture Of(Texture source)
    {
        if (source.Device is GpuTexture present)
        {
            if (present.version == source.Version) return present;
            if (present.width == source.Width && present.height == source.Height)
            {
                present.Renew(source);
                return present;
            }
            present.Free();
        }
        GpuTexture made;
        fixed (byte* p = source.Pixels) made = new GpuTexture(source, Load(source.Width, source.Height, p));
        source.Device = made;
        source.DropPixels();
        return made;
    }

    /// <summary>A texture that only the graphics card holds, to be drawn into.</summary>
    public static unsafe Texture Empty(int width, int height)
    {
        var texture = new Texture(width, height, [], "Picture");
        texture.Device = new GpuTexture(texture, Load(width, height, null));
        return texture;
    }

    public unsafe void Paint(int left, int top, int width, ReadOnlySpan<byte> pixels)
    {
        fixed (byte* p = pixels) Rlgl.UpdateTexture(Id, left, top, width, pixels.Length / (width * 4), PixelFormat.UncompressedR8G8B8A8, p);
    }

    void Renew(Texture source)
    {
        version = source.Version;
        Paint(0, 0, width, source.Pixels);
    }

    static unsafe uint Load(int width, int height, void* pixels) => Rlgl.LoadTexture(pixels, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
}
