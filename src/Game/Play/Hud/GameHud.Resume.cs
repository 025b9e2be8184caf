using System.Globalization;

namespace Fivelane.Game;

// Going on after a pause: the player gets time to find the ball again.
public sealed partial class GameHud
{
    const float ResumeSeconds = 2.75f;

    static float unpauseCountdown;

    /// <summary>The player asked to go on and is being counted in.</summary>
    public static bool isCountdown => state == HudState.GameplayUnpausing;

    /// <summary>The run waits for the player to go on with it.</summary>
    public static bool IsHalted => GameManager.GamePaused && !isCountdown && Views.IsOpen(ViewNames.MainViewModule);

    public static void Resume()
    {
        (state, unpauseCountdown) = (HudState.GameplayUnpausing, ResumeSeconds);
        TellCountdown();
    }

    /// <summary>The player turned away again before the run went on.</summary>
    public static void CancelResume()
    {
        if (isCountdown) state = HudState.Gameplay;
    }

    static void CountIn()
    {
        unpauseCountdown -= Time.Delta;
        if (unpauseCountdown > 0)
        {
            TellCountdown();
            return;
        }
        GameManager.UnpauseGame();
        EventCenter.Send(LocalMessageType.UNPAUSE_GAME);
    }

    static void TellCountdown() => EventCenter.Send(LocalMessageType.CC_MAINVIEW_DISPLAY_UNPAUSECOUNTDOWN,
        unpauseCountdown.ToString("0.0", CultureInfo.InvariantCulture));
}
