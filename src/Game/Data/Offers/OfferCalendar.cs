namespace Fivelane.Game;

/// <summary>Knows the offer of the day. There is one at most, and it shows once, so that no evening is full of them.</summary>
public static class OfferCalendar
{
    const int DaysOfPlan = 28;

    static readonly DayMark lastShow = new("OFFER_SHOWN");

    /// <summary>Null when there is none today, when it was shown already, and when nobody sells it.</summary>
    public static OfferRow? Due
    {
        get
        {
            if (PrefsStore.GetTime(PrefsKey.KEY_REVIVE_PRIVILEGE_START_TIME) is not { } start || lastShow.IsToday) return null;
            int day = (DayOf(SteadyClock.Now) - DayOf(start)).Days;
            var offer = day < 1 ? null : Singleton<TableRegistry>.Instance.GetOfferTable().GetById((day - 1) % DaysOfPlan + 1);
            return offer is null || offer.Product.Length > 0 && !IAPManager.IsSold(offer.Product) ? null : offer;
        }
    }

    static DateTime DayOf(DateTime moment) => (moment + TimeUtil.Zone).Date;

    /// <summary>Shows today's offer if it is that of the given screens.</summary>
    public static void Show(params ReadOnlySpan<string> screens)
    {
        if (Due is not { } offer || !screens.Contains(offer.Screen)) return;
        lastShow.SetToday();
        if (offer.Screen == ViewNames.SpringSaleViewModule && !RoleFragCollectDataModule.BeginSale(offer.Tier)) return;
        Singleton<ViewManager>.Instance.Open(offer.Screen);
    }
}
