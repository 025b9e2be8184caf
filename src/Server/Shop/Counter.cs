/*
 * Serves a game's shop requests: buying, listing what was paid, and confirming receipt. A sale
 * keeps a fixed order: check the wish, note it in the database, take the money, mark it paid, then
 * answer with the player's orders. The listing compares the payment service's history with the
 * database and adds what is missing there, so a sale whose last write got lost can still turn up.
 */
using System.Text.RegularExpressions;

namespace Fivelane.Server;

/// <summary>Where players buy.</summary>
sealed partial class Counter(Database data, IPayments payments, Orders orders)
{
    /// <summary>More than anybody buys, few enough not to fill the disk.</summary>
    const int MostOrdersOfDay = 2000;

    /// <summary>How an order went, in the words of games.</summary>
    const int Paid = 100, PaidEarlier = 101, PaidForGood = 102, NotPaid = 200;

    public async Task<Reply> Sell(GameRequest request, Player player)
    {
        var order = new Order(request.Text("orderId"), request.Text("productId"));
        if (!OrderId().IsMatch(order.Id) || !ShopProduct.All.TryGetValue(order.Product, out var product)
            || request.Text("price") != product.PriceText) // nobody pays another price than the one he saw
            return Reply.Refuse(request.Action, ResultCode.Implausible);
        // Noted wishes count, paid or not; asking again under the same id adds none, as the id is
        // the table's key.
        if (await data.ReadAsync(d => Orders.CountOfDay(d, player)) >= MostOrdersOfDay) return Reply.Refuse(request.Action, ResultCode.TooMany);
        if (!await data.WriteAsync(d => orders.Note(d, player, order))) return Reply.Refuse(request.Action, ResultCode.NotYours);
        if (await payments.TakeAsync(player, order, product)) await data.WriteAsync(d => Orders.MarkPaid(d, player, order.Id));
        return Reply.Accept(request.Action, new { orders = await Tell(player, order) });
    }

    /// <summary>All that was ever paid, and how the present wish went.</summary>
    public async Task<IEnumerable<object>> Tell(Player player, Order? wish = null)
    {
        var paid = await data.ReadAsync(d => orders.PaidBy(d, player));
        // Orders compare by value: id, product and return flag together.
        var missing = (await payments.HistoryAsync(player)).Except(paid.Select(static p => p.Order)).ToArray();
        if (missing.Length > 0) paid = await data.WriteAsync(d =>
        {
            // An id that already stands for another wish is refused by Note and must not be
            // marked.
            foreach (var order in missing)
                if (orders.Note(d, player, order)) Orders.MarkPaid(d, player, order.Id);
            return orders.PaidBy(d, player);
        });
        // A product had for good is told as 102 right after its sale and as 101 in later listings.
        // The lookup throws for an unknown product, which Sell has ruled out before.
        int present = wish is not null && ShopProduct.All[wish.Product].IsForGood ? PaidForGood : Paid;
        var told = paid.Select(p => Describe(p, p.Order == wish ? present : PaidEarlier));
        return wish is null || paid.Exists(p => p.Order == wish)
            ? told
            : told.Append(Describe(new(wish, IsConfirmed: false, IsKept: false), NotPaid));
    }

    static object Describe(PaidOrder paid, int status) => new
    {
        status,
        orderId = paid.Order.Id,
        productId = paid.Order.Product,
        returned = paid.Order.IsReturn,
        confirmed = paid.IsConfirmed,
        kept = paid.IsKept,
    };

    public async Task<Reply> Confirm(GameRequest request, Player player)
    {
        // An unpaid or foreign id changes no row, and the game gets the same acceptance.
        await data.WriteAsync(d => Orders.Confirm(d, player, request.Text("orderId")));
        return Reply.Accept(request.Action);
    }

    [GeneratedRegex("^[0-9a-f]{32}$")]
    private static partial Regex OrderId();
}
