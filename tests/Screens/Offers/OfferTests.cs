namespace Fivelane.Tests;

/// <summary>What the player gets for videos, for playing and for nothing.</summary>
public class OfferTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;

    static SceneObject Part(string view, string name) => UITools.BuildChildMap(Views.GetViewRoot(view)!)[name];

    [Fact]
    public void The_shop_gives_what_it_says_and_its_daily_hearts_once_a_day() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        Views.Open(ViewNames.ShoppingViewModule);
        game.Run(0.5);
        foreach (var (button, item, amount) in ((string, int, int)[])
        [
            ("balls", PropUtil.ID_BALL, 10),
            ("hearts_daily", PropUtil.ID_FUHUO, 4),
            ("hearts_daily", PropUtil.ID_FUHUO, 0),
            ("hearts", PropUtil.ID_FUHUO, 2),
            ("shields", PropUtil.ID_SHIELD, 2),
            ("keys", PropUtil.ID_KEY, 2),
        ])
        {
            int before = PropUtil.getPropCount(item);
            if (button == "keys") EventCenter.Send(LocalMessageType.CC_SHOP_LOCATE, 400); // it lies further down
            game.Tap(Part(ViewNames.ShoppingViewModule, "btn_" + button));
            game.Run(6);
            Assert.Equal((button, before + amount), (button, PropUtil.getPropCount(item)));
        }
    });

    [Fact]
    public void Pieces_make_a_hero_and_the_next_run_begins_with_it() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        PropUtil.Role_Fragment = 30;
        EventCenter.Send(LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, new RoleFragOpenRequest(RoleFragOpenSource.ShoppingUI, RoleKind.FootBall));
        PrefsStore.SetNumber("KEY_BALL_TRIALS_FOOTBALL", 4);
        PrefsStore.SetNumber("KEY_BALL_TRIALS_BASKETBALL", 4);
        Views.Open(ViewNames.RoleFragCollectViewModule);
        game.Run(1);
        game.Tap(Part(ViewNames.RoleFragCollectViewModule, "btn_unlock"));
        Assert.Equal((30, RoleKind.DefaultBall), (PropUtil.Role_Fragment, BallDataModule.WornRole));
        game.Tap(Key.Escape); // a video would have let it roll once more
        var carousel = Views.GetViewRoot(ViewNames.RoleFragCollectViewModule)!.GetComponentsBelow<CentreOnChild>(includeInactive: false).First();
        carousel.CentreOn(Part(ViewNames.RoleFragCollectViewModule, nameof(RoleKind.Basketball)).Transform);
        game.Run(1);
        game.Tap(Part(ViewNames.RoleFragCollectViewModule, "btn_unlock"));
        Assert.Equal((0, true, RoleKind.Basketball), (PropUtil.Role_Fragment, PropUtil.HasBall(PropUtil.ID_BASKETBALL), BallDataModule.WornRole));
        game.Run(5);
        Assert.False(Views.IsOpen(ViewNames.RedeemPresentViewModule));
    });

    [Fact]
    public void New_pieces_rise_beside_the_count_before_it_runs_up_to_them() => Device.Once(static game =>
    {
        OpenHeroesWithNewPieces(game);
        var shown = new List<string>();
        foreach (double seconds in (double[])[0.2, 0.8, 2])
        {
            game.Run(seconds);
            shown.Add(Text("label_num") + (Part(ViewNames.RoleFragCollectViewModule, "label_add_num").Active ? " " + Text("label_add_num") : ""));
        }
        Assert.Equal(["10/30 +8", "14/30", "18/30"], shown);
    });

    [Fact]
    public void Pieces_that_come_while_others_are_counted_are_counted_too() => Device.Once(static game =>
    {
        OpenHeroesWithNewPieces(game);
        game.Run(2); // the first ones are nearly all there
        game.Press(ViewNames.RoleFragCollectViewModule, "btn_item_ad");
        game.Run(4);
        Assert.Equal("19/30", Text("label_num"));
    });

    static void OpenHeroesWithNewPieces(TestGame game)
    {
        game.OpenReadyMenu();
        BallDataModule.WornRole = RoleKind.Basketball;
        PropUtil.Role_Fragment = 10;
        EventCenter.Send(LocalMessageType.CC_LAST_MAX_ROLE_FRAG);
        PropUtil.Role_Fragment = 18;
        EventCenter.Send(LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, new RoleFragOpenRequest(RoleFragOpenSource.ResultReceiveRoleFrag));
        Views.Open(ViewNames.RoleFragCollectViewModule);
    }

    static string Text(string label) => Part(ViewNames.RoleFragCollectViewModule, label).GetComponent<Label>()!.Text;

    [Fact]
    public void A_hero_that_was_tried_rolls_once_more_for_a_video() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        for (int run = 0; run < 3; run++) BallDataModule.RecordTrial(RoleKind.FootBall);
        EventCenter.Send(LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, new RoleFragOpenRequest(RoleFragOpenSource.ShoppingUI, RoleKind.FootBall));
        Views.Open(ViewNames.RoleFragCollectViewModule);
        game.Run(1);
        game.Tap(Part(ViewNames.RoleFragCollectViewModule, "btn_unlock"));
        game.Run(0.5);
        game.Tap(Part(ViewNames.DialogViewModule, "yesButton"));
        game.Run(8);
        Assert.Equal((RoleKind.FootBall, 1), (BallDataModule.WornRole, BallDataModule.TrialsLeft(RoleKind.FootBall)));
        BallDataModule.RecordTrial(RoleKind.FootBall);
        Assert.Equal((RoleKind.DefaultBall, RoleOwnership.NOT_TEST_MERGE), (BallDataModule.WornRole, BallDataModule.GetOwnership(RoleKind.FootBall)));
    });

    [Theory]
    [InlineData("label_continue", 1)]
    [InlineData("btn_show_ad", 3)]
    public void Shields_come_with_the_ninth_run_of_a_new_player_and_one_of_them_is_used(string button, int shields) =>
        Device.Once((button, shields), static (game, v) =>
    {
        game.OpenReadyMenu();
        PropUtil.Set_Shield(0);
        var events = Singleton<EventCenter>.Instance;
        for (int i = 0; i < 8; i++) events.Dispatch(LocalMessageType.CC_ON_GAMEPLAY_START);
        GameTools.EnterGame(1);
        game.RunUntil(static () => Views.IsOpen(ViewNames.StartWelfareViewModule));
        game.Run(1.5);
        game.Tap(Part(ViewNames.StartWelfareViewModule, v.button));
        game.Run(9);
        Assert.False(Views.IsOpen(ViewNames.StartWelfareViewModule));
        Assert.Equal((v.shields, true), (PropUtil.Get_Shield, PropsShield.IsUseingShield));
    });

    [Theory]
    [InlineData(5, false)]
    [InlineData(6, true)]
    public void Six_runs_a_day_open_a_world_for_the_day(int runs, bool opens) => Device.Once((runs, opens), static (game, v) =>
    {
        game.OpenReadyMenu();
        GameManager.EnterLevelNum = 5;
        GameTools.EnterGame(49);
        game.Run(0.5);
        GameManager.EnterLevelNum = v.runs;
        game.Tap(Part(ViewNames.AccumulateUnlockViewModule, "btn_try"));
        game.Run(0.5);
        Assert.Equal((!v.opens, !v.opens), (Views.IsOpen(ViewNames.ExperienceRuleViewModule), Views.IsOpen(ViewNames.AccumulateUnlockViewModule)));
    });

    [Fact]
    public void Whoever_plays_all_six_nights_rolls_their_hero() => Device.Once(static game =>
    {
        foreach (var night in LevelSetDataModule.Nights)
        {
            LevelSetDataModule.Refresh();
            game.Clock.Advance(61); // some nights open after a minute
            LevelSetDataModule.Refresh();
            Assert.InRange(LevelSetDataModule.GetEntryState(night.levelNum), LevelSetState.Can_Enable, LevelSetState.Enable);
            Assert.False(LevelSetDataModule.AreAllUnlocked());
            // one night is played, the others are over
            if (night.index > 0) WorldProgressStore.SaveProgress(night.levelNum - 1, 100, trackContinuity: true);
            else
            {
                game.Pilot(night.levelNum, default);
                game.Run(2);
                game.WaitForStart();
            }
        }
        LevelSetDataModule.Refresh();
        Views.Open(ViewNames.GetRoleDialogViewModule);
        game.Run(0.5);
        game.Tap(Part(ViewNames.GetRoleDialogViewModule, "btn_confirm"));
        Assert.Equal((true, RoleKind.NanguaBall), (PropUtil.HasBall(PropUtil.ID_NanguaBall), BallDataModule.WornRole));
    });

    [Fact]
    public void A_floor_that_was_climbed_pays_on_the_board_and_leads_to_the_next() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        ClimbingTowerDataModule.UpdateProgress(ClimbingTowerDataModule.CurrentFloorLevel, 100);
        int balls = PropUtil.Get_Ball;
        Views.Open(ViewNames.LocalPlumageViewModule); // stays behind the board
        Views.Open(ViewNames.ClimbingTowerViewModule);
        game.RunUntil(static () => Views.IsOpen(ViewNames.LevelRewardViewModule), 5);
        Assert.Equal((2, true), (ClimbingTowerDataModule.CurrentFloor, PropUtil.Get_Ball > balls));
        Views.Close(ViewNames.LevelRewardViewModule);
        Assert.Equal(ClimbingTowerDataModule.HandPositions[0], Part(ViewNames.ClimbingTowerViewModule, "hand").Transform.LocalPosition);
        game.Run(1); // the hand leads up
        Assert.Equal(ClimbingTowerDataModule.HandPositions[1], Part(ViewNames.ClimbingTowerViewModule, "hand").Transform.LocalPosition);
        game.Tap(Part(ViewNames.ClimbingTowerViewModule, "texture_level_2"));
        game.WaitForStart();
        Assert.Equal((ClimbingTowerDataModule.CurrentFloorLevel, true, false),
            (GameManager.WorldNum, ClimbingTowerDataModule.InTowerMode, Views.IsOpen(ViewNames.LocalPlumageViewModule)));
    });

    [Fact]
    public void Without_hearts_the_climb_begins_again_and_keys_bring_them_back() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        ClimbingTowerDataModule.CurrentFloor = 3;
        PropUtil.health = 0;
        PropUtil.Set_YaoShi(2);
        Views.Open(ViewNames.ClimbingTowerViewModule);
        game.Run(1);
        Assert.Equal((0.5f, 0f), (Filled(1), Filled(3)));
        game.Run(2);
        Assert.Equal((1, 0f), (ClimbingTowerDataModule.CurrentFloor, Filled(1)));
        Assert.False(Part(ViewNames.ClimbingTowerViewModule, "hand").Active);
        game.Tap(Part(ViewNames.ClimbingTowerViewModule, "btn_fill"));
        Assert.Equal((ClimbingTowerDataModule.FullHealth, 0, true),
            (PropUtil.health, PropUtil.Get_YaoShi, Part(ViewNames.ClimbingTowerViewModule, "hand").Active));

        static float Filled(int floor) =>
            MathF.Round(Part(ViewNames.ClimbingTowerViewModule, $"mask_{floor}").GetComponent<Sprite>()!.DrawRegion.W, 1);
    });

    [Fact]
    public void On_its_way_back_to_the_home_page_the_board_starts_no_run() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        Views.Open(ViewNames.ClimbingTowerViewModule);
        game.Run(1);
        game.Tap(Part(ViewNames.ClimbingTowerViewModule, "close"));
        var floor = Part(ViewNames.ClimbingTowerViewModule, "texture_level_1");
        Assert.True(Views.IsOpen(ViewNames.ClimbingTowerViewModule));
        game.Tap(floor);
        game.Run(1);
        Assert.Equal((false, true), (Views.IsOpen(ViewNames.ClimbingTowerViewModule), GameTools.IsInMenu));
    });

    [Fact]
    public void A_gift_of_the_tower_waits_until_the_player_has_answered_the_question_for_keys() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        ClimbingTowerDataModule.UpdateProgress(ClimbingTowerDataModule.CurrentFloorLevel, 100);
        PropUtil.health = 0;
        PropUtil.Set_YaoShi(0);
        Views.Open(ViewNames.ClimbingTowerViewModule);
        game.Run(1);
        game.Tap(Part(ViewNames.ClimbingTowerViewModule, "btn_fill"));
        game.Run(3);
        Assert.True(Views.IsInFront(ViewNames.FillHealthViewModule));
        game.Tap(Part(ViewNames.FillHealthViewModule, "close"));
        Assert.True(Views.IsInFront(ViewNames.LevelRewardViewModule));
    });

    /// <summary>The last heart was lost on a floor that had earned its reward before.</summary>
    [Fact]
    public void What_the_last_heart_earned_is_paid_before_the_climb_begins_again() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        ClimbingTowerDataModule.UpdateProgress(ClimbingTowerDataModule.CurrentFloorLevel, 100);
        int pieces = PropUtil.Role_Fragment;
        PropUtil.health = 0;
        Views.Open(ViewNames.ClimbingTowerViewModule);
        game.RunUntil(static () => Views.IsOpen(ViewNames.LevelRewardViewModule), 6);
        Assert.Equal((true, 2), (PropUtil.Role_Fragment > pieces, ClimbingTowerDataModule.CurrentFloor));
        Views.Close(ViewNames.LevelRewardViewModule);
        game.Run(3);
        Assert.Equal((1, 0), (ClimbingTowerDataModule.CurrentFloor, PropUtil.health));
        game.Clock.Advance(3600); // they come back while the board is open
        game.Run(2);
        Assert.Equal(ClimbingTowerDataModule.FullHealth, PropUtil.health);
    });

    [Theory]
    [InlineData(539, 0, 539, false)]
    [InlineData(600, 0, 60, true)]
    [InlineData(600, 46, 240, true)]
    public void Three_worlds_are_sold_together_and_each_only_once(int diamonds, int owned, int left, bool sold) =>
        Device.Once((diamonds, owned, left, sold), static (game, v) =>
    {
        game.OpenReadyMenu();
        PropUtil.Set_Diamond(v.diamonds);
        UnlockDataModule.SetLockState(v.owned, LockState.UNLOCK);
        PrefsStore.SetValue(PrefsKey.KEY_FIRST_SHOW_STAR_CALLER_SALE_TIME, TimeUtil.Format(Time.Now.AddDays(-2)));
        Views.Open(ViewNames.StarcallerSaleViewModule);
        game.Run(0.5);
        game.Tap(Part(ViewNames.StarcallerSaleViewModule, "btn_purchase"));
        game.Run(0.5);
        Assert.Equal((v.left, v.sold, !v.sold),
            (PropUtil.Get_Diamond, StarcallerSaleDataModule.AllSaleItemsOwned(), Views.IsOpen(ViewNames.BuyDiamondViewModule)));
        Assert.All([46, 47, 48], level => Assert.Equal(v.sold, UnlockDataModule.GetLockState(level) == LockState.UNLOCK));
    });

    [Fact]
    public void The_last_of_three_worlds_is_not_sold_as_three() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        StarcallerSaleDataModule.Sale.Begin();
        foreach (int world in (int[])[46, 47])
        {
            Assert.True(StarcallerSaleDataModule.IsOn);
            UnlockDataModule.SetLockState(world, LockState.UNLOCK);
        }
        Views.Open(ViewNames.StarcallerSaleViewModule);
        Assert.Equal((false, false), (StarcallerSaleDataModule.IsOn, Views.IsOpen(ViewNames.StarcallerSaleViewModule)));
    });

    /// <summary>A player who finds his first pieces on the second day, and looks at two results each day.</summary>
    /// <summary>None makes the player wait for what moves on it.</summary>
    [Fact]
    public void Whatever_may_lie_between_a_fall_and_the_next_run_can_be_declined_by_the_time_it_was_seen() => Device.Once(static game =>
    {
        game.OpenPath();
        EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, 46);
        string late = "";
        foreach (string offer in (string[])
        [
            ViewNames.InSituResurrectionViewModule, ViewNames.PurchaseSuperHeartViewModule, ViewNames.ArchivePointResurrectionViewModule,
            ViewNames.ArchivingPopViewModule, ViewNames.ReceiveUnlockLevelFragViewModule, ViewNames.LevelInformationFlowViewModule,
            ViewNames.FirstCollectFragUI, ViewNames.PresentGiftViewModule, ViewNames.FragPopUpViewModule,
            ViewNames.StartWelfareViewModule, ViewNames.WorldAdvertViewModule,
        ])
        {
            Views.CloseAll();
            game.Run(0.5);
            LevelInformationDataModule.fragmentGainPending = true; // the run has brought some
            Views.Open(offer);
            game.Run(0.4);
            game.Tap(Key.Enter);
            if (Views.IsOpen(offer)) late += offer + " ";
        }
        Assert.Equal("", late);
    });

    [Fact]
    public void Results_bring_one_surprise_at_a_time_and_no_gift_while_worlds_are_on_sale() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        GameTools.EnterGame(1);
        game.WaitForStart();
        var seen = new List<string>();
        for (int day = 0; day < 15; day++)
        {
            for (int run = 0; run < 2; run++)
            {
                if (day == 2 && run == 0) WorldProgressStore.SaveProgress(0, 45, trackContinuity: true);
                EventCenter.Send(LocalMessageType.CC_ON_GAMEPLAY_START);
                Views.SetUiActive(true); // the ball has come to its end
                Views.Open(ViewNames.ResultNormalViewModule);
                game.Run(0.5);
                string[] surprises =
                [
                    .. ((string[])[ViewNames.StartWelfareViewModule, ViewNames.FragPopUpViewModule, ViewNames.PresentGiftViewModule])
                        .Where(Views.IsOpen),
                ];
                Assert.InRange(surprises.Length, 0, 1);
                seen.AddRange(surprises.Select(s => $"{day}.{run} {s}"));
                if (StarcallerSaleDataModule.IsOn) seen.Add($"{day}.{run} sale {Part(ViewNames.ResultNormalViewModule, "SaleLevels").Active}");
                if (surprises is [ViewNames.StartWelfareViewModule]) game.Tap(Part(ViewNames.StartWelfareViewModule, "label_continue"));
                if (surprises is [ViewNames.FragPopUpViewModule])
                {
                    game.Tap(Part(ViewNames.FragPopUpViewModule, "sprite_btn"));
                    game.Run(0.5);
                    Assert.Equal((4, true), (PropUtil.Role_Fragment, Views.IsOpen(ViewNames.RoleFragCollectViewModule)));
                    game.Tap(Key.Escape);
                }
                game.Run(0.5);
                Assert.True(Views.IsInFront(ViewNames.ResultNormalViewModule));
                Views.Close(ViewNames.ResultNormalViewModule);
            }
            game.Clock.Advance(86400);
        }
        Assert.Equal(Enumerable.Range(1, 14).SelectMany(static day => day switch
        {
            2 => [$"2.0 {ViewNames.FragPopUpViewModule}", $"2.1 {ViewNames.StartWelfareViewModule}"],
            10 or 11 or 12 => [$"{day}.0 sale True", $"{day}.1 sale True"],
            _ => (string[])[$"{day}.0 {ViewNames.StartWelfareViewModule}"],
        }), seen);
    });

    /// <summary>The start of the game presents the newest world first, then the tower, and from then on a world each day.</summary>
    [Fact]
    public void Each_day_greets_with_one_thing()
    {
        using var device = new Device();
        var greetings = new List<string>();
        for (int day = 0; day < 7; day++)
        {
            greetings.Add(device.Start(static game =>
            {
                game.OpenReadyMenu();
                return string.Join(' ', Views.Keys.Where(Views.IsOpen).Where(static id => id != ViewNames.LoginViewModule));
            }));
            device.Wait(TimeSpan.FromDays(1));
        }
        Assert.Equal(
            [
                "",
                ViewNames.LocalPlumageViewModule,
                ViewNames.LevelSetViewModule,
                ViewNames.ClimbingTowerViewModule,
                ViewNames.RecommendLevelViewModule,
                ViewNames.RecommendLevelViewModule,
                ViewNames.RecommendLevelViewModule,
            ],
            greetings);
    }

    [Fact]
    public void Who_comes_back_after_a_week_finds_a_gift_and_nobody_else()
    {
        using var device = new Device();
        var gifts = new List<int>();
        foreach (int away in (int[])[0, 6, 8, 0])
        {
            device.Wait(TimeSpan.FromDays(away));
            gifts.Add(device.Start(static game =>
            {
                int balls = PropUtil.Get_Ball;
                game.OpenReadyMenu();
                game.Run(1);
                Assert.Equal(PropUtil.Get_Ball > balls, Views.IsInFront(ViewNames.LevelRewardViewModule));
                return PropUtil.Get_Ball - balls;
            }));
        }
        Assert.Equal([0, 0, 5, 0], gifts);
    }

    [Fact]
    public void Who_has_finished_everything_is_told_no_old_news()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            game.OpenReadyMenu();
            for (int world = 0; world < WorldNumbers.Last; world++) WorldProgressStore.SaveProgress(world, 100, true);
            foreach (var role in Singleton<TableRegistry>.Instance.GetBallTable().GetAll()) PropUtil.AddBall(role.ItemId);
            ClimbingTowerDataModule.CurrentFloor = ClimbingTowerDataModule.Floors.Count + 1;
        });
        device.Wait(TimeSpan.FromDays(1));
        device.Start(static game =>
        {
            game.OpenReadyMenu();
            game.Run(1);
            Assert.True(Views.IsInFront(ViewNames.LoginViewModule));
            Assert.False(Part(ViewNames.LoginViewModule, "point_activity").Active);
            EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.LevelList);
            Assert.DoesNotContain(
                UITools.BuildChildMap(Views.GetViewRoot(ViewNames.LevelListViewModule)!),
                static part => part is { Key: "new_badge", Value.Active: true });
            Views.Open(ViewNames.RoleFragCollectViewModule);
            Assert.False(Part(ViewNames.RoleFragCollectViewModule, "btn_item_ad").Active);
            Assert.Equal(ResultOfferStatus.NotConfig, ResultView.GetLevelOfferStatus());
        });
    }

    [Fact]
    public void A_world_that_is_a_reward_is_introduced_once_beside_the_world_before_it() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        for (int visit = 0; visit < 2; visit++)
        {
            GameTools.GoToPage(9);
            game.Run(1);
            Assert.Equal(visit == 0, Views.IsOpen(ViewNames.RewardLevelGuideViewModule));
            if (visit == 0) game.Tap(Part(ViewNames.RewardLevelGuideViewModule, "Button_guide"));
            game.Run(1);
        }
        GameTools.GoToPage(8);
        game.Run(1);
        Assert.True(Views.IsInFront(ViewNames.LoginViewModule));
    });

    [Fact]
    public void Balls_without_a_video_come_after_a_moment_and_twice_a_day() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        var data = Modules.Get<ResultWelfareDataModule>();
        int balls = PropUtil.getPropCount(PropUtil.ID_BALL);
        for (int i = 1; i <= 2; i++)
        {
            Assert.True(data.CanShowToday);
            Views.Open(ViewNames.ResultWelfareViewModule);
            game.RunUntil(static () => Views.IsOpen(ViewNames.WorldAdvertViewModule), 4);
            bool isLong = i == 2; // then the wait ends behind the picture
            game.Run(isLong ? 3 : 0.5);
            game.Tap(Part(ViewNames.WorldAdvertViewModule, "btn_close")); // it doubles the gift
            game.Run(0.5);
            Assert.Equal(isLong, Part(ViewNames.ResultWelfareViewModule, "btn_get").Active);
            game.Run(1);
            Assert.Equal("× 10", Part(ViewNames.ResultWelfareViewModule, "count").GetComponent<Label>()!.Text);
            game.Tap(Part(ViewNames.ResultWelfareViewModule, "btn_get"));
            game.Run(4);
            Assert.Equal((balls + 10 * i, false), (PropUtil.getPropCount(PropUtil.ID_BALL), Views.IsOpen(ViewNames.ResultWelfareViewModule)));
        }
        Assert.False(data.CanShowToday);
    });

    [Fact]
    public void Who_has_seen_all_videos_and_waits_without_balls_is_given_some() => Device.Once(static game =>
    {
        game.OpenPath();
        for (int i = 0; i < 12; i++)
        {
            ADUtils.showAd(AD_SENCE.SCENE_ADD_DIAMOND, AD_TYPE.TYPE_AD_VIDEO);
            game.Run(6);
        }
        PropUtil.Set_Ball(0);
        Views.Open(ViewNames.ResultCountDownViewModule);
        game.RunUntil(static () => Views.IsOpen(ViewNames.ResultWelfareViewModule), 2);
    });

    [Fact]
    public void Balls_for_waiting_are_not_lost_by_going_on_into_the_world_that_is_shown() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        int balls = PropUtil.getPropCount(PropUtil.ID_BALL);
        Views.Open(ViewNames.ResultWelfareViewModule);
        game.Run(1);
        Views.CloseAll();
        Assert.Equal(balls + 5, PropUtil.getPropCount(PropUtil.ID_BALL));
    });

    [Fact]
    public void Presents_are_given_once_to_whoever_has_collected_enough() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        PrefsStore.SetSecuredValue(PrefsKey.KEY_COLLECTION_ACTIVITY_FRAG_COUNT.For(35), "8");
        int keys = PropUtil.getPropCount(PropUtil.ID_KEY), shields = PropUtil.Get_Shield;
        Views.Open(ViewNames.PresentGiftViewModule);
        game.Run(0.5);
        foreach (string box in (string[])["gift_1", "gift_2", "gift_2", "gift_3"])
        {
            game.Tap(Part(ViewNames.PresentGiftViewModule, box));
            game.Run(0.5);
            Views.Close(ViewNames.ReceiveCollectionRewardViewModule);
        }
        Assert.Equal((keys + 3, shields + 9, false),
            (PropUtil.getPropCount(PropUtil.ID_KEY), PropUtil.Get_Shield, PropUtil.HasBall(PropUtil.ID_SnowBall)));
    });

    [Theory]
    [InlineData(100, 16, 0.4f, 1)]
    [InlineData(100, 20, 0, 1)]
    [InlineData(85, 6, 0.4f, 0.7f)]
    [InlineData(55, 4, 0, 0.4f)]
    [InlineData(20, 0, 0, 0)]
    public void Pieces_show_from_which_milestone_to_which_a_run_has_led(int best, int earned, float from, float to) =>
        Assert.Equal((from, to), FragPopupMono.MilestonesOfRun(best, earned));
}
