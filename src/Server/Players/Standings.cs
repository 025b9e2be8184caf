using Microsoft.Data.Sqlite;

namespace Fivelane.Server;

/// <summary>
/// What players have reached, and who stands where. Beside the results it keeps how many players share each score, each score with so many
/// crowns, and so on:
/// a place is the sum of a few of these counts, however many players there are.
/// </summary>
static class Standings
{
    /// <summary>The level under which totals are kept.</summary>
    public const int AllWorlds = 0;

    /// <summary>A merit without so many of its last bits is a score, a score with crowns, one with diamonds too, and all of it.</summary>
    static readonly int[] parts = [29, 21, 10, 0];

    /// <summary>More than any merit has.</summary>
    const int AllBits = 62;

    public static void CreateTables(Session data)
    {
        bool hasInvented = InventedPlayers.SetAside(data);
        data.Run($"""
            CREATE TABLE IF NOT EXISTS results (level INTEGER, player INTEGER REFERENCES players,
                score INTEGER, crowns INTEGER, diamonds INTEGER, streak INTEGER,
                merit INTEGER AS (((score << 8 | crowns) << 11 | diamonds) << 10 | streak),
                PRIMARY KEY (level, player)) WITHOUT ROWID;
            CREATE INDEX IF NOT EXISTS ranking ON results (level, merit, -player);
            CREATE TABLE IF NOT EXISTS unranked (player INTEGER PRIMARY KEY REFERENCES players);
            CREATE VIEW IF NOT EXISTS ranked AS
                SELECT level, merit, player, user_id, flag, name, score, diamonds, crowns, streak FROM results JOIN players ON id = player
                WHERE player NOT IN (SELECT player FROM unranked);
            CREATE INDEX IF NOT EXISTS progress ON results (player);
            CREATE TABLE IF NOT EXISTS crowd (level INTEGER, part INTEGER, merit INTEGER, players INTEGER,
                PRIMARY KEY (level, part, merit)) WITHOUT ROWID;
            """);
        if (hasInvented) InventedPlayers.Remove(data);
    }

    /// <summary>Nothing that was reached once is lost to a worse result.</summary>
    public static void Keep(Session data, long player, int level, Figures f)
    {
        var before = data.Read($"SELECT merit FROM results WHERE level = {level} AND player = {player}", ReadMerit);
        long now = data.Read($"""
            INSERT INTO results (level, player, score, crowns, diamonds, streak)
            VALUES ({level}, {player}, {f.Score}, {f.Crowns}, {f.Diamonds}, {f.Streak})
            ON CONFLICT DO UPDATE SET score = max(score, excluded.score), crowns = max(crowns, excluded.crowns),
                diamonds = max(diamonds, excluded.diamonds), streak = max(streak, excluded.streak)
            RETURNING merit
            """, ReadMerit).Single();
        if (before is [var old] && old == now || IsUnranked(data, player)) return;
        Enter(data, level, now);
        if (before is [var left]) Leave(data, level, left);
    }

    /// <summary>Takes a player out of the rankings, or brings him back. What he has reached is kept for him either way.</summary>
    public static void SetRanked(Session data, long player, bool isRanked)
    {
        if (isRanked != IsUnranked(data, player)) return;
        if (isRanked) data.Run($"DELETE FROM unranked WHERE player = {player}");
        else data.Run($"INSERT INTO unranked VALUES ({player})");
        var results = data.Read($"SELECT level, merit FROM results WHERE player = {player}", static r => (r.GetInt32(0), r.GetInt64(1)));
        foreach (var (level, merit) in results)
            if (isRanked) Enter(data, level, merit);
            else Leave(data, level, merit);
    }

    public static List<Player> Unranked(Session data) =>
        [.. data.Read($"SELECT player FROM unranked", static r => r.GetInt64(0)).Select(id => Accounts.Find(data, id)).OfType<Player>()];

    static bool IsUnranked(Session data, long player) => data.Number($"SELECT count(*) FROM unranked WHERE player = {player}") > 0;

    /// <summary>Hands one player's results to another, and takes the first out of the rankings. Nobody gets back into them that way.</summary>
    public static void Join(Session data, long from, long into)
    {
        if (IsUnranked(data, from)) SetRanked(data, into, isRanked: false);
        else SetRanked(data, from, isRanked: false);
        foreach (var (level, figures) in data.Read($"SELECT level, score, crowns, diamonds, streak FROM results WHERE player = {from}", ReadFigures))
            Keep(data, into, level, figures);
        data.Run($"DELETE FROM results WHERE player = {from}");
        data.Run($"DELETE FROM unranked WHERE player = {from}");
    }

