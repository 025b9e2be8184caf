namespace Fivelane.Game;

/// <summary>
/// The orders whose goods the player has been given. It changes in the same frame as the goods, so that both reach the disk in one write: whatever
/// interrupts the game, an order comes once. It holds every order, as a shop may tell of old ones at any time.
/// </summary>
static class OrderBook
{
    static string List
    {
        get => PrefsStore.GetSecuredValue(PrefsKey.KEY_IOS_ORDER_LIST, "");
        set => PrefsStore.SetSecuredValue(PrefsKey.KEY_IOS_ORDER_LIST, value);
    }

    public static bool Holds(string order) => List.Split(',').Contains(order);
    public static void Add(string order) => List = List.Length == 0 ? order : $"{List},{order}";
}
