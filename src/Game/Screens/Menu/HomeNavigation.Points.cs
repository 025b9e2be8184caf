namespace Fivelane.Game;

/// <summary>The red points of the home page, and what puts them out.</summary>
public sealed partial class HomeNavigation
{
    const int MostShopVisits = 3;
    const string ShopTimeKey = "key_come_into_shopping_time", ShopCountKey = "key_come_into_shopping_count";

    static readonly Period towerPoint = new(PrefsKey.KEY_INIT_CLIMB_TOWER_RED_TIME, TimeSpan.FromDays(6));

    public void SetLevelListRedDot(bool shown) => ui.LevelListButton_redpoint.SetActive(shown);
    public void RefreshShopRedDot() => ui.ShoppingButtonRedPoint.SetActive(IsDue(PrefsKey.KEY_SHOW_SHOP_RED_POINT_PER_DAY));

    void OnClickActivity()
    {
        PrefsStore.SetValue(PrefsKey.KEY_HIDE_CLIMB_TOWER_RED_POINT, "1");
        ui.point_activity.SetActive(false);
        Singleton<ViewManager>.Instance.Open(ViewNames.ClimbingTowerViewModule);
    }

    /// <summary>The tower points itself out for six days.</summary>
    static void HideOldTowerPoint()
    {
        if (!IsDue(PrefsKey.KEY_HIDE_CLIMB_TOWER_RED_POINT, "0", "0")) return;
        if (towerPoint.Start is null) towerPoint.Begin();
        else if (!towerPoint.IsRunning) PrefsStore.SetValue(PrefsKey.KEY_HIDE_CLIMB_TOWER_RED_POINT, "1");
    }

    void ForgetLevelListPoint()
    {
        if (IsDue(PrefsKey.KEY_LevelList_RedPoint) && !PlayerProfiler.m_Is_New_User) EventCenter.Send(LocalMessageType.CC_LEVELLIST_FIRSTCLICK);
        SetLevelListRedDot(false);
        PrefsStore.SetValue(PrefsKey.KEY_LevelList_RedPoint, "0");
    }

    static void ForgetQualityPoint()
    {
        if (!PlayerProfiler.m_Is_New_User) PrefsStore.SetValue(PrefsKey.KEY_QUALITY_SELECT_RED_POINT, "1");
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
        PrefsStore.SetValue(PrefsKey.KEY_SHOW_SHOP_RED_POINT_PER_DAY, "0");
        RefreshShopRedDot();
    }

    static bool IsDue(PrefsKey key, string otherwise = "1", string due = "1") => PrefsStore.GetValue(key, otherwise) == due;
}
