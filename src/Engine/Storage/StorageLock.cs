using System.Diagnostics;
using System.Text;
using System.Threading;

namespace Fivelane.Engine;

/// <summary>
/// Held while a game runs: two that write into one folder would erase each other's progress. It goes with the process,
/// however that ends. Whoever starts the game once more tells the first one what he wants.
/// </summary>
public sealed class StorageLock : IDisposable
{
    const int MillisecondsBetween = 50;

    /// <summary>A game that is just closing still has the folder; whoever starts it anew at that moment wants it again.</summary>
    static readonly TimeSpan closing = TimeSpan.FromSeconds(3);

    readonly FileStream? held;
    Doorbell? bell;

    StorageLock(FileStream? held) => this.held = held;

    /// <summary>
    /// Null when another game has the folder; that one hears the wish and comes to the front. A folder that can't be written to needs no lock.
    /// </summary>
    public static StorageLock? Take(string folder, string wish = "") => Take(folder, wish, out _);

    /// <param name="isHeard">false when that game says nothing</param>
    public static StorageLock? Take(string folder, string wish, out bool isHeard)
    {
        isHeard = false;
        for (var clock = Stopwatch.StartNew(); ; Thread.Sleep(MillisecondsBetween))
        {
            if (TakeOnce(folder) is { } taken)
            {
                if (taken.held is not null) taken.bell = new Doorbell(folder);
                return taken;
            }
            if ((isHeard = Doorbell.Ring(folder, wish)) || clock.Elapsed > closing) return null;
        }
    }

    /// <summary>A game has the folder now.</summary>
    public static bool IsTaken(string folder)
    {
        if (!File.Exists(FileIn(folder))) return false;
        using var free = TakeOnce(folder);
        return free is null;
    }

    /// <summary>A short name for a folder, by which systems tell one player's things from another's. However the folder is written, it is the same.</summary>
    public static string KeyOf(string folder)
    {
        string path = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        if (!OperatingSystem.IsLinux()) path = path.ToUpperInvariant(); // the others take capitals for small letters
        Span<byte> hash = stackalloc byte[Md5.Size];
        Md5.Hash(Encoding.UTF8.GetBytes(path), hash);
        return Convert.ToHexString(hash)[..12];
    }

    /// <summary>What somebody wants who started the game once more, one at a time; null when nobody does.</summary>
    public string? NextWish() => bell?.Next();

    public void Dispose()
    {
        bell?.Dispose();
        held?.Dispose();
    }

    static StorageLock? TakeOnce(string folder)
    {
        string file = FileIn(folder);
        try
        {
            Directory.CreateDirectory(folder);
            return new(new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException && File.Exists(file)) { return TakeToRead(file); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return new(null); }
    }

    /// <summary>
    /// The file stays behind after every game. On a disk that takes no writes, or where it is somebody else's,
    /// it opens for reading, unless a game really holds it.
    /// </summary>
    static StorageLock? TakeToRead(string file)
    {
        try { return new(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None)); }
        catch (UnauthorizedAccessException) { return new(null); }
        catch (IOException) { return null; }
    }

    static string FileIn(string folder) => Path.Combine(folder, "running");
}
