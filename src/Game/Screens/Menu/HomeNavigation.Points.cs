namespace Fivelane.Game;

/// <summary>The red points of the home page, and what puts them out.</summary>
public sealed partial class HomeNavigation
{
    const int MostShopVisits = 3;
    const string ShopTimeKey = "key_come_into_shopping_time", ShopCountKey = "key_come_into_shopping_count";

    static readonly Period towerPoint = new(PrefsKey.KEY_INIT_CLIMB_TOWER_RED_TIME, TimeSpan.FromDays(6));

    public void SetLevelListRedDot(bool shown) => ui.LevelListButton_redpoint.SetActive(shown);
    public void RefreshShopRedDot() =>
        ui.ShoppingButtonRedPoint.SetActive(PrefsStore.GetFlag(PrefsKey.KEY_SHOW_SHOP_RED_POINT_PER_DAY, otherwise: true));

    void OnClickActivity()
    {
        PrefsStore.SetFlag(PrefsKey.KEY_HIDE_CLIMB_TOWER_RED_POINT);
        ui.point_activity.SetActive(false);
        Views.Open(ViewNames.ClimbingTowerViewModule);
    }

    /// <summary>The tower points itself out for six days.</summary>
    static void HideOldTowerPoint()
    {
        if (PrefsStore.GetFlag(PrefsKey.KEY_HIDE_CLIMB_TOWER_RED_POINT)) return;
        if (towerPoint.Start is null) towerPoint.Begin();
        else if (!towerPoint.IsRunning) PrefsStore.SetFlag(PrefsKey.KEY_HIDE_CLIMB_TOWER_RED_POINT);
    }

    void ForgetLevelListPoint()
    {
        if (IsLevelListPointed) EventCenter.Send(LocalMessageType.CC_LEVELLIST_FIRSTCLICK);
        SetLevelListRedDot(false);
        PrefsStore.SetFlag(PrefsKey.KEY_LevelList_RedPoint, false);
    }

    static void ForgetQualityPoint()
    {
        if (!PlayerProfiler.m_Is_New_User) PrefsStore.SetFlag(PrefsKey.KEY_QUALITY_SELECT_RED_POINT);
    }

    /// <summary>Counts the days in a row on which the shop was looked at.</summary>
    void CountShopVisit()
    {
        var last = new Period(ShopTimeKey, TimeSpan.FromDays(1));
        if (last.Left == TimeSpan.Zero)
        {
            bool isInRow = SteadyClock.Now - last.Start < 2 * last.Length;
            PrefsGate.SetInt(ShopCountKey, last.Start is null ? 1 : isInRow ? Math.Min(MostShopVisits, PrefsGate.GetInt(ShopCountKey) + 1) : 0);
            last.Begin();
        }
        PrefsStore.SetFlag(PrefsKey.KEY_SHOW_SHOP_RED_POINT_PER_DAY, false);
        RefreshShopRedDot();
    }

    static bool IsLevelListPointed => PrefsStore.GetFlag(PrefsKey.KEY_LevelList_RedPoint, otherwise: true) && !PlayerProfiler.m_Is_New_User;
}
