namespace Fivelane.Game;

/// <summary>
/// Knows the offer of the day: a sale, or else a gift. There is one at most, and it shows once, so that no evening is full of them.
/// </summary>
public static class OfferCalendar
{
    const int DaysOfPlan = 28, OtherDays = 0;

    static readonly DayMark lastShow = new("OFFER_SHOWN");

    /// <summary>
    /// What is sold is something that the player lacks. Null on the first day, after today's was shown, and while worlds are on sale.
    /// </summary>
    public static OfferRow? Due
    {
        get
        {
            if (PrefsStore.GetTime(PrefsKey.KEY_REVIVE_PRIVILEGE_START_TIME) is not { } start || lastShow.IsToday || StarcallerSaleDataModule.IsOn)
                return null;
            int day = (DayOf(SteadyClock.Now) - DayOf(start)).Days;
            if (day < 1) return null;
            var plan = Singleton<TableRegistry>.Instance.GetOfferTable();
            return plan.GetById((day - 1) % DaysOfPlan + 1) is { } offer && CanBeHad(offer) ? offer : plan.GetById(OtherDays);
        }
    }

    static DateTime DayOf(DateTime moment) => (moment + TimeUtil.Zone).Date;

    static bool CanBeHad(OfferRow offer) => (offer.Product.Length == 0 || IAPManager.CanBuy(offer.Product)) && offer.Screen switch
    {
        ViewNames.StarcallerSaleViewModule => StarcallerSaleDataModule.CanSell(),
        ViewNames.PlayPackageViewModule => !PlayerProfiler.HavePurchasedPermanentPremium, // most of it is his for good
        ViewNames.SpringSaleViewModule => Modules.Get<RoleFragCollectDataModule>().CanSell,
        _ => true,
    };

    /// <summary>Takes today's offer for one of the given screens, so that no other follows; null when it is another's.</summary>
    public static OfferRow? Take(params ReadOnlySpan<string> screens)
    {
        if (Due is not { } offer || !screens.Contains(offer.Screen)) return null;
        lastShow.SetToday();
        return offer;
    }

    /// <summary>Shows today's offer if it is that of the given screens.</summary>
    public static void Show(params ReadOnlySpan<string> screens)
    {
        if (Take(screens) is not { } offer) return;
        if (offer.Screen == ViewNames.SpringSaleViewModule) Modules.Get<RoleFragCollectDataModule>().BeginSale(offer.Tier);
        Views.Open(offer.Screen);
    }
}
