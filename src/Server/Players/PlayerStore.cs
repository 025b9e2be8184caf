using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Fivelane.Server;

/// <summary>Somebody with a device.</summary>
sealed record Player(long Id, string UserId, string Name, string Flag);

/// <summary>
/// Keeps players and what they have reached. All requests share one connection in turn: each needs it for a fraction of a millisecond.
/// </summary>
sealed class PlayerStore : IDisposable
{
    /// <summary>The level under which totals are kept.</summary>
    public const int AllWorlds = 0;

    const string Schema = """
        PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;
        CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY, device BLOB NOT NULL UNIQUE, user_id TEXT NOT NULL UNIQUE, name TEXT NOT NULL DEFAULT '', flag TEXT NOT NULL DEFAULT 'Default');
        -- Strangers are the nameless players who stand between this row and the next better one.
        CREATE TABLE IF NOT EXISTS results (level INTEGER, player INTEGER REFERENCES players, score INTEGER, crowns INTEGER, diamonds INTEGER, streak INTEGER, strangers INTEGER NOT NULL DEFAULT 0,
            PRIMARY KEY (level, player)) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS ranking ON results (level, score, crowns, diamonds, streak, -player, strangers);
        """;

    /// <summary>Among equals whoever came first stands first.</summary>
    const string Merit = "score, crowns, diamonds, streak, -player", Best = "score DESC, crowns DESC, diamonds DESC, streak DESC, -player DESC";

    const string Rows = $"SELECT user_id, flag, name, score, diamonds, crowns, streak, strangers FROM results JOIN players ON id = player WHERE level = $level";

    readonly SqliteConnection connection;
    readonly Lock turn = new();

    public PlayerStore(string file)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file }.ToString());
        connection.Open();
        Run(Schema);
    }

    public bool IsEmpty => Read("SELECT NOT EXISTS (SELECT 1 FROM players)", r => r.GetBoolean(0)).Single();

    public Player? Find(string device) =>
        Read("SELECT id, user_id, name, flag FROM players WHERE device = $device", r => new Player(r.GetInt64(0), r.GetString(1), r.GetString(2), r.GetString(3)), ("$device", Hide(device))).FirstOrDefault();

    public Player Add(string device)
    {
        string userId = "u" + Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(8));
        Run("INSERT OR IGNORE INTO players (device, user_id) VALUES ($device, $user)", ("$device", Hide(device)), ("$user", userId));
        return Find(device)!; // somebody else's, if the device asked twice at once
    }

    public void Rename(Player player, string name, string flag) =>
        Run("UPDATE players SET name = $name, flag = $flag WHERE id = $player", ("$name", name), ("$flag", flag), ("$player", player.Id));

    /// <summary>Nothing that was reached once is lost to a worse result.</summary>
    public void Keep(Player player, IReadOnlyCollection<(int Level, Figures Figures)> results, int strangers = 0)
    {
        lock (turn)
        {
            using var whole = connection.BeginTransaction();
            foreach (var (level, f) in results)
                Run("""
                    INSERT INTO results (level, player, score, crowns, diamonds, streak, strangers) VALUES ($level, $player, $score, $crowns, $diamonds, $streak, $strangers)
                    ON CONFLICT DO UPDATE SET score = max(score, $score), crowns = max(crowns, $crowns), diamonds = max(diamonds, $diamonds), streak = max(streak, $streak)
                    """, ("$level", level), ("$player", player.Id), ("$score", f.Score), ("$crowns", f.Crowns), ("$diamonds", f.Diamonds), ("$streak", f.Streak), ("$strangers", strangers));
            whole.Commit();
        }
    }

    public List<(int Level, Figures Figures)> ProgressOf(Player player) =>
        Read("SELECT level, score, crowns, diamonds, streak FROM results WHERE player = $player AND level > 0 ORDER BY level",
            r => (r.GetInt32(0), new Figures(r.GetInt32(1), r.GetInt32(2), r.GetInt32(3), r.GetInt32(4))), ("$player", player.Id));

    /// <summary>The best of a level, then the player with those right below him.</summary>
    public List<RankRow> Rank(Player player, int level, int leaders, int neighbours)
    {
        lock (turn)
        {
            long before = Read($"""
                WITH me AS (SELECT {Merit} FROM results WHERE level = $level AND player = $player)
                SELECT count(*) + total(strangers) FROM results WHERE level = $level AND ({Merit}) > (SELECT * FROM me)
                """, r => (long)r.GetDouble(0), ("$level", level), ("$player", player.Id)).Single();
            var top = Number(0, Read($"{Rows} ORDER BY {Best} LIMIT $count", ReadRow, ("$level", level), ("$count", leaders + neighbours)));
            if (top.Exists(r => r.user_id == player.UserId)) return top;
            var near = Number(before, Read($"""
                {Rows} AND ({Merit}) <= (SELECT {Merit} FROM results WHERE level = $level AND player = $player) ORDER BY {Best} LIMIT $count
                """, ReadRow, ("$level", level), ("$player", player.Id), ("$count", neighbours)));
            return [.. top.Take(leaders), .. near];
        }
    }

    public void Dispose() => connection.Dispose();

    /// <summary>A device's id opens its account, so only its trace is kept.</summary>
    static byte[] Hide(string device) => SHA256.HashData(Encoding.UTF8.GetBytes(device));

    static (RankRow Row, int Strangers) ReadRow(SqliteDataReader r) =>
        (new RankRow(r.GetString(0), r.GetString(1), r.GetString(2), 0, r.GetInt32(3), r.GetInt32(4), r.GetInt32(5), r.GetInt32(6)), r.GetInt32(7));

    static List<RankRow> Number(long before, List<(RankRow Row, int Strangers)> rows)
    {
        var numbered = new List<RankRow>();
        foreach (var (row, strangers) in rows) numbered.Add(row with { global_num = before += 1 + strangers });
        return numbered;
    }

    void Run(string sql, params ReadOnlySpan<(string Name, object Value)> values)
    {
        lock (turn)
        {
            using var command = Command(sql, values);
            command.ExecuteNonQuery();
        }
    }

    List<T> Read<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<(string Name, object Value)> values)
    {
        lock (turn)
        {
            using var command = Command(sql, values);
            using var reader = command.ExecuteReader();
            var rows = new List<T>();
            while (reader.Read()) rows.Add(read(reader));
            return rows;
        }
    }

    SqliteCommand Command(string sql, ReadOnlySpan<(string Name, object Value)> values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        foreach (var (name, value) in values) command.Parameters.AddWithValue(name, value);
        return command;
    }
}
