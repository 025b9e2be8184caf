namespace Fivelane.Game;

/// <summary>The ways into a world. Who only wants to play asks <see cref="EnterGame"/>, which knows what may lie in between.</summary>
public static class GameTools
{
    const int ExperienceLevel = 49;

    /// <summary>Frames until another world can be seen: the old one goes before the new one is built.</summary>
    const int RebuildFrames = 2;

    static LoginDataModule Levels => Modules.Get<LoginDataModule>();

    /// <summary>No run is up.</summary>
    public static bool IsInMenu => MenuController.Current is not null;

    /// <summary>Enters a level from the menu, or opens the screen that stands before it.</summary>
    public static void EnterGame(int level)
    {
        var state = UnlockDataModule.GetLockState(level);
        Log.Message($"GameTools EnterGame state =  {state}");
        switch (state)
        {
            case LockState.UNLOCK or LockState.VIDEO_TEMPORARY_UNLOCK or LockState.REWARD_TEMPORARY_UNLOCK or LockState.FREE_PLAY_ONCE:
                RequestWorldEntry(level);
                break;
            case LockState.UNFIFISH_lEVEL_LOCK:
                AskForWorldBefore(UnlockDataModule.GetUnlockRow(level)!);
                break;
            case LockState.TICKETS:
                EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, level);
                Views.Open(ViewNames.LevelInformationFlowViewModule);
                break;
            case LockState.ACCUMULATE_BUY when UnlockDataModule.IsOpen(level):
                RequestWorldEntry(ExperienceLevel);
                break;
            case LockState.ACCUMULATE_BUY:
                Views.Open(ViewNames.AccumulateUnlockViewModule);
                break;
            default:
                EventCenter.Send(LocalMessageType.CC_OPEN_UNLOCK_VIEW, level);
                break;
        }
    }

    /// <summary>Enters a level that was just earned or paid for, from the menu or out of a run.</summary>
    public static void EnterNow(int level, WayIn? by = null)
    {
        if (IsInMenu) RequestWorldEntry(level, by: by);
        else
        {
            EventCenter.Send(LocalMessageType.CC_ENTER_SPECITAL_LEVEL);
            Views.CloseAll();
            StartLevelIfReady(level, () => LoadLevel(level, by: by));
        }
    }

    /// <summary>A video is over and leads on in a moment: messages would be gone before they are read.</summary>
    public static bool IsLeadingOn { get; private set; }

    /// <summary>
    /// Enters a level that a watched video has opened, once the video's picture is gone. Whoever turns to something else in that moment stays there,
    /// and finds the level open later.
    /// </summary>
    public static void EnterAfterVideo(int level)
    {
        var here = Place();
        IsLeadingOn = true;
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_CLOSE_REWARDVIDEO, EnterSoon());

        IEnumerator<Wait> EnterSoon()
        {
            yield return Wait.Seconds(0.5);
            IsLeadingOn = false;
            if (Place() == here) EnterNow(level);
        }

        // All pages of the menu's strip are one screen.
        static (string?, int?) Place() => (Views.Front, Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)?.SelectedLevel);
    }

    /// <summary>Leaves the menu for a level without asking for its lock.</summary>
    public static void RequestWorldEntry(int level, WayIn? by = null) => WhenFilesAreThere(level, () =>
    {
        CurrentWorld.Origin = OriginOf(level, by);
        VisitIfFree(level);
        EventCenter.Send(LocalMessageType.CC_REFRESH_GAMETYPE, GameType.Transitioning);
        EventCenter.Send(LocalMessageType.CC_REFRESH_COMEONWORLD, level);
    });

    /// <summary>Goes on once all files of the level are on this device; what is missing is fetched before the player's eyes.</summary>
    public static void WhenFilesAreThere(int level, Action goOn)
    {
        if (Levels.IsBuiltInLevel(level) || !MaterialManager.m_materialManager.IsReadCmr) goOn();
        else if (!Levels.IsLevelPerfect(level)) OpenDownload().OnClickLoadButton();
        else
            Downloads.Present.CheckLevel(level, isWhole =>
            {
                if (isWhole) goOn();
                else OpenDownload().SetState(DownLoadState.FILEDAMAGE);
            });

        DownLoadViewModule OpenDownload()
        {
            Views.Open(ViewNames.DownLoadViewModule);
            var download = Views.GetView<DownLoadViewModule>(ViewNames.DownLoadViewModule)!;
            download.Prepare(level, goOn);
            return download;
        }
    }

    /// <summary>Goes from a run to another level, or to the menu when that level can't be played.</summary>
    public static void StartLevelIfReady(int level) => StartLevelIfReady(level, () => LoadLevel(level));

    /// <summary>The same on a way of its own into the level.</summary>
    public static void StartLevelIfReady(int level, Action start)
    {
        MusicPlayer.mInstance.Stop();
        bool hasFiles = Levels.IsLevelPerfect(level);
        if (hasFiles && MaterialManager.m_materialManager.IsReadCmr)
            Downloads.Present.CheckLevel(level, isWhole =>
            {
                if (isWhole) start();
                else ReturnToWorldMap(level);
            });
        else if (hasFiles && UnlockDataModule.GetLockState(level) != LockState.LOCK) start();
        else ReturnToWorldMap(level);
    }

    /// <summary>Covers the run, and begins another level behind the cover.</summary>
    /// <param name="progress">The share of the loading that the player has seen already.</param>
    public static void LoadLevel(int level, float progress = 0, WayIn? by = null)
    {
        CurrentWorld.Origin = OriginOf(level, by);
        VisitIfFree(level);
        CollectObjectLoader.Instance.Clear();
        CoverWhileLoading(level, () =>
        {
            GameManager.EndGame(level);
            CloseAfter(RebuildFrames, CoroutineManagerType.WAIT_FOR_CLOSE_TOP_VIEW, ViewNames.TopViewModule);
        }, progress);
    }

    /// <summary>Shows a level's picture until it can begin. From now on it is the one played last, unless it is a floor of the tower.</summary>
    public static void CoverWhileLoading(int level, Action loaded, float progress = 0)
    {
        if (!ClimbingTowerDataModule.InTowerMode) WorldMap.SetLastEnteredWorld(level);
        Views.Open(ViewNames.TopViewModule);
        Views.GetView<TopViewModule>(ViewNames.TopViewModule)?.ShowLoading(true, level, loaded, progress);
        MusicPlayer.mInstance.loadGameMusic(level);
    }

    /// <summary>Closes screens after the frame in which what they covered was changed.</summary>
    public static void CloseNextFrame(CoroutineManagerType task, params string[] screens) => CloseAfter(1, task, screens);

    static void CloseAfter(int frames, CoroutineManagerType task, params string[] screens)
    {
        CoroutineManager.DestroyCoroutine(task);
        CoroutineManager.CreateCoroutine(task, Close());

        IEnumerator<Wait> Close()
        {
            for (int frame = 0; frame < frames; frame++) yield return Wait.EndOfFrame;
            foreach (string screen in screens) Views.Close(screen);
            CoroutineManager.DestroyCoroutine(task);
        }
    }

    /// <summary>Shows the page of a level, from the menu or out of a run.</summary>
    public static void GoToPage(int level)
    {
        if (IsInMenu) FocusWorldMapOnLevel(level);
        else ReturnToWorldMap(level);
    }

    /// <summary>Leaves the run for the page of a level.</summary>
    public static void ReturnToWorldMap(int level)
    {
        Views.CloseAll();
        CurrentWorld.Origin = OriginOf(level, null);
        if (Views.GetView<LoginViewModule>(ViewNames.LoginViewModule) is { } pages) pages.PendingLevel = level;
        EventCenter.Send(LocalMessageType.CC_GAME_ESC);
    }

    /// <summary>Shows the page of a level.</summary>
    /// <param name="openedFrom">where the way back leads to</param>
    public static void FocusWorldMapOnLevel(int level, WayIn openedFrom = WayIn.Page) =>
        Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)?.ShowWorld(level, openedFrom);

    /// <summary>A way that names no other comes from where the player is: he stays on his way to the world that he sees or plays.</summary>
    static RunOrigin OriginOf(int level, WayIn? by)
    {
        int here = IsInMenu ? Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.SelectedLevel : CurrentWorld.Num;
        return by is null && level == here && !ClimbingTowerDataModule.InTowerMode ? CurrentWorld.Origin : new(by ?? WayIn.Page);
    }

    /// <summary>A level that may be entered for once is visited then, whichever way leads there. The tower has all its floors open.</summary>
    static void VisitIfFree(int level)
    {
        if (!ClimbingTowerDataModule.InTowerMode && UnlockDataModule.GetLockState(level) == LockState.FREE_PLAY_ONCE)
            LevelInformationDataModule.BeginFreeVisit(level);
    }

    static void AskForWorldBefore(PropUnlockRow rule) =>
        UITools.ShowDialog(
            string.Format(LanguageManager.GetText(Texts.WorldBeforeFirst), LoginDataModule.PlaceOf(rule.RequiredLevel), rule.RequiredPercent + "%"),
            LanguageManager.GetText(Texts.Play), LanguageManager.GetText(Texts.NotNow),
            () => FocusWorldMapOnLevel(rule.RequiredLevel), null, showClose: false, tall: false);
}
