using SkiaSharp;

namespace Fivelane.Engine;

/// <summary>Reads and writes picture files.</summary>
public static class Pictures
{
    /// <summary>Null when it is no picture. Its size is known at once; its pixels are read when somebody needs them.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name)
    {
        byte[] bytes = file.ToArray();
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        return codec is null ? null : new Texture(codec.Info.Width, codec.Info.Height, () => ReadPixels(bytes, name), name);
    }

    /// <summary>A file that breaks off leaves the rest of the picture clear.</summary>
    static byte[] ReadPixels(byte[] file, string name)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* p = pixels)
                if (codec.GetPixels(info, (nint)p) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput)) MainThread.Post(() => EngineLog.Error($"The picture \"{name}\" is damaged"));
        }
        return pixels;
    }

    public static byte[] EncodePng(Texture texture)
    {
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        unsafe
        {
            fixed (byte* p = texture.Pixels)
            {
                using var image = SKImage.FromPixels(info, (nint)p);
                using var data = image.Encode(SKEncodedImageFormat.Png, 100);
                return data.ToArray();
            }
        }
    }
}
