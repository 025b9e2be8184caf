using System.Collections.Concurrent;

namespace Fivelane.Server;

/// <summary>
/// Keeps what all features store in one file. Readers have connections of their own and never wait for a writer; writers take turns.
/// </summary>
sealed class Database : IDisposable
{
    static readonly int Readers = Math.Max(4, Environment.ProcessorCount);

    readonly ConcurrentBag<Session> readers = [];
    readonly SemaphoreSlim places = new(Readers), turn = new(1);
    readonly Session writer;

    public Database(string file)
    {
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        writer = new Session(file);
        writer.Run($"PRAGMA journal_mode = WAL");
        writer.Run($"PRAGMA cache_size = -64000"); // only what others write empties a cache, and nobody else does
        for (int i = 0; i < Readers; i++) readers.Add(new Session(file));
    }

    /// <summary>All that is read in one call belongs to one moment.</summary>
    public async Task<T> ReadAsync<T>(Func<Session, T> read)
    {
        await places.WaitAsync();
        readers.TryTake(out var reader);
        try { return reader!.InOne("BEGIN", read); }
        finally
        {
            readers.Add(reader!);
            places.Release();
        }
    }

    /// <summary>Everything that one call writes is kept together, or, when it throws, nothing.</summary>
    /// <param name="outlivesPowerCut">
    /// Waits for the disk. Without it, a power cut can cost the last moments, though never leave half of anything.
    /// </param>
    public async Task<T> WriteAsync<T>(Func<Session, T> write, bool outlivesPowerCut = false)
    {
        await turn.WaitAsync();
        try
        {
            if (outlivesPowerCut) writer.Run($"PRAGMA synchronous = FULL");
            else writer.Run($"PRAGMA synchronous = NORMAL");
            return writer.InOne("BEGIN IMMEDIATE", write);
        }
        finally { turn.Release(); }
    }

    /// <inheritdoc cref="WriteAsync{T}"/>
    public Task WriteAsync(Action<Session> write, bool outlivesPowerCut = false) => WriteAsync(data =>
    {
        write(data);
        return true;
    }, outlivesPowerCut);

    /// <summary>Writes all that is kept into a new file, while other programs go on reading and writing.</summary>
    public async Task CopyAsync(string file)
    {
        await turn.WaitAsync();
        try { writer.Run($"VACUUM INTO {file}"); }
        finally { turn.Release(); }
    }

    public void Dispose()
    {
        foreach (var reader in readers) reader.Dispose();
        writer.Dispose();
        places.Dispose();
        turn.Dispose();
    }
}
