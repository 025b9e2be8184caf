using System.Globalization;

namespace Fivelane.Game;

/// <summary>Leads to the world that a reminder, or a second start of the program, names.</summary>
public static class ReminderJump
{
    const int Shop = 999;

    /// <summary>Named by the reminder that opened the game; -1 when the player came by himself.</summary>
    public static int ClickedLevel { get; set; } = -1;

    extension(NativeUtils native)
    {
        public int LoginFromNotificaiton() => ClickedLevel;

        /// <summary>Shows the page of a world in the menu; the ghost nights have one of their own.</summary>
        /// <param name="level">a world's number, or 999 for the shop; anything else leads to the home page</param>
        public void jumpToLevel(string level)
        {
            int world = int.TryParse(level, CultureInfo.InvariantCulture, out int number) ? number : 0;
            if (world == Shop) Views.Open(ViewNames.ShoppingViewModule);
            else if (LevelSetDataModule.SelectLevel(world)) EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.LevelSet);
            else
            {
                EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.Home); // whatever page lies over it
                GameTools.FocusWorldMapOnLevel(world, LoginDataModule.IsListed(world) ? WayIn.List : WayIn.Page);
            }
        }
    }

    /// <summary>The menu is there for the first time.</summary>
    public static void FollowClicked()
    {
        int level = NativeUtils.Instance.LoginFromNotificaiton();
        ClickedLevel = -1;
        if (level != -1) NativeUtils.Instance.jumpToLevel(level.ToString(CultureInfo.InvariantCulture));
    }
}
