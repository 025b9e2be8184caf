using System.Text;

namespace Fivelane.Game;

/// <summary>
/// Files and folders as the downloads use them. What isn't there is no failure: it reads as nothing, and deleting it does nothing. Any real
/// failure is told to the player's side first and thrown again with the operation's name in front, and the free space where that ran out.
/// </summary>
public static class FileUtil
{
    const int DiskFullOnWindows = unchecked((int)0x80070070), DiskFullElsewhere = 28;

    /// <summary>Stands in the message of every failure for want of space.</summary>
    internal const string DiskFull = "Disk full";

    /// <summary>Called at each failure; it may tell the player that the disk is full.</summary>
    public static Action CheckStorageSpace { get; set; } = static () => { };

    public static string ReadAllText(string path) => Guarded("ReadAllText ------>", false, () => File.Exists(path) ? File.ReadAllText(path) : "");
    public static byte[]? ReadAllBytes(string path) =>
        Guarded("ReadAllBytes ------>", false, () => File.Exists(path) ? File.ReadAllBytes(path) : null);

    /// <summary>UTF-8 without a mark at its start.</summary>
    public static void WriteAllText(string path, string info) =>
        Guarded("WriteAllText(string path, string info) ------>", true, () => Write(path, new UTF8Encoding(false).GetBytes(info)));

    public static void WriteAllBytes(string path, byte[] bytes) =>
        Guarded("WriteAllBytes(string path, byte[] bytes) ------>", true, () => Write(path, bytes));

    /// <summary>With all that lies above it.</summary>
    public static void CreateDirectory(string path) =>
        Guarded("CreateDirectory ------>", true, () => Directory.CreateDirectory(path), isLogged: true);

    public static void DeleteFile(string path) => Guarded("DeleteFile(string path) ------>", false, () =>
    {
        if (File.Exists(path)) File.Delete(path);
    });

    public static void DeleteFile(IEnumerable<string> paths) => Guarded("DeleteFile(string[] paths) ------>", false, () =>
    {
        foreach (string path in paths) DeleteFile(path);
    });

    /// <summary>Makes the folder that it goes to, and replaces what is there.</summary>
    public static void CopyFile(string from, string to) => Guarded(".CopyFile(string from, string to) ------>", true, () =>
    {
        if (!File.Exists(from)) return;
        CreateDirectory(Path.GetDirectoryName(to)!);
        DeleteFile(to);
        File.Copy(from, to, overwrite: true);
    });

    /// <summary>Lays a folder over another: files of the same name are replaced, others stay.</summary>
    public static void CopyDirectory(string from, string to) => Guarded("CopyDirectory ------>", true, () =>
    {
        Directory.CreateDirectory(to);
        if (!Directory.Exists(from)) return;
        foreach (string file in Directory.GetFiles(from))
        {
            string copy = Path.Combine(to, Path.GetFileName(file));
            Log.Message($"拷贝文件 --->{from}-->{copy}");
            DeleteFile(copy);
            File.Copy(file, copy);
        }
        foreach (string folder in Directory.GetDirectories(from)) CopyDirectory(folder, Path.Combine(to, Path.GetFileName(folder)));
    }, isLogged: true);

    /// <summary>With all that is in it, also what may only be read.</summary>
    public static void DelectDirectory(string path) => Guarded("DelectDirectory(string path) ------>", false, () =>
    {
        if (!Directory.Exists(path)) return;
        foreach (string file in Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories))
            if (File.GetAttributes(file).HasFlag(FileAttributes.ReadOnly)) File.SetAttributes(file, FileAttributes.Normal);
        Directory.Delete(path, recursive: true);
    });

    /// <summary>Deletes what matches a pattern such as "*.download", in the folder and all below it.</summary>
    public static void DeleteFiles(string directoryName, params string[]? searchPatterns)
    {
        if (searchPatterns is null) return;
        Guarded("DeleteFiles(string directoryName, params string[] searchPatterns) ------>", false, () =>
        {
            if (Directory.Exists(directoryName)) DeleteFile(GetFiles(directoryName, searchPatterns));
        });
    }

    /// <summary>Each file once for every pattern that it matches.</summary>
    public static List<string> GetFiles(string directoryName, params string[] searchPatterns) =>
        [.. searchPatterns.SelectMany(p => Directory.GetFiles(directoryName, p)),
            .. Directory.GetDirectories(directoryName).SelectMany(d => GetFiles(d, searchPatterns))];

    public static bool IsDiskFull(Exception e) => e.HResult is DiskFullOnWindows or DiskFullElsewhere || e.Message.Contains(DiskFull);

    /// <summary>The old file stays until the new one is whole.</summary>
    static void Write(string path, byte[] bytes)
    {
        string next = path + ".new";
        File.WriteAllBytes(next, bytes);
        File.Move(next, path, overwrite: true);
    }

    static void Guarded(string operation, bool takesSpace, Action work, bool isLogged = false) => Guarded(operation, takesSpace, () =>
    {
        work();
        return 0;
    }, isLogged);

    static T Guarded<T>(string operation, bool takesSpace, Func<T> work, bool isLogged = false)
    {
        try { return work(); }
        catch (Exception e)
        {
            if (isLogged) Log.Message($"CreateDirectory is miss  {e}");
            CheckStorageSpace();
            string cause = IsDiskFull(e) && !e.Message.Contains(DiskFull) ? $"{DiskFull}: {e.Message}" : e.Message;
            throw new IOException(operation + (takesSpace && cause.Contains(DiskFull) ? $"{StorageSpace.GetLaveMem()}b    " : "") + "\n" + cause);
        }
    }
}
