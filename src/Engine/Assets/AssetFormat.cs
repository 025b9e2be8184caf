namespace Fivelane.Engine;

/// <summary>How package files with one ending become assets.</summary>
/// <param name="AnyThread">Reading touches nothing but the file, so that a worker thread may do it.</param>
public sealed record AssetFormat(string Ending, Type Type, Func<PackageFile, EngineObject?> Read, bool AnyThread = false)
{
    /// <summary>All that the package may hold. Where several fit a path and type, the first wins.</summary>
    public static readonly List<AssetFormat> All =
    [
        new(".tree", typeof(SceneObject), TemplateFile.Read),
        new(".material", typeof(Material), MaterialFile.Read),
        new(".mesh", typeof(Mesh), f => MeshFile.Read(f.Bytes, f.Name)[0], AnyThread: true),
        Picture(".png"), Picture(".webp"),
        Data(".txt"), Data(".csv"), Data(".json"), Data(".bytes"), Data(".ttf"),
    ];

    /// <summary>Formats that give the type, the record formats being as many as there are record types.</summary>
    internal static IEnumerable<AssetFormat> For(Type type) =>
        type.IsAssignableTo(typeof(RecordAsset)) ? [new(".json", type, f => (EngineObject)ReadRecord(f, type))]
            : All.Where(f => type.IsAssignableFrom(f.Type));

    static object ReadRecord(PackageFile file, Type type)
    {
        var record = (RecordAsset)JsonRecords.Read(Json.Parse(file.Text), type, Activator.CreateInstance(type))!;
        record.Name = file.Name;
        return record;
    }

    static AssetFormat Picture(string ending) =>
        new(ending, typeof(Texture), f => Pictures.Decode(() => f.Beside(ending) ?? [], f.Name), AnyThread: true);

    static AssetFormat Data(string ending) => new(ending, typeof(DataAsset), f => new DataAsset(f.Name, f.Bytes), AnyThread: true);
}

/// <summary>One file of a package, read when first asked for.</summary>
/// <param name="path">Asset path without ending.</param>
/// <param name="read">Answers the bytes of the file of that path with an ending, or null.</param>
public sealed class PackageFile(string path, string ending, Func<string, byte[]?> read)
{
    byte[]? bytes;

    public string Path { get; } = path;
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];
    public byte[] Bytes => bytes ??= read(ending) ?? throw new FileNotFoundException($"There is no {Path}{ending}");
    public string Text => System.Text.Encoding.UTF8.GetString(Bytes);

    /// <summary>A file of the same path with another ending, or null.</summary>
    public byte[]? Beside(string ending) => read(ending);
}
