namespace Fivelane.Game;

/// <summary>Leaves a result: for the menu, or for the world that follows.</summary>
static class WayOn
{
    public static void ToMenu()
    {
        Singleton<ViewManager>.Instance.CloseAll();
        Singleton<EventCenter>.Instance.Dispatch(LocalMessageType.CC_GAME_ESC);
    }

    /// <summary>Slides the result away and goes on to the next world, or to its page in the menu while it is closed.</summary>
    public static void ToNextWorld(Widgets result, Action close)
    {
        MusicPlayer.mInstance.Stop();
        if (!UnlockDataModule.IsOpen(GameManager.GetNextWorldNum())) ToMenu();
        else if (Singleton<ViewManager>.Instance.Get(ViewNames.ResultLevelViewModule) is null)
        {
            close();
            GameManager.EndGame(true);
        }
        else
        {
            CollectObjectLoader.Instance.Clear();
            result.SlideOut(ScreenSlide.Left, close);
            Singleton<ViewManager>.Instance.Open(ViewNames.ResultLevelViewModule);
            Singleton<EventCenter>.Instance.Dispatch(LocalMessageType.CC_ON_RESULT_REWARD);
        }
    }
}
