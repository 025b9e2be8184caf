namespace Fivelane.Game;

/// <summary>
/// The orders whose goods the player has been given. It changes in the same frame as the goods, so that both reach the disk in one write: whatever
/// interrupts the game, an order comes once. It holds every order, as a shop may tell of old ones at any time.
/// </summary>
static class OrderBook
{
    const string Key = nameof(PrefsKey.KEY_IOS_ORDER_LIST);

    static readonly HashSet<string> orders = [];

    /// <summary>The stored text that was read last: a shop tells of all orders at once, and to decipher it takes a while.</summary>
    static string? read;

    public static bool Holds(string order) => Read().Contains(order);

    public static void Add(string order)
    {
        if (!Read().Add(order)) return;
        PrefsStore.SetSecuredValue(Key, string.Join(',', orders));
        read = PrefsGate.GetString(Key);
    }

    static HashSet<string> Read()
    {
        if (PrefsGate.GetString(Key) is var stored && stored == read) return orders;
        orders.Clear();
        orders.UnionWith(PrefsStore.GetSecuredValue(Key, "").Split(',', StringSplitOptions.RemoveEmptyEntries));
        read = stored;
        return orders;
    }
}
