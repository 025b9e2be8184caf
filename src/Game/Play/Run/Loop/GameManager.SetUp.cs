namespace Fivelane.Game;

// Builds a run: one fixed sequence, since each step relies on those before it.
public sealed partial class GameManager
{
    /// <summary>Done once for the whole process.</summary>
    static bool setUpOnce, frameRateSet;

    /// <summary>The path has been laid at least once; the portal may move.</summary>
    static bool boardReady;

    /// <summary>
    /// Sets the chosen world up; the ball then waits for its press. With a point to come back to, the run goes on from there and keeps what it had.
    /// </summary>
    void SetUpRun(RunPoint? back = null)
    {
        try { BuildRun(back); }
        catch (Exception e) when (Switcher is { } switcher)
        {
            runActive = false;
            clearWorldPending = true;
            switcher.GiveUp(e);
        }
    }

    void BuildRun(RunPoint? back)
    {
        if (back is null) StartMarks();
        else KeepMarks();
        m_archivingCushion!.Refresh();
        CollectObjectLoader.Instance.Load(WorldNum, isNewRun: back is null);
        EventCenter.Send(back is null ? LocalMessageType.CC_ENTER_LEVEL : LocalMessageType.CC_SET_REVIVEONCE);
        trialEnd = FindTrialEnd();
        ServerConfigs.Refresh();
        PreStart();

        int firstRow = back is { } from ? Math.Max(0, from.Row - RowsBehindRestore) : 0;
        LoadLevel(checkpoint: back is not null, firstRow);
        GameStarted = false;
        if (back is null) m_CrownRandom.Initialise();
        m_CrownRandom.ResetForRun();
        TryClearWorld();
        Ball.ResetStoredPosition();
        SetUpProcess();

        if (DebugWorldNum is { } debugWorld) CurrentWorld.Num = debugWorld;
        PromptStart = back is not null || WorldNum == FirstWorld;
        PortalStart = !PromptStart;
        LevelDesigner.Reset();
        LevelLoader.Reset();
        int theme = back is { Theme: var entry }
            ? LevelDesigner.GetThemeNumberByWorldNumberAddIndex(WorldNum, entry) : LevelDesigner.GetStartingThemeNumberFor(WorldNum);
        if (back is not null) LevelDesigner.CurrentWorldTheme.currentEntry = LevelDesigner.CurrentWorldTheme.generatingEntry = back.Value.Theme;
        PaintWorld(theme);
        BufferManager.Initialize();

        var place = back?.Place ?? new Vector3(PathCentre, LevelLoader.DebugStart is null ? StartingRowOffset : 0, 0);
        bool isUpstairs = back is { Floor: EFloor.Two };
        if (back is null) BallDataModule.ChooseRunRole(WorldNum);
        TakeBall(place.X, place.Y, isUpstairs ? Ball.SecondHeight : 0);
        // Before the path: a short world may have its end, and so its finish line, among the first rows.
        FinishManager.Initialize(PathCentre);
        TileBoard.Reset(firstRow);
        boardReady = true;
        // The path ahead may have been asked for its speed beyond the acceleration; from then on nobody sets the ball's.
        if (back is not null) theBall!.SetVelocity(LevelDesigner.GetVelocity(back.Value.Row));
        if (PortalStart) PlacePortal(false, place.Y); // the ball lies in it
        SetUpPlayer();
        if (isUpstairs) CameraControl.SetFloorHeight(Ball.SecondFloorCamera);
        MidgroundManager.Initialize(theme - 1, back is null ? 0 : place.Y - StartingRowOffset);
        if (back is { } record)
        {
            FinishManager.StartingDistance = LevelDesigner.WorldLength;
            ShowRecord(record);
        }
        ResetRunState();
        if (back is { } point) GoOnFrom(point);
        OpenScreensSoon(back is null ? OpenRunScreens : OpenRunScreensAfterRestore);
    }

