namespace Fivelane.Game;

/// <summary>The shop of the server that the game was told of. It may have none; then it doesn't answer.</summary>
public sealed class ServerStore : IStore
{
    readonly HashSet<string> confirmed = [];

    public void AskProducts(Action<string?> answered) => UserServerClient.Ask(UserServerClient.PV_SHOP_PRODUCTS, static () => UserServerClient.Figures(), reply => answered(reply.Data?["products"].ToString()));

    public void Buy(string productId, string orderId, string price, Action<string?> answered) =>
        UserServerClient.Ask(UserServerClient.PV_BUY, () => UserServerClient.Figures(("productId", productId), ("orderId", orderId), ("price", price)), reply => answered(OrdersOf(reply.Data)));

    public void AskOrders(Action<string?> answered) => UserServerClient.Ask(UserServerClient.PV_ORDERS, static () => UserServerClient.Figures(), reply => answered(OrdersOf(reply.Data)));

    /// <summary>The server hears it once, however often the game says so.</summary>
    public void Confirm(string orderId)
    {
        if (confirmed.Add(orderId)) UserServerClient.Ask(UserServerClient.PV_CONFIRM_ORDER, () => UserServerClient.Figures(("orderId", orderId)), static _ => { });
    }

    string? OrdersOf(Json? reply)
    {
        if (reply?["orders"] is not { Kind: JsonKind.List } orders) return null;
        foreach (var order in orders.Items.Where(static o => o["confirmed"].Text == "true")) confirmed.Add(order["orderId"].Text);
        return orders.ToString();
    }
}
