using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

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
        writer = new Session(file);
        writer.Run($"PRAGMA journal_mode = WAL");
        writer.Run($"PRAGMA synchronous = NORMAL");
        for (int i = 0; i < Readers; i++) readers.Add(new Session(file));
    }

    /// <summary>All that is read in one call belongs to one moment.</summary>
    public async Task<T> ReadAsync<T>(Func<Session, T> read)
    {
        await places.WaitAsync();
        readers.TryTake(out var reader);
        try { return reader!.InOne(read, writes: false); }
        finally
        {
            readers.Add(reader!);
            places.Release();
        }
    }

    /// <summary>Everything that one call writes is kept together, or, when it throws, nothing.</summary>
    public async Task<T> WriteAsync<T>(Func<Session, T> write)
    {
        await turn.WaitAsync();
        try { return writer.InOne(write, writes: true); }
        finally { turn.Release(); }
    }

    public Task WriteAsync(Action<Session> write) => WriteAsync(data =>
    {
        write(data);
        return true;
    });

    public void Dispose()
    {
        foreach (var reader in readers) reader.Dispose();
        writer.Dispose();
        places.Dispose();
        turn.Dispose();
    }
}

/// <summary>
/// Speaks SQL for one reader or writer. What stands in braces inside a text is handed over as a value, so it can't change what the text does.
/// </summary>
sealed class Session : IDisposable
{
    readonly SqliteConnection connection;

    public Session(string file)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
    }

    /// <returns>how many rows it changed</returns>
    public int Run(FormattableString sql)
    {
        using var command = Command(sql);
        return command.ExecuteNonQuery();
    }

    public List<T> Read<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var command = Command(sql);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    public T InOne<T>(Func<Session, T> work, bool writes)
    {
        using var whole = connection.BeginTransaction(deferred: !writes);
        var result = work(this);
        whole.Commit();
        return result;
    }

    public void Dispose() => connection.Dispose();

    SqliteCommand Command(FormattableString sql)
    {
        var command = connection.CreateCommand();
        var names = new object[sql.ArgumentCount];
        for (int i = 0; i < names.Length; i++)
        {
            names[i] = "$" + i;
            command.Parameters.AddWithValue("$" + i, sql.GetArgument(i) ?? DBNull.Value);
        }
        command.CommandText = string.Format(null, sql.Format, names);
        return command;
    }
}
