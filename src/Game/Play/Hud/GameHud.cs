namespace Fivelane.Game;

/// <summary>The places of the scene that the HUD hangs its parts on.</summary>
public enum HudElement { ScoreText = 5, PauseButton = 39, InGameAchieve = 54 }

/// <summary>What the HUD is about; decides what it does in a frame.</summary>
public enum HudState { Prompt, Gameplay, GameplayUnpausing, GameplayEnded, GameOverShown, GetLivesAppearing, GetLivesShown, GetLivesDisappearing, TutorialShown }

/// <summary>How the last run ended.</summary>
public enum HudEndKind { Normal, Complete, OutOfLives }

/// <summary>Leads what is shown over a run. It stands behind the screens: they hear of it by events, and call it.</summary>
public sealed partial class GameHud
{
    /// <summary>Icons that fly in when a reward is taken: 0 crown, 1 ball, 2 shield.</summary>
    public static readonly Dictionary<int, SceneObject> MoveIcons = [];

    static HudState state;

    /// <summary>How the last run ended.</summary>
    public static HudEndKind endKind { get; private set; }

    /// <summary>The last run has a result; otherwise the player only has no balls for the next.</summary>
    public static bool fullsetupReslut { get; private set; } = true;

    /// <summary>The last run mastered its world.</summary>
    public static bool worldJustCompleted { get; private set; }

    public static void Initialize(Dictionary<HudElement, Transform?> transforms, Ball ball)
    {
        state = HudState.Gameplay;
        ScoreManager.Initialize();
        if (RunHud.Instance is not { } hud) return;
        for (int i = 0; i < hud.Flights.Length; i++) MoveIcons[i] = hud.Flights[i].Object;
    }

    /// <summary>A run is set up anew in the same scene.</summary>
    public static void HideHud() => state = HudState.Gameplay;

    /// <summary>Shows or hides what lies over a rolling ball.</summary>
    public static void ActiveMainUI(bool show)
    {
        if (show) RunHud.Instance?.Show();
        else RunHud.Instance?.Hide();
    }

    public static void OnGameplayStart()
    {
        Singleton<ViewManager>.Instance.Close(ViewNames.PromptViewModule);
        state = HudState.Gameplay;
        DisplayProgress(0, 0);
        RunHud.Instance?.ForgetFinds();
        Singleton<EventCenter>.Instance.Dispatch(LocalMessageType.CC_ON_GAMEPLAY_START);
    }

    public static void OnGameplayEnd() => state = HudState.GameplayEnded;
    public static void HidePause() => state = HudState.Gameplay;

    public static void DisplayProgress(int percentage, float fraction) => RunHud.Instance?.ShowProgress(percentage);

    // How many of each the run has found by now; the newest flies in from the ball.
    public static void DisplayCrowns(int count) => RunHud.Instance?.ShowFind(0, count);
    public static void DisplayBalls(int count) => RunHud.Instance?.ShowFind(1, count);
    public static void DisplayShields(int count) => RunHud.Instance?.ShowFind(2, count);

    /// <summary>Halts the run when its button is under the press. Always answers false: no press ends a run.</summary>
    public static bool CheckButtons(out ButtonId id)
    {
        id = ButtonId.Null;
        if (RunHud.Instance is not { } hud || !ButtonUtils.ButtonWasHit(hud.Buttons, out id)) return false;
        if (id != ButtonId.Pause || !hud.Pause.IsReleased) return false;
        hud.Pause.SetPressed(true);
        Singleton<EventCenter>.Instance.Dispatch(LocalMessageType.CC_VIEWMODULE_GAMEPAUSE, true);
        return false;
    }

    public static void UpdateHud()
    {
        if (state == HudState.GameplayUnpausing) CountIn();
        else if (state is HudState.GetLivesAppearing or HudState.GetLivesShown) livesClock?.UpdateClock();
        else if (state == HudState.TutorialShown) WaitForTutorialButton();
    }

    /// <summary>The player has seen how the run ended; now its result follows.</summary>
    public static void ShowHud() => ShowGameOver(hasResult: true);

    /// <summary>Tells a new player how to begin; the first press takes it away.</summary>
    public static void ShowPrompt()
    {
        state = HudState.Prompt;
        Singleton<ViewManager>.Instance.Open(ViewNames.PromptViewModule);
    }

    /// <summary>The lives that gems have earned in this run. Nothing shows them.</summary>
    public static void SetSaves(int whole, float exact) { }

    static void ShowGameOver(bool hasResult)
    {
        fullsetupReslut = hasResult;
        worldJustCompleted = hasResult && WorldProgressStore.GetLastProgress() > 99;
        endKind = worldJustCompleted ? HudEndKind.Complete : LivesManager.OutOfLives ? HudEndKind.OutOfLives : HudEndKind.Normal;
        ActiveMainUI(false);
        var views = Singleton<ViewManager>.Instance;
        views.SetUiActive(true);
        views.CloseAll();
        state = HudState.GameOverShown;
    }
}
