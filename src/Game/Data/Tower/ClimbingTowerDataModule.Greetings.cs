namespace Fivelane.Game;

// When the tower speaks up by itself.
public sealed partial class ClimbingTowerDataModule
{
    const int ShowsADay = 2, Days = 2;
    const float ToastSeconds = 3;

    static readonly DayMark lastShow = new(PrefsKey.KEY_SHOW_CLIMB_TOWER_TIME, TimeUtil.Standard);

    /// <summary>The tower, or the newest world before it, has greeted the player today.</summary>
    public static bool WasShownToday => (lastShow.IsMissing ? NewLevelDataModule.FirstDay : lastShow).IsToday;

    /// <summary>
    /// The tower opens with the menu: twice a day, on two days, the first of which comes after the day on which the newest world was presented.
    /// Asking counts as showing it.
    /// </summary>
    public static bool ShouldAutoShow()
    {
        if (PlayerProfiler.m_Is_New_User || IsTowerComplete) return false;
        int daysLeft = PrefsStore.GetNumber(PrefsKey.KEY_SHOW_CLIMB_TOWER_DAYS, Days);
        bool newestComesFirst = NewLevelDataModule.IsNews && NewLevelDataModule.FirstDay.IsMissing || NewLevelDataModule.FirstDay.IsToday;
        if (newestComesFirst || daysLeft < 1) return false;

        int shows = 0;
        if (!lastShow.IsMissing)
        {
            if (lastShow.IsToday) shows = PrefsStore.GetNumber(PrefsKey.KEY_SHOW_CLIMB_TOWER, 0);
            else PrefsStore.SetNumber(PrefsKey.KEY_SHOW_CLIMB_TOWER_DAYS, --daysLeft);
            if (shows >= ShowsADay || daysLeft < 1) return false;
        }
        if (shows == 0) lastShow.SetToday();
        PrefsStore.SetNumber(PrefsKey.KEY_SHOW_CLIMB_TOWER, shows + 1);
        return true;
    }

    /// <summary>At the start of a run: each floor explains itself once in a climb.</summary>
    public static void ShowFloorToastOnce()
    {
        if (!InTowerMode || PrefsStore.GetNumber(ToastKey(CurrentFloor), 1) != 1) return;
        UITools.ShowToast(LanguageManager.GetText(Texts.TowerGoal) + "\n" + LanguageManager.GetText(Texts.TowerRewards), ToastSeconds, "tower");
        PrefsStore.SetNumber(ToastKey(CurrentFloor), 0);
    }

    static void ArmFloorToasts()
    {
        for (int floor = 1; floor <= TopFloor; floor++) PrefsStore.SetNumber(ToastKey(floor), 1);
    }

    static string ToastKey(int floor) => PrefsKey.KEY_CLIMB_TOWER_TOAST_ONCE.For(floor);
}