    static void Enter(Session data, int level, long merit)
    {
        foreach (int part in parts)
            data.Run($"INSERT INTO crowd VALUES ({level}, {part}, {merit >> part}, 1) ON CONFLICT DO UPDATE SET players = players + 1");
    }

    static void Leave(Session data, int level, long merit)
    {
        foreach (int part in parts)
            if (data.Run($"DELETE FROM crowd WHERE level = {level} AND part = {part} AND merit = {merit >> part} AND players = 1") == 0)
                data.Run($"UPDATE crowd SET players = players - 1 WHERE level = {level} AND part = {part} AND merit = {merit >> part}");
    }

    /// <summary>The best of the player in one level, or in all.</summary>
    public static Figures? Of(Session data, Player player, int level) =>
        data.Read($"SELECT level, score, crowns, diamonds, streak FROM results WHERE level = {level} AND player = {player.Id}", ReadFigures)
            is [var found] ? found.Figures : null;

    public static List<(int Level, Figures Figures)> OfWorlds(Session data, Player player) =>
        data.Read($"SELECT level, score, crowns, diamonds, streak FROM results WHERE player = {player.Id} AND level > 0 ORDER BY level", ReadFigures);

    /// <summary>
    /// The best of a level, then the player with those right below him. Equal results share a place; among them whoever came first is named first.
    /// </summary>
    public static List<RankRow> Rank(Session data, Player player, int level, int leaders, int neighbours)
    {
        var top = data.Read($"""
            SELECT * FROM ranked WHERE level = {level}
            ORDER BY merit DESC, -player DESC LIMIT {leaders + neighbours}
            """, ReadRow);
        if (top.Exists(r => r.Row.user_id == player.UserId)) return Place(data, level, top);
        long merit = data.Number($"SELECT merit FROM ranked WHERE level = {level} AND player = {player.Id}");
        // Two questions, as the database would walk through all of the player's equals to answer them as one.
        var near = data.Read($"""
            SELECT * FROM ranked WHERE level = {level} AND merit = {merit} AND -player <= {-player.Id}
            ORDER BY -player DESC LIMIT {neighbours}
            """, ReadRow);
        if (near.Count < neighbours)
            near.AddRange(data.Read($"""
                SELECT * FROM ranked WHERE level = {level} AND merit < {merit}
                ORDER BY merit DESC, -player DESC LIMIT {neighbours - near.Count}
                """, ReadRow));
        return Place(data, level, top.Take(leaders).Concat(near));
    }

    static List<RankRow> Place(Session data, int level, IEnumerable<(RankRow Row, long Merit)> rows)
    {
        var placed = new List<RankRow>();
        long last = -1, place = 0;
        foreach (var (row, merit) in rows)
        {
            if (merit != last) (last, place) = (merit, 1 + CountBetter(data, level, merit));
            placed.Add(row with { global_num = place });
        }
        return placed;
    }

    /// <summary>Those with a better score; of the same score those with more crowns; and so on.</summary>
    static long CountBetter(Session data, int level, long merit)
    {
        long better = 0;
        int shared = AllBits;
        foreach (int part in parts)
        {
            long end = ((merit >> shared) + 1) << (shared - part);
            better += data.Number($"""
                SELECT sum(players) FROM crowd WHERE level = {level} AND part = {part} AND merit > {merit >> part} AND merit < {end}
                """);
            shared = part;
        }
        return better;
    }

    static long ReadMerit(SqliteDataReader r) => r.GetInt64(0);
    static (int Level, Figures Figures) ReadFigures(SqliteDataReader r) =>
        (r.GetInt32(0), new Figures(r.GetInt32(1), r.GetInt32(2), r.GetInt32(3), r.GetInt32(4)));

    static (RankRow Row, long Merit) ReadRow(SqliteDataReader r) =>
        (new RankRow(r.GetString(3), r.GetString(4), r.GetString(5), 0, r.GetInt32(6), r.GetInt32(7), r.GetInt32(8), r.GetInt32(9)), r.GetInt64(1));
}
