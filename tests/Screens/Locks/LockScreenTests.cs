namespace Fivelane.Tests;

/// <summary>The ways past a lock, from the menu into the world.</summary>
public class LockScreenTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;

    static SceneObject Part(string view, string name) => UITools.BuildChildMap(Views.GetViewRoot(view)!)[name];

    static void WaitForWorld(TestGame game, int world)
    {
        game.RunUntil(() => MenuController.Current is not { gameType: GameType.Ready });
        game.WaitForStart();
        Assert.Equal(world, GameManager.WorldNum);
    }

    [Theory]
    [InlineData(10, 9, 9)]
    [InlineData(16, 15, 13)]
    public void A_world_that_needs_another_one_first_names_its_page_and_leads_there(int world, int before, int page) =>
        Device.Once((world, before, page), static (game, t) =>
    {
        game.OpenReadyMenu();
        GameTools.EnterGame(t.world);
        Assert.Equal($"Reach 30% in world {t.page} first.", Part(ViewNames.DialogViewModule, "getfreeleabel").GetComponent<Label>()!.Text);
        game.Run(0.5);
        game.Tap(Part(ViewNames.DialogViewModule, "yesButton"));
        game.Run(0.5);
        var pages = Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!;
        Assert.Equal((t.before, t.page), (pages.SelectedLevel, pages.SelectedKey));
    });

    [Theory]
    [InlineData(5, "", false)]
    [InlineData(5, "finger", true)]
    [InlineData(5, "Tab", true)]
    [InlineData(5, "Up", true)]
    [InlineData(20, "", true)]
    public void Pieces_that_a_run_has_brought_are_counted_and_leave_unless_they_suffice_or_are_touched(int pieces, string touch, bool stays) =>
        Device.Once((pieces, touch, stays), static (game, t) =>
    {
        game.OpenReadyMenu();
        EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, 46);
        PropUtil.Level_Fragment = t.pieces;
        (LevelInformationDataModule.fragmentGainPending, LevelInformationDataModule.fragmentsGained) = (true, 2);
        Views.Open(ViewNames.LevelInformationFlowViewModule);
        game.Run(1);
        Assert.True(Views.IsOpen(ViewNames.LevelInformationFlowViewModule));
        if (t.touch == "finger") game.Tap(270, 700);
        else if (t.touch != "") game.Tap(Enum.Parse<Key>(t.touch));
        game.Run(1.5);
        Assert.Equal(t.stays, Views.IsOpen(ViewNames.LevelInformationFlowViewModule));
    });

    /// <summary>The way on from a first finish doesn't lead over this page.</summary>
    [Fact]
    public void The_page_of_pieces_stays_for_whoever_opens_it_himself_also_after_a_finish_has_brought_some() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        EventCenter.Send(LocalMessageType.CC_PASS_LEVEL_FRAG_WALL);
        Assert.True(ReceiveUnlockLevelFragViewModule.OpenIfDue(static () => { }));
        game.Press(ViewNames.ReceiveUnlockLevelFragViewModule, "btn_continue");
        GameTools.EnterGame(46);
        game.Run(4);
        Assert.True(Views.IsOpen(ViewNames.LevelInformationFlowViewModule));
    });

    [Theory]
    [InlineData(5, 5)]
    [InlineData(46, 1)] // has none
    [InlineData(50, 1)] // was open for ten minutes
    public void Whoever_lacks_pieces_is_led_to_an_open_world_that_has_some(int last, int world) => Device.Once((last, world), static (game, t) =>
    {
        game.OpenReadyMenu();
        WorldMap.SetLastEnteredWorld(t.last);
        GameTools.EnterGame(47);
        game.Press(ViewNames.LevelInformationFlowViewModule, "btn_go");
        Assert.Equal(t.world, Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.SelectedLevel);
    });

    [Fact]
    public void Whoever_lacks_keys_finds_them_in_the_shop_at_once() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        WorldProgressStore.SaveProgress(14, 30, trackContinuity: false);
        UnlockDataModule.SetLockState(50, LockState.LOCK);
        GameTools.EnterGame(50);
        game.Press(ViewNames.UnlockViewModule, "btn_unlock");
        game.Press(ViewNames.DialogViewModule, "yesButton");
        game.Press(ViewNames.ShoppingViewModule, "btn_keys");
        Assert.True(Views.IsOpen(ViewNames.VideoViewModule));
    });

    [Fact]
    public void What_a_video_has_opened_is_open_before_its_picture_is_gone() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        GameTools.EnterGame(50);
        AdRewards.Grant(AD_SENCE.SENCE_UNLOCK, watched: true);
        GameTools.EnterGame(46);
        AdRewards.Grant(AD_SENCE.SCENE_LEVEL_INFORMATION_FLOW, watched: true);
        Assert.Equal(
            (LockState.VIDEO_TEMPORARY_UNLOCK, LevelInformationDataModule.TrialsForVideo),
            (UnlockDataModule.GetLockState(50), LevelInformationDataModule.trialPlaysLeft));
    });

    [Fact]
    public void Whoever_leaves_the_page_of_a_world_right_after_its_video_stays_in_the_menu() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        GameTools.FocusWorldMapOnLevel(50);
        game.Run(1);
        GameTools.EnterGame(50);
        AdRewards.Grant(AD_SENCE.SENCE_UNLOCK, watched: true);
        game.Tap(Key.Escape);
        game.Run(3);
        Assert.Equal((true, 0), (RunDriver.IsMenuUp, Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.SelectedLevel));
    });

    [Fact]
    public void Without_a_video_two_minutes_of_waiting_open_a_world_and_bring_balls() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        WorldMoments.AreReady = false;
        PropUtil.Set_Ball(0);
        GameTools.EnterGame(50);
        game.Run(9);
        Assert.False(Part(ViewNames.UnlockViewModule, "unlock_clock").Active);
        game.Run(2);
        Assert.True(Part(ViewNames.UnlockViewModule, "unlock_clock").Active);
        for (int i = 0; i < 1080; i++) game.Step(0.1); // a slow machine doesn't make it longer
        Assert.True(Views.IsOpen(ViewNames.UnlockViewModule));
        WaitForWorld(game, 50);
        Assert.Equal((10, LockState.VIDEO_TEMPORARY_UNLOCK), (PropUtil.Get_Ball, UnlockDataModule.GetLockState(50)));
    });

    [Fact]
    public void A_world_that_was_waited_for_lets_the_player_come_back_from_the_shop() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        WorldMoments.AreReady = false;
        GameTools.EnterGame(50);
        game.Run(100);
        game.Press(ViewNames.UnlockViewModule, "btn_unlock");
        game.Press(ViewNames.DialogViewModule, "yesButton"); // there are keys
        game.Run(30);
        Assert.True(Views.IsInFront(ViewNames.ShoppingViewModule));
        game.Tap(Key.Escape);
        WaitForWorld(game, 50);
    });

    [Fact]
    public void A_video_that_is_still_running_as_the_wait_ends_does_not_lead_into_the_world_again() => Device.Once(static game =>
    {
        const double LastSeconds = 4.7; // the video takes five
        game.OpenReadyMenu();
        WorldMoments.AreReady = false;
        using var entered = new EventNotes(LocalMessageType.CC_REFRESH_COMEONWORLD);
        GameTools.EnterGame(50);
        game.Run(1);
        game.Clock.Advance(119 - LastSeconds);
        WorldMoments.AreReady = true;
        game.Step();
        ADUtils.showAd(AD_SENCE.SENCE_UNLOCK, AD_TYPE.TYPE_AD_VIDEO);
        WaitForWorld(game, 50);
        game.Run(2);
        Assert.Equal("CC_REFRESH_COMEONWORLD 50", entered.ToString());
    });

    [Fact]
    public void Diamonds_open_the_world_that_was_paid_for_and_only_once() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        PropUtil.Set_Diamond(59);
        GameTools.EnterGame(52);
        game.Run(0.5);
        game.Tap(Part(ViewNames.UnlockViewModule, "btn_buy"));
        Assert.Equal((59, LockState.VIDEO_TOKENS), (PropUtil.Get_Diamond, UnlockDataModule.GetLockState(52)));
        Views.Close(ViewNames.BuyDiamondViewModule);
        PropUtil.Set_Diamond(400);
        game.Tap(Part(ViewNames.UnlockViewModule, "btn_buy"));
        game.Press(ViewNames.BuyDiamondSuccessViewModule, "btn_confirm");
        WaitForWorld(game, 52);
        Assert.Equal((340, LockState.UNLOCK), (PropUtil.Get_Diamond, UnlockDataModule.GetLockState(52)));
    });

    [Fact]
    public void Keys_from_twenty_finishes_open_a_world_for_good() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        PropUtil.Set_YaoShi(19);
        GameTools.EnterGame(50);
        game.Press(ViewNames.UnlockViewModule, "btn_unlock");
        game.Press(ViewNames.DialogViewModule, "noButton");
        Assert.Equal((19, LockState.LOCK), (PropUtil.Get_YaoShi, UnlockDataModule.GetLockState(50)));
        PropUtil.Set_YaoShi(21);
        game.Press(ViewNames.UnlockViewModule, "btn_unlock");
        WaitForWorld(game, 50);
        Assert.Equal((1, LockState.UNLOCK), (PropUtil.Get_YaoShi, UnlockDataModule.GetLockState(50)));
    });

    [Fact]
    public void Who_buys_a_world_and_does_not_enter_it_finds_its_page_without_a_lock() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        PropUtil.Set_Diamond(400);
        GameTools.FocusWorldMapOnLevel(11);
        game.Run(0.5);
        Assert.True(IsLocked());
        game.Tap(Part(ViewNames.LoginViewModule, "LevelButton"));
        game.Run(0.5);
        game.Tap(Part(ViewNames.UnlockViewModule, "btn_buy"));
        game.Run(0.5);
        game.Tap(Key.Escape);
        Assert.False(IsLocked());

        static bool IsLocked() => UITools.BuildChildMap(Part(ViewNames.LoginViewModule, "worldNode11"))["m_lock"].Active;
    });

    [Fact]
    public void Free_pieces_come_once_a_day_and_open_a_special_world_when_there_are_enough() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        int needed = LevelInformationDataModule.levelInformation[46].fragmentsNeeded;
        PropUtil.Level_Fragment = needed - 9;
        GameTools.EnterGame(46);
        game.Run(0.5);
        Claim();
        Claim();
        Assert.Equal(needed - 5, PropUtil.Level_Fragment);
        game.Clock.Advance(12 * 3600); // past midnight
        Assert.False(Part(ViewNames.LevelInformationFlowViewModule, "item_unlock").Active);
        Claim();
        game.Tap(Part(ViewNames.LevelInformationFlowViewModule, "btn_item_unlock"));
        WaitForWorld(game, 46);
        Assert.Equal((0, LockState.UNLOCK), (PropUtil.Level_Fragment, UnlockDataModule.GetLockState(46)));

        void Claim() => game.Tap(Part(ViewNames.LevelInformationFlowViewModule, "btn_get"));
    });

    [Fact]
    public void A_button_wakes_up_when_a_video_is_there_after_all() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        WorldMoments.AreReady = false;
        GameTools.EnterGame(46);
        game.Run(12);
        var button = Part(ViewNames.LevelInformationFlowViewModule, "btn_try").GetComponent<Relief>()!;
        Assert.True(button.IsSunken);
        WorldMoments.AreReady = true;
        game.Run(5);
        Assert.False(button.IsSunken);
    });

    [Fact]
    public void A_video_lets_the_player_try_a_special_world() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        GameTools.EnterGame(47);
        game.Run(0.5);
        game.Tap(Part(ViewNames.LevelInformationFlowViewModule, "btn_try"));
        WaitForWorld(game, 47);
        Assert.Equal((3, 0.3f, LockState.TICKETS),
            (LevelInformationDataModule.trialPlaysLeft, LevelInformationDataModule.TrialEnd(47), UnlockDataModule.GetLockState(47)));
    });

    /// <summary>Whoever turns round before the first press has lost nothing, and neither has a ball that is brought back.</summary>
    [Fact]
    public void Trials_that_a_video_brought_wait_until_the_ball_rolls()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            game.OpenReadyMenu();
            GameTools.EnterGame(47);
            game.Run(0.5);
            game.Tap(Part(ViewNames.LevelInformationFlowViewModule, "btn_try"));
            WaitForWorld(game, 47);
        });
        device.Start(static game =>
        {
            game.OpenReadyMenu();
            GameTools.EnterGame(47);
            game.Run(0.5);
            Assert.False(Part(ViewNames.LevelInformationFlowViewModule, "btn_try").Active);
            game.Tap(Part(ViewNames.LevelInformationFlowViewModule, "btn_play"));
            WaitForWorld(game, 47);
            Assert.Equal(3, LevelInformationDataModule.trialPlaysLeft);
            game.FallAt(15);
            game.Revive(EArchivingType.InSitu);
            game.StartRolling();
            Assert.Equal(2, LevelInformationDataModule.trialPlaysLeft);
            GameManager.EndGame(nextWorld: false);
            game.Release(270, 320);
            game.WaitForStart();
            Assert.Equal(2, LevelInformationDataModule.trialPlaysLeft);
            game.StartRolling();
            Assert.Equal(1, LevelInformationDataModule.trialPlaysLeft);
        });
    }

    [Fact]
    public void A_free_visit_to_the_world_of_the_day_takes_no_trial_and_asks_for_one_only_when_it_is_repeated() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        RecommendLevelDataModule.SetCurrentRecommendedLevel(47);
        for (int visit = 0; visit < 2; visit++)
        {
            Assert.Equal(LockState.FREE_PLAY_ONCE, UnlockDataModule.GetLockState(47));
            GameTools.EnterGame(47);
            WaitForWorld(game, 47);
            if (visit > 0) break;
            game.Tap(Key.Escape); // he goes back before the ball rolls
            game.RunUntil(static () => RunDriver.IsMenuUp);
            game.Run(0.5);
        }
        game.FallAt(5);
        game.RunUntil(static () => Views.IsOpen(ViewNames.ResultNormalViewModule));
        game.Run(1);
        Assert.Equal((0, false), (LevelInformationDataModule.trialPlaysLeft, Views.IsOpen(ViewNames.TicketsUseUpViewModule)));
        game.Press(ViewNames.ResultNormalViewModule, "btn_play");
        Assert.Equal((true, TicketResult.USEUP), (Views.IsOpen(ViewNames.TicketsUseUpViewModule), TicketsUseUpViewModule.Result));
    });

    [Fact]
    public void The_night_that_is_paid_for_is_the_one_that_was_offered() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        PropUtil.Set_Diamond(1000);
        EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.LevelSet);
        game.Run(1);
        game.Tap(Part(ViewNames.LevelSetViewModule, "btn_unlock"));
        game.Run(0.5);
        game.Tap(Part(ViewNames.BuyDiamondSuccessViewModule, "btn_confirm"));
        WaitForWorld(game, LevelSetDataModule.Nights[1].levelNum);
        Assert.Equal((940, 1), (PropUtil.Get_Diamond, LevelSetDataModule.GetUnlockedCount()));
    });

    /// <summary>So many nights were opened by playing, and none of them was finished.</summary>
    [Theory]
    [InlineData(1, "× 60 × 420")]
    [InlineData(4, "× 100 × 200")]
    [InlineData(5, "× 100")]
    [InlineData(6, "")]
    public void Only_nights_that_are_locked_are_sold(int open, string prices) => Device.Once((open, prices), static (game, t) =>
    {
        game.OpenReadyMenu();
        foreach (var night in LevelSetDataModule.Nights[..t.open]) LevelSetDataModule.SetEntryState(night.levelNum, LevelSetState.Can_Enable);
        EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.LevelSet);
        game.Run(0.5);
        var offers = Part(ViewNames.LevelSetViewModule, "lock").GetComponentsBelow<DiamondPrice>(includeInactive: false);
        Assert.Equal(t.prices, string.Join(' ', offers.Select(static o => o.Object.GetComponentsBelow<Label>(includeInactive: false).First().Text)));
        Assert.All(LevelSetDataModule.Nights, n => Assert.Equal(n.index < t.open, UnlockDataModule.IsOpen(n.levelNum)));
        int last = LevelSetDataModule.Nights[t.open - 1].levelNum;
        GameTools.EnterGame(last); // as from its page
        Assert.Equal(LevelSetState.Enable, LevelSetDataModule.GetEntryState(last));
    });

    [Fact]
    public void A_download_shows_how_far_it_is_and_counts_no_more_once_it_was_left() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        var downloads = new HeldDownloads();
        Downloads.Present = downloads;
        Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.Focus(7, false, 0);
        Views.Open(ViewNames.DownLoadViewModule);
        var screen = Views.GetView<DownLoadViewModule>(ViewNames.DownLoadViewModule)!;
        screen.OnClickLoadButton();
        downloads.Progress!(37.5f);
        Assert.Equal("37.50%", Part(ViewNames.DownLoadViewModule, "PausesloadSliderLabel").GetComponent<Label>()!.Text);
        game.Run(0.3);
        game.Tap(Part(ViewNames.DownLoadViewModule, "noButton"));
        game.Tap(Part(ViewNames.DownLoadViewModule, "noButton")); // really
        Assert.False(Views.IsOpen(ViewNames.DownLoadViewModule));
        downloads.Succeeded!();
        game.Run(0.5);
        Assert.False(Views.IsOpen(ViewNames.TopViewModule));

        Views.Open(ViewNames.DownLoadViewModule);
        screen.OnClickLoadButton();
        downloads.Succeeded!();
        WaitForWorld(game, 7);
    });

    /// <summary>Waits for the test to say how a download goes on.</summary>
    sealed class HeldDownloads : IDownloads
    {
        public Action? Succeeded;
        public Action<float>? Progress;

        public void DownLoad(int level, Action succeeded, Action<Exception?> failed, Action<float> progress) =>
            (Succeeded, Progress) = (succeeded, progress);
        public void CheckLevel(int level, Action<bool> finished) => finished(true);
        public void CancelLevelDownload(int level) { }
        public void StopDownloadQueues() { }
        public void LoadThumbnails() { }
        public void StopAllLoaders() { }
    }
}
