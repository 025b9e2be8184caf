using System.Collections.Concurrent;

namespace Fivelane.Content;

/// <summary>Finds source files by pattern, from the project's root.</summary>
/// <param name="root">The project's folder.</param>
/// <param name="others">Folders from elsewhere, such as a font package; patterns reach them as "@name/".</param>
public sealed class Sources(string root, IReadOnlyDictionary<string, string> others)
{
    readonly ConcurrentDictionary<string, SourceFile> files = new();

    /// <summary>
    /// "content/levels/*.txt" for the files of a folder, "src/Engine/Assets/**" or "content/screens/**/*.tree" for those of the
    /// folders below it too. Sorted by path; empty when nothing fits.
    /// </summary>
    public SourceFile[] Find(string pattern)
    {
        int cut = pattern.LastIndexOf('/');
        string folder = pattern[..Math.Max(cut, 0)], name = pattern[(cut + 1)..];
        bool deep = name == "**" || folder.EndsWith("/**");
        if (name == "**") name = "*";
        if (folder.EndsWith("/**")) folder = folder[..^3];

        string full = Resolve(folder);
        if (!Directory.Exists(full)) return [];
        return [.. Directory.EnumerateFiles(full, name, deep ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly)
            .Select(f => (Full: f, Path: folder + "/" + Path.GetRelativePath(full, f).Replace('\\', '/')))
            .Where(f => !f.Path.Contains("/obj/") && !f.Path.Contains("/bin/"))
            .OrderBy(f => f.Path, StringComparer.Ordinal)
            .Select(f => files.GetOrAdd(f.Path, _ => new SourceFile(f.Path, f.Full)))];
    }

    /// <summary>One file that must be there.</summary>
    public SourceFile File(string path) =>
        Find(path) is [var found] ? found : throw new ContentFault(Resolve(path), 1, "This file is missing");

    string Resolve(string path)
    {
        if (!path.StartsWith('@')) return Path.Combine(root, path);
        int cut = path.IndexOf('/');
        string name = cut < 0 ? path[1..] : path[1..cut];
        return others.TryGetValue(name, out string? other) ? Path.Combine(other, cut < 0 ? "" : path[(cut + 1)..])
            : throw new ArgumentException($"No folder \"{name}\" was given to the content build");
    }
}
