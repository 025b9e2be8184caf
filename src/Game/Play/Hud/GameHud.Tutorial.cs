namespace Fivelane.Game;

// The game explains itself; the way on appears when there was time to read.
public sealed partial class GameHud
{
    const float ReadingSeconds = 1.5f;

    static float tutorialDelay;

    public static void ShowTutorial()
    {
        Views.Open(ViewNames.TutorialViewModule);
        (state, tutorialDelay) = (HudState.TutorialShown, ReadingSeconds);
    }

    static void WaitForTutorialButton()
    {
        if (tutorialDelay <= 0) return;
        tutorialDelay -= Time.Delta;
        if (tutorialDelay <= 0) EventCenter.Send(LocalMessageType.CC_TUORIAL_BUTTON_SHOW);
    }
}
