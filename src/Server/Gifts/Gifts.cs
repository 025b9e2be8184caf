using System.Security.Cryptography;

namespace Fivelane.Server;

sealed record GiftItem(int Id, int Count);

/// <summary>What came of a code: the gift's id and items, or neither.</summary>
sealed record GiftAnswer(string State, string Id = "", IReadOnlyList<GiftItem>? Items = null)
{
    public static readonly GiftAnswer Unknown = new("0"), Used = new("2");
    public static GiftAnswer Grant(string id, IReadOnlyList<GiftItem> items) => new("1", id, items);
}

/// <summary>Gift codes, and who has used them.</summary>
static class Gifts
{
    public static void CreateTables(Session data) => data.Run($"""
        CREATE TABLE IF NOT EXISTS gifts (id TEXT PRIMARY KEY, code TEXT NOT NULL UNIQUE);
        CREATE TABLE IF NOT EXISTS gift_items (gift TEXT REFERENCES gifts, item INTEGER, count INTEGER, PRIMARY KEY (gift, item)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS gifts_taken (gift TEXT REFERENCES gifts, player INTEGER REFERENCES players, attempt TEXT NOT NULL,
            PRIMARY KEY (gift, player)) WITHOUT ROWID;
        """);

    /// <returns>false when there is such a code already</returns>
    public static bool Add(Session data, string code, IEnumerable<GiftItem> items)
    {
        string id = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(8));
        if (data.Run($"INSERT OR IGNORE INTO gifts VALUES ({id}, {Normal(code)})") == 0) return false;
        foreach (var item in items)
            data.Run($"INSERT INTO gift_items VALUES ({id}, {item.Id}, {item.Count}) ON CONFLICT DO UPDATE SET count = count + excluded.count");
        return true;
    }

    /// <summary>Gives a player what a code is worth, once.</summary>
    /// <param name="attempt">A word that the game draws and repeats until an answer arrives. An answer that got lost is given again; without such a
    /// word it can't be.</param>
    public static GiftAnswer Take(Session data, long player, string code, string attempt)
    {
        if (data.Read($"SELECT id FROM gifts WHERE code = {Normal(code)}", static r => r.GetString(0)) is not [var gift]) return GiftAnswer.Unknown;
        bool isNew = data.Run($"INSERT OR IGNORE INTO gifts_taken VALUES ({gift}, {player}, {attempt})") == 1;
        if (!isNew && data.Number($"""
            SELECT count(*) FROM gifts_taken WHERE gift = {gift} AND player = {player} AND attempt = {attempt} AND attempt <> ''
            """) == 0)
            return GiftAnswer.Used;
        return GiftAnswer.Grant(gift, ItemsOf(data, gift));
    }

    public static List<(string Code, List<GiftItem> Items, long Players)> All(Session data) =>
        [.. data.Read($"SELECT id, code, (SELECT count(*) FROM gifts_taken WHERE gift = id) FROM gifts ORDER BY code",
                static r => (Id: r.GetString(0), Code: r.GetString(1), Players: r.GetInt64(2)))
            .Select(g => (g.Code, ItemsOf(data, g.Id), g.Players))];

    static List<GiftItem> ItemsOf(Session data, string gift) =>
        data.Read($"SELECT item, count FROM gift_items WHERE gift = {gift}", static r => new GiftItem(r.GetInt32(0), r.GetInt32(1)));

    /// <summary>People type codes from paper.</summary>
    static string Normal(string code) => code.Trim().ToUpperInvariant();
}
