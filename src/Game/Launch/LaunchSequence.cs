namespace Fivelane.Game;

/// <summary>
/// What the launcher does before the first menu, in an order that the steps rely on. A step that fails costs only itself.
/// </summary>
static class LaunchSequence
{
    readonly record struct Step(string Name, Action<GameLaunger> Run);

    static readonly Step[] steps =
    [
        new("collection layout", _ => CollectionLayout.Instance.Init()),
        new("diamond prices", _ => Singleton<LevelUnlimitedService>.Instance.LoadTables()),
        new("hidden levels", _ => LoginDataModule.LoadHiddenLevelIds()),
        new("notification of the last start", _ => NotificationScript.m_builder?.CancelledNotification(1)),
        new("beat recorder", _ => AudioStageLoader.LoadStage()),
        new("root of the screens", l => Views.SetUiRoot(RootOf(l.m_root?.Object))),
        new("worlds", l => l.RefreshLevelData()),
        new("screens of the scene", l => Views.SetViewPool(l.m_viewPool!)),
        new("screens and data modules", _ => Singleton<UiRegistrar>.Instance.Init()),
        new("first language", _ => LanguageDataModule.InitLanguage()),
        new("frame rate monitor", l => Singleton<FpsMonitorSetup>.Instance.AttachFpsMonitor(l.Object)),
        new("publisher's services", _ => ReportFile.Begin()),
        new("adverts", _ => ADUtils.InitializeAds()),
        new("name of the player's things", _ => Belongings.Begin()),
        new("shop", _ => OpenShop()),
        new("publisher's language", _ => TansySDKScript.ChangeGameLanguage(LanguageManager.CurrentLanguageCode)),
        new("clock of the waits", _ => CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_REFRESH_TIME, ClockWatch.Run())),
        new("login day", _ => Stats.RefreshLoginDay()),
        new("new player", _ => GreetNewPlayer()),
        new("new version", l => NoteVersion(l.m_appVersion)),
        new("launches", _ => Stats.SetLoginTimes(Stats.GetLoginTimes() + 1)),
        new("refresh of the items", _ => EventCenter.Send(LocalMessageType.CC_REFRESH_PROPSDATAMODULE)),
        new("start of the game", _ => EventCenter.Send(LocalMessageType.CC_GAME_START_INIT)),
        new("home page", _ => HomePageManager.Instance.PrepareFrom(ServerUrls.HomePage)),
        new("films about worlds", _ => LoginDataModule.FetchRecommendList(ServerUrls.Films)),
        new("tuning values", _ => FetchConfigs()),
        new("dropped frames", _ => QualityApplier.ResetDropFrameValues()),
        new("menu state", _ => EnterMenuState()),
        new("rhythm of the worlds", _ => LevelDesigner.InitWorldRhythms()),
        new("texts by key", _ => LoadTexts()),
        new("language of the texts by key", _ => LanguageChoice.Apply()),
        new("reminders", l => l.notification?.ScheduleNotification()),
        new("bright screen", l => UpdateDelegate.Get(l.Object).m_onUpdate = static () => App.NeverSleep = GameManager.IsRolling),
    ];

    static UserStatsDataModule Stats => Modules.Get<UserStatsDataModule>();

    public static void Run(GameLaunger launger)
    {
        foreach (var (name, run) in steps)
            try { run(launger); }
            catch (Exception e) { EngineLog.Error($"GMLN: ERROR: the start-up step \"{name}\" failed: {e}"); }
    }

    /// <summary>The screens of the menu take over, or the world that the program was started for.</summary>
    public static void EnterMenuState()
    {
        if (GameProgram.Options.World is null || Singleton<UiRegistrar>.Instance.IsCurrent(StateNames.GameState))
        {
            Singleton<UiRegistrar>.Instance.SwitchTo(StateNames.MenuState);
            return;
        }
        int world = CurrentWorld.Num;
        // The run begins before the menu could hear of it.
        Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.ComesFromRun = true;
        if (MaterialManager.m_materialManager.IsReadCmr) StartupFlow.PutFilesInOrder(static () => { });
        if (IsComplete(world)) EnterWorld(world);
        else
        {
            StartupFlow.WorldToFetch = world;
            Singleton<UiRegistrar>.Instance.SwitchTo(StateNames.MenuState);
        }
    }

    static bool IsComplete(int world)
    {
        var levels = Modules.Get<LoginDataModule>();
        if (levels.IsBuiltInLevel(world) || !MaterialManager.m_materialManager.IsReadCmr) return true;
        bool isWhole = false;
        Downloads.Present.CheckLevel(world, whole => isWhole = whole);
        return isWhole && levels.IsLevelPerfect(world);
    }

    static void EnterWorld(int world)
    {
        MusicPlayer.mInstance.loadGameMusic(world); // it takes a second, and the first press wants to hear it
        Scene.Find("SceneSwitcher")?.GetComponent<SceneSwitcher>()?.SwitchToSceneMain();
    }

    /// <summary>Only where the display has edges that aren't seen well, screens get a frame that keeps away from them.</summary>
    static SceneObject? RootOf(SceneObject? root) =>
        root is null || !NativeUtils.Instance.HasSafeAreaInsets() ? root : new SceneObject("Safe Area", root).AddComponent<UISafeArea>().Object;

    static void OpenShop()
    {
        QelPPurchaseUtils.Store = UserServerClient.IsThere ? new ServerStore() : new NoStore();
        IAPManager.InitializePurchasing();
    }

    /// <summary>The game doesn't wait for the answer: what the server says holds as soon as it comes.</summary>
    static void FetchConfigs()
    {
        if (ServerConfigs.ServerDirectory.Length > 0) ServerConfigs.Instance.StartTask(ServerConfigs.Instance.DownloadConfigs());
    }

    static void GreetNewPlayer()
    {
        if (Stats.GetAppVersion().Length > 0) return;
        PlayerProfiler.m_Is_New_User = true;
        ResultFlow.CountRunsAnew();
    }

    static void NoteVersion(string version)
    {
        if (Stats.GetAppVersion() == version) return;
        Stats.SetAppVersion(version);
        RevivePrivilegeDataModule.NewVersion.Begin();
    }

    static void LoadTexts()
    {
        if (ResourceLoader.Load<DataAsset>("Localization") is { } texts) Localization.Load(texts.Bytes);
    }
}
