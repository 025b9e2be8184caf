using System.Diagnostics;
using System.Threading;

namespace Fivelane.Journeys;

/// <summary>
/// Somebody buys one thing after the other in the shop, while now the game and now its server are killed. Whatever the moment, the player ends up
/// with exactly what the server knows to be paid.
/// </summary>
static class PaidInTheDark
{
    /// <summary>By mouse and by keys together twice as many.</summary>
    const int Cuts = 50;

    /// <summary>Milliseconds by which the program is gone; several purchases take as long.</summary>
    const int Longest = 1200;

    const int KeysInPack = 3;

    /// <summary>A server that is killed while it starts needs a few lives until it answers.</summary>
    static readonly TimeSpan longestOutage = TimeSpan.FromMinutes(2);

    public static readonly Journey Journey = new("paid-in-the-dark", [.. Enumerable.Repeat<Action<Player>>(BuyInTheDark, Cuts), EndUp])
    {
        HasServer = true, LosesPower = true,
    };

    static void BuyInTheDark(Player p)
    {
        CountAll(p);
        int left = new Random().Next(Longest);
        new Thread(() =>
        {
            Thread.Sleep(left);
            Process.GetCurrentProcess().Kill();
        }).Start();
        while (true)
        {
            if (!Views.IsOpen(ViewNames.PurchaseViewModule)) PurchaseView.Offer(IAPManager.Product_ID_3_Keys);
            p.Snatch("btn_buy");
            p.Snatch("btn_done");
        }
    }

    static void EndUp(Player p)
    {
        CountAll(p);
        p.Check(PropUtil.Get_YaoShi > 0);
    }

    static ViewManager Views => Singleton<ViewManager>.Instance;

    static void CountAll(Player p)
    {
        while (!Views.IsOpen(ViewNames.LoginViewModule)) p.Wait(0.1);
        int paid = -1;
        QelPPurchaseUtils.restoreCompleteEvent += orders => paid = orders.Length > 0 ? Json.Parse(orders).Count : -1;
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < longestOutage && (paid < 0 || !IAPManager.IsThere); p.Wait(0.5))
        {
            Thread.Sleep(100);
            IAPManager.InitializePurchasing(); // the server may just be down
            QelPPurchaseUtils.restoreCompletedTransactions("to count them");
        }
        p.Check(PropUtil.Get_YaoShi == paid * KeysInPack, $"{PropUtil.Get_YaoShi} keys came of {paid} packs");
    }
}
