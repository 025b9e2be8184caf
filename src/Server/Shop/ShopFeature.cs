using System.ComponentModel;
using System.Text.RegularExpressions;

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
sealed partial class ShopFeature : IFeature
{
    /// <summary>More than anybody buys, few enough not to fill the disk.</summary>
    const int MostOrdersOfDay = 2000;

    /// <summary>How an order went, in the words of games.</summary>
    const int Paid = 100, PaidEarlier = 101, PaidForGood = 102, NotPaid = 200;

    /// <summary>By the option's value. A service that takes money has its place here.</summary>
    public static readonly Dictionary<string, Func<IPayments>> Kinds = new() { ["trial"] = static () => new TrialPayments() };

    public void CreateTables(Session data) => Orders.CreateTable(data);

    public void Join(Session data, long from, long into) => Orders.Join(data, from, into);

    public void Map(Site site)
    {
        if (site.Options.Shop.Length == 0) return;
        if (!Kinds.TryGetValue(site.Options.Shop, out var open))
            throw new ArgumentException($"There is no shop \"{site.Options.Shop}\", only {string.Join(", ", Kinds.Keys)}.");
        var (data, payments) = (site.Data, open());
        var actions = new Dictionary<int, Func<GameRequest, Player, Task<Reply>>>
        {
            [100101] = (request, _) => Task.FromResult(Reply.Accept(request.Action, new { products = ShopProduct.All.Values.Select(Describe) })),
            [100102] = (request, player) => Sell(data, payments, request, player),
            [100103] = async (request, player) => Reply.Accept(request.Action, new { orders = await Tell(data, payments, player) }),
            [100104] = (request, player) => Confirm(data, request, player),
        };
        site.MapGame("/qx/shop", (request, player) => actions.TryGetValue(request.Action, out var answer)
            ? answer(request, player) : Task.FromResult(Reply.Refuse(request.Action, ResultCode.Unreadable)));

        object Describe(ShopProduct product) => product.Describe(payments.IsTrial);
    }

    static async Task<Reply> Sell(Database data, IPayments payments, GameRequest request, Player player)
    {
        var order = new Order(request.Text("orderId"), request.Text("productId"));
        if (!OrderId().IsMatch(order.Id) || !ShopProduct.All.TryGetValue(order.Product, out var product)
            || request.Text("price") != product.PriceText) // nobody pays another price than the one he saw
            return Reply.Refuse(request.Action, ResultCode.Implausible);
        if (await data.ReadAsync(d => Orders.CountOfDay(d, player)) >= MostOrdersOfDay) return Reply.Refuse(request.Action, ResultCode.TooMany);
        if (!await data.WriteAsync(d => Orders.Note(d, player, order))) return Reply.Refuse(request.Action, ResultCode.NotYours);
        if (await payments.TakeAsync(player, order, product)) await data.WriteAsync(d => Orders.MarkPaid(d, player, order.Id));
        return Reply.Accept(request.Action, new { orders = await Tell(data, payments, player, order) });
    }

    /// <summary>All that was ever paid, and how the present wish went.</summary>
    static async Task<IEnumerable<object>> Tell(Database data, IPayments payments, Player player, Order? wish = null)
    {
        var paid = await data.ReadAsync(d => Orders.PaidBy(d, player));
        var missing = (await payments.HistoryAsync(player)).Except(paid.Select(static p => p.Order)).ToArray();
        if (missing.Length > 0) paid = await data.WriteAsync(d =>
        {
            foreach (var order in missing)
                if (Orders.Note(d, player, order)) Orders.MarkPaid(d, player, order.Id);
            return Orders.PaidBy(d, player);
        });
        int present = wish is not null && ShopProduct.All[wish.Product].IsForGood ? PaidForGood : Paid;
        var told = paid.Select(p => Describe(p.Order, p.Order == wish ? present : PaidEarlier, p.IsConfirmed));
        return wish is null || paid.Exists(p => p.Order == wish) ? told : told.Append(Describe(wish, NotPaid, confirmed: false));
    }

    static object Describe(Order order, int status, bool confirmed) =>
        new { status, orderId = order.Id, productId = order.Product, returned = order.IsReturn, confirmed };

    static async Task<Reply> Confirm(Database data, GameRequest request, Player player)
    {
        await data.WriteAsync(d => Orders.Confirm(d, player, request.Text("orderId")));
        return Reply.Accept(request.Action);
    }

    [GeneratedRegex("^[0-9a-f]{32}$")]
    private static partial Regex OrderId();
}
