namespace Fivelane.Server;

/// <summary>Something that a player wants to have or has paid for.</summary>
/// <param name="Id">drawn by the game; the same wish bears the same id, however often it is said</param>
/// <param name="IsReturn">the money for the product was given back: an order of its own, which takes the goods away</param>
sealed record Order(string Id, string Product, bool IsReturn = false);

/// <summary>Where money would be taken. A service that takes some has its place beside <see cref="TrialPayments"/>.</summary>
interface IPayments
{
    /// <summary>No money is taken. Games say so on each price.</summary>
    bool IsTrial { get; }

    /// <summary>Takes the price of an order; once, however often it is asked to for the same id. False when the order wasn't paid.</summary>
    Task<bool> TakeAsync(Player player, Order order, ShopProduct product);

    /// <summary>All that a player has paid and got back, also what the server was never told or has forgotten.</summary>
    Task<IReadOnlyList<Order>> HistoryAsync(Player player);
}

/// <summary>Everything is had for nothing, to try a shop out.</summary>
sealed class TrialPayments : IPayments
{
    public bool IsTrial => true;
    public Task<bool> TakeAsync(Player player, Order order, ShopProduct product) => Task.FromResult(true);
    public Task<IReadOnlyList<Order>> HistoryAsync(Player player) => Task.FromResult<IReadOnlyList<Order>>([]);
}
