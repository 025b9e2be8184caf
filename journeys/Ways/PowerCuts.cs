using System.Diagnostics;
using System.Threading;

namespace Fivelane.Journeys;

/// <summary>
/// Somebody snatches at prices as fast as he can, and again and again the program is killed about the time when he pays. Whatever the
/// moment, the next start finds the diamonds or what they were paid for, never both and never neither.
/// </summary>
static class PowerCuts
{
    const int Cuts = 12, Purse = 500;

    /// <summary>Milliseconds by which the program is gone. In that time of a fast clock several payments can reach the disk.</summary>
    const int Longest = 400;

    const string Wealth = "journey_wealth";

    static readonly string[] prices = ["btn_unlock", "btn_unlock_level", "btn_unlock_all"];

    public static readonly Journey Journey = new("power-cuts", [.. Enumerable.Repeat<Action<Player>>(PayInTheDark, Cuts), CountAll])
    {
        LosesPower = true,
    };

    /// <summary>What the player has in diamonds and in nights that cost some.</summary>
    static int Now => PropUtil.Get_Diamond
        + LevelSetDataModule.Nights.Where(static n => UnlockDataModule.IsOwned(n.levelNum)).Sum(LevelSetDataModule.PriceOf);

    static void PayInTheDark(Player p)
    {
        CountAll(p);
        if (PropUtil.Get_Diamond < Purse / 2) BeginAnew();
        p.Choose("LevelSetButton");
        p.See(ViewNames.LevelSetViewModule);
        p.Wait(1);
        var random = new Random();
        int left = random.Next(Longest);
        new Thread(() =>
        {
            Thread.Sleep(left);
            Process.GetCurrentProcess().Kill();
        }).Start();
        while (true) p.Snatch(prices[random.Next(prices.Length)]);
    }

    static void CountAll(Player p)
    {
        p.ComeHome();
        int wealth = Prefs.GetInt(Wealth, Now);
        p.Check(Now == wealth, $"{PropUtil.Get_Diamond} diamonds and {LevelSetDataModule.GetUnlockedCount()} nights are worth {wealth}");
    }

    static void BeginAnew()
    {
        PropUtil.Set_Diamond(Purse);
        foreach (var night in LevelSetDataModule.Nights)
        {
            LevelSetDataModule.SetEntryState(night.levelNum, night.initialState);
            UnlockDataModule.SetLockState(night.levelNum, LockState.LOCK);
        }
        Prefs.SetInt(Wealth, Now);
    }
}
