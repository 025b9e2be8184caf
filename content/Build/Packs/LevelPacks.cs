using System.Buffers.Binary;
using System.IO.Compression;
using Fivelane.Music;

namespace Fivelane.Content;

/// <summary>
/// Takes worlds out of the baked package: what is left is a smaller package for a game that fetches these worlds when they are first entered,
/// and a folder for the server that it fetches them from. Both follow one list, so that the digests agree.
/// </summary>
public sealed class LevelPacks
{
    public const string GameFolder = "package", ServerFolder = "files";

    const string Scenery = "Pack/World/", Pictures = "Base/Texture/Worlds/", LevelTable = "Base/ExcelData/Levels_levelTable.bytes";

    readonly string package;
    readonly int[] fetched, brought;
    readonly PackSection pictures = new(), bundles = new();

    /// <param name="fetched">the worlds that the game has to download</param>
    public LevelPacks(string package, params int[] fetched)
    {
        (this.package, this.fetched, brought) = (package, fetched, [.. Enumerable.Range(1, WorldNumbers.Last).Except(fetched)]);
        var models = Rows("PrefabInfo/prefabNameToPathNew").ToDictionary(r => r[0], r => Scenery + r[1]);
        var music = new MusicBook(name => Find("Music/" + name + ".txt") is { } file ? File.ReadAllText(file) : null);
        for (int world = 1; world <= WorldNumbers.Last; world++)
        {
            string picture = $"{Pictures}{world}.webp";
            pictures.Add(world, MaterialManager.PictureFolder + Path.GetFileName(picture), () => Read(picture), isThumbnail: true);
            foreach (var row in Rows($"BufferInfo/geoBuffer{world}"))
                if (models.TryGetValue(row[0], out string? model)) bundles.Add(world, model + Bundle.Ending, () => PackModel(model));
            // Music of all worlds, too: a game that was packed earlier may lack one that this package brings.
            bundles.Add(world, $"Pack/Music/Music{world}{Bundle.Ending}",
                () => Bundle.Pack(($"Music{world}{WorldTracks.Ending}", System.Text.Encoding.UTF8.GetBytes(music.Text($"world-{world}")))));
        }
    }

    public void Write(string folder)
    {
        string manifest = CryptoUtil.StringEncryptByDES(
            Json.NewObject(("version", ServerUrls.GameVersion), ("theme", pictures.ToJson()), ("assetbundle", bundles.ToJson())).ToString(),
            CryptoUtil.SecureKey,
            CryptoUtil.SecureIV);
        WritePackage(Path.Combine(folder, GameFolder), manifest);
        WriteServer(Path.Combine(folder, ServerFolder), manifest);
    }

    void WritePackage(string folder, string manifest)
    {
        foreach (string file in Directory.EnumerateFiles(package, "*", SearchOption.AllDirectories))
        {
            string path = Path.GetRelativePath(package, file).Replace('\\', '/');
            if (!path.StartsWith(Scenery) && !path.StartsWith(Pictures)) Put(folder, path, File.ReadAllBytes(file));
        }
        Put(folder, LevelTable, MarkFetched(Read(LevelTable)));

        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
        {
            Add(RepositoryPaths.Folder + RepositoryPaths.ManifestFileName, System.Text.Encoding.UTF8.GetBytes(manifest));
            foreach (var (path, content) in pictures.Of(brought)) Add(path, content);
            foreach (var (path, content) in bundles.Of(brought)) Add(RepositoryPaths.ResourcesFolder + path, content);

            void Add(string path, byte[] content)
            {
                using var entry = archive.CreateEntry(path).Open();
                entry.Write(content);
            }
        }
        Put(folder, RepositoryPaths.Packed, bytes.ToArray());
    }

    void WriteServer(string folder, string manifest)
    {
        var versions = Json.NewList([Json.NewObject(("version", ServerUrls.GameVersion))]);
        Put(folder, RepositoryPaths.VersionListFileName, Marked(Json.NewObject(("androidversions", versions), ("iosversions", versions)).ToString()));
        string home = ServerUrls.GameVersion.Replace('.', '_') + "/";
        foreach (string name in new[] { RepositoryPaths.ManifestFileName, RepositoryPaths.ManifestTextFileName })
            Put(folder, home + RepositoryPaths.Folder + name, Marked(manifest));
        foreach (var (path, content) in pictures.Files) Put(folder, home + path, content);
        foreach (var (path, content) in bundles.Files) Put(folder, home + RepositoryPaths.ResourcesFolder + path, content);
    }

    /// <summary>The game drops the first three bytes of what a server says, which must be the mark of a text.</summary>
    static byte[] Marked(string text) => [0xEF, 0xBB, 0xBF, .. System.Text.Encoding.UTF8.GetBytes(text)];

    /// <summary>A template with the files beside it, such as its meshes.</summary>
    byte[] PackModel(string model)
    {
        string[] files = Directory.GetFiles(Path.Combine(package, Path.GetDirectoryName(model)!), Path.GetFileName(model) + ".*");
        return Bundle.Pack(
            [.. files.OrderBy(f => !f.EndsWith(".tree")).Select(f => (Path.GetRelativePath(package, f).Replace('\\', '/'), File.ReadAllBytes(f)))]);
    }

    byte[] MarkFetched(byte[] table)
    {
        var writer = new TableWriter();
        for (int at = sizeof(int), rows = BinaryPrimitives.ReadInt32BigEndian(table); rows > 0; rows--)
        {
            var row = new LevelTableRecord();
            at = row.ReadRow(table, at);
            writer.BeginRow();
            writer.Write(row.id);
            writer.Write(row.label);
            foreach (int value in (ReadOnlySpan<int>)
                [fetched.Contains(row.id) ? 0 : 1, row.homeTab, row.diamondCount, row.crownCount, row.pickupKind, row.continuityPass])
                writer.Write(value);
        }
        return writer.Finish();
    }

    IEnumerable<string[]> Rows(string list) =>
        File.ReadLines(Path.Combine(package, list + ".txt")).Where(l => l.Contains(',')).Select(l => l.Trim().Split(','));

    string? Find(string path) => Path.Combine(package, path) is var file && File.Exists(file) ? file : null;
    byte[] Read(string path) => File.ReadAllBytes(Path.Combine(package, path));

    static void Put(string folder, string path, byte[] bytes)
    {
        string file = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
    }
}
