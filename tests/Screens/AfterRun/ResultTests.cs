namespace Fivelane.Tests;

public class ResultTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;

    [Theory]
    [InlineData(13, "Role ShieldAd ReviveAd")]
    [InlineData(10, "ShieldAd ReviveAd Role")]
    public void The_balls_left_shuffle_the_lowest_offers(int balls, string offers) => Device.Once((balls, offers), static (game, t) =>
    {
        game.OpenPath();
        PropUtil.Set_Ball(t.balls);
        if (Views.Get(ViewNames.RoleFragCollectViewModule) is null) Views.Register(new OtherScreen()); // an offer shows only if it leads somewhere
        Views.Open(ViewNames.ResultNormalViewModule);
        var rows = RunDriver.Part(ViewNames.ResultNormalViewModule, "grid").Transform.Children
            .Where(r => r.Object.ActiveSelf).OrderByDescending(r => r.LocalPosition.Y);
        Assert.EndsWith(t.offers, string.Join(' ', rows.Select(r => r.Object.Name)));
    });

    [Theory]
    [InlineData("watched")]
    [InlineData("broken off")]
    [InlineData("not there")]
    public void The_first_finish_is_rewarded_once_and_twice_for_a_video(string video) => Device.Once(video, static (game, video) =>
    {
        game.OpenPath();
        game.StartRolling();
        int balls = PropUtil.Get_Ball, shields = PropUtil.Get_Shield;
        game.RunUntil(() => Views.IsOpen(ViewNames.ResultDoubleRewardViewModule), 120);
        Assert.Equal((1, true), (PropUtil.Get_YaoShi, ResultDataModule.WorldPassedBefore)); // whoever closes the window now has it
        game.Release(270, 320);
        game.Run(2);
        string won = RunDriver.Part(ViewNames.ResultDoubleRewardViewModule, "label_unknown_count").GetComponent<Label>()!.Text;
        WorldMoments.AreReady = video != "not there"; // it was, when the screen opened
        game.Tap(RunDriver.Part(ViewNames.ResultDoubleRewardViewModule, "btn_double_prize"));
        game.RunUntil(() => Views.IsOpen(ViewNames.VideoViewModule) || Views.IsOpen(ViewNames.DialogYesViewModule));
        if (video == "watched") game.Run(6);
        else game.Tap(Key.Escape);
        game.RunUntil(() => Views.IsOpen(ViewNames.ReceiveUnlockLevelFragViewModule));
        int times = video == "watched" ? 2 : 1;
        Assert.Equal((times, $"× {(PropUtil.Get_Ball - balls + PropUtil.Get_Shield - shields) / times}"), (PropUtil.Get_YaoShi, won));
    });

    [Theory]
    [InlineData("finished")]
    [InlineData("fallen")]
    [InlineData("left")]
    public void Pieces_found_in_a_run_are_the_players_however_it_ends(string end) => Device.Once(end, static (game, end) =>
    {
        game.OpenPath(end == "fallen" ? [(30, "0,0,0,0,0")] : []);
        game.StartRolling();
        for (int i = 0; i < 2; i++) EventCenter.Send(LocalMessageType.CC_PASS_LEVEL_FRAG_WALL);
        if (end == "finished")
        {
            game.RunUntil(() => Views.IsOpen(ViewNames.ResultDoubleRewardViewModule), 120);
            game.Release(270, 320);
            game.Run(0.5);
            game.Tap(RunDriver.Part(ViewNames.ResultDoubleRewardViewModule, "btn_double_prize"));
            game.Run(1);
            game.Tap(Key.Escape); // the video
        }
        int found = end == "finished" ? 4 : 2; // two walls stand on the whole path
        if (end != "left")
        {
            game.RunUntil(() => Views.IsOpen(ViewNames.ReceiveUnlockLevelFragViewModule));
            Assert.Equal($"× {found}", RunDriver.Part(ViewNames.ReceiveUnlockLevelFragViewModule, "label_add_num").GetComponent<Label>()!.Text);
        }
        if (end == "fallen")
        {
            game.Release(270, 320);
            game.Tap(Key.Escape);
            Assert.True(Views.IsOpen(ViewNames.LevelInformationFlowViewModule)); // they are counted there
        }
        EventCenter.Send(LocalMessageType.CC_GAME_ESC);
        game.Run(2);
        Assert.Equal(found, PropUtil.Level_Fragment);
    });

    [Theory]
    [InlineData(false, 4, true)]
    [InlineData(true, 4, true)]
    [InlineData(true, 4, false)]
    [InlineData(true, 1, true)] // he is still told to hold
    public void After_a_first_finish_the_next_world_is_uncovered_and_the_ball_rolls_on_into_it_once_the_player_knows_that(
        bool knows, int runs, bool looks) => Device.Once((knows, runs, looks), static (game, player) =>
    {
        if (player.knows) GameManager.StartNextByItself();
        for (int run = 1; run < player.runs; run++) PlayerProfiler.OnGameplayStart();
        game.OpenPath();
        StorePage.Address = "https://store.example/"; // it can be rated there
        game.StartRolling();
        game.RunUntil(() => Views.IsOpen(ViewNames.ResultDoubleRewardViewModule), 120);
        game.Release(270, 320);
        game.Run(0.5);
        if (player.knows) game.Tap(Key.Escape); // as good as "next"
        else game.Tap(RunDriver.Part(ViewNames.ResultDoubleRewardViewModule, "btn_quit"));
        game.RunUntil(() => Views.IsOpen(ViewNames.ReceiveUnlockLevelFragViewModule));
        game.Press(ViewNames.ReceiveUnlockLevelFragViewModule, "btn_continue");
        game.RunUntil(() => Views.IsOpen(ViewNames.DialogViewModule));
        game.Tap(Key.Escape); // says neither yes nor no
        game.RunUntil(() => Views.IsOpen(ViewNames.ResultLevelViewModule));
        int inTheDark = 0;
        game.RunUntil(() =>
        {
            if (!Views.IsOpen(ViewNames.TopViewModule) && !Camera.Main.Exists()) inTheDark++;
            return GameInput.m_isListen && GameManager.WorldNum == 2;
        }, 10);
        Assert.Equal((0, false), (inTheDark, Views.IsOpen(ViewNames.ResultDoubleRewardViewModule)));
        if (!player.looks) game.Leave();
        game.Run(1.5);
        Assert.Equal(player.knows && player.runs == 4 && player.looks, GameManager.GameStarted);
    });

    [Fact]
    public void Next_leads_from_a_ghost_night_back_to_them_also_when_it_was_played_at_once() => Device.Once(static game =>
    {
        game.OpenPathIn(LevelSetDataModule.Nights[1].levelNum);
        LevelSetDataModule.EnteredFromLevelSet = true;
        WayOn.ToNextWorld(isReward: false);
        game.RunUntil(() => Views.IsOpen(ViewNames.LevelSetViewModule));
    });

    [Theory]
    [InlineData(50, 0, 0)]
    [InlineData(4, 0, -288)]
    [InlineData(100, 99, 312)]
    [InlineData(50, 50, null)]
    public void The_bar_fills_within_a_second_and_marks_a_new_best(int percent, int best, int? mark) =>
        Device.Once((percent, best, mark), static (game, t) =>
    {
        game.OpenPath();
        WorldProgressStore.SaveProgress(0, t.best, true);
        EventCenter.Send(LocalMessageType.CC_LAST_MAX_SCORE);
        WorldProgressStore.SaveProgress(0, t.percent, true);
        Views.Open(ViewNames.ResultNormalViewModule);
        game.Run(1.1);
        var tag = RunDriver.Part(ViewNames.ResultNormalViewModule, "sprite_new_score");
        Assert.Equal(t.percent / 100f, RunDriver.Part(ViewNames.ResultNormalViewModule, "fore_current").GetComponent<Sprite>()!.FillAmount);
        Assert.Equal(t.mark, tag.ActiveSelf ? (int)tag.Transform.LocalPosition.X : null);
    });

    [Fact]
    public void What_a_box_on_the_path_holds_is_the_players_at_once_and_once() => Device.Once(static game =>
    {
        const int WithBoxes = 15;
        game.OpenPathIn(WithBoxes);
        game.StartRolling();
        int balls = PropUtil.Get_Ball, shields = PropUtil.Get_Shield,
            box = Enumerable.Range(0, 10).First(static i => GameManager.m_CrownRandom.DropAt(i) == RewardDropKind.BOX);
        for (int i = 0; i < 100 && (GameManager.BallThisGame == 0 || GameManager.ShieldThisGame == 0); i++)
            GameManager.ApplyScoreFor(PickupType.Star, box);
        var owned = (balls + GameManager.BallThisGame, shields + GameManager.ShieldThisGame);
        Assert.True(GameManager.ShieldThisGame > 0);
        Assert.Equal(owned, (PropUtil.Get_Ball, PropUtil.Get_Shield));
        Views.Open(ViewNames.ResultNormalViewModule);
        Assert.Equal(owned, (PropUtil.Get_Ball, PropUtil.Get_Shield));
    });

    [Fact]
    public void A_player_out_of_balls_waits_for_new_ones_and_is_paid_once_for_his_run() => Device.Once(static game =>
    {
        game.OpenPath((12, "0,0,0,0,0"));
        PropUtil.Set_Ball(1);
        game.StartRolling();
        game.RunUntil(() => Views.IsOpen(ViewNames.ResultNormalViewModule));
        game.Release(270, 320);
        using var paid = new EventNotes(LocalMessageType.CC_LAST_MAX_ROLE_FRAG);
        game.Run(1);
        game.Tap(RunDriver.Part(ViewNames.ResultNormalViewModule, "arrowTP"));
        game.Run(1);
        Assert.Equal((true, false), (Views.IsOpen(ViewNames.ResultCountDownViewModule), Views.IsOpen(ViewNames.ResultNormalViewModule)));
        game.Run(30);
        // half the time, half the balls
        Assert.Equal(5, Enumerable.Range(1, 10).Count(static n => RunDriver.Part(ViewNames.ResultCountDownViewModule, $"ball_{n}").Active));
        game.Run(30);
        Assert.Equal((10, "", true), (PropUtil.Get_Ball, paid.ToString(), Views.IsOpen(ViewNames.ResultNormalViewModule)));
        game.WaitForStart();
    });

    [Fact]
    public void A_wait_for_balls_that_ends_behind_a_video_lets_it_be_seen_to_its_end() => Device.Once(static game =>
    {
        game.OpenPath();
        PropUtil.Set_Ball(0);
        Views.Open(ViewNames.ResultCountDownViewModule);
        game.Run(58);
        game.Tap(RunDriver.Part(ViewNames.ResultCountDownViewModule, "btn_video_free"));
        game.Run(4);
        Assert.True(Views.IsInFront(ViewNames.VideoViewModule));
        game.Run(2);
        Assert.Equal((10, true), (PropUtil.Get_Ball, Views.IsInFront(ViewNames.ResultNormalViewModule)));
    });

    [Fact]
    public void A_wait_for_balls_that_ends_behind_a_picture_lets_it_be_looked_at() => Device.Once(static game =>
    {
        game.OpenPath();
        PropUtil.Set_Ball(0);
        Views.Open(ViewNames.ResultCountDownViewModule);
        game.Run(GameHud.RechargeSeconds - 5);
        Views.Open(ViewNames.ResultWelfareViewModule);
        game.RunUntil(static () => Views.IsOpen(ViewNames.WorldAdvertViewModule), 4);
        game.Run(5);
        Assert.True(Views.IsInFront(ViewNames.WorldAdvertViewModule));
        game.Press(ViewNames.WorldAdvertViewModule, "btn_close");
        game.Run(2);
        Assert.Equal((false, true), (Views.IsOpen(ViewNames.WorldAdvertViewModule), Views.IsInFront(ViewNames.ResultNormalViewModule)));
    });

    [Fact]
    public void A_wait_for_balls_ends_also_for_whoever_looks_at_the_offer_of_some() => Device.Once(static game =>
    {
        game.OpenPath();
        PropUtil.Set_Ball(0);
        Views.Open(ViewNames.ResultCountDownViewModule);
        Views.Open(ViewNames.PurchaseInfiniteBallViewModule);
        game.Run(GameHud.RechargeSeconds + 1);
        Assert.Equal((10, false, true),
            (PropUtil.Get_Ball, Views.IsOpen(ViewNames.PurchaseInfiniteBallViewModule), Views.IsInFront(ViewNames.ResultNormalViewModule)));
    });

    [Theory]
    [InlineData("home", 0.4)]
    [InlineData("back", 0)]
    [InlineData("again", 0)]
    public void Whoever_goes_elsewhere_right_after_a_video_for_a_trial_comes_there(string way, double after) =>
        Device.Once((way, after), static (game, t) =>
    {
        game.OpenPath();
        game.FallAt(3);
        game.RunUntil(static () => Views.IsInFront(ViewNames.ResultNormalViewModule), 5);
        EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, 46);
        Views.Open(ViewNames.LevelInformationFlowViewModule);
        game.Run(1);
        game.Press(ViewNames.LevelInformationFlowViewModule, "btn_try");
        game.RunUntil(static () => LevelInformationDataModule.trialPlaysLeft > 0, 8);
        game.Run(t.after);
        if (t.way == "back") game.Tap(Key.Backspace);
        else if (t.way == "again") game.Tap(Key.Escape);
        else game.TapAtOnce(RunDriver.Part(ViewNames.ResultNormalViewModule, "sprite_menu"));
        game.Run(5);
        Assert.Equal((1, t.way != "again", 3), (GameManager.WorldNum, RunDriver.IsMenuUp, LevelInformationDataModule.trialPlaysLeft));
    });

    [Fact]
    public void A_short_list_of_offers_stays_where_it_is() => Device.Once(static game =>
    {
        game.OpenPath();
        Views.Open(ViewNames.ResultNormalViewModule);
        game.Run(1);
        var grid = RunDriver.Part(ViewNames.ResultNormalViewModule, "grid");
        foreach (var row in grid.Transform.Children.Where(static r => r.Object.Active).Skip(2).ToArray()) row.Object.SetActive(false);
        grid.GetComponent<GridLayout>()!.Reposition();
        var list = RunDriver.Part(ViewNames.ResultNormalViewModule, "scroll_view_recommend").Transform;
        list.GetComponent<ScrollView>()!.ResetPosition();
        float place = list.LocalPosition.Y;
        game.Drag(new Vector2(270, 300), new Vector2(270, 500));
        game.Run(2);
        Assert.Equal(place, list.LocalPosition.Y, 1f);
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Balls_from_elsewhere_let_whoever_has_none_go_on_at_once(bool waits) => Device.Once(waits, static (game, waits) =>
    {
        game.OpenPath((12, "0,0,0,0,0"));
        PropUtil.Set_Ball(1);
        game.StartRolling();
        game.RunUntil(static () => Views.IsOpen(ViewNames.ResultNormalViewModule));
        game.Release(270, 320);
        game.Run(1);
        if (waits) game.Tap(RunDriver.Part(ViewNames.ResultNormalViewModule, "arrowTP"));
        game.Run(1);
        PropUtil.addProp(PropUtil.ID_BALL, 3);
        game.Run(1);
        Assert.Equal((true, false), (Views.IsOpen(ViewNames.ResultNormalViewModule), Views.IsOpen(ViewNames.ResultCountDownViewModule)));
        Assert.True(RunDriver.Part(ViewNames.ResultNormalViewModule, "btn_play").Active);
        game.Tap(RunDriver.Part(ViewNames.ResultNormalViewModule, "btn_play"));
        game.WaitForStart();
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_the_last_try_of_a_hero_the_next_run_begins_with_all_heroes_unless_another_was_picked(bool picks) =>
        Device.Once(picks, static (game, picks) =>
    {
        game.OpenPath((12, "0,0,0,0,0"));
        PlayerProfiler.m_Is_New_User = false;
        for (int tries = 0; tries < 2; tries++) BallDataModule.RecordTrial(RoleKind.EyeBall);
        BallDataModule.WornRole = RoleKind.EyeBall;
        GameManager.SetEndGame(true);
        game.Run(1);
        game.StartRolling();
        game.RunUntil(static () => Views.IsOpen(ViewNames.ResultNormalViewModule));
        game.Release(270, 320);
        game.Run(1);
        if (picks) BallDataModule.SelectRole(RoleKind.Basketball);
        game.Tap(RunDriver.Part(ViewNames.ResultNormalViewModule, "btn_play"));
        game.Run(1);
        Assert.Equal(!picks, Views.IsOpen(ViewNames.RoleFragCollectViewModule));
    });

    /// <summary>Whoever keeps pressing where he declined an offer rolls on.</summary>
    [Fact]
    public void Again_lies_in_one_place_also_in_the_tower() => Device.Once(static game =>
    {
        game.OpenPath();
        float usual = PlaceOfAgain();
        ClimbingTowerDataModule.InTowerMode = true;
        Assert.Equal(usual, PlaceOfAgain());

        static float PlaceOfAgain()
        {
            SecondChances.ShowResult();
            return RunDriver.Part(ViewNames.ResultNormalViewModule, "btn_play").Transform.Position.Y;
        }
    });

    [Fact]
    public void A_world_that_was_paid_for_while_it_was_tried_is_rolled_on() => Device.Once(static game =>
    {
        const int locked = 46;
        game.OpenPathIn(locked);
        game.StartRolling();
        UnlockDataModule.SetLockState(locked, LockState.UNLOCK);
        game.RunUntil(static () => FinishManager.ProgressPercentage > 31, 120);
        Assert.False(GameManager.GameOver);
    });

    [Theory]
    [InlineData(2, "PASS")]
    [InlineData(1, "USEUPANDPASS")]
    public void A_trial_ends_at_its_part_of_the_world_and_offers_the_whole(int left, string result) => Device.Once((left, result), static (game, t) =>
    {
        const int locked = 46; // to be tried for three tenths
        game.OpenPathIn(locked);
        LevelInformationDataModule.trialPlaysLeft = t.left;
        game.StartRolling();
        game.RunUntil(() => Views.IsOpen(ViewNames.TicketsUseUpViewModule), 120);
        Assert.Equal(
            (t.result, 30, true),
            (TicketsUseUpViewModule.Result.ToString(), WorldProgressStore.GetLastProgress(), Views.IsOpen(ViewNames.ResultNormalViewModule)));
        game.Release(270, 320);
        game.Run(0.5);
        game.Tap(Key.Escape); // asks for an answer, and leaves nothing
        game.Run(0.5);
        Assert.True(Views.IsOpen(ViewNames.TicketsUseUpViewModule));
        if (t.left == 1) return;
        game.Tap(RunDriver.Part(ViewNames.TicketsUseUpViewModule, "close"));
        game.LeaveResult();
        Assert.Equal((46, 1), (GameManager.WorldNum, LevelInformationDataModule.trialPlaysLeft));
    });

    [Fact]
    public void A_result_no_longer_offers_the_world_that_was_paid_for_after_its_last_trial() => Device.Once(static game =>
    {
        game.OpenPathIn(46);
        LevelInformationDataModule.trialPlaysLeft = 1;
        PropUtil.Set_Diamond(180);
        PropUtil.Level_Fragment = 1;
        game.StartRolling();
        game.RunUntil(static () => Views.IsOpen(ViewNames.TicketsUseUpViewModule), 120);
        game.Release(270, 320);
        game.Run(1);
        game.Tap(RunDriver.Part(ViewNames.TicketsUseUpViewModule, "btn_unlock"));
        game.Run(0.5);
        string pieces = RunDriver.Part(ViewNames.ResultNormalViewModule, "title_LevelPieces").GetComponent<Label>()!.Text;
        bool countsTrials = RunDriver.Part(ViewNames.ResultNormalViewModule, "container_tickets").Active;
        Assert.Equal((0, "Cellar", false), (PropUtil.Get_Diamond, pieces, countsTrials));
    });

    [Fact]
    public void A_trial_that_breaks_off_after_a_finish_is_no_finish() => Device.Once(static game =>
    {
        const int locked = 46;
        TestLevel.Write(locked, TestLevel.Plain(60));
        game.OpenPath();
        WorldProgressStore.SaveProgress(0, 100, trackContinuity: false);
        game.StartRolling();
        game.RunUntil(static () => GameHud.worldJustCompleted, 120);
        game.Release(270, 320);
        game.Run(1);
        LevelInformationDataModule.trialPlaysLeft = 2;
        GameTools.EnterNow(locked);
        game.RunUntil(static () => GameManager.WorldNum == locked);
        game.WaitForStart();
        game.StartRolling();
        game.RunUntil(static () => Views.IsOpen(ViewNames.TicketsUseUpViewModule), 120);
        Assert.Equal((false, true), (Shows("btn_next"), Shows("btn_play")));

        static bool Shows(string button) => RunDriver.Part(ViewNames.ResultNormalViewModule, button).Active;
    });

    /// <summary>It may be offered by a result, or be the next one that waits.</summary>
    [Fact]
    public void The_world_of_the_day_takes_no_trial_also_for_whoever_comes_from_another_run() => Device.Once(static game =>
    {
        const int locked = 46;
        TestLevel.Write(locked, TestLevel.Plain(60));
        game.OpenPath();
        RecommendLevelDataModule.SetCurrentRecommendedLevel(locked);
        GameTools.EnterNow(locked);
        game.RunUntil(static () => GameManager.WorldNum == locked);
        game.WaitForStart();
        game.Run(0.6);
        game.StartRolling();
        Assert.Equal((true, 0), (LevelInformationDataModule.IsFreeVisit, LevelInformationDataModule.trialPlaysLeft));
    });

    [Fact]
    public void The_row_that_ends_a_trial_kills_nobody()
    {
        using var device = new Device();
        int row = device.Start(static game => Try(game));
        Assert.Equal(row, device.Start(row, static (game, row) => Try(game, (row, "0,0,0,0,0"))));

        static int Try(TestGame game, params (int, string)[] changes)
        {
            const double Slow = 1 / 21d; // with it the ball comes far into that row at once
            TestLevel.Write(46, TestLevel.Plain(500, changes));
            game.OpenWorld(46);
            game.StartRolling();
            while (!GameManager.GamePaused && !GameManager.GameOver) game.Step(Slow);
            Assert.False(GameManager.GameOver);
            return GameManager.BallRowNum;
        }
    }

    [Fact]
    public void A_gift_box_holds_what_the_tower_owes_and_pays_it_once() => Device.Once(static game =>
    {
        game.OpenPath();
        ClimbingTowerDataModule.CurrentState = TowerState.Reward_Double;
        var owed = ClimbingTowerDataModule.DueRewards
            .SelectMany(static r => r.Reward.Items)
            .Where(static i => i.Item == PropUtil.ID_SHIELD)
            .Sum(static i => i.Count);
        int shields = PropUtil.Get_Shield;
        for (int i = 0; i < 2; i++)
        {
            EventCenter.Send(LocalMessageType.CC_OPEN_LEVEL_REWARD_VIEW, new RewardEntry(RewardKind.ClimbTower, 1));
            Views.Open(ViewNames.LevelRewardViewModule);
            game.Run(3);
            game.Tap(RunDriver.Part(ViewNames.LevelRewardViewModule, "btn_go"));
            Assert.Equal((shields + owed, 2, false),
                (PropUtil.Get_Shield, ClimbingTowerDataModule.CurrentFloor, Views.IsOpen(ViewNames.LevelRewardViewModule)));
        }
    });

    [Fact]
    public void Missing_diamonds_come_by_video_on_top_of_those_owned() => Device.Once(static game =>
    {
        game.OpenPath();
        PropUtil.Set_Diamond(12);
        Singleton<LevelUnlimitedService>.Instance.PayDiamonds(1, 50, null, _ => Views.Open(ViewNames.BuyDiamondViewModule));
        Assert.Equal("Diamonds still needed: 38", RunDriver.Part(ViewNames.BuyDiamondViewModule, "progress2").GetComponent<Label>()!.Text);
        AdRewards.Grant(AD_SENCE.SCENE_ADD_DIAMOND, watched: true);
        Assert.Equal((22, false), (PropUtil.Get_Diamond, Views.IsOpen(ViewNames.BuyDiamondViewModule)));
    });

    sealed class OtherScreen : IViewModule
    {
        public string GetName() => ViewNames.RoleFragCollectViewModule;
        public SceneObject CreateView() => new("other");
        public void RegisterEvents(EventCenter events) { }
        public void HandleEvent(UiEvent e) { }
        public void OnShow() { }
        public void OnHide() { }
    }
}
