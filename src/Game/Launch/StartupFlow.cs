namespace Fivelane.Game;

/// <summary>What is done while the loading screen shows, in this order.</summary>
public enum LoadingPhase { Reading, Loading, Configuring, Creating, Spooling, Extending, Grooving }

/// <summary>
/// Leads into the menu. At the first start the loading screen stays for not quite two seconds while pools are filled phase by phase; every later
/// time the menu is there at once.
/// </summary>
public sealed partial class StartupFlow : ILoadingFlow
{
    const float LoadingSeconds = 1.8f;

    static readonly int phaseCount = Enum.GetValues<LoadingPhase>().Length;

    /// <summary>The loading screen has been up in this process.</summary>
    static bool hasLoadedOnce;

    LoadingPhase phase;
    bool isDone, isPhasePending;
    float loadingTimeLeft;

    /// <summary>The program was started for a world that has to be fetched first.</summary>
    public static int? WorldToFetch { get; set; }

    /// <summary>Updates do something.</summary>
    public bool isRunning { get; private set; } = true;

    /// <summary>Whenever the menu scene starts.</summary>
    public void Start()
    {
        isRunning = false;
        ServerConfigs.Refresh();
        DateFormatHelper.StampStartTime();
        GameHud.CheckBallsHaveRecharged();
        IAPManager.InitializePurchasing();
        UserServerClient.PostDataForService(isNeedResponse: false);
        GameManager.PreStart();
        GameManager.SetTargetFrameRate();
        GameManager.TryClearWorld();
        phase = LoadingPhase.Reading;
        PostLoadingText();
        MaterialManager.Initialize(1);
        if (hasLoadedOnce)
        {
            EnterMenu();
            QuietMoments.Tell(static () => OfferCalendar.Show(ViewNames.PlayPackageViewModule, ViewNames.SpringSaleViewModule));
        }
        else if (!MaterialManager.m_materialManager.IsReadCmr) BeginLoading();
        else PutFilesInOrder(BeginLoading); // the loading screen stands still until it is done
    }

    /// <summary>Once a frame while the loading screen shows.</summary>
    public void UpdateLoading()
    {
        if (!isRunning) return;
        if (isPhasePending) RunCurrentPhase();
        BufferManager.FillNext(); // the bar would stand still if all were filled in their phase
        loadingTimeLeft -= Time.Smooth;
        if (loadingTimeLeft <= 0)
        {
            Finish();
            return;
        }
        float phaseSeconds = LoadingSeconds / phaseCount;
        EventCenter.Send(LocalMessageType.CC_LOADING_AMMOUNT, MathUtils.InverseLerp(loadingTimeLeft, phaseSeconds, LoadingSeconds, true));
        float elapsed = MathUtils.InverseLerp(loadingTimeLeft, 0, LoadingSeconds, true);
        if ((int)phase >= MathUtils.FloorDivide(elapsed, 1f / phaseCount)) return;
        PostLoadingText();
        isPhasePending = true;
    }

    /// <summary>For a program whose worlds lie in files. It goes on whether they could be put in order or not.</summary>
    public static void PutFilesInOrder(Action goOn)
    {
        MaterialManager.SetinitialTextures(0);
        Singleton<RepositoryUpdater>.Instance.StartVerification(_ =>
        {
            ResourceLoader.UnloadUnused();
            MaterialManager.isSetup = false;
            MaterialManager.TrySetup();
            goOn();
        });
    }

    void BeginLoading()
    {
        MenuController.Current?.StartLerp(0, 0, 1);
        if (UserSettings.IsMusicOn) MusicPlayer.PrepareMenuMusic(WorldNumbers.HomePage);
        hasLoadedOnce = true;
        UserStatsDataModule.CountSession();
        isRunning = true;
        isDone = false;
        loadingTimeLeft = LoadingSeconds;
    }

    void RunCurrentPhase()
    {
        if (phase == LoadingPhase.Creating) BufferManager.Initialize();
        else if (phase == LoadingPhase.Spooling) VideoSharingManager.Initialize();
        else if (phase == LoadingPhase.Extending) SystemMemory.GiveBackAll(); // what the pools were read from, before the menu takes its own
        isDone = phase == LoadingPhase.Grooving;
        phase = isDone ? LoadingPhase.Reading : phase + 1;
        isPhasePending = false;
    }

    void PostLoadingText() => EventCenter.Send(LocalMessageType.CC_REFRESH_LOADING_TXT, isDone ? null : LanguageManager.GetText(Texts.Loading));

    /// <summary>The loading time is over for the first time.</summary>
    void Finish()
    {
        if (PrefsStore.GetValue(PrefsKey.KEY_LATEST_TIME_UNLOCK_LEVEL, "") == "")
        {
            PrefsStore.SetValue(PrefsKey.KEY_LATEST_TIME_UNLOCK_LEVEL, "0");
            LevelSetDataModule.Refresh();
        }
        if (PrefsStore.GetTime(PrefsKey.KEY_REVIVE_PRIVILEGE_START_TIME) is null)
            PrefsStore.SetTime(PrefsKey.KEY_REVIVE_PRIVILEGE_START_TIME, SteadyClock.Now);
        EnterMenu();
        MenuController.Current?.StartTask(TidyUp());
        if (GameProgram.Options.Page is null) ShowOffers(); // else the player is on his way to a world
        if (WorldToFetch is { } world) GameTools.RequestWorldEntry(world);
        WorldToFetch = null;
        if (GameProgram.Options is { World: null, Screen: { } asked }) Views.Open(asked);
    }

    void EnterMenu()
    {
        MidgroundManager.Initialize(LevelDesigner.GetStartingThemeNumberFor(CurrentWorld.Num) - 1);
        EventCenter.Send(LocalMessageType.CC_REFRESH_GAMETYPE, GameType.Ready);
        HomePageManager.Instance.ShowHomePageIcon();
        Singleton<NativeErrorHandler>.Instance.TellOfProgress();
        RequestPlumageActivity();
        ScheduleConsentPopup();
        if (isDone) return;
        while (!isDone) RunCurrentPhase();
        PostLoadingText();
    }

    /// <summary>
    /// Lets go of what the first page was made with: most of it behind its first picture, which takes its time anyway, the rest while
    /// the player looks around.
    /// </summary>
    static IEnumerator<Wait> TidyUp()
    {
        yield return Wait.NextFrame;
        SystemMemory.GiveBackAll();
        yield return Wait.Seconds(5); // the compiler still works on what is used often
        for (int round = 0; round < 6; round++)
        {
            yield return Wait.Seconds(0.5f);
            SystemMemory.GiveBackSome();
        }
    }
}
