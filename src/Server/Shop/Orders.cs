namespace Fivelane.Server;

/// <param name="IsConfirmed">the game has the goods</param>
/// <param name="IsKept">they are among all that is kept of the player, too</param>
readonly record struct PaidOrder(Order Order, bool IsConfirmed, bool IsKept);

/// <summary>
/// Remembers for good who has ordered and paid what. A game may lose what it got and ask again, so nothing is ever removed; a confirmation only marks
/// an order.
/// </summary>
/// <param name="payments">Which service takes the money. An order counts with the one it went through: what was had on trial isn't paid.</param>
sealed class Orders(string payments)
{
    const int SecondsOfDay = 24 * 60 * 60;

    public static void CreateTable(Session data)
    {
        data.Run($"""
            -- Paid is the place among all that was ever paid; nothing stands there before.
            CREATE TABLE IF NOT EXISTS orders (id TEXT PRIMARY KEY, player INTEGER NOT NULL REFERENCES players,
                product TEXT NOT NULL, returned INTEGER NOT NULL,
                asked INTEGER NOT NULL, paid INTEGER, confirmed INTEGER NOT NULL DEFAULT 0) WITHOUT ROWID;
            CREATE INDEX IF NOT EXISTS orders_of_player ON orders (player, paid);
            CREATE INDEX IF NOT EXISTS orders_paid ON orders (paid);
            -- Which games have to take an order's goods back, as another one had them first, and under which name each says that it has; then none.
            CREATE TABLE IF NOT EXISTS doubled (id TEXT REFERENCES orders, game TEXT, next TEXT NOT NULL, PRIMARY KEY (id, game)) WITHOUT ROWID;
            CREATE INDEX IF NOT EXISTS doubled_next ON doubled (next);
            """);
        data.AddColumn("orders", "payments", "TEXT NOT NULL DEFAULT 'trial'"); // early servers knew no other
        data.AddColumn("orders", "kept_by", "TEXT");
        data.AddColumn("orders", "kept_tell", "INTEGER");
    }

    /// <summary>Notes a wish under its id, before anything is taken for it.</summary>
    /// <returns>false for an id that stands for another wish, be it somebody else's</returns>
    public bool Note(Session data, Player player, Order order)
    {
        var (id, product, isReturn) = order;
        data.Run($"""
            INSERT OR IGNORE INTO orders (id, player, product, returned, asked, payments)
            VALUES ({id}, {player.Id}, {product}, {isReturn}, {Now}, {payments})
            """);
        return data.Read($"""
            SELECT 1 FROM orders
            WHERE id = {id} AND player = {player.Id} AND product = {product} AND returned = {isReturn} AND payments = {payments}
            """, static _ => true).Count > 0;
    }

    public static void MarkPaid(Session data, Player player, string id) => data.Run($"""
        UPDATE orders SET paid = (SELECT coalesce(max(paid), 0) + 1 FROM orders) WHERE id = {id} AND player = {player.Id} AND paid IS NULL
        """);

    /// <summary>The game has the goods. Only what was paid can be confirmed, and only by whoever paid it.</summary>
    public static void Confirm(Session data, Player player, string id) =>
        data.Run($"UPDATE orders SET confirmed = 1 WHERE id = {id} AND player = {player.Id} AND paid IS NOT NULL");

    /// <summary>The goods are among all that is kept of the player, as a game has said. Whoever gets that must not get them once more.</summary>
    /// <returns>the product, if another game had said so before: then both have handed them over, and this one has to take them back</returns>
    public static string? MarkKept(Session data, Player player, string id, Baggage sent)
    {
        var (game, next) = (sent.Life, sent.Next);
        if (data.Run($"""
            UPDATE orders SET kept_by = {game}, kept_tell = coalesce(kept_tell, {sent.Tell})
            WHERE id = {id} AND player = {player.Id} AND paid IS NOT NULL AND coalesce(kept_by, {game}) = {game}
            """) > 0) return null;
        if (next == "" || data.Read($"""
            SELECT product FROM orders WHERE id = {id} AND player = {player.Id} AND kept_by IS NOT NULL AND NOT returned
                AND NOT EXISTS (SELECT 1 FROM doubled WHERE id = {id} AND game = {game} AND next = '')
            """, static r => r.GetString(0)) is not [var product]) return null;
        data.Run($"INSERT OR REPLACE INTO doubled VALUES ({id}, {game}, {next})");
        return product;
    }

    /// <summary>A game that speaks under a new name has taken back what it was told to, and says so by what it has.</summary>
    public static void HearOf(Session data, string game) => data.Run($"UPDATE doubled SET next = '' WHERE next = {game}");

    /// <summary>A game has lost its last moments, and with them what it had told of since: those goods come again, on whichever machine.</summary>
    /// <param name="tell">the number of what it tells now; it had told that much before</param>
    public static void ForgetLost(Session data, Player player, string game, int tell) =>
        data.Run($"UPDATE orders SET kept_by = NULL, kept_tell = NULL WHERE player = {player.Id} AND kept_by = {game} AND kept_tell >= {tell}");

    /// <summary>The same game lacks the goods: it has lost them with its last moments, and they come again.</summary>
    public static void ForgetKept(Session data, Player player, string id, string game) =>
        data.Run($"UPDATE orders SET kept_by = NULL, kept_tell = NULL WHERE id = {id} AND player = {player.Id} AND kept_by = {game}");

    public static List<string> KeptOf(Session data, Player player) =>
        data.Read($"SELECT id FROM orders WHERE player = {player.Id} AND kept_by IS NOT NULL", static r => r.GetString(0));

    /// <summary>All that a player has paid and got back, in that order.</summary>
    public List<PaidOrder> PaidBy(Session data, Player player) =>
        data.Read($"""
            SELECT id, product, returned, confirmed, kept_by IS NOT NULL FROM orders
            WHERE player = {player.Id} AND payments = {payments} AND paid IS NOT NULL ORDER BY paid
            """, static r => new PaidOrder(new Order(r.GetString(0), r.GetString(1), r.GetBoolean(2)), r.GetBoolean(3), r.GetBoolean(4)));

    /// <summary>Wishes of the last day, paid or not.</summary>
    public static int CountOfDay(Session data, Player player) =>
        data.Read($"SELECT count(*) FROM orders WHERE player = {player.Id} AND asked > {Now - SecondsOfDay}", static r => r.GetInt32(0)).Single();

    static long Now => DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    public static void Join(Session data, long from, long into) => data.Run($"UPDATE orders SET player = {into} WHERE player = {from}");
}
