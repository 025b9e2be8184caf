namespace Fivelane.Game;

/// <summary>Leaves a result: for the menu, or for the world that follows.</summary>
static class WayOn
{
    static ViewManager Views => Singleton<ViewManager>.Instance;
    static LoginDataModule Levels => Modules.Get<LoginDataModule>();

    /// <summary>To the page of the world that was played.</summary>
    public static void ToMenu() => ADUtils.LeaveResult(static () =>
    {
        Views.CloseAll();
        EventCenter.Send(LocalMessageType.CC_GAME_ESC);
    });

    /// <summary>To the sets of worlds.</summary>
    public static void ToSets(ELevelSetOpenType type)
    {
        (LevelSetDataModule.EnteredFromLevelSet, LevelSetDataModule.OpenType) = (true, type);
        EventCenter.Send(LocalMessageType.CC_LOGINVIEW_REFRESH_SELECTTYPE, SelectType.DefaultIn);
        ToMenu();
    }

    /// <summary>
    /// Goes on to the next world behind its picture, or to its page in the menu while it is closed. Who came from the sets of worlds goes back there.
    /// </summary>
    public static void ToNextWorld(Action close) => ADUtils.LeaveResult(() =>
    {
        int next = GameManager.GetNextWorldNum();
        MusicPlayer.mInstance.Stop();
        if (Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)?.GetSelectType == SelectType.LevelSetIn) ToSets(ELevelSetOpenType.Next);
        else if (!Levels.IsLevelPerfect(next) || !UnlockDataModule.IsOpen(next)) GameTools.ReturnToWorldMap(next);
        else
        {
            close();
            Views.Open(ViewNames.ResultLevelViewModule);
        }
    });
}
