namespace Fivelane.Game;

/// <summary>
/// What lower floors let upper ones do for them. A floor knows nothing of those above it, so whoever starts the game tells it here.
/// </summary>
static class Connections
{
    /// <summary>With nothing over them the player reads a message gladly.</summary>
    static readonly string[] quietScreens = [ViewNames.LoginViewModule, ViewNames.ResultNormalViewModule];

    public static void Make()
    {
        NativeUtils.Device = new DesktopDevice(GameProgram.Options.Insets);
        Advertisements.Service = new WorldMoments();
        ServerConfigs.OnRefresh = GameManager.RefreshServerParameters;
        Downloads.Present = Singleton<RepositoryUpdater>.Instance;
        GameManager.OnSceneReady = EnterGameState;
        FileUtil.CheckStorageSpace = static () => Singleton<NativeErrorHandler>.Instance.HandleFileError();
        QuietMoments.IsNow = static () => !GameTools.IsLeadingOn && quietScreens.Any(Views.IsInFront);
        IAPManager.successResultCallback += PurchaseView.Arrive;
        HomePageManager.SetIcon = static (picture, isNew) =>
            Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)?.SetHomePageIcon(picture, isNew);
        GameHudView.RowToggled = static isOpen => Views.GetView<PromptViewModule>(ViewNames.PromptViewModule)?.ShowTip(!isOpen);
        UserServerClient.HasLeft += static () => QuietMoments.Tell(MoveProgressView.TellWhere);
        SceneSwitcher.OnMenuEntered = () => GameLaunger.m_gameLaunger.OrNull()?.SwitchToSceneMenu();
    }

    static void EnterGameState()
    {
        var states = Singleton<UiRegistrar>.Instance;
        if (states.IsCurrent(StateNames.GameState)) (states.Get(StateNames.GameState) as GameplayModule)?.PrepareScene();
        else states.SwitchTo(StateNames.GameState);
    }
}
