namespace Fivelane.Game;

// What the player has left to play with.
public sealed partial class ResultView
{
    static PlayPackageDataModule Package => Modules.Get<PlayPackageDataModule>();

    protected override LocalMessageType[] Events =>
    [
        LocalMessageType.CC_LIVE_PERVIDEO, LocalMessageType.CC_LIVE_PERRECHARGE, LocalMessageType.CC_LIVE_PURCHASE,
        LocalMessageType.CC_RESULT_WELFARE, LocalMessageType.CC_CLOSE_RESULT_BY_PHYSICALRETURN, LocalMessageType.CC_PROP_REFRESH,
        LocalMessageType.CC_EXPERIENED_LEVEL_END, LocalMessageType.CC_HEALTH_CHANGE, LocalMessageType.CC_CLOSE_VIEW,
        LocalMessageType.CC_CHANGE_TIME_FORWARD, LocalMessageType.CC_ON_GAMEPLAY_START, LocalMessageType.CC_RECEIVE_GIFT,
    ];

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_ON_GAMEPLAY_START) isBooked = false;
        else if (e.Id == LocalMessageType.CC_EXPERIENED_LEVEL_END) ShowOverTrial();
        else if (e.Id == LocalMessageType.CC_LIVE_PERRECHARGE) ComeBackWithBalls();
        else if (IsOpen) HandleWhileOpen(e);
    }

    void HandleWhileOpen(UiEvent e)
    {
        switch (e.Id)
        {
            case LocalMessageType.CC_PROP_REFRESH when ui.btn_video_free.ActiveSelf && LivesManager.HasALife: // balls may come from anywhere
            case LocalMessageType.CC_LIVE_PERVIDEO or LocalMessageType.CC_RESULT_WELFARE or LocalMessageType.CC_LIVE_PURCHASE:
                StopWelfare();
                BuildOfferList();
                ShowCrowns();
                ShowProgress();
                ShowStock();
                RefreshBottomButtons();
                break;
            case LocalMessageType.CC_CLOSE_RESULT_BY_PHYSICALRETURN: ui.StopSlide(); break;
            case LocalMessageType.CC_PROP_REFRESH or LocalMessageType.CC_HEALTH_CHANGE or LocalMessageType.CC_CHANGE_TIME_FORWARD: ShowStock(); break;
            case LocalMessageType.CC_RECEIVE_GIFT: HideCollectFragment(); break;
            case LocalMessageType.CC_CLOSE_VIEW when e.Payload is ViewNames.StarcallerSaleViewModule or ViewNames.FragPopUpViewModule:
                BuildOfferList();
                break;
            case LocalMessageType.CC_CLOSE_VIEW when e.Payload is ViewNames.TicketsUseUpViewModule && UnlockDataModule.IsOwned(CurrentWorld.Num):
                BuildOfferList();
                ShowTrials();
                ShowCollectFragment();
                break;
            case LocalMessageType.CC_CLOSE_VIEW
                when e.Payload is ViewNames.LevelInformationFlowViewModule
                || e.Payload is ViewNames.ReceiveUnlockLevelFragViewModule && !Views.IsOpen(ViewNames.LevelInformationFlowViewModule):
                BuildOfferList(); // pieces were found, or spent
                ShowCrowns(); // now the player sees them
                ShowProgress();
                break;
        }
    }

    /// <summary>Balls, or what stands in their place: hearts in the tower, trials of a locked world, a day without limits.</summary>
    void ShowStock()
    {
        bool unlimited = !InTower && !PlayerProfiler.HavePurchasedPermanentPremium && Package.IsActive();
        ui.container_health.SetActive(InTower);
        ui.health_num.Write($"{PropUtil.health}/{ClimbingTowerDataModule.FullHealth}");
        ShowTrials();
        ui.label_remain_balls.Object.SetActive(!InTower && PlayerProfiler.HaveNotPurchasedPremium);
        ui.label_remain_balls.Say(BallsLeft, LivesManager.LivesLeft);
        ui.container_unlimited_ball_time.SetActive(unlimited);
        if (unlimited && Package.BoughtAt is { } start) TweenTime.Run(ui.unlimited_ball_time.Object, start, PlayPackageDataModule.Length, ShowStock);
    }

    static void StopWelfare()
    {
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_POP_RESULT_WELFARE);
        Data.welfarePending = false;
    }
}
