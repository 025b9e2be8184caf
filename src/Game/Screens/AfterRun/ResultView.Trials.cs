namespace Fivelane.Game;

// The end of a world that is still locked and may only be tried.
public sealed partial class ResultView
{
    void ShowTrials()
    {
        bool isTrial = LevelInformationDataModule.IsOnLockedSpecialLevel();
        ui.container_tickets.SetActive(isTrial);
        if (isTrial) ui.ticket_num.Write($"{LevelInformationDataModule.trialPlaysLeft}/{LevelInformationDataModule.TrialsForVideo}");
    }

    /// <summary>The run is halted behind the result.</summary>
    static void ShowOverTrial()
    {
        LevelInformationDataModule.trialEnded = true;
        FinishManager.KeepRun();
        GameInput.OnPause(true);
        Views.SetUiActive(true);
        Views.Open(ViewNames.ResultNormalViewModule);
        GameManager.PauseGame();
        MusicPlayer.mInstance.Pause();
    }

    /// <summary>Who has seen all that may be tried, or has no trials left, may open the world for good.</summary>
    static void CheckTicketResult()
    {
        if (TrialResult() is { } result) OpenTickets(result);
    }

    static void OpenTickets(TicketResult result)
    {
        TicketsUseUpViewModule.Result = result;
        Views.Open(ViewNames.TicketsUseUpViewModule);
    }

    static TicketResult? TrialResult()
    {
        if (InTower) return null;
        float progress = FinishManager.ProgressPercent;
        if (LevelInformationDataModule.TrialEnd(CurrentWorld.Num) is not { } end)
            return UnlockDataModule.TrialEnd(CurrentWorld.Num) <= progress ? TicketResult.PASS : null;
        bool hasMore = LevelInformationDataModule.HasTrialPlays();
        if (progress >= end) return hasMore ? TicketResult.PASS : TicketResult.USEUPANDPASS;
        return hasMore || LevelInformationDataModule.IsFreeVisit ? null : TicketResult.USEUP;
    }
}
