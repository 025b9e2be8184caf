namespace Fivelane.Game;

/// <summary>The shop of the server that the game was told of. It may have none; then it doesn't answer.</summary>
public sealed class ServerStore : IStore
{
    readonly HashSet<string> confirmed = [];

    public void AskProducts(Action<string?> answered) => UserServer.Ask(ServerAction.ShopProducts, static () => UserServer.Figures(), reply => answered(reply?["products"].ToString()));

    public void Buy(string productId, string orderId, string price, Action<string?> answered) =>
        UserServer.Ask(ServerAction.Buy, () => UserServer.Figures(("productId", productId), ("orderId", orderId), ("price", price)), reply => answered(OrdersOf(reply)));

    public void AskOrders(Action<string?> answered) => UserServer.Ask(ServerAction.Orders, static () => UserServer.Figures(), reply => answered(OrdersOf(reply)));

    /// <summary>The server hears it once, however often the game says so.</summary>
    public void Confirm(string orderId)
    {
        if (confirmed.Add(orderId)) UserServer.Ask(ServerAction.ConfirmOrder, () => UserServer.Figures(("orderId", orderId)), static _ => { });
    }

    string? OrdersOf(Json? reply)
    {
        if (reply?["orders"] is not { Kind: JsonKind.List } orders) return null;
        foreach (var order in orders.Items.Where(static o => o["confirmed"].Text == "true")) confirmed.Add(order["orderId"].Text);
        return orders.ToString();
    }
}
