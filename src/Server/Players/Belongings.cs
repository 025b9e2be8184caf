using System.Text.Json;

namespace Fivelane.Server;

/// <summary>What a game says that there is.</summary>
/// <param name="Life">the game's name for its memory, which lasts until that is lost, or takes over what is kept here</param>
/// <param name="Next">its name after that; empty while the game only tells</param>
/// <param name="At">by the game's own clock: what was said earlier may arrive later</param>
/// <param name="Orders">their goods are among the things</param>
/// <param name="Lacking">of these they aren't, though somebody has said so</param>
sealed record Baggage(string Life, string Next, long At, Things Things, IReadOnlyList<string> Orders, IReadOnlyList<string> Lacking)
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
            ? new(life, next, at, read, orders, lacking) : null;

    static string[]? ReadOrders(JsonElement data, string name) =>
        data.TryGetProperty(name, out var orders) && orders.ValueKind == JsonValueKind.Array && orders.GetArrayLength() <= MostOrders
            ? [.. orders.EnumerateArray().Select(static order => order.ToString())] : null;
}

/// <summary>
/// What players have, on whichever machines they play. A game says what there is now, and what has changed since it last did so changes what the
/// player has. So nothing counts twice because two machines have it, and what was won on each of them comes together.
/// </summary>
static class Belongings
{
    /// <summary>Of one player. A machine that he comes back to after more moves than that counts as a new one.</summary>
    const int MostLives = 32;

    public static void CreateTables(Session data) => data.Run($"""
        CREATE TABLE IF NOT EXISTS belongings (player INTEGER PRIMARY KEY REFERENCES players, things TEXT NOT NULL);
        -- What each game said last.
        CREATE TABLE IF NOT EXISTS lives (id INTEGER PRIMARY KEY, player INTEGER REFERENCES players, name TEXT NOT NULL, at INTEGER NOT NULL,
            things TEXT NOT NULL, UNIQUE (player, name));
        """);

    /// <summary>Hears what there is in a game.</summary>
    /// <returns>What it lacks. Once it has taken that over, it has all there is and goes on under its next name, until then under the old one.</returns>
    public static Things Exchange(Session data, Player player, Baggage sent)
    {
        var total = Hear(data, player.Id, sent);
        foreach (string order in sent.Orders) Orders.MarkKept(data, player, order, sent.Life);
        foreach (string order in sent.Lacking) Orders.ForgetKept(data, player, order, sent.Life);
        if (sent.Next != "") Keep(data, player.Id, sent.Next, sent.At, total);
        return total.Beyond(sent.Things);
    }

    public static void Join(Session data, long from, long into)
    {
        if (Of(data, from) is not { } brought) return;
        Keep(data, into, (Of(data, into) ?? Things.None).After(Things.None, brought));
        data.Run($"DELETE FROM belongings WHERE player = {from}");
        data.Run($"UPDATE OR REPLACE lives SET player = {into} WHERE player = {from}");
    }

    static Things Hear(Session data, long player, Baggage sent)
    {
        var total = Of(data, player) ?? Things.None;
        var before = Read(data, $"SELECT things FROM lives WHERE player = {player} AND name = {sent.Life}");
        if (before is not null && before.Beyond(sent.Things).Counts.Count == 0
            || data.Number($"SELECT at FROM lives WHERE player = {player} AND name = {sent.Life}") > sent.At) return total;
        before ??= Things.None;
        total = total.After(before, sent.Things);
        Keep(data, player, total);
        Keep(data, player, sent.Life, sent.At, before.After(before, sent.Things)); // with what only a later version of the game speaks of
        return total;
    }

    static Things? Of(Session data, long player) => Read(data, $"SELECT things FROM belongings WHERE player = {player}");

    static void Keep(Session data, long player, Things total) => data.Run($"INSERT OR REPLACE INTO belongings VALUES ({player}, {Write(total)})");

    static void Keep(Session data, long player, string life, long at, Things things)
    {
        data.Run($"INSERT OR REPLACE INTO lives (player, name, at, things) VALUES ({player}, {life}, {at}, {Write(things)})");
        data.Run($"""
            DELETE FROM lives WHERE player = {player}
                AND id <= (SELECT id FROM lives WHERE player = {player} ORDER BY id DESC LIMIT 1 OFFSET {MostLives})
            """);
    }

    static Things? Read(Session data, FormattableString question)
    {
        if (data.Read(question, static r => r.GetString(0)) is not [var text]) return null;
        using var things = JsonDocument.Parse(text);
        return Things.Read(things.RootElement);
    }

    static string Write(Things things) => JsonSerializer.Serialize(things.Counts);
}
