namespace Fivelane.Game;

/// <summary>What the screens are about: the menu, or a run.</summary>
public static class StateNames
{
    public const string GameState = nameof(GameState);
    public const string MenuState = nameof(MenuState);
}

/// <summary>Ids of the screens. Two of them differ by a syllable: the climbing tower, and the question whether to leave it.</summary>
public static class ViewNames
{
    public const string LoginViewModule = nameof(LoginViewModule);
    public const string SelectLanguageViewModule = nameof(SelectLanguageViewModule);
    public const string LoadingViewModule = nameof(LoadingViewModule);
    public const string MainViewModule = nameof(MainViewModule);
    public const string SettingsViewModule = nameof(SettingsViewModule);
    public const string TopViewModule = nameof(TopViewModule);
    public const string ReslutViewModle = nameof(ReslutViewModle);
    public const string PromptViewModule = nameof(PromptViewModule);
    public const string TutorialViewModule = nameof(TutorialViewModule);
    public const string ProcessingViewModule = nameof(ProcessingViewModule);
    public const string ShoppingViewModule = nameof(ShoppingViewModule);
    public const string DialogViewModule = nameof(DialogViewModule);
    public const string DialogYesViewModule = nameof(DialogYesViewModule);
    public const string UnlockViewModule = nameof(UnlockViewModule);
    public const string RedeemViewModule = nameof(RedeemViewModule);
    public const string RewardLevelGuideViewModule = nameof(RewardLevelGuideViewModule);
    public const string ResumeProgressViewModule = nameof(ResumeProgressViewModule);
    public const string MoveProgressViewModule = nameof(MoveProgressViewModule);
    public const string ShareViewModule = nameof(ShareViewModule);
    public const string ResultLevelViewModule = nameof(ResultLevelViewModule);
    public const string LeaderboardViewModule = nameof(LeaderboardViewModule);
    public const string SingleLeaderboardViewModule = nameof(SingleLeaderboardViewModule);
    public const string DialogChangeNameViewModule = nameof(DialogChangeNameViewModule);
    public const string DialogChoiceCountryViewModule = nameof(DialogChoiceCountryViewModule);
    public const string LevelListViewModule = nameof(LevelListViewModule);
    public const string DownLoadViewModule = nameof(DownLoadViewModule);
    public const string DialogAllScreenTipsViewModule = nameof(DialogAllScreenTipsViewModule);
    public const string Main3DViewModule = nameof(Main3DViewModule);
    public const string ResultWelfareViewModule = nameof(ResultWelfareViewModule);
    public const string StartWelfareViewModule = nameof(StartWelfareViewModule);
    public const string LocalPlumageViewModule = nameof(LocalPlumageViewModule);
    public const string PresentGiftViewModule = nameof(PresentGiftViewModule);
    public const string ReceiveCollectionRewardViewModule = nameof(ReceiveCollectionRewardViewModule);
    public const string FirstCollectFragUI = nameof(FirstCollectFragUI);
    public const string ResultNormalViewModule = nameof(ResultNormalViewModule);
    public const string ResultDoubleRewardViewModule = nameof(ResultDoubleRewardViewModule);
    public const string ResultCountDownViewModule = nameof(ResultCountDownViewModule);
    public const string FragPopUpViewModule = nameof(FragPopUpViewModule);
    public const string SpringSaleViewModule = nameof(SpringSaleViewModule);
    public const string RoleFragCollectViewModule = nameof(RoleFragCollectViewModule);
    public const string RedeemPresentViewModule = nameof(RedeemPresentViewModule);
    public const string ToastViewModule = nameof(ToastViewModule);
    public const string ArchivingPopViewModule = nameof(ArchivingPopViewModule);
    public const string RecommendLevelViewModule = nameof(RecommendLevelViewModule);
    public const string LevelRewardViewModule = nameof(LevelRewardViewModule);
    public const string ArchivePointResurrectionViewModule = nameof(ArchivePointResurrectionViewModule);
    public const string InSituResurrectionViewModule = nameof(InSituResurrectionViewModule);
    public const string PurchaseSuperHeartViewModule = nameof(PurchaseSuperHeartViewModule);
    public const string PurchaseInfiniteBallViewModule = nameof(PurchaseInfiniteBallViewModule);
    public const string LevelInformationFlowViewModule = nameof(LevelInformationFlowViewModule);
    public const string TicketsUseUpViewModule = nameof(TicketsUseUpViewModule);
    public const string ReceiveUnlockLevelFragViewModule = nameof(ReceiveUnlockLevelFragViewModule);
    public const string ClimbingTowerViewModule = nameof(ClimbingTowerViewModule);
    public const string FillHealthViewModule = nameof(FillHealthViewModule);
    public const string ClimbTowerViewModule = nameof(ClimbTowerViewModule);
    public const string StarcallerSaleViewModule = nameof(StarcallerSaleViewModule);
    public const string PlayPackageViewModule = nameof(PlayPackageViewModule);
    public const string ExperienceRuleViewModule = nameof(ExperienceRuleViewModule);
    public const string AccumulateUnlockViewModule = nameof(AccumulateUnlockViewModule);
    public const string BuyDiamondViewModule = nameof(BuyDiamondViewModule);
    public const string BuyDiamondSuccessViewModule = nameof(BuyDiamondSuccessViewModule);
    public const string LevelSetViewModule = nameof(LevelSetViewModule);
    public const string GetRoleDialogViewModule = nameof(GetRoleDialogViewModule);
    public const string VideoViewModule = nameof(VideoViewModule);
    public const string WorldAdvertViewModule = nameof(WorldAdvertViewModule);
    public const string PurchaseViewModule = nameof(PurchaseViewModule);
    public const string ReminderViewModule = nameof(ReminderViewModule);
    public const string GDPRPopUp = nameof(GDPRPopUp);
    public const string PrivacyPopUp = nameof(PrivacyPopUp);
    public const string LetterViewModule = nameof(LetterViewModule);
    public const string DebugView = nameof(DebugView);
}

