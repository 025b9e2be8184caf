namespace Fivelane.Game;

/// <summary>What the back key does during a run: the first open screen of a fixed order decides, and one press does one thing.</summary>
static class BackKey
{
    /// <summary>Screens by rank. Without an action the key closes the screen.</summary>
    static readonly (string Screen, Action? Act)[] always =
    [
        (ViewNames.VideoViewModule, null),
        (ViewNames.WorldAdvertViewModule, null),
        (ViewNames.PurchaseViewModule, () => AskScreen(ViewNames.PurchaseViewModule)),
        (ViewNames.TopViewModule, () => AskScreen(ViewNames.TopViewModule)),
        (ViewNames.ProcessingViewModule, () => AskScreen(ViewNames.ProcessingViewModule)),
        (ViewNames.DialogChoiceCountryViewModule, null),
        (ViewNames.DialogChangeNameViewModule, null),
        (ViewNames.SingleLeaderboardViewModule, null),
        (ViewNames.LeaderboardViewModule, null),
        (ViewNames.FirstCollectFragUI, null),
        (ViewNames.RoleFragCollectViewModule, null),
        (ViewNames.ShoppingViewModule, null),
        (ViewNames.ClimbTowerViewModule, null),
        (ViewNames.PlayPackageViewModule, () => EventCenter.Send(LocalMessageType.CC_OPEN_RETAIN_VIEW, RetainType.PlayPackage)),
        (ViewNames.ArchivingPopViewModule, BackToCheckpointOffer),
        (ViewNames.PurchaseSuperHeartViewModule, () => AskScreen(ViewNames.PurchaseSuperHeartViewModule)),
        (ViewNames.DialogYesViewModule, () => AskScreen(ViewNames.DialogYesViewModule)),
        (ViewNames.DialogViewModule, null),
        (ViewNames.BuyDiamondViewModule, null),
        (ViewNames.BuyDiamondSuccessViewModule, null),
        (ViewNames.InSituResurrectionViewModule, () => AskScreen(ViewNames.InSituResurrectionViewModule)),
        (ViewNames.ArchivePointResurrectionViewModule, () => AskScreen(ViewNames.ArchivePointResurrectionViewModule)),
        (ViewNames.ReceiveCollectionRewardViewModule, null),
        (ViewNames.PresentGiftViewModule, null),
        (ViewNames.ShareViewModule, Ignore),
        (ViewNames.ResultLevelViewModule, Ignore),
        (ViewNames.StartWelfareViewModule, null),
    ];

    static readonly (string Screen, Action? Act)[] outsidePlay =
    [
        (ViewNames.ExperienceRuleViewModule, null),
        (ViewNames.StarcallerSaleViewModule, null),
        (ViewNames.FillHealthViewModule, null),
        (ViewNames.FragPopUpViewModule, null),
        (ViewNames.SpringSaleViewModule, null),
        (ViewNames.RedeemPresentViewModule, null),
        (ViewNames.LevelRewardViewModule, null),
        (ViewNames.RoleFragCollectViewModule, null),
        (ViewNames.PurchaseInfiniteBallViewModule, null),
        (ViewNames.TicketsUseUpViewModule, Ignore),
        (ViewNames.ReceiveUnlockLevelFragViewModule, () => AskScreen(ViewNames.ReceiveUnlockLevelFragViewModule)),
        (ViewNames.LevelInformationFlowViewModule, null),
        (ViewNames.ClimbingTowerViewModule, () => AskScreen(ViewNames.ClimbingTowerViewModule)),
    ];

    /// <summary>Seconds before which nobody can have seen what the last press has led to.</summary>
    const double Moment = 0.35;

    static double lastPress = double.MinValue;

    static ViewManager Views => Singleton<ViewManager>.Instance;

    /// <summary>The key went down. A hasty second press never leaves the run: it can't be taken up again.</summary>
    /// <param name="leaves">The key leaves a halted run and a result. Escape goes on with the one, and repeats the other; all else they do alike.</param>
    public static void HandleBackKey(bool leaves)
    {
        bool mayLeave = Time.Real - lastPress >= Moment;
        lastPress = Time.Real;
        if (Views.ActOnFirstOpen(always)) return;
        if (GameManager.IsPlaying && !LevelInformationDataModule.trialEnded) PauseOrLeave(leaves, mayLeave);
        else if (!GameManager.IsWaitingForResult && !Views.ActOnFirstOpen(outsidePlay) && mayLeave) LeaveResult(leaves);
    }

    static void Ignore() { }

    static void AskScreen(string screen) => Views.GetView<IBackKeyScreen>(screen)?.OnBackKey();

    static void PauseOrLeave(bool leaves, bool mayLeave)
    {
        if (!GameManager.GamePaused) EventCenter.Send(LocalMessageType.CC_VIEWMODULE_GAMEPAUSE, true);
        else if (GameHud.isCountdown || !mayLeave) return;
        else if (leaves) EventCenter.Send(LocalMessageType.CC_GAME_ESC);
        else AskScreen(ViewNames.MainViewModule);
    }

    static void LeaveResult(bool leaves)
    {
        if (!leaves && Views.IsInFront(ViewNames.ResultNormalViewModule))
        {
            AskScreen(ViewNames.ResultNormalViewModule);
            return;
        }
        Log.Message("----->end game esc!!");
        if (ResultDataModule.ClosesByBackKey) EventCenter.Send(LocalMessageType.CC_CLOSE_RESULT_BY_PHYSICALRETURN);
        EventCenter.Send(LocalMessageType.CC_GAME_ESC);
    }

    static void BackToCheckpointOffer()
    {
        Views.Close(ViewNames.ArchivingPopViewModule);
        if (!Views.IsOpen(ViewNames.ArchivePointResurrectionViewModule)) Views.Open(ViewNames.ArchivePointResurrectionViewModule);
    }
}
