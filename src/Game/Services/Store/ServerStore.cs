namespace Fivelane.Game;

/// <summary>The shop of the server that the game was told of. It may have none; then it doesn't answer.</summary>
public sealed class ServerStore : IStore
{
    /// <summary>What stands for a refusal, by which nothing was paid.</summary>
    const string Refused = """[{"status":201}]""";

    readonly HashSet<string> confirmed = [];

    public void AskProducts(Action<string?> answered) =>
        Ask(UserServerClient.PV_SHOP_PRODUCTS, reply => answered(reply.Data?["products"].ToString()));

    public void Buy(string productId, string orderId, string price, Action<string?> answered) =>
        Ask(UserServerClient.PV_BUY, reply => answered(reply.Data is null && reply.Code.Length > 0 ? Refused : OrdersOf(reply)),
            ("productId", productId), ("orderId", orderId), ("price", price));

    public void AskOrders(Action<string?> answered) => Ask(UserServerClient.PV_ORDERS, reply => answered(OrdersOf(reply)));

    /// <summary>The server hears it once, however often the game says so.</summary>
    public void Confirm(string orderId)
    {
        if (confirmed.Add(orderId)) Ask(UserServerClient.PV_CONFIRM_ORDER, static _ => { }, ("orderId", orderId));
    }

    static void Ask(int action, Action<ServerReply> answered, params (string, Json)[] figures) =>
        UserServerClient.Ask(action, () => UserServerClient.Figures(figures), answered);

    string? OrdersOf(ServerReply reply)
    {
        if (reply.Data?["orders"] is not { Kind: JsonKind.List } orders) return null;
        foreach (var order in orders.Items.Where(static o => o["confirmed"].Text == "true")) confirmed.Add(order["orderId"].Text);
        return orders.ToString();
    }
}
