namespace Fivelane.Game;

// The screens that open over the start of a run, a moment after it was set up.
public sealed partial class GameManager
{
    const float ScreensDelay = 0.1f;

    /// <summary>A screen to open over the start of a run, for whoever works on it.</summary>
    public static string? AskedScreen { get; set; }

    /// <summary>The waiting ball has words with it: always in the first world, in others until the player knows how to begin.</summary>
    public static bool NeedsPrompt => PromptStart || !PlayerProfiler.KnowsHowToStart;

    SceneTask? screensTask;

    /// <summary>Screens that the run before still waited for are not opened any more.</summary>
    void OpenScreensSoon(Action open)
    {
        screensTask?.Stop();
        screensTask = StartTask(OpenLater());

        IEnumerator<Wait> OpenLater()
        {
            yield return Wait.Seconds(ScreensDelay);
            open();
        }
    }

    static void OpenRunScreens()
    {
        bool outOfLives = WelcomePlayer();
        if (!outOfLives)
        {
            Views.Open(ViewNames.MainViewModule);
            var gift = Modules.Find<StartWelfareDataModule>();
            if (gift is { ShouldOpen: true }) Views.Open(ViewNames.StartWelfareViewModule);
            else if (gift is { IsDue: true }) gift.PostponeBy(1);
        }
        if (!PausedStart && NeedsPrompt) GameHud.ShowPrompt();
        if (!outOfLives && !ClimbingTowerDataModule.InTowerMode && Fragments is { openSource: RoleFragOpenSource.OutOfTest })
            Views.Open(ViewNames.RoleFragCollectViewModule);
        if (secondsToStart is null) showTutorial(); // who has just finished a world is rolling on into the next one
        ClimbingTowerDataModule.ShowFloorToastOnce();
        ResolveScreenConflicts();
        if (AskedScreen is { } asked) Views.Open(asked);
    }

    /// <summary>After a revive: no offers, only what the run needs. Explaining the game would end the run, so that waits for the next one.</summary>
    static void OpenRunScreensAfterRestore()
    {
        if (!WelcomePlayer())
        {
            Views.Open(ViewNames.MainViewModule);
            Views.GetView<GameHudView>(ViewNames.MainViewModule)?.SetStartControlsVisible(false);
        }
        if (!PausedStart && PromptStart) GameHud.ShowPrompt();
    }

    /// <summary>Lets the player in; true when there is no life to play with.</summary>
    static bool WelcomePlayer()
    {
        GameInput.m_isListen = true;
        backKeyEnabled = true;
        bool outOfLives = LivesManager.OutOfLives && !ClimbingTowerDataModule.InTowerMode; // the tower has a health of its own
        if (outOfLives)
        {
            GameHud.ShowGetLives();
            Views.Open(ViewNames.ResultCountDownViewModule);
            PausedStart = true;
        }
        if (!UserStatsDataModule.HasEntered(WorldNum))
        {
            UserStatsDataModule.SetEntered(WorldNum);
            PrefsGate.Save();
        }
        return outOfLives;
    }

    /// <summary>Explains the game to somebody who has played a few times without being told.</summary>
    public static void showTutorial()
    {
        int number = PlayerProfiler.GetTutorialNumber();
        if (LivesManager.OutOfLives || number > 0) return;
        if (number < 0)
        {
            EngineLog.Error($"GameManager: Error: Attempt to show tutorials number {number + 1}, which is not yet setup");
            return;
        }
        if (PlayerProfiler.GetGameNumber() < GamesBeforeFirstTutorial || WorldProgressStore.GetBestProgress(FirstWorld - 1) == 100) return;
        PlayerProfiler.OnTutorial();
        Log.Message("--------------> show Tutorial view Module!!!");
        GameHud.ShowTutorial();
        PausedStart = true;
    }

    /// <summary>Two screens must not ask for attention at once.</summary>
    static void ResolveScreenConflicts()
    {
        if (Views.IsOpen(ViewNames.StartWelfareViewModule)) Views.Close(ViewNames.PromptViewModule);
        if (!Views.IsOpen(ViewNames.TutorialViewModule) || !Views.IsOpen(ViewNames.RoleFragCollectViewModule)) return;
        Views.Close(ViewNames.RoleFragCollectViewModule);
        if (Fragments is { } fragments) fragments.openSource = RoleFragOpenSource.MainUI;
    }

    static RoleFragCollectDataModule? Fragments =>
        Modules.Find<RoleFragCollectDataModule>();
}
