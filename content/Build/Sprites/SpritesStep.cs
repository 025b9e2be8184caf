using System.Globalization;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Fivelane.Content;

/// <summary>
/// Turns the SVG drawings of signs, things and parts of widgets into one file that the engine paints them from, at whatever size a
/// screen shows them. data-slice="left top right bottom" gives the borders that are not stretched, data-corners="height scale ..."
/// how large they are drawn on tiles from that height on, data-tint="yes" marks white drawings that take a colour, data-gloss names one
/// that is laid over the tinted one. What is modelled rather than drawn comes as a PNG picture.
/// </summary>
public sealed class SpritesStep : IBuildStep
{
    const string Names = "content/sprites/names.txt";

    /// <summary>Pixels of drawings that are textures: 200 canvas units at one and a half pixels each.</summary>
    const int TextureSize = 300;

    public string[] Code => ["content/Build/Sprites/*.cs", "src/Engine/Ui/Atlas/Sprite*.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        var drawings = Drawings(sources);
        var names = sources.File(Names);
        yield return new Job("sprites", [.. drawings, names], output => Bake(drawings, names, output));
    }

    public static SourceFile[] Drawings(Sources sources) => [.. sources.Find("content/sprites/*.svg"), .. sources.Find("content/sprites/*.png")];

    static void Bake(SourceFile[] drawings, SourceFile names, Output output)
    {
        var pictures = new Dictionary<string, SpritePicture>();
        foreach (var file in drawings)
            if (Read(file, output) is { } picture) pictures[file.Name] = picture;

        for (int i = 0; i < names.Lines.Length; i++)
        {
            string line = names.Lines[i].Trim();
            if (line.Length == 0 || line[0] == '#') continue;
            if (line.Split('=', StringSplitOptions.TrimEntries) is not [var name, var drawing] || !pictures.TryGetValue(drawing, out var picture))
                output.Report(names.Fault(i + 1, "A name, \"=\" and an existing drawing are expected here"));
            else
            {
                if (name.Contains('/')) output.Write(name + ".png", Draw(picture));
                pictures[name] = picture;
            }
        }
        output.Write(SpriteSheet.Path + ".bytes", SpriteSheet.Write(pictures));
    }

    static SpritePicture? Read(SourceFile file, Output output)
    {
        if (file.Path.EndsWith(".png")) return Framed(file);
        using var svg = new SKSvg();
        if (svg.Load(file.FullPath) is not { } drawing)
        {
            output.Report(file.Fault(1, "This is no SVG drawing"));
            return null;
        }
        var document = new XmlDocument();
        document.LoadXml(file.Text);
        var root = document.DocumentElement!;
        float[] borders = Numbers("data-slice"), corners = Numbers("data-corners");
        if (borders.Length is not (0 or 4)) output.Report(file.Fault(1, "data-slice takes four numbers: left top right bottom"));
        if (corners.Length % 2 > 0) output.Report(file.Fault(1, "data-corners takes pairs of a height and a scale"));
        // The drawing belongs to the reader above and goes with it.
        using var copy = drawing.Serialize();
        return new SpritePicture(SKPicture.Deserialize(copy), borders is [var l, var t, var r, var b] ? new Vector4(l, t, r, b)
            : Vector4.Zero, corners, root.GetAttribute("data-gloss"), root.GetAttribute("data-tint") == "yes");

        float[] Numbers(string name) =>
            [.. root.GetAttribute(name).Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(v => float.Parse(v, CultureInfo.InvariantCulture))];
    }

    /// <summary>A picture is twice as fine as the drawings' units.</summary>
    static SpritePicture Framed(SourceFile file)
    {
        using var image = SKImage.FromEncodedData(file.Bytes);
        var frame = SKRect.Create(image.Width / 2f, image.Height / 2f);
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(frame).DrawImage(image, frame, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return new SpritePicture(recorder.EndRecording(), Vector4.Zero, [], "", false);
    }

    static byte[] Draw(SpritePicture picture)
    {
        float scale = TextureSize / MathF.Max(picture.Width, picture.Height);
        using var surface =
            SKSurface.Create(new SKImageInfo((int)(picture.Width * scale), (int)(picture.Height * scale), SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(picture.Drawing);
        using var image = surface.Snapshot();
        return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
