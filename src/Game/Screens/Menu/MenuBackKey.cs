namespace Fivelane.Game;

/// <summary>What the back key does in the menu: the first open screen of a fixed order decides, then the page in view.</summary>
static class MenuBackKey
{
    const float Seconds = 0.5f;

    /// <summary>Screens by rank. Without an action the key closes the screen.</summary>
    static readonly (string Screen, Action? Act)[] screens =
    [
        (ViewNames.VideoViewModule, null),
        (ViewNames.WorldAdvertViewModule, null),
        (ViewNames.PurchaseViewModule, () => Views.GetView<IBackKeyScreen>(ViewNames.PurchaseViewModule)?.OnBackKey()),
        (ViewNames.ReminderViewModule, null),
        (ViewNames.PrivacyPopUp, null),
        (ViewNames.LetterViewModule, null),
        (ViewNames.GDPRPopUp, Ignore), // it wants an answer
        (ViewNames.DebugView, null),
        (ViewNames.DialogYesViewModule, () => Views.GetView<IBackKeyScreen>(ViewNames.DialogYesViewModule)?.OnBackKey()),
        (ViewNames.DialogViewModule, null),
        (ViewNames.BuyDiamondViewModule, null),
        (ViewNames.BuyDiamondSuccessViewModule, null),
        (ViewNames.ExperienceRuleViewModule, null),
        (ViewNames.AccumulateUnlockViewModule, null),
        (ViewNames.StarcallerSaleViewModule, null),
        (ViewNames.PlayPackageViewModule, null),
        (ViewNames.SpringSaleViewModule, null),
        (ViewNames.FillHealthViewModule, null),
        (ViewNames.LocalPlumageViewModule, LeaveNewWorld),
        (ViewNames.LevelRewardViewModule, null),
        (ViewNames.ClimbingTowerViewModule, () => Views.GetView<IBackKeyScreen>(ViewNames.ClimbingTowerViewModule)?.OnBackKey()),
        (ViewNames.DownLoadViewModule, static () => Views.GetView<IBackKeyScreen>(ViewNames.DownLoadViewModule)?.OnBackKey()),
        (ViewNames.RewardLevelGuideViewModule, null),
        (ViewNames.DialogAllScreenTipsViewModule, null),
        (ViewNames.TopViewModule, static () => Views.GetView<IBackKeyScreen>(ViewNames.TopViewModule)?.OnBackKey()),
        (ViewNames.GetRoleDialogViewModule, null),
        (ViewNames.ReceiveCollectionRewardViewModule, null),
        (ViewNames.PresentGiftViewModule, null),
        (ViewNames.ProcessingViewModule, static () => Views.GetView<IBackKeyScreen>(ViewNames.ProcessingViewModule)?.OnBackKey()),
        (ViewNames.DialogChoiceCountryViewModule, null),
        (ViewNames.DialogChangeNameViewModule, null),
        (ViewNames.SingleLeaderboardViewModule, null),
        (ViewNames.LeaderboardViewModule, null),
        (ViewNames.RoleFragCollectViewModule, null),
        (ViewNames.ShoppingViewModule, LeaveShop),
        (ViewNames.UnlockViewModule, null),
        (ViewNames.RedeemViewModule, null),
        (ViewNames.ResumeProgressViewModule, null),
        (ViewNames.MoveProgressViewModule, null),
        (ViewNames.LevelInformationFlowViewModule, null),
        (ViewNames.RecommendLevelViewModule, null),
        (ViewNames.SelectLanguageViewModule, null),
        (ViewNames.SettingsViewModule, OpenHome),
    ];

    static ViewManager Views => Singleton<ViewManager>.Instance;

    /// <summary>The key went down.</summary>
    /// <param name="mayLeavePage">Otherwise only the screens over the page hear it.</param>
    public static void Press(bool mayLeavePage)
    {
        if (!Views.ActOnFirstOpen(screens) && mayLeavePage && Views.GetView<LoginViewModule>(ViewNames.LoginViewModule) is { } pages)
            LeavePage(pages);
    }

    static void LeavePage(LoginViewModule pages)
    {
        if (pages.SelectedKey > 0) pages.LeaveWorldPage(Seconds);
        else if (Views.IsOpen(ViewNames.LevelListViewModule) || Views.IsOpen(ViewNames.LevelSetViewModule)) OpenHome();
        else Downloads.Present.StopDownloadQueues();
    }

    static void Ignore() { }

    static void OpenHome() => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.ShowTab(HomeTab.Home);

    /// <summary>As a page of the home screen the shop leads back there; over another screen it only closes.</summary>
    static void LeaveShop()
    {
        if (Views.GetView<ITabPage>(ViewNames.ShoppingViewModule) is { openedAsPage: true }) OpenHome();
        else Views.Close(ViewNames.ShoppingViewModule);
    }

    static void LeaveNewWorld()
    {
        Views.Close(ViewNames.LocalPlumageViewModule);
        if (!ClimbingTowerDataModule.IsTowerComplete) Views.Open(ViewNames.ClimbingTowerViewModule);
    }
}
