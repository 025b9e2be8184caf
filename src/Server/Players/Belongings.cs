using System.Text.Json;

namespace Fivelane.Server;

/// <summary>What a game says that there is.</summary>
/// <param name="Life">the game's name for its memory, which lasts until that is lost, or takes over what is kept here</param>
/// <param name="Next">its name after that; empty while the game only tells</param>
/// <param name="IsHeir">that memory began with all that a server kept of the player, not with a newcomer's first things</param>
/// <param name="Tell">how often the game has told, as far as it remembers; -1 from early games</param>
/// <param name="At">by the game's own clock: what was said earlier may arrive later</param>
/// <param name="Orders">their goods are among the things</param>
/// <param name="Lacking">of these they aren't, though somebody has said so</param>
sealed record Baggage(
    string Life, string Next, bool IsHeir, int Tell, long At, Things Things, IReadOnlyList<string> Orders, IReadOnlyList<string> Lacking)
{
    const int LifeLength = 32, MostOrders = 200;

    /// <summary>Null for what no game would send.</summary>
    public static Baggage? Read(JsonElement data) =>
        data.ValueKind == JsonValueKind.Object
            && GameRequest.Text(data, "life") is { Length: LifeLength } life
            && GameRequest.Text(data, "next") is { Length: 0 or LifeLength } next
            && long.TryParse(GameRequest.Text(data, "at"), out long at)
            && data.TryGetProperty("things", out var things) && Things.Read(things) is { } read
            && ReadOrders(data, "orders") is { } orders
            && ReadOrders(data, "lacking") is { } lacking
            ? new(life, next, GameRequest.Number(data, "heir") == 1, GameRequest.Number(data, "tell"), at, read, orders, lacking) : null;

    static string[]? ReadOrders(JsonElement data, string name) =>
        data.TryGetProperty(name, out var orders) && orders.ValueKind == JsonValueKind.Array && orders.GetArrayLength() <= MostOrders
            ? [.. orders.EnumerateArray().Select(static order => order.ToString())] : null;
}

/// <summary>What a game has to change to have all that is the player's.</summary>
/// <param name="Doubled">products whose goods came to two machines for one order; they count twice until the game takes its own back</param>
sealed record Lack(Things Things, IReadOnlyList<string> Doubled);

/// <summary>
/// What players have, on whichever machines they play. A game says what there is now, and what has changed since it last did so changes what the
/// player has. So nothing counts twice because two machines have it, and what was won on each of them comes together.
/// A machine that joins a player began as a newcomer's, with the same first things: it brings what it has beyond those. That it has fewer by now
/// takes nothing from him.
/// </summary>
static class Belongings
{
    /// <summary>Of one player. A machine that he comes back to after more moves than that counts as a new one.</summary>
    const int MostLives = 32;

    /// <summary>A game's memory, as the server knows it.</summary>
    /// <param name="Things">what it said last</param>
    readonly record struct Life(Things Things, long At, bool IsNewcomer);

    public static void CreateTables(Session data)
    {
        data.Run($"""
            CREATE TABLE IF NOT EXISTS belongings (player INTEGER PRIMARY KEY REFERENCES players, things TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS lives (id INTEGER PRIMARY KEY, player INTEGER REFERENCES players, name TEXT NOT NULL, at INTEGER NOT NULL,
                things TEXT NOT NULL, UNIQUE (player, name));
            """);
        data.AddColumn("lives", "is_newcomer", "INTEGER NOT NULL DEFAULT 0");
    }

    /// <summary>Hears what there is in a game.</summary>
    /// <returns>What it lacks. Once it has taken that over, it has all there is and goes on under its next name, until then under the old one.</returns>
    public static Lack Exchange(Session data, Player player, Baggage sent)
    {
        bool isLate = Find(data, player.Id, sent.Life)?.At > sent.At;
        if (!isLate && sent.Tell > 0) Orders.ForgetLost(data, player, sent.Life, sent.Tell);
        var total = Hear(data, player.Id, sent);
        Orders.HearOf(data, sent.Life);
        string[] doubled = [.. sent.Orders.Select(order => Orders.MarkKept(data, player, order, sent)).OfType<string>()];
        foreach (string order in sent.Lacking) Orders.ForgetKept(data, player, order, sent.Life);
        if (sent.Next != "") Keep(data, player.Id, sent.Next, new(total, sent.At, IsNewcomer: false));
        return new(total.Beyond(sent.Things), doubled);
    }

    public static void Join(Session data, long from, long into)
    {
        if (Of(data, from) is not { } brought) return;
        Keep(data, into, (Of(data, into) ?? Things.None).After(Things.None, brought.Won()));
        data.Run($"DELETE FROM belongings WHERE player = {from}");
        data.Run($"UPDATE OR REPLACE lives SET player = {into}, is_newcomer = 1 WHERE player = {from}");
    }

    static Things Hear(Session data, long player, Baggage sent)
    {
        var known = Of(data, player);
        var total = known ?? Things.None;
        var told = Find(data, player, sent.Life);
        if (told is { } last && (last.Things.Beyond(sent.Things).Counts.Count == 0 || last.At > sent.At)) return total;
        bool isForgotten = told is null && known is not null && sent.IsHeir; // by a server that has its players from a backup, say
        var life = told ?? new(Things.None, sent.At, IsNewcomer: known is not null && !isForgotten);
        total = isForgotten ? total.OrMore(sent.Things)
            : life.IsNewcomer ? total.After(life.Things.Won(), sent.Things.Won())
            : total.After(life.Things, sent.Things);
        Keep(data, player, total);
        var now = life.Things.After(life.Things, sent.Things); // with what only a later version of the game speaks of
        Keep(data, player, sent.Life, life with { Things = now, At = sent.At });
        return total;
    }

    static Things? Of(Session data, long player) =>
        data.Read($"SELECT things FROM belongings WHERE player = {player}", static r => Read(r.GetString(0))) is [var things] ? things : null;

    static Life? Find(Session data, long player, string name) =>
        data.Read($"SELECT things, at, is_newcomer FROM lives WHERE player = {player} AND name = {name}",
            static r => new Life(Read(r.GetString(0)), r.GetInt64(1), r.GetBoolean(2))) is [var life] ? life : null;

    static void Keep(Session data, long player, Things total) => data.Run($"INSERT OR REPLACE INTO belongings VALUES ({player}, {Write(total)})");

    static void Keep(Session data, long player, string name, Life life)
    {
        data.Run($"""
            INSERT OR REPLACE INTO lives (player, name, at, things, is_newcomer)
            VALUES ({player}, {name}, {life.At}, {Write(life.Things)}, {life.IsNewcomer})
            """);
        data.Run($"""
            DELETE FROM lives WHERE player = {player}
                AND id <= (SELECT id FROM lives WHERE player = {player} ORDER BY id DESC LIMIT 1 OFFSET {MostLives})
            """);
    }

    static Things Read(string text)
    {
        using var things = JsonDocument.Parse(text);
        return Things.Read(things.RootElement) ?? Things.None;
    }

    static string Write(Things things) => JsonSerializer.Serialize(things.Counts);
}
