namespace Fivelane.Game;

/// <summary>Leads to the world that a reminder, or a second start of the program, names.</summary>
public static class ReminderJump
{
    /// <summary>Named by the reminder that opened the game; -1 when the player came by himself.</summary>
    public static int ClickedLevel { get; set; } = -1;

    extension(NativeUtils native)
    {
        public int LoginFromNotificaiton() => ClickedLevel;
    }

    /// <summary>The menu is there for the first time.</summary>
    public static void FollowClicked()
    {
        int level = NativeUtils.Instance.LoginFromNotificaiton();
        ClickedLevel = -1;
        if (level != -1) Show(level);
    }

    /// <summary>Shows the page of a world in the menu; the ghost nights have one of their own.</summary>
    public static void Show(int level)
    {
        if (LevelSetDataModule.SelectLevel(level)) EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.LevelSet);
        else
        {
            EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.Home); // whatever page lies over it
            GameTools.FocusWorldMapOnLevel(level);
        }
    }
}
