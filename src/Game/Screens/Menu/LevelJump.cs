using System.Globalization;

namespace Fivelane.Game;

/// <summary>Leads to a world's page from outside the game, such as by a reminder.</summary>
public static class LevelJump
{
    const int Shop = 999, ListMode = 2;

    extension(NativeUtils native)
    {
        /// <param name="level">a world's number, or 999 for the shop; anything else leads to the home page</param>
        public void jumpToLevel(string level)
        {
            var views = Singleton<ViewManager>.Instance;
            int number = int.TryParse(level, CultureInfo.InvariantCulture, out int n) ? n : 0, key = 0;
            if (number == Shop)
            {
                views.Open(ViewNames.ShoppingViewModule);
                return;
            }
            if (Singleton<TableRegistry>.Instance.GetLevelTable().GetById(number) is { } row && views.GetView<LoginViewModule>(ViewNames.LoginViewModule) is { } pages)
            {
                if (row.homeTab == ListMode) EventCenter.Send(LocalMessageType.CC_LOGINVIEW_REFRESH_SELECTKEY, 0);
                EventCenter.Send(LocalMessageType.CC_LOGINVIEW_REFRESH_SELECTTYPE, row.homeTab == ListMode ? SelectType.ListIn : SelectType.DefaultIn);
                key = pages.GetNodeIndex(number);
            }
            EventCenter.Send(LocalMessageType.CC_REFRESH_LOGINKEY, new WorldFocusArgs(key, false, 0.3f, false));
        }
    }
}
