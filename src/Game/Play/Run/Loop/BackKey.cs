namespace Fivelane.Game;

/// <summary>What the back key does during a run, and with its result, once no other screen lies over them. One press does one thing.</summary>
static class BackKey
{
    /// <summary>Seconds before which nobody can have seen what the last press has led to.</summary>
    const double Moment = 0.35;

    static double lastPress = double.MinValue;

    /// <summary>The key went down. A hasty second press never leaves the run: it can't be taken up again.</summary>
    /// <param name="leaves">
    /// The key leaves a halted run and a result. Escape goes on with the one, and repeats the other; all else they do alike.
    /// </param>
    public static void HandleBackKey(bool leaves)
    {
        bool mayLeave = Time.Real - lastPress >= Moment;
        lastPress = Time.Real;
        if (Views.GoBack()) return;
        if (GameManager.WaitsOnTheWay) GameManager.HaltRestoredBall();
        else if (GameManager.IsPlaying && !LevelInformationDataModule.trialEnded) PauseOrLeave(leaves, mayLeave);
        else if (!GameManager.IsWaitingForResult && mayLeave) LeaveResult(leaves);
    }

    static void PauseOrLeave(bool leaves, bool mayLeave)
    {
        if (!GameManager.GamePaused) EventCenter.Send(LocalMessageType.CC_VIEWMODULE_GAMEPAUSE, true);
        else if (GameHud.isCountdown || !mayLeave) return;
        else if (leaves || !Views.AskRunPage()) EventCenter.Send(LocalMessageType.CC_GAME_ESC);
    }

    static void LeaveResult(bool leaves)
    {
        if (!leaves && Views.AskRunPage()) return;
        Log.Message("----->end game esc!!");
        if (ResultDataModule.ClosesByBackKey) EventCenter.Send(LocalMessageType.CC_CLOSE_RESULT_BY_PHYSICALRETURN);
        EventCenter.Send(LocalMessageType.CC_GAME_ESC);
    }
}
