namespace Fivelane.Game;

/// <summary>How the trial of a special world ended: without trials left, at the end of what may be tried, or both.</summary>
public enum TicketResult { USEUP, USEUPANDPASS, PASS }

public sealed record TicketsUseUpUI(Label label_content, VideoButton btn_try, DiamondPrice btn_unlock) : Widgets;

/// <summary>Lies over the result of a trial: a video brings more of them, diamonds open the world for good.</summary>
public sealed class TicketsUseUpViewModule() : View<TicketsUseUpUI>(ViewNames.TicketsUseUpViewModule), IBackKeyScreen
{
    /// <summary>Set by whoever opens the screen.</summary>
    public static TicketResult Result;

    public override void OnShow()
    {
        int world = CurrentWorld.Num;
        float end = LevelInformationDataModule.levelInformation.TryGetValue(world, out var special) ? special.trialProgress
            : UnlockDataModule.ExperienceEndProgress.GetValueOrDefault(world);
        if (Result == TicketResult.USEUP) ui.label_content.Say(Texts.TrialsUsedUp);
        else ui.label_content.Say(Texts.TrialEnds, (int)MathF.Round(end * 100));
        bool offersTrials = Result != TicketResult.PASS;
        ui.btn_try.Object.SetActive(offersTrials);
        if (!offersTrials) ui.btn_unlock.Transform.LocalPosition = ui.btn_unlock.Transform.LocalPosition with { X = 0 };
        ui.btn_unlock.SellWorld(world, Close);
    }

    /// <summary>It wants an answer: one of its ways out ends the run.</summary>
    public void OnBackKey() { }

    [Click("btn_try")]
    void OnClickTry() => LevelInformationDataModule.GiveBallsForTrial();

    [Reward(AD_SENCE.SCENE_TICKET_USE_UP)]
    public void OnVideoRewarded()
    {
        Close();
        Views.Close(ViewNames.ResultNormalViewModule);
        LevelInformationDataModule.trialPlaysLeft = LevelInformationDataModule.TrialsForVideo;
        GameTools.StartLevelIfReady(CurrentWorld.Num);
    }

    /// <summary>Without trials there is nothing to go back to.</summary>
    [Click("close")]
    void OnClickClose()
    {
        if (Result == TicketResult.PASS) Close();
        else EventCenter.Send(LocalMessageType.CC_GAME_ESC);
    }
}
