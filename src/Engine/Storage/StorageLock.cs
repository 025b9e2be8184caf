namespace Fivelane.Engine;

/// <summary>
/// Held while a game runs: two that write into one folder would erase each other's progress. It goes with the process, however that ends.
/// </summary>
public sealed class StorageLock : IDisposable
{
    readonly string call;
    readonly FileStream? held;

    StorageLock(string folder, FileStream? held) => (call, this.held) = (Path.Combine(folder, "call"), held);

    /// <summary>Null when another game has the folder; that one is called to the front. A folder that can't be written to needs no lock.</summary>
    public static StorageLock? Take(string folder)
    {
        string file = Path.Combine(folder, "running");
        try
        {
            Directory.CreateDirectory(folder);
            return new(folder, new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException) when (File.Exists(file)) { return TakeToRead(folder, file); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return new(folder, null); }
    }

    /// <summary>The file stays behind after every game. On a disk that takes no writes it opens for reading, unless a game really holds it.</summary>
    static StorageLock? TakeToRead(string folder, string file)
    {
        try { return new(folder, new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None)); }
        catch (UnauthorizedAccessException) { return new(folder, null); }
        catch (IOException)
        {
            new StorageLock(folder, null).Call();
            return null;
        }
    }

    /// <summary>Somebody started the game once more since the last question.</summary>
    public bool WasCalled()
    {
        if (held is null || !File.Exists(call)) return false;
        try { File.Delete(call); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
        return true;
    }

    public void Dispose() => held?.Dispose();

    void Call()
    {
        try { File.WriteAllText(call, ""); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { EngineLog.Warning(e.Message); }
    }
}
