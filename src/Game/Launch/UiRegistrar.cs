namespace Fivelane.Game;

/// <summary>Makes every data module and screen, once, and knows the states of the program.</summary>
public sealed class UiRegistrar : EventHandlerRegistry
{
    // Who stands further up hears an event first.
    static readonly Func<IDataModule>[] modules =
    [
        () => new HomePageDataModule(),
        () => new PlumageDataModule(),
        () => new GameDateModule(),
        () => new UserStatsDataModule(),
        () => new LanguageDataModule(),
        () => new LoginDataModule(),
        () => new PropsDataModule(),
        () => new WorldListDataModule(),
        () => new BallDataModule(),
        () => new ResultWelfareDataModule(),
        () => new StartWelfareDataModule(),
        () => new NewLevelDataModule(),
        () => new PresentGiftDataModule(),
        () => new ResultDataModule(),
        () => new RoleFragCollectDataModule(),
        () => new RecommendLevelDataModule(),
        () => new LevelRewardDataModule(),
        () => new ArchivePointResurrectionDataModule(),
        () => new RevivePrivilegeDataModule(),
        () => new LevelInformationDataModule(),
        () => new ReceiveUnlockLevelFragDataModule(),
        () => new ClimbingTowerDataModule(),
        () => new StarcallerSaleDataModule(),
        () => new UnlockDataModule(),
        () => new PlayPackageDataModule(),
        () => new ShopDataModule(),
        () => new BuyDiamondDataModule(),
        () => new LevelSetDataModule(),
        () => new LevelDataReporter(),
    ];

    static readonly Func<IViewModule>[] views =
    [
        () => new LoadingViewModule(),
        () => new GameHudView(),
        () => new LoginViewModule(),
        () => new SettingViewModule(),
        () => new SelectLanguageViewModule(),
        () => new TopViewModule(),
        () => new PromptViewModule(),
        () => new TutorialViewModule(),
        () => new WaitingView(),
        () => new DialogViewModule(),
        () => new DialogYesViewModule(),
        () => new ShopView(),
        () => new UnlockViewModule(),
        () => new RedeemViewModule(),
        () => new ResumeProgressViewModule(),
        () => new MoveProgressView(),
        () => new RewardLevelGuideViewModule(),
        () => new ShareView(),
        () => new ResultLevelViewModule(),
        () => new LevelListViewModule(),
        () => new DownLoadViewModule(),
        () => new DialogAllScreenTipsViewModule(),
        () => new ResultWelfareViewModule(),
        () => new StartWelfareView(),
        () => new LocalPlumageViewModule(),
        () => new PresentGiftView(),
        () => new ReceiveCollectionRewardViewModule(),
        () => new FirstCollectFragView(),
        () => new ResultView(),
        () => new ResultDoubleRewardView(),
        () => new ResultCountDownView(),
        () => new FragPopupView(),
        () => new SpringSaleView(),
        () => new RoleFragCollectView(),
        () => new RedeemPresentViewModule(),
        () => new ToastViewModule(),
        () => new ArchivingPopView(),
        () => new RecommendLevelView(),
        () => new LevelRewardViewModule(),
        () => new ArchiveReviveView(),
        () => new InSituReviveView(),
        () => new PurchaseSuperHeartView(),
        () => new PurchaseInfiniteBallView(),
        () => new LevelInformationFlowViewModule(),
        () => new TicketsUseUpViewModule(),
        () => new ReceiveUnlockLevelFragViewModule(),
        () => new ClimbingTowerViewModule(),
        () => new FillHealthView(),
        () => new RetainView(),
        () => new StarcallerSaleView(),
        () => new PlayPackageView(),
        () => new ExperienceRuleViewModule(),
        () => new AccumulateUnlockView(),
        () => new BuyDiamondTipView(),
        () => new BuyDiamondSuccessViewModule(),
        () => new LevelSetViewModule(),
        () => new GetRoleDialogViewModule(),
        () => new LeaderboardView(),
        () => new SingleLeaderboardView(),
        () => new DialogChangeNameViewModule(),
        () => new DialogChoiceCountryViewModule(),
        () => new VideoView(),
        () => new WorldAdvertView(),
        () => new PurchaseView(),
        () => new ReminderView(),
        () => new GDPRController(),
        () => new PrivacyView(),
        () => new LetterViewModule(),
        () => new DebugView(),
    ];

    public void Init()
    {
        RegisterDataModules();
        RegisterViews();
        RegisterEventHandlers();
    }

    static void RegisterDataModules()
    {
        foreach (var module in modules) Singleton<DataModuleRegistry>.Instance.Add(module());
    }

    static void RegisterViews()
    {
        foreach (var view in views) Views.Register(view());
    }

    void RegisterEventHandlers()
    {
        Register(new MenuEventHandler(() => new StartupFlow()));
        Register(new GameplayModule());
    }
}
