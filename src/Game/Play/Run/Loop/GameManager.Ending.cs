namespace Fivelane.Game;

// The first press, the pause, and the ways out of a run.
public sealed partial class GameManager
{
    /// <summary>The next run is recorded as a video.</summary>
    public static bool IsRecording { get; private set; }
    public static void SetRecording(bool on) => IsRecording = on;

    /// <summary>A finished world has led on into the next one before.</summary>
    const string RolledOnKey = "ROLLED_ON";

    /// <summary>Until the ball starts without a press; null when it waits for one.</summary>
    static float? secondsToStart;

    /// <summary>
    /// The next run needs no press: the player has just seen how the way leads on into it. Only the first time it waits, since nobody expects that,
    /// and as long as he is told how to start.
    /// </summary>
    public static void StartNextByItself()
    {
        if (PrefsGate.GetInt(RolledOnKey) == 1 && PlayerProfiler.KnowsHowToStart) secondsToStart = 1;
        PrefsGate.SetInt(RolledOnKey, 1);
    }

    /// <summary>The ball rolls once the player has looked around, unless something else has his attention.</summary>
    void StartByItself()
    {
        if (GameStarted || secondsToStart is null || !GameInput.m_isListen) return; // screens may still come
        if (PausedStart || !SeesPath || !App.HasFocus || GameInput.IsScreenInTheWay() || IsChoosingHero) secondsToStart = null;
        else if ((secondsToStart -= Time.Delta) <= 0) StartGameplay();
    }

    /// <summary>Nothing lies over the run's own page: neither a question, nor the cover for whoever is leaving.</summary>
    static bool SeesPath => Views.IsInFront(ViewNames.MainViewModule);

    static bool IsChoosingHero => Views.GetView<GameHudView>(ViewNames.MainViewModule) is { ballPanelOpen: true };

    /// <summary>The first press: the ball rolls.</summary>
    void StartGameplay()
    {
        secondsToStart = null;
        if (Stats is { } stats && !stats.IsWorldOver(WorldNum)) stats.SetGamesByWorld(WorldNum, stats.GetGamesByWorld(WorldNum) + 1);
        theBall!.StartRolling();
        CameraControl.StartCamera();
        AudioStageLoader.BeginRecording();
        GameHud.OnGameplayStart();
        PlayerProfiler.OnGameplayStart();
        if (portalAnim != null)
        {
            portalAnim!.Deactivate();
            if (PropsShield.IsUseingShield) theBall.ShowShield();
        }
        if (IsRecording)
        {
            VideoSharingManager.StartRecording();
            PlayerProfiler.OnRecordingStart();
        }
        StartMusic();
        PlayTime = 0;
        GameStarted = true;
        if (PortalStart)
        {
            theBall.Jump(null, true);
            ParticleManager.Detonate(GeoType.PortalStart);
        }
        ResumeFromRecord();
    }

    static void StartMusic()
    {
        var music = MusicPlayer.mInstance;
        music.setVolume(GameMusicVolume);
        if (UserSettings.IsMusicOn)
            music.PlayScencGameMusic(WorldNum, LevelDesigner.StartOffset is > 0 and var row ? LevelDesigner.TimeOf(row) : null);
    }

    /// <summary>The player turned to something else.</summary>
    public static void TryPauseGame()
    {
        if (GameStarted && !GameOver) EventCenter.Send(LocalMessageType.CC_VIEWMODULE_GAMEPAUSE, true);
    }

    public static void PauseGame()
    {
        GamePaused = true;
        TileAnimator.AnimationPause(true);
        theBall.OrNull()?.m_ballBase?.OnPause();
    }

    public static void UnpauseGame()
    {
        GamePaused = false;
        TileAnimator.AnimationPause(false);
        GameHud.HidePause();
        MusicPlayer.mInstance.Unpause();
        theBall.OrNull()?.m_ballBase?.OnUnpause();
        if (VideoSharingManager.IsRecordingPaused) VideoSharingManager.ResumeRecording();
    }

    /// <summary>Asks for a new start of the same world with the next frame.</summary>
    public static void SetEndGame(bool end) => endRequested = end;

    /// <summary>Starts the same world again, or the next one.</summary>
    public static void EndGame(bool nextWorld) => EndGame(nextWorld ? GetNextWorldNum() : null);

    /// <summary>Starts a world.</summary>
    public static void EndGame(int worldNum) => EndGame((int?)worldNum);

    static void EndGame(int? nextWorld)
    {
        // Another world has other pieces, which only a new scene brings.
        bool reload = nextWorld is { } next && (next != WorldNum || !PausedStart);
        PutAway();
        CurrentWorld.Num = nextWorld ?? CurrentWorld.Num;
        Restart(reload);
    }

    /// <summary>Leaves the menu for the chosen world.</summary>
    public static void EnterRun() => Switcher?.SwitchToSceneMain();

    /// <summary>Leaves for the menu.</summary>
    public static void ExitGame()
    {
        secondsToStart = null;
        PutAway();
        ClimbingTowerDataModule.InTowerMode = false; // no sooner: what a climb has brought is kept as such
        TileBoard.mOutTileDanger.Clear();
        runActive = false;
        Switcher?.SwitchToSceneMenu();
    }

    static SceneSwitcher? Switcher => Scene.Find("SceneSwitcher")?.GetComponent<SceneSwitcher>();

    /// <summary>The player leaves, begins anew or closes the window while the ball rolls.</summary>
    static void KeepBrokenRun()
    {
        if (runActive && IsPlaying) FinishManager.KeepRun(isBrokenOff: true);
    }

    static void PutAway()
    {
        KeepBrokenRun();
        clearWorldPending = true;
        TileAnimator.Clear();
        CameraControl.Clear();
        BufferManager.Reclaim(false);
    }

    static void Restart(bool reload)
    {
        TileBoard.mOutTileDanger.Clear();
        debugBallKilled = false;
        ServerConfigs.Refresh();
        runActive = false;
        restartInScene = !reload;
        if (!reload) thisScript!.SetUpRun();
        else
        {
            Log.Message("GMMN: DBEUG: Resetting using Restart method");
            Switcher?.ReLoadSceneMain();
        }
    }
}
