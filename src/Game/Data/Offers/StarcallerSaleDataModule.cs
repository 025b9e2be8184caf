namespace Fivelane.Game;

/// <summary>The sale of three worlds at once. It runs for three days from the result that it was first shown with.</summary>
public sealed class StarcallerSaleDataModule() : DataModule(DataModuleNames.StarcallerSaleDataModule)
{
    /// <summary>The worlds, and the item that says that each was bought.</summary>
    static readonly (int Level, int Item)[] worlds =
        [(46, PropUtil.ID_UNLOCK_KESTREL_BY_STARCALLER), (47, PropUtil.ID_KESTREL_REMIX), (48, PropUtil.ID_THISTLE)];

    public static readonly Period Sale = new(PrefsKey.KEY_FIRST_SHOW_STAR_CALLER_SALE_TIME, TimeSpan.FromDays(3));

    /// <summary>It runs, and there is something left to buy.</summary>
    public static bool IsOn => Sale.IsRunning && CanSell();

    /// <summary>The player lacks several of them: a single one is sold on its page.</summary>
    public static bool CanSell() => Missing.Count() > 1;

    /// <summary>In diamonds, for those that he lacks.</summary>
    public static int Price => Missing.Sum(static level => UnlockDataModule.PriceOf(level));

    public static IEnumerable<int> Missing =>
        worlds.Where(static w => !UnlockDataModule.IsOwned(w.Level) && PropUtil.getPropCount(w.Item) == 0).Select(static w => w.Level);

    /// <summary>With a result the sale begins, on a day that is set for it.</summary>
    public static void BeginIfDue()
    {
        if (OfferCalendar.Take(ViewNames.StarcallerSaleViewModule) is not null) Sale.Begin();
    }

    /// <summary>There is nothing left to buy.</summary>
    public static bool AllSaleItemsOwned() => !Missing.Any();

    /// <summary>The sale never opens by itself.</summary>
    public static bool ShouldShowOnStart() => false;

    /// <summary>The worlds were paid for, and can't be again.</summary>
    public static void HandOver()
    {
        foreach (var (level, item) in worlds)
        {
            UnlockDataModule.SetLockState(level, LockState.UNLOCK);
            if (PropUtil.getPropCount(item) == 0) PropUtil.addProp(item, 1);
        }
    }
}
