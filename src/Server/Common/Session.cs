using System.Runtime.CompilerServices;
using Microsoft.Data.Sqlite;

namespace Fivelane.Server;

/// <summary>
/// Speaks SQL for one reader or writer at a time. What stands in braces inside a text is handed over as a value, so it can't change what the text
/// does.
/// </summary>
sealed class Session : IDisposable
{
    readonly SqliteConnection connection;

    /// <summary>Understood once by the database, then used again: that saves half the time of a small question.</summary>
    readonly Dictionary<string, SqliteCommand> commands = [];

    public Session(string file)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
    }

    /// <summary>A server has worked with this file; otherwise only commands have.</summary>
    public bool IsServed
    {
        get => Number($"PRAGMA user_version") > 0 || Number($"SELECT count(*) FROM players") > 0; // early servers left no mark
        set
        {
            if (value != IsServed) Run(FormattableStringFactory.Create($"PRAGMA user_version = {(value ? 1 : 0)}"));
        }
    }

    /// <returns>how many rows it changed</returns>
    public int Run(FormattableString sql) => Command(sql).ExecuteNonQuery();

    /// <param name="read">makes something of a row; it can't ask the same again meanwhile</param>
    public List<T> Read<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var reader = Command(sql).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    /// <summary>One number; 0 where there is none.</summary>
    public long Number(FormattableString sql) => Read(sql, static r => r.IsDBNull(0) ? 0 : r.GetInt64(0)).FirstOrDefault();

    /// <summary>For tables of earlier servers, which lack it.</summary>
    public void AddColumn(string table, string column, string kind)
    {
        if (Number($"SELECT count(*) FROM pragma_table_info({table}) WHERE name = {column}") == 0)
            Run(FormattableStringFactory.Create($"ALTER TABLE {table} ADD COLUMN {column} {kind}"));
    }

    public T InOne<T>(string begin, Func<Session, T> work)
    {
        Run(FormattableStringFactory.Create(begin));
        try
        {
            var result = work(this);
            Run($"COMMIT");
            return result;
        }
        catch
        {
            // A full disk has ended it already, and an error of this would hide the cause.
            if (SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0) Run($"ROLLBACK");
            throw;
        }
    }

    public void Dispose()
    {
        foreach (var command in commands.Values) command.Dispose();
        connection.Dispose();
    }

    SqliteCommand Command(FormattableString sql)
    {
        if (!commands.TryGetValue(sql.Format, out var command))
        {
            object[] names = [.. Enumerable.Range(0, sql.ArgumentCount).Select(static i => "$" + i)];
            command = commands[sql.Format] = connection.CreateCommand();
            command.CommandText = string.Format(null, sql.Format, names);
            foreach (string name in names) command.Parameters.Add(new SqliteParameter { ParameterName = name });
        }
        for (int i = 0; i < sql.ArgumentCount; i++) command.Parameters[i].Value = sql.GetArgument(i) ?? DBNull.Value;
        return command;
    }
}
