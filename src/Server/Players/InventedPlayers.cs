namespace Fivelane.Server;

/// <summary>Early servers filled their rankings with players who don't exist. They leave; everybody else stays.</summary>
static class InventedPlayers
{
    /// <returns>whether there are results of that time, now waiting in a table of their own</returns>
    public static bool SetAside(Session data)
    {
        if (data.Number($"SELECT count(*) FROM pragma_table_info('results') WHERE name = 'strangers'") == 0) return false;
        data.Run($"DROP INDEX ranking; ALTER TABLE results RENAME TO early_results");
        return true;
    }

    /// <summary>They were all there before the first real player came, and only they had nameless strangers around them.</summary>
    public static void Remove(Session data)
    {
        long last = data.Number($"SELECT max(player) FROM early_results WHERE strangers > 0");
        var real = data.Read($"SELECT player, level, score, crowns, diamonds, streak FROM early_results WHERE player > {last}",
            static r => (
                Player: r.GetInt64(0),
                Level: r.GetInt32(1),
                Figures: new Figures(r.GetInt32(2), r.GetInt32(3), r.GetInt32(4), r.GetInt32(5))));
        data.Run($"DROP TABLE early_results");
        data.Run($"DELETE FROM players WHERE id <= {last}");
        foreach (var (player, level, figures) in real)
            if (figures.ArePossible(level)) Standings.Keep(data, player, level, figures);
    }
}
