using Microsoft.Data.Sqlite;

namespace Fivelane.Server;

/// <summary>What players have reached, and who stands where.</summary>
static class Standings
{
    /// <summary>The level under which totals are kept.</summary>
    public const int AllWorlds = 0;

    public static void CreateTables(Session data) => data.Run($"""
        -- Strangers are the nameless players who stand between this row and the next better one.
        CREATE TABLE IF NOT EXISTS results (level INTEGER, player INTEGER REFERENCES players, score INTEGER, crowns INTEGER, diamonds INTEGER, streak INTEGER, strangers INTEGER NOT NULL DEFAULT 0,
            PRIMARY KEY (level, player)) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS ranking ON results (level, score, crowns, diamonds, streak, -player, strangers);
        """);

    /// <summary>Nothing that was reached once is lost to a worse result.</summary>
    public static void Keep(Session data, Player player, int level, Figures f, int strangers = 0) => data.Run($"""
        INSERT INTO results (level, player, score, crowns, diamonds, streak, strangers) VALUES ({level}, {player.Id}, {f.Score}, {f.Crowns}, {f.Diamonds}, {f.Streak}, {strangers})
        ON CONFLICT DO UPDATE SET score = max(score, excluded.score), crowns = max(crowns, excluded.crowns), diamonds = max(diamonds, excluded.diamonds), streak = max(streak, excluded.streak)
        """);

    public static List<(int Level, Figures Figures)> OfWorlds(Session data, Player player) =>
        data.Read($"SELECT level, score, crowns, diamonds, streak FROM results WHERE player = {player.Id} AND level > 0 ORDER BY level",
            r => (r.GetInt32(0), new Figures(r.GetInt32(1), r.GetInt32(2), r.GetInt32(3), r.GetInt32(4))));

    /// <summary>The best of a level, then the player with those right below him. Among equals whoever came first stands first.</summary>
    public static List<RankRow> Rank(Session data, Player player, int level, int leaders, int neighbours)
    {
        long before = data.Read($"""
            SELECT count(*) + total(strangers) FROM results WHERE level = {level} AND (score, crowns, diamonds, streak, -player) >
                (SELECT score, crowns, diamonds, streak, -player FROM results WHERE level = {level} AND player = {player.Id})
            """, r => (long)r.GetDouble(0)).Single();
        var top = Number(0, data.Read($"""
            SELECT user_id, flag, name, score, diamonds, crowns, streak, strangers FROM results JOIN players ON id = player WHERE level = {level}
            ORDER BY score DESC, crowns DESC, diamonds DESC, streak DESC, -player DESC LIMIT {leaders + neighbours}
            """, ReadRow));
        if (top.Exists(r => r.user_id == player.UserId)) return top;
        var near = Number(before, data.Read($"""
            SELECT user_id, flag, name, score, diamonds, crowns, streak, strangers FROM results JOIN players ON id = player WHERE level = {level} AND (score, crowns, diamonds, streak, -player) <=
                (SELECT score, crowns, diamonds, streak, -player FROM results WHERE level = {level} AND player = {player.Id})
            ORDER BY score DESC, crowns DESC, diamonds DESC, streak DESC, -player DESC LIMIT {neighbours}
            """, ReadRow));
        return [.. top.Take(leaders), .. near];
    }

    static (RankRow Row, int Strangers) ReadRow(SqliteDataReader r) =>
        (new RankRow(r.GetString(0), r.GetString(1), r.GetString(2), 0, r.GetInt32(3), r.GetInt32(4), r.GetInt32(5), r.GetInt32(6)), r.GetInt32(7));

    static List<RankRow> Number(long before, List<(RankRow Row, int Strangers)> rows)
    {
        var numbered = new List<RankRow>();
        foreach (var (row, strangers) in rows) numbered.Add(row with { global_num = before += 1 + strangers });
        return numbered;
    }
}
