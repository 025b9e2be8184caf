using System.IO.Compression;

namespace Fivelane.Game;

/// <summary>Unpacks archives that may come from anywhere.</summary>
public static class ZipUtil
{
    const int Piece = 2048, MostEntries = 20_000;

    /// <summary>What an archive may grow to; none of the game's comes near.</summary>
    public const long MostBytes = 1L << 30;

    /// <summary>
    /// Lays an archive's files over a folder; what else is there stays. Nothing is written outside of it: a name that leads elsewhere ends the
    /// unpacking. An archive that is too large for the disk or for its purpose leaves nothing behind. Without a folder the archive's own is meant.
    /// </summary>
    public static bool Unzip(string archivePath, string targetFolder, long mostBytes = MostBytes)
    {
        if (archivePath.Length == 0) throw new FileNotFoundException("压缩文件不不能为空！");
        if (!File.Exists(archivePath)) throw new FileNotFoundException($"压缩文件: {archivePath} 不存在!");
        var written = new List<string>();
        long left = mostBytes;
        try
        {
            if (targetFolder.Length == 0) targetFolder = archivePath[..^Path.GetFileName(archivePath).Length];
            if (!Path.EndsInDirectorySeparator(targetFolder)) targetFolder += '/';
            Directory.CreateDirectory(targetFolder);
            using var archive = ZipFile.OpenRead(archivePath);
            if (archive.Entries.Count > MostEntries) throw new InvalidDataException($"The archive names {archive.Entries.Count} files");
            long announced = archive.Entries.Sum(static e => e.Length), room = App.FreeSpace(targetFolder);
            if (announced > mostBytes) throw new InvalidDataException($"The archive holds {announced >> 20} MB");
            if (announced > room) throw new IOException($"{FileUtil.DiskFull}: the archive needs {announced >> 20} MB");
            left = Math.Min(mostBytes, room); // what was announced need not be true
            foreach (var entry in archive.Entries) Unpack(entry, targetFolder, written, ref left);
            return true;
        }
        catch (Exception e)
        {
            if (left < 0 || FileUtil.IsDiskFull(e)) FileUtil.DeleteFile(written);
            throw new IOException("Unzip ---->\n" + e.Message);
        }
    }

    static void Unpack(ZipArchiveEntry entry, string targetFolder, List<string> written, ref long left)
    {
        string name = entry.FullName.Replace('\\', '/');
        string output = targetFolder + name;
        if (name.StartsWith('/') || name.Split('/').Contains("..") || !IsInside(output, targetFolder))
            throw new InvalidDataException($"\"{name}\" leads out of the folder");
        if (name.Contains('/')) FileUtil.CreateDirectory(output[..output.LastIndexOf('/')]);
        if (name.EndsWith('/')) return;
        written.Add(output);
        using var from = entry.Open();
        using var to = File.Create(output);
        Span<byte> piece = stackalloc byte[Piece];
        for (int read; (read = from.Read(piece)) > 0; to.Write(piece[..read]))
            if ((left -= read) < 0) throw new InvalidDataException("The archive holds more than it says");
    }

    /// <summary>Also refuses what only some systems take for another place, such as "C:name".</summary>
    static bool IsInside(string path, string folder) => Path.GetFullPath(path).StartsWith(Path.GetFullPath(folder), StringComparison.Ordinal);
}
