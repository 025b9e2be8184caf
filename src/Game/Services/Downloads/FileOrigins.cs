namespace Fivelane.Game;

/// <summary>
/// The list of all files that the levels use: where each came from, and which digest it had then. So a newer file on the server harms none that is
/// here, and what the program brought along is told from what can be fetched again. Paths begin at the data folder, which may be moved.
/// </summary>
sealed class FileOrigins
{
    const char Packed = 'p', Fetched = 'f', Coming = 'c';
    const string Name = "origins.txt";

    readonly Dictionary<string, (bool IsPacked, string Md5)> files = [];

    /// <summary>
    /// Digests of what is being fetched, noted before it comes: the program may end in any moment. A file whose place is taken waits beside it
    /// until the next start.
    /// </summary>
    readonly Dictionary<string, string> coming = [];

    static string File { get; } = RepositoryPaths.LocalRoot + RepositoryPaths.Folder + Name;

    /// <summary>Digest of the package's own list, for a program that brings another one.</summary>
    public string Package { get; private set; } = "";

    /// <summary>What can't be read counts as never noted.</summary>
    public static FileOrigins Read()
    {
        var origins = new FileOrigins();
        string[] lines = FileUtil.ReadAllText(File).Split('\n');
        origins.Package = lines[0];
        foreach (string line in lines.Skip(1))
        {
            if (line.Split('\t') is not [[var kind], var md5, var path] || Path.IsPathRooted(KeyOf(path))) continue;
            if (kind == Coming) origins.coming[KeyOf(path)] = md5;
            else origins.files[KeyOf(path)] = (kind == Packed, md5);
        }
        return origins;
    }

    public bool IsPacked(string path) => files.TryGetValue(KeyOf(path), out var file) && file.IsPacked;

    /// <summary>The digest that a file must have; the one of the list that names it where nobody noted any.</summary>
    public string DigestOf(DownloadFileInfo file) => files.TryGetValue(KeyOf(file.path), out var noted) ? noted.Md5 : file.md5;

    /// <summary>A list names another file than the one that is here. What the program brought is none of its business.</summary>
    /// <param name="waits">there is one beside it that takes its place at the next start</param>
    public bool IsOutdated(DownloadFileInfo file, bool waits) =>
        !IsPacked(file.path) && (waits ? coming.GetValueOrDefault(KeyOf(file.path)) : DigestOf(file)) != file.md5;

    /// <summary>All that the program brings; what it brought earlier and does no longer is as good as fetched.</summary>
    public void NotePackage(string package, IEnumerable<DownloadFileInfo> brought)
    {
        Package = package;
        foreach (var (path, file) in files.ToArray()) files[path] = (false, file.Md5);
        foreach (var file in brought) files[KeyOf(file.path)] = (true, file.md5);
        Write();
    }

    public void NoteComing(IEnumerable<DownloadFileInfo> announced)
    {
        foreach (var file in announced) coming[KeyOf(file.path)] = file.md5;
        Write();
    }

    public void NoteFetched(IEnumerable<DownloadFileInfo> inPlace)
    {
        foreach (var file in inPlace) SetFetched(KeyOf(file.path), file.md5);
        Write();
    }

    /// <summary>At the start: what was announced is in its place, or did not come.</summary>
    public void NoteArrived(Func<string, string, bool> isThere)
    {
        if (coming.Count == 0) return;
        foreach (var (key, md5) in coming.ToArray())
            if (isThere(RepositoryPaths.LocalRoot + key, md5)) SetFetched(key, md5);
        coming.Clear();
        Write();
    }

    /// <summary>Data of another version of the game are of no use: only what the new list knows counts from now on.</summary>
    public void ForgetFetched()
    {
        foreach (var (path, file) in files.ToArray())
            if (!file.IsPacked) files.Remove(path);
    }

    public IEnumerable<(string Path, string Md5)> PackedFiles =>
        files.Where(static f => f.Value.IsPacked).Select(static f => (RepositoryPaths.LocalRoot + f.Key, f.Value.Md5));

    void SetFetched(string key, string md5)
    {
        files[key] = (false, md5);
        coming.Remove(key);
    }

    /// <summary>Earlier versions noted whole paths, perhaps before the folder was moved.</summary>
    static string KeyOf(string path) =>
        path.StartsWith(RepositoryPaths.LocalRoot, StringComparison.Ordinal) ? path[RepositoryPaths.LocalRoot.Length..]
        : path[Math.Max(0, path.LastIndexOf(RepositoryPaths.Folder, StringComparison.Ordinal))..];

    void Write()
    {
        FileUtil.CreateDirectory(Path.GetDirectoryName(File)!);
        FileUtil.WriteAllText(File, string.Join('\n',
        [
            Package,
            .. files.Select(static f => $"{(f.Value.IsPacked ? Packed : Fetched)}\t{f.Value.Md5}\t{f.Key}"),
            .. coming.Select(static f => $"{Coming}\t{f.Value}\t{f.Key}"),
        ]));
    }
}
