using System.ComponentModel;

namespace Fivelane.Server;

public sealed partial record ServerOptions
{
    [Description("\"trial\" sells everything for nothing, to try a shop out")]
    public string Shop { get; init; } = "";
}

/// <summary>
/// Sells things to games. An order is noted before its price is taken, and remembered for good: whatever gets lost on the way, the game asks for its
/// orders again and gets all of them.
/// </summary>
sealed class ShopFeature : IFeature
{
    /// <summary>By the option's value. A service that takes money has its place here.</summary>
    public static readonly Dictionary<string, Func<IPayments>> Kinds = new() { ["trial"] = static () => new TrialPayments() };

    public void CreateTables(Session data) => Orders.CreateTable(data);

    public void Join(Session data, long from, long into) => Orders.Join(data, from, into);

    public void Map(Site site)
    {
        if (site.Options.Shop.Length == 0) return;
        if (!Kinds.TryGetValue(site.Options.Shop, out var open))
            throw new ArgumentException($"There is no shop \"{site.Options.Shop}\", only {string.Join(", ", Kinds.Keys)}.");
        var payments = open();
        var counter = new Counter(site.Data, payments, new Orders(site.Options.Shop));
        var actions = new Dictionary<int, Func<GameRequest, Player, Task<Reply>>>
        {
            [100101] = (request, _) => Task.FromResult(Reply.Accept(request.Action, new { products = ShopProduct.All.Values.Select(Describe) })),
            [100102] = counter.Sell,
            [100103] = async (request, player) => Reply.Accept(request.Action, new { orders = await counter.Tell(player) }),
            [100104] = counter.Confirm,
        };
        site.MapGame("/qx/shop", (request, player) => actions.TryGetValue(request.Action, out var answer)
            ? answer(request, player) : Task.FromResult(Reply.Refuse(request.Action, ResultCode.Unreadable)));

        object Describe(ShopProduct product) => product.Describe(payments.IsTrial);
    }
}
