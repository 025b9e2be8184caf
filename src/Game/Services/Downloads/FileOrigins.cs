namespace Fivelane.Game;

/// <summary>
/// The list of all files that the levels use: where each came from, and which digest it had then. So a newer file on the server harms none that is
/// here, and what the program brought along is told from what can be fetched again.
/// </summary>
sealed class FileOrigins
{
    const char Packed = 'p', Fetched = 'f';
    const string Name = "origins.txt";

    readonly Dictionary<string, (bool IsPacked, string Md5)> files = [];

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
            if (line.Split('\t') is [[Packed or Fetched] kind, var md5, var path]) origins.files[path] = (kind[0] == Packed, md5);
        return origins;
    }

    public bool IsPacked(string path) => files.TryGetValue(path, out var file) && file.IsPacked;

    /// <summary>The digest that a file must have; the one of the list that names it where nobody noted any.</summary>
    public string DigestOf(DownloadFileInfo file) => files.TryGetValue(file.path, out var noted) ? noted.Md5 : file.md5;

    /// <summary>All that the program brings; what it brought earlier and does no longer is as good as fetched.</summary>
    public void NotePackage(string package, IEnumerable<DownloadFileInfo> brought)
    {
        Package = package;
        foreach (var (path, file) in files.ToArray()) files[path] = (false, file.Md5);
        Note(brought, isPacked: true);
    }

    public void NoteFetched(IEnumerable<DownloadFileInfo> fetched) => Note(fetched, isPacked: false);

    /// <summary>Data of another version of the game are of no use: only what the new list knows counts from now on.</summary>
    public void ForgetFetched()
    {
        foreach (var (path, file) in files.ToArray())
            if (!file.IsPacked) files.Remove(path);
    }

    void Note(IEnumerable<DownloadFileInfo> some, bool isPacked)
    {
        foreach (var file in some) files[file.path] = (isPacked, file.md5);
        FileUtil.CreateDirectory(Path.GetDirectoryName(File)!);
        FileUtil.WriteAllText(File, string.Join('\n',
            [Package, .. files.Select(static f => $"{(f.Value.IsPacked ? Packed : Fetched)}\t{f.Value.Md5}\t{f.Key}")]));
    }

    public IEnumerable<(string Path, string Md5)> PackedFiles => files.Where(static f => f.Value.IsPacked).Select(static f => (f.Key, f.Value.Md5));
}
