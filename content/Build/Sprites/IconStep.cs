using System.Buffers.Binary;
using System.Text;
using SkiaSharp;
using Svg.Skia;

namespace Fivelane.Content;

/// <summary>Draws the game's own sign: a picture for its window, and all sizes in one file for the program on Windows, and in another on a Mac.</summary>
public sealed class IconStep : IBuildStep
{
    const string Drawing = "content/icon.svg";
    const int WindowSize = 64, HeaderBytes = 6, EntryBytes = 16;

    static readonly int[] sizes = [16, 24, 32, 48, 64, 256];

    /// <summary>As a Mac calls them.</summary>
    static readonly (string Name, int Size)[] macSizes = [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512)];

    public string[] Code => ["content/Build/Sprites/IconStep.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        var drawing = sources.File(Drawing);
        yield return new Job("icon", drawing, output => Bake(drawing, output));
    }

    static void Bake(SourceFile drawing, Output output)
    {
        using var svg = new SKSvg();
        if (svg.Load(drawing.FullPath) is not { } picture)
        {
            output.Report(drawing.Fault(1, "This is no SVG drawing"));
            return;
        }
        output.Write("Icon/fivelane.png", Draw(picture, WindowSize));
        output.Write("Icon/fivelane.ico", Collect([.. sizes.Select(size => Draw(picture, size))]));
        output.Write("Icon/fivelane.icns", Chunk("icns", [.. macSizes.SelectMany(s => Chunk(s.Name, Draw(picture, s.Size)))]));
    }

    static byte[] Draw(SKPicture picture, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(size / picture.CullRect.Width);
        surface.Canvas.DrawPicture(picture);
        using var image = surface.Snapshot();
        return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    static byte[] Collect(byte[][] pictures)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0, (byte)pictures.Length, 0]);
        int place = HeaderBytes + EntryBytes * pictures.Length;
        foreach (var (picture, size) in pictures.Zip(sizes))
        {
            byte side = (byte)(size % 256); // 0 stands for 256
            writer.Write([side, side, 0, 0, 1, 0, 32, 0]);
            writer.Write(picture.Length);
            writer.Write(place);
            place += picture.Length;
        }
        foreach (byte[] picture in pictures) writer.Write(picture);
        return file.ToArray();
    }

    /// <summary>A name, the length of all, and what it holds: so a Mac's file is made, and each picture in it.</summary>
    static byte[] Chunk(string name, byte[] data)
    {
        byte[] length = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(length, name.Length + length.Length + data.Length);
        return [.. Encoding.ASCII.GetBytes(name), .. length, .. data];
    }
}
