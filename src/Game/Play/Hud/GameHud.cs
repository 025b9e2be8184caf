namespace Fivelane.Game;

/// <summary>The places of the scene that the HUD hangs its parts on.</summary>
public enum HudElement { ScoreText = 5, PauseButton = 39, InGameAchieve = 54 }

/// <summary>What is shown over a run: at present how far the ball has come.</summary>
public sealed partial class GameHud
{
    /// <summary>Icons that fly in when a reward is taken: 0 crown, 1 ball, 2 shield.</summary>
    public static readonly Dictionary<int, SceneObject> MoveIcons = [];

    public static void Initialize(Dictionary<HudElement, Transform?> transforms, Ball ball)
    {
        ScoreManager.Initialize();
        PausePanel.Prepare();
    }

    public static void ActiveMainUI(bool show)
    {
        if (!show) RunHud.Instance?.Hide();
    }

    public static void OnGameplayStart()
    {
        DisplayProgress(0, 0);
        Singleton<EventCenter>.Instance.Dispatch(LocalMessageType.CC_ON_GAMEPLAY_START);
    }

    public static void DisplayProgress(int percentage, float fraction) => RunHud.Instance?.ShowProgress(percentage);

    /// <summary>Notes the button under the press; always answers false.</summary>
    public static bool CheckButtons(out int button)
    {
        button = 0;
        return false;
    }

    public static void UpdateHud() => UpdateCountdown();
    public static void HideHud() { }
    public static void ShowHud() { }
    public static void HidePause() { }
    public static void OnGameplayEnd() => ActiveMainUI(false);

    /// <summary>Explains the game. There is nothing to read yet, so the run is set up anew, as after reading.</summary>
    public static void ShowTutorial() => GameManager.SetEndGame(true);

    /// <summary>Tells a new player how to begin; the first press takes it away.</summary>
    public static void ShowPrompt() => RunHud.Instance?.ShowPrompt();

    public static void ShowMainState() { }
    public static void DisplayCrowns(int count) { }
    public static void DisplayBalls(int count) { }
    public static void DisplayShields(int count) { }
    public static void RewardForVideo(bool rewarded) { }
}
