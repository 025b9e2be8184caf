using SkiaSharp;

namespace Fivelane.Engine;

/// <summary>All drawings that sprites can show, by name. Read from one file of the package when the first is asked for.</summary>
static class SpriteSheet
{
    /// <summary>Path of the file in the package.</summary>
    public const string Path = "Ui/Sprites";

    static Dictionary<string, SpritePicture>? pictures;

    internal static SpritePicture? Find(string name)
    {
        if (name.Length == 0) return null;
        pictures ??= Assets.Load<DataAsset>(Path) is { } file ? Read(file.Bytes) : [];
        if (pictures.TryGetValue(name, out var found)) return found;
        EngineLog.Warning($"There is no sprite \"{name}\"");
        pictures[name] = null!; // say so once
        return null;
    }

    /// <summary>A file with all drawings, each once, whatever many names it has.</summary>
    public static byte[] Write(IReadOnlyDictionary<string, SpritePicture> all)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        var drawings = all.GroupBy(p => p.Value, p => p.Key).ToArray();
        writer.Write(drawings.Length);
        foreach (var names in drawings)
        {
            writer.Write(names.Count());
            foreach (string name in names) writer.Write(name);
            var b = names.Key.Borders;
            foreach (float border in (float[])[b.X, b.Y, b.Z, b.W]) writer.Write(border);
            writer.Write(names.Key.Corners.Length);
            foreach (float corner in names.Key.Corners) writer.Write(corner);
            writer.Write(names.Key.Gloss);
            writer.Write(names.Key.IsTinted);
            byte[] drawing = names.Key.Drawing.Serialize().ToArray();
            writer.Write(drawing.Length);
            writer.Write(drawing);
        }
        return file.ToArray();
    }

    static Dictionary<string, SpritePicture> Read(byte[] file)
    {
        var all = new Dictionary<string, SpritePicture>();
        using var reader = new BinaryReader(new MemoryStream(file));
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            var names = new string[reader.ReadInt32()];
            for (int i = 0; i < names.Length; i++) names[i] = reader.ReadString();
            var borders = new Vector4(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
            var corners = new float[reader.ReadInt32()];
            for (int i = 0; i < corners.Length; i++) corners[i] = reader.ReadSingle();
            string gloss = reader.ReadString();
            bool isTinted = reader.ReadBoolean();
            using var data = SKData.CreateCopy(reader.ReadBytes(reader.ReadInt32()));
            var picture = new SpritePicture(SKPicture.Deserialize(data), borders, corners, gloss, isTinted);
            foreach (string name in names) all[name] = picture;
        }
        return all;
    }
}
