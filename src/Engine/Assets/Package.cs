namespace Fivelane.Engine;

/// <summary>The folder of baked assets beside the program. Letter case does not matter in it.</summary>
public sealed class Package
{
    readonly Lazy<Dictionary<string, List<string>>> files; // looked for when the first is wanted: the window is quicker

    public Package(string folder)
    {
        Folder = folder;
        files = new(() => ListFiles(folder));
    }

    public string Folder { get; }

    /// <summary>The file that answers a path as the type, and how to read it.</summary>
    internal (PackageFile File, AssetFormat Format)? Find(string path, Type type)
    {
        if (!files.Value.TryGetValue(path, out var found)) return null;
        foreach (var format in AssetFormat.For(type))
            foreach (string file in found)
                if (file.EndsWith(format.Ending, StringComparison.OrdinalIgnoreCase))
                    return (new PackageFile(file[..^format.Ending.Length], Path.GetExtension(file), Read), format);
        return null;

        byte[]? Read(string ending) =>
            found.Find(f => Path.GetExtension(f).Equals(ending, StringComparison.OrdinalIgnoreCase)) is { } file
                ? File.ReadAllBytes(Path.Combine(Folder, file)) : null;
    }

    /// <summary>By path without ending, as a picture and what is told of it lie beside each other.</summary>
    static Dictionary<string, List<string>> ListFiles(string folder)
    {
        var files = new Dictionary<string, List<string>>(StringComparer.OrdinalIgnoreCase);
        if (!Directory.Exists(folder)) return files;
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            string path = Path.GetRelativePath(folder, file).Replace('\\', '/'), key = path[..^Path.GetExtension(path).Length];
            if (!files.TryGetValue(key, out var sameName)) files[key] = sameName = [];
            sameName.Add(path);
        }
        return files;
    }
}
