using System.IO.Compression;

namespace Fivelane.Engine;

/// <summary>
/// Assets that came after the program, in one file: an archive with the files as the package would have them. The first one is what the
/// bundle is about. It holds data only, and is read whole, so that the file can be replaced meanwhile.
/// </summary>
public sealed class Bundle : EngineObject, IAssetProvider
{
    public const string Ending = ".ab";
    const long MostBytes = 256L << 20;

    readonly Dictionary<string, byte[]> files;
    readonly Dictionary<(string, Type), EngineObject> loaded = [];
    readonly string main;

    Bundle(string main, Dictionary<string, byte[]> files) => (this.main, this.files) = (main, files);

    /// <summary>A bundle of package files, the one that it is about before the others. The same files always give the same bytes.</summary>
    public static byte[] Pack(params ReadOnlySpan<(string Path, byte[] Bytes)> files)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
            foreach (var (path, content) in files)
            {
                var entry = archive.CreateEntry(path);
                entry.LastWriteTime = new DateTimeOffset(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var to = entry.Open();
                to.Write(content);
            }
        return bytes.ToArray();
    }

    /// <summary>Null, and a line in the log, for a file that is no bundle.</summary>
    public static Bundle? Open(string file) => Take(file, Read(file));

    /// <summary>The same while frames go on.</summary>
    public static AssetRequest<Bundle> OpenInBackground(string file)
    {
        var request = new AssetRequest<Bundle>();
        Background.Run(() => Read(file), read => request.Finish(Take(file, read)));
        return request;
    }

    /// <summary>On any thread: the files, or why there are none.</summary>
    static (string Main, Dictionary<string, byte[]> Files, Exception? Fault) Read(string file)
    {
        var files = new Dictionary<string, byte[]>(StringComparer.OrdinalIgnoreCase);
        try
        {
            using var archive = ZipFile.OpenRead(file);
            if (archive.Entries.Sum(static e => e.Length) > MostBytes) throw new InvalidDataException($"It holds more than {MostBytes >> 20} MB");
            foreach (var entry in archive.Entries)
            {
                using var from = entry.Open();
                var bytes = new byte[entry.Length];
                from.ReadExactly(bytes);
                files[entry.FullName] = bytes;
            }
            return (Path.ChangeExtension(archive.Entries[0].FullName, null), files, null);
        }
        catch (Exception e) { return ("", files, e); }
    }

    static Bundle? Take(string file, (string Main, Dictionary<string, byte[]> Files, Exception? Fault) read)
    {
        if (read.Fault is null) return new Bundle(read.Main, read.Files);
        EngineLog.Error($"The bundle {file} can't be opened: {read.Fault.Message}");
        return null;
    }

    /// <summary>What the bundle is about, if it is of the type.</summary>
    public T? Main<T>() where T : EngineObject => (T?)Load(main, typeof(T));

    public EngineObject? Load(string path, Type type)
    {
        if (loaded.TryGetValue((path, type), out var known) && known.Exists()) return known;
        foreach (var format in AssetFormat.For(type))
            if (files.ContainsKey(path + format.Ending))
                try
                {
                    if (format.Read(new PackageFile(path, format.Ending, ending => files.GetValueOrDefault(path + ending))) is { } asset)
                        return loaded[(path, type)] = asset;
                }
                catch (Exception e) { EngineLog.Error($"\"{path}{format.Ending}\" of a bundle can't be read: {e.Message}"); }
        return null;
    }
}
