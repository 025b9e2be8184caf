using System.Threading;
using SkiaSharp;

namespace Fivelane.Engine;

/// <summary>Reads and writes picture files.</summary>
public static class Pictures
{
    static WeakReference<byte[]>? spare;

    /// <summary>Null when it is no picture. Its size is known at once; the file is read again when somebody needs its pixels.</summary>
    public static Texture? Decode(Func<byte[]> file, string name)
    {
        using var data = SKData.CreateCopy(file());
        using var codec = SKCodec.Create(data);
        if (codec is null) return null;
        var texture = Make(codec.Info.Width, codec.Info.Height);
        if (codec.EncodedFormat == SKEncodedImageFormat.Webp) texture.Shrink = Make; // others can't be read at any size
        return texture;

        Texture Make(int width, int height)
        {
            var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
            return new Texture(width, height, () => ReadPixels(file(), info, name), name) { AreLent = true };
        }
    }

    /// <summary>A file that breaks off leaves the rest of the picture clear.</summary>
    static unsafe byte[] ReadPixels(byte[] file, SKImageInfo info, string name)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        byte[] pixels = Lend(info.BytesSize);
        fixed (byte* p = pixels)
            if (codec?.GetPixels(info, (nint)p) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                MainThread.Post(() => EngineLog.Error($"The picture \"{name}\" is damaged"));
        return pixels;
    }

    /// <summary>A long list of pictures would leave a hundred megabytes to the collector.</summary>
    internal static void TakeBack(byte[]? pixels) => spare = pixels is null ? null : new WeakReference<byte[]>(pixels);

    static byte[] Lend(int size)
    {
        if (Interlocked.Exchange(ref spare, null) is not { } left || !left.TryGetTarget(out byte[]? free) || free.Length != size)
            return new byte[size];
        Array.Clear(free);
        return free;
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