    /// <summary>Checkpoints and walls of a run that begins.</summary>
    static void StartMarks()
    {
        ArchivingInSituData.ClearStates();
        archivingType = EArchivingType.None;
        m_Archiving_Time = 0;
        m_archivingController = new ArchivingController(WorldNum);
        if (!ClimbingTowerDataModule.InTowerMode) m_archivingController.CreateArchivingObjects();
        m_isArchiving = false;
        CreateWalls();
    }

    /// <summary>Same world, same run: everything that is drawn by lot follows from the seed.</summary>
    public static void PreStart()
    {
        (DebugWorldNum, LevelLoader.DebugStart, LevelLoader.DebugSegmentType, LevelLoader.DebugSegmentNum) = (null, null, null, null);
        RandomUtils.SetSeed(RandomUtils.DefaultSeed);
    }

    public static void SetTargetFrameRate()
    {
        if (frameRateSet) return;
        frameRateSet = true;
        Screen.VerticalSync = 1;
    }

    /// <summary>Takes away what the last run left standing.</summary>
    public static void TryClearWorld()
    {
        if (!clearWorldPending) return;
        MidgroundManager.TryClear();
        FinishManager.Clear();
        TileAnimator.Clear();
        BufferManager.Reclaim(true);
        clearWorldPending = false;
        ReturnBall();
        ReturnPortal();
    }

    /// <summary>The world that explains itself.</summary>
    internal static int FirstWorld => Singleton<TableRegistry>.Instance.GetLevelAttributeTable().GetById(1)?.LevelNumber ?? 1;

    static void LoadLevel(bool checkpoint, int blankRows)
    {
        LevelLoader.ReadLevelBuckets(checkpoint, blankRows);
        LevelLoader.LoadLevelBuckets(checkpoint, blankRows);
    }

    void SetUpProcess()
    {
        if (!setUpOnce)
        {
            setUpOnce = true;
            SetTargetFrameRate();
            if (jumpSound != null) GameSounds.Sounds[AudioName.Jump] = jumpSound;
            if (fragileSound != null) GameSounds.Sounds[AudioName.Fragile] = fragileSound;
        }
        thisScript = this;
    }

    static void PaintWorld(int theme)
    {
        MaterialManager.Initialize(theme);
        MaterialManager.PrepareTextures(WorldNum);
        Graphics.PrepareSurfaces();
        SwitchPostEffects();
    }

    static void TakeBall(float x, float y, float height)
    {
        WorldCenter = PathCentre;
        var geo = BufferManager.GetGeo(ballKey)!;
        geo.SetParent(null); // far from the pools' corner its place is exact
        Ball.Present = geo.GetComponent<Ball>();
        theBall!.Initialize(x, y, height);
        ballHeld = true;
        lastRowNum = BallRowNum;
    }

    /// <summary>Steering, screens and camera for the ball that waits.</summary>
    void SetUpPlayer()
    {
        GameInput.Initialize();
        GameInput.m_isListen = false;
        if (!restartInScene) ScoreManager.Initialize();
        GameHud.HideHud();
        GameHud.ActiveMainUI(false);
        CameraControl.Initialize(PortalStart);
        ParticleManager.Initialize(theBall!.Transform);
        VideoSharingManager.Initialize();
        OpenOrCloseBallFlyTx(true);
        BallFlyTxAlpha(0);
    }

    static void ResetRunState()
    {
        PlayTime = gameOverTimer = 0;
        Finds = default;
        GameOver = GamePaused = PausedStart = false;
        endRequested = resultShown = restartInScene = backKeyEnabled = false;
        archivingInSituBeforePress = archivingPointBeforePress = false;
        LevelDesigner.StartOffset = LevelLoader.DebugStart is { } row ? row - LevelLoader.ChosenSegmentStart : 0;
        InGameSmoothDeltaTime.Reset();
        runActive = true;
    }
}
