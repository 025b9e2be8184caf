namespace Fivelane.Game;

/// <summary>
/// A shop that takes money. The game asks through <see cref="QelPPurchaseUtils"/>, which also says what the answers look like.
/// Each question is answered once, between two frames, or by null when nobody can be reached.
/// </summary>
public interface IStore
{
    /// <summary>What is sold, and for how much.</summary>
    void AskProducts(Action<string?> answered);

    /// <summary>Pays for a product. The same order costs once, however often it is said.</summary>
    /// <param name="price">as the player saw it; he never pays another one</param>
    /// <param name="answered">gets all orders that were ever paid, and how this one went</param>
    void Buy(string productId, string orderId, string price, Action<string?> answered);

    /// <summary>All orders that were ever paid.</summary>
    void AskOrders(Action<string?> answered);

    /// <summary>The goods of an order are there.</summary>
    void Confirm(string orderId);
}

/// <summary>A platform without a shop.</summary>
public sealed class NoStore : IStore
{
    public void AskProducts(Action<string?> answered) => answered(null);
    public void Buy(string productId, string orderId, string price, Action<string?> answered) => answered(null);
    public void AskOrders(Action<string?> answered) => answered(null);
    public void Confirm(string orderId) { }
}
