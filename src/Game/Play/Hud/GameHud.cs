namespace Fivelane.Game;

/// <summary>Leads what is shown over a run. It stands behind the screens: they hear of it by events, and call it.</summary>
public sealed partial class GameHud
{
    static HudState state;

    /// <summary>The run that is just over has mastered its world.</summary>
    public static bool worldJustCompleted { get; private set; }

    /// <summary>A run is set up, or left for the menu.</summary>
    public static void HideHud() => state = HudState.Gameplay;

    /// <summary>The run goes on after a pause.</summary>
    public static void HidePause() => state = HudState.Gameplay;

    /// <summary>The ball has died, or its world is mastered.</summary>
    public static void OnGameplayEnd() => state = HudState.GameplayEnded;

    /// <summary>Shows or hides what lies over a rolling ball.</summary>
    public static void ActiveMainUI(bool show)
    {
        if (show) RunHud.Instance?.Show();
        else RunHud.Instance?.Hide();
    }

    public static void OnGameplayStart()
    {
        Views.Close(ViewNames.PromptViewModule);
        (state, worldJustCompleted) = (HudState.Gameplay, false);
        DisplayProgress(0, 0);
        RunHud.Instance?.ForgetFinds();
        EventCenter.Send(LocalMessageType.CC_ON_GAMEPLAY_START);
    }

    public static void DisplayProgress(int percentage, float fraction) => RunHud.Instance?.ShowProgress(percentage);

    // How many of each the run has found by now; the newest flies in from the ball.
    public static void DisplayCrowns(int count) => RunHud.Instance?.ShowFind(0, count);
    public static void DisplayBalls(int count) => RunHud.Instance?.ShowFind(1, count);
    public static void DisplayShields(int count) => RunHud.Instance?.ShowFind(2, count);

    /// <summary>Halts the run when its button is under the press.</summary>
    public static void CheckButtons()
    {
        if (RunHud.Instance is not { } hud || !ButtonUtils.ButtonWasHit(hud.Buttons, out var id) || id != ButtonId.Pause || !hud.Pause.IsReleased)
            return;
        hud.Pause.SetPressed(true);
        EventCenter.Send(LocalMessageType.CC_VIEWMODULE_GAMEPAUSE, true);
    }

    public static void UpdateHud()
    {
        if (state == HudState.GameplayUnpausing) CountIn();
        else if (state == HudState.GetLivesShown && SeesClock) livesClock?.UpdateClock();
        else if (state == HudState.TutorialShown) WaitForTutorialButton();
    }

    /// <summary>The player has seen how the run ended; now its result follows.</summary>
    public static void ShowHud() => ShowGameOver(hasResult: true);

    /// <summary>Tells a new player how to begin; the first press takes it away.</summary>
    public static void ShowPrompt()
    {
        state = HudState.Prompt;
        Views.Open(ViewNames.PromptViewModule);
    }

    static void ShowGameOver(bool hasResult)
    {
        worldJustCompleted = hasResult && WorldProgressStore.GetLastProgress() > 99;
        ActiveMainUI(false);
        Views.SetUiActive(true);
        Views.CloseAll();
        state = HudState.GameOverShown;
    }
}