/// <summary>Ids of the data modules; classes and ids do not always bear the same name.</summary>
public static class DataModuleNames
{
    public const string LotteryDataModule = nameof(LotteryDataModule);
    public const string PlumageDataModule = nameof(PlumageDataModule);
    public const string HomePageDataModule = nameof(HomePageDataModule);
    public const string GameDateModule = nameof(GameDateModule);
    public const string PlayerDataModule = nameof(PlayerDataModule);
    public const string LanguageDataModule = nameof(LanguageDataModule);
    public const string LoginDataModule = nameof(LoginDataModule);
    public const string PropsDataModule = nameof(PropsDataModule);
    public const string LevelListDataModule = nameof(LevelListDataModule);
    public const string MainDataModule = nameof(MainDataModule);
    public const string BallDataModule = nameof(BallDataModule);
    public const string Main3DDataModule = nameof(Main3DDataModule);
    public const string ResultWelfareDataModule = nameof(ResultWelfareDataModule);
    public const string StartWelfareDataModule = nameof(StartWelfareDataModule);
    public const string LocalPlumageDataModule = nameof(LocalPlumageDataModule);
    public const string PresentGiftDataModule = nameof(PresentGiftDataModule);
    public const string ReceiveCollectionRewardDataModule = nameof(ReceiveCollectionRewardDataModule);
    public const string ResultDataModule = nameof(ResultDataModule);
    public const string RoleFragCollectDataModule = nameof(RoleFragCollectDataModule);
    public const string RecommendLevelDataModule = nameof(RecommendLevelDataModule);
    public const string LevelRewardDataModule = nameof(LevelRewardDataModule);
    public const string ArchivePointResurrectionDataModule = nameof(ArchivePointResurrectionDataModule);
    public const string InSituResurrectionDataModule = nameof(InSituResurrectionDataModule);
    public const string LevelInformationDataModule = nameof(LevelInformationDataModule);
    public const string ReceiveUnlockLevelFragDataModule = nameof(ReceiveUnlockLevelFragDataModule);
    public const string ClimbingTowerDataModule = nameof(ClimbingTowerDataModule);
    public const string StarcallerSaleDataModule = nameof(StarcallerSaleDataModule);
    public const string UnlockDataModule = nameof(UnlockDataModule);
    public const string PlayPackageDataModule = nameof(PlayPackageDataModule);
    public const string ShopDataModule = nameof(ShopDataModule);
    public const string BuyDiamondDataModule = nameof(BuyDiamondDataModule);
    public const string LevelSetDataModule = nameof(LevelSetDataModule);
}
