namespace Fivelane.Engine;

/// <summary>The folder of baked assets beside the program. Letter case does not matter in it.</summary>
public sealed class Package
{
    readonly Dictionary<string, List<string>> endings = new(StringComparer.OrdinalIgnoreCase);

    public Package(string folder)
    {
        Folder = folder;
        if (!Directory.Exists(folder)) return;
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            string path = Path.GetRelativePath(folder, file).Replace('\\', '/');
            string ending = Path.GetExtension(path);
            string key = path[..^ending.Length];
            if (!endings.TryGetValue(key, out var list)) endings[key] = list = [];
            list.Add(path);
        }
    }

    public string Folder { get; }

    /// <summary>The file that answers a path as the type, and how to read it.</summary>
    internal (PackageFile File, AssetFormat Format)? Find(string path, Type type)
    {
        if (!endings.TryGetValue(path, out var files)) return null;
        foreach (var format in AssetFormat.For(type))
            foreach (string file in files)
                if (file.EndsWith(format.Ending, StringComparison.OrdinalIgnoreCase))
                    return (new PackageFile(file[..^format.Ending.Length], Path.GetExtension(file), Read), format);
        return null;

        byte[]? Read(string ending) =>
            files.Find(f => Path.GetExtension(f).Equals(ending, StringComparison.OrdinalIgnoreCase)) is { } found
                ? File.ReadAllBytes(Path.Combine(Folder, found)) : null;
    }
}
