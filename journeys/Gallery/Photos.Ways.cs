/*
 * Holds the actions that Photos.All names in its Open column. Gallery runs one when its row's turn
 * comes, then waits, checks that the screen is open and takes the picture, so an action has to
 * leave its screen open. Most first put stored values or a module into the state the picture needs
 * and then open the screen or send the message that does. Few put anything back, which is why the
 * order of the rows counts.
 */
namespace Fivelane.Journeys;

// How a screen is reached that needs more than its name.
static partial class Photos
{
    static ViewManager Views => Singleton<ViewManager>.Instance;
    static LoginViewModule Pages => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!;

    /// <summary>
    /// Called while the table is built, but sends nothing until the photo's turn. Gallery opens no
    /// screen for a row that has an action, so this suits only messages that open their screen by
    /// themselves.
    /// </summary>
    static Action<Player> Sending(LocalMessageType request, object about) => _ => EventCenter.Send(request, about);
    static void ShowWon(Player p) => RedeemPresentViewModule.ShowWorld(SpecialWorld, static () => { });

    /// <summary>From wherever a photo has led in the menu.</summary>
    public static void GoHome()
    {
        // The rows before may have left the map on another world, as ShowWorld(50) does, so the
        // focus is set back along with the tab.
        Pages.Focus(0, false, 0);
        ShowTab(HomeTab.Home);
    }

    static void ShowTab(HomeTab tab) => Pages.ShowTab(tab);
    static void ShowWorld(int world) => GameTools.FocusWorldMapOnLevel(world);

    static void OpenNight(Player p)
    {
        // Worlds count from zero here, as in Owner.BeGiven, so 52 is world number 53. It is saved
        // before the tab is shown, for the tab to find it.
        WorldProgressStore.SaveProgress(52, 30, true);
        ShowTab(HomeTab.LevelSet);
    }

    /// <summary>Without videos a clock opens the world.</summary>
    static void WaitForWorld(Player p)
    {
        // Has to be off before the unlock screen is asked for and on again for the rows after this
        // one, since it is shared by the whole game.
        WorldMoments.AreReady = false;
        EventCenter.Send(LocalMessageType.CC_OPEN_UNLOCK_VIEW, Locked);
        p.Wait(12);
        WorldMoments.AreReady = true;
    }

    static void ClimbFloor()
    {
        // Progress and state come before the message and the opening, so that the screen finds the
        // floor finished.
        ClimbingTowerDataModule.FloorProgress = 100;
        ClimbingTowerDataModule.CurrentState = TowerState.Reward_Double;
        EventCenter.Send(LocalMessageType.CC_OPEN_LEVEL_REWARD_VIEW, new RewardEntry(RewardKind.ClimbTower, 1));
        Views.Open(ViewNames.LevelRewardViewModule);
    }

    static void Buy(Player p)
    {
        PurchaseView.Offer(IAPManager.Product_ID_3_Keys);
        p.Choose("btn_buy");
        p.Wait(1);
    }

    static void TakeSnowGift()
    {
        Views.GetView<ReceiveCollectionRewardViewModule>(ViewNames.ReceiveCollectionRewardViewModule)!.giftType = EGiftType.high_with_ball;
        Views.Open(ViewNames.ReceiveCollectionRewardViewModule);
    }

    static void LookAtHero()
    {
        EventCenter.Send(LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, new RoleFragOpenRequest(RoleFragOpenSource.ShoppingUI, RoleKind.NanguaBall));
        Views.Open(ViewNames.RoleFragCollectViewModule);
    }

    static void LoseLastBall()
    {
        PropUtil.Set_Ball(0);
        SecondChances.ShowResult();
    }

    static void FallInTower()
    {
        // Stays on for the rest of the visit, so this row stands last among those of Death.
        ClimbingTowerDataModule.InTowerMode = true;
        SecondChances.ShowResult();
    }

    static void PointToRanking(Player p)
    {
        ShowWorld(1);
        p.Wait(0.5);
        Views.Open(ViewNames.DialogAllScreenTipsViewModule);
    }

    static void ShowWorldRanking(Player p)
    {
        ShowWorld(1);
        p.Wait(0.5);
        Views.Open(ViewNames.SingleLeaderboardViewModule);
    }

    static void LeaveTower()
    {
        PropUtil.health = 2;
        EventCenter.Send(LocalMessageType.CC_OPEN_RETAIN_VIEW, RetainType.ClimbTower);
    }

