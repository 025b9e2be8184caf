namespace Fivelane.Game;

/// <summary>
/// The orders whose goods the player has been given. It changes in the same frame as the goods, so that both reach the disk in one write: whatever
/// interrupts the game, an order comes once. It holds every order, as a shop may tell of old ones at any time.
/// </summary>
static class OrderBook
{
    static readonly StoredSet held = new(nameof(PrefsKey.KEY_IOS_ORDER_LIST), isSecured: true);

    /// <summary>Those of which the server doesn't know yet that their goods are among the player's things.</summary>
    public static StoredSet Untold { get; } = new("OrdersUntold");

    /// <summary>Orders whose goods should be among the player's things and aren't: this game has lost its memory, or its last moments.</summary>
    public static List<PurchaseResult> Lacking { get; } = [];

    public static bool Holds(string order) => held.Contains(order);
    public static void Add(string order) => held.Add(order);
}