    static void GiveShields()
    {
        // Gallery leaves the prompt open, as ScreensOf counts it to the start, so it has to be
        // closed here.
        Views.Close(ViewNames.PromptViewModule);
        Views.Open(ViewNames.StartWelfareViewModule);
    }

    static void LackDiamonds()
    {
        // Asks for 60 more than the purse holds, so that both guests fall short: the owner with
        // 98765 is asked for 98825.
        Modules.Get<BuyDiamondDataModule>().SetRequiredDiamonds(PropUtil.Get_Diamond + 60);
        Views.Open(ViewNames.BuyDiamondViewModule);
    }

    static void LackHearts()
    {
        PropUtil.Super_Heart = 0;
        Views.Open(ViewNames.PurchaseSuperHeartViewModule);
    }

    static void GatherSnowflakes()
    {
        PresentGiftDataModule.IsCalledOut = true;
        Modules.Get<PresentGiftDataModule>().StartActivity();
        PropUtil.addProp(PropUtil.ID_COLLECT_FRAGMENT, 7);
        Views.Open(ViewNames.PresentGiftViewModule);
    }

    static void ShowSnowflakes()
    {
        Modules.Get<PresentGiftDataModule>().collectedThisRun = 3;
        Views.Open(ViewNames.FirstCollectFragUI);
    }

    static void FindPieces()
    {
        Modules.Get<RoleFragCollectDataModule>().SetPendingFragments(10);
        EventCenter.Send(LocalMessageType.CC_LEVEL_ADD_FRAG_NUM_CURRENT, 10);
        Views.Open(ViewNames.FragPopUpViewModule);
    }

    /// <summary>A picture comes between the wait and the balls.</summary>
    static void WaitForBalls(Player p)
    {
        Views.Open(ViewNames.ResultWelfareViewModule);
        p.Wait(5);
        // Goes back only if something still covers the screen; otherwise going back would leave
        // the screen that is wanted.
        if (!Views.IsInFront(ViewNames.ResultWelfareViewModule)) p.GoBack();
    }

    /// <summary>It is gone as soon as it is stored.</summary>
    static void HoldPicture()
    {
        Views.Open(ViewNames.ShareViewModule);
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_SCREEN_CAPTURE);
    }

    static void ChangeName(Player p)
    {
        ShowWorldRanking(p);
        p.Wait(2);
        Views.Open(ViewNames.DialogChangeNameViewModule);
        p.Choose("Input");
        p.Type("mila");
    }

    static void Recommend()
    {
        RecommendLevelDataModule.ChooseRecommendedLevel();
        // A newcomer may get no recommendation, which reads as 0; world 7 then takes its place, so
        // that there is something to show.
        if (RecommendLevelDataModule.CurrentLevel == 0) RecommendLevelDataModule.SetCurrentRecommendedLevel(7);
        PrefsStore.SetNumber(PrefsKey.KEY_CURRENT_RECOMMEND_LEVEL_NUM, 4);
        Views.Open(ViewNames.RecommendLevelViewModule);
    }

    static void ShowPieces()
    {
        EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, SpecialWorld);
        Views.Open(ViewNames.LevelInformationFlowViewModule);
    }

    static void Download()
    {
        Views.Open(ViewNames.DownLoadViewModule);
        // The view is fetched and paused after it has been opened, whereas TakeSnowGift sets its
        // gift before opening.
        Views.GetView<DownLoadViewModule>(ViewNames.DownLoadViewModule)!.SetState(DownLoadState.PAUSESLOAD);
    }

    static void SellPieces()
    {
        Modules.Get<RoleFragCollectDataModule>().BeginSale(1);
        Views.Open(ViewNames.SpringSaleViewModule);
    }

    static void ShowSale()
    {
        StarcallerSaleDataModule.Sale.Begin();
        Views.Open(ViewNames.StarcallerSaleViewModule);
    }

    static void Ask(int question) =>
        UITools.ShowDialog(
            LanguageManager.GetText(question), LanguageManager.GetText(Texts.ToTheShop), LanguageManager.GetText(Texts.NotNow),
            null, null, showClose: true, tall: false);

    static void Tell(int text) => UITools.ShowYesDialog(LanguageManager.GetText(text), LanguageManager.GetText(Texts.GotIt), null, tall: true);

    static void Pause(Player p)
    {
        // Further than the 5 of the row before, as the run is the same one and only goes forward.
        p.PlayTo(8);
        p.Pause();
    }
}
