namespace Fivelane.Tests;

public class MenuTests
{
    /// <summary>One world has a page only for who comes from the list.</summary>
    const int LastPage = WorldNumbers.Last - 1;

    static ViewManager Views => Singleton<ViewManager>.Instance;
    static LoginViewModule Pages => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!;

    /// <summary>What rises beside the path does so slowly, and the first picture of a wide window shows little else.</summary>
    [Fact]
    public void The_home_page_opens_on_land_that_is_there_already() => Device.Once(static game =>
    {
        const float risen = 10;
        game.OpenReadyMenu();
        game.Run(2.5);
        var land = Scene.Roots.SelectMany(static r => r.GetComponentsBelow<Variety>(includeInactive: false)).Select(static v => v.Transform.Position);
        Assert.InRange(land.Count(p => p.Y > Camera.Main!.Transform.Position.Y && p.Z is > 0 and < risen), 2, 20);
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_press_leads_from_the_home_page_into_the_first_world_and_the_way_back_to_its_page(bool byKey) => Device.Once(byKey, static (game, byKey) =>
    {
        game.Open();
        game.RunUntil(() => Views.IsOpen(ViewNames.LoginViewModule));
        if (byKey)
        {
            game.Run(0.5);
            game.Tap(Key.Enter);
        }
        else game.Tap(Part("btn_world"));
        Assert.True(Views.IsOpen(ViewNames.TopViewModule));
        game.WaitForStart();
        Assert.InRange(game.Clock.Elapsed, 0, 6);
        Assert.False(Views.IsOpen(ViewNames.TopViewModule) || Views.IsOpen(ViewNames.LoginViewModule) || UiInput.SideArrows != SideArrows.Steer);

        game.StartRolling();
        game.Release(0, 0);
        game.Run(0.5);
        game.Tap(Key.Escape);
        game.Tap(Key.Escape); // in haste
        Assert.True(GameManager.GamePaused);
        game.Run(0.5);
        game.Tap(Key.Backspace);
        game.RunUntil(() => Views.IsOpen(ViewNames.LoginViewModule), 3);
        game.Run(1);
        Assert.Equal((1, 1, -1), (Pages.SelectedLevel, Prefs.GetInt("Last_Come_In_Level"), Prefs.GetInt("Last_Last_Come_In_Level")));
    });

    [Fact]
    public void The_list_of_worlds_opens_at_the_newest_for_whoever_has_finished_one_and_the_wheel_goes_on_from_there() => Device.Once(static game =>
    {
        OpenHome(game);
        OpenList();
        Assert.Equal($"1/{WorldNumbers.Last}", Middle());
        Pages.ShowTab(HomeTab.Home);
        game.Run(0.5);
        WorldProgressStore.SaveProgress(0, 100, true);
        OpenList();
        Assert.Equal($"{WorldNumbers.Last}/{WorldNumbers.Last}", Middle());
        for (int place = WorldNumbers.Last - 1; place > WorldNumbers.Last - 3; place--)
        {
            Input.MovePointer(new Vector2(270, 480));
            Input.TurnWheel(1);
            game.Run(1.5);
            Assert.Equal($"{place}/{WorldNumbers.Last}", Middle());
        }

        void OpenList()
        {
            game.Tap(Part("LevelListButton"));
            game.Run(0.5);
        }

        static string Middle() => Views.GetViewRoot(ViewNames.LevelListViewModule)!.GetComponentsBelow<Label>()
            .Where(static l => l.Object.Name == "place")
            .MinBy(static l => MathF.Abs(l.Transform.Position.Y) + MathF.Abs(l.Transform.Position.X))!.Text;
    });

    /// <summary>Some stay as they are, far aside, until they are opened again.</summary>
    [Fact]
    public void Keys_find_nothing_on_screens_that_are_closed() => Device.Once(static game =>
    {
        OpenHome(game);
        foreach (string screen in (string[])[ViewNames.ResultNormalViewModule, ViewNames.ShoppingViewModule, ViewNames.SettingsViewModule])
        {
            Views.Open(screen);
            game.Run(0.5);
            Views.Close(screen);
        }
        game.Run(0.5);
        for (int i = 0; i < 30; i++)
        {
            game.Tap(Key.Tab);
            Assert.InRange(Scene.Find("focus")!.Transform.Position.X / UiRoot.Unit, -360, 360);
        }
    });

    [Fact]
    public void Keys_find_only_those_cards_of_the_list_that_show_a_world() => Device.Once(static game =>
    {
        OpenHome(game);
        game.Tap(Part("LevelListButton"));
        game.Run(0.5);
        for (int i = 0; i < 9; i++, game.Run(0.5))
        {
            game.Tap(Key.Tab);
            Assert.InRange(Scene.Find("focus")!.Transform.Position.X / UiRoot.Unit, -360, 360);
        }
    });

    /// <summary>The list follows, but it may still be on its way.</summary>
    [Theory]
    [InlineData(0.5, Key.Tab)]
    [InlineData(0.1, Key.Tab)]
    [InlineData(0.03, Key.Tab)] // as fast as a key repeats that is held
    [InlineData(0.03, Key.Down)]
    public void Keys_go_down_the_list_of_worlds_one_by_one(double pause, Key key) => Device.Once((pause, (int)key), static (game, t) =>
    {
        OpenHome(game);
        game.Tap(Part("LevelListButton"));
        game.Run(0.5);
        var places = new List<string>();
        for (WorldCard? card = null; places.Count == 0 || card is not null; game.Run(t.pause))
        {
            game.Tap((Key)t.Item2);
            card = Scene.Find("focus")!.GetComponentAbove<WorldCard>();
            if (card is not null) places.Add(UITools.BuildChildMap(card.Object)["place"].GetComponent<Label>()!.Text);
        }
        // The last one stays until it has come to rest.
        Assert.Equal(Enumerable.Range(1, WorldNumbers.Last).Select(static n => $"{n}/{WorldNumbers.Last}"), places.Distinct());
    });

    [Fact]
    public void Pages_turn_by_finger_wheel_and_keys_and_a_swipe_never_enters_a_world() => Device.Once(static game =>
    {
        OpenHome(game);
        Turn(() => game.Tap(Key.Right), 1);
        Turn(() => Input.TurnWheel(-1), 2);
        Turn(() => game.Drag(new(400, 408), new(100, 408)), 3); // by the sign that says "play", too
        Turn(() => game.Drag(new(200, 600), new(220, 600), 0.5), 3); // not far enough
        Turn(() => game.Drag(new(100, 600), new(400, 600)), 2);
        Turn(() => game.Tap(Part("LeftButton")), 1);
        Turn(() => game.Tap(Part("LeftButton")), LastPage);
        Turn(() => game.Tap(Part("RightButton")), 1);
        Turn(() => game.Drag(new(100, 600), new(400, 600)), 0); // what the finger pulls in
        foreach (int far in (int[])[3, 1, 2, 0])
        {
            Pages.Focus(far, true, 0.3f);
            game.Run(0.1);
            if (far > 0) Assert.Contains(far * 1000, Places()); // seen on the way
            game.Run(0.6);
            int first = Math.Max(1, far - 1);
            Assert.Equal([first * 1000, (first + 1) * 1000, (first + 2) * 1000], Places().Order());
        }
        Turn(() => Pages.Focus(LastPage, true, 0.3f), LastPage);
        game.Drag(new(400, 600), new(100, 600));
        game.Run(0.7);
        Assert.True(Views.IsOpen(ViewNames.LevelListViewModule)); // there is nothing more to turn to
        Turn(() => game.Tap(Key.Escape), 0);
        Assert.False(Views.IsOpen(ViewNames.TopViewModule));
        Turn(() => game.Tap(Part("LogeSprite")), 1);
        game.Tap(Key.Enter);
        Assert.True(Views.IsOpen(ViewNames.TopViewModule));

        static IEnumerable<int> Places() => Part("Worlds").Transform.Children.Select(static c => (int)c.LocalPosition.X);

        void Turn(Action turn, int page)
        {
            turn();
            game.Run(0.7);
            Assert.Equal(page, Pages.SelectedKey);
        }
    });

    [Fact]
    public void Worlds_go_by_as_fast_as_one_clicks_and_arrows_move_the_frame_before_they_turn_the_page() => Device.Once(static game =>
    {
        OpenHome(game);
        game.Tap(Key.Right);
        game.Run(1);
        for (int i = 0; i < 5; i++, game.Run(0.35)) game.TapAtOnce(Part("RightButton"));
        Assert.Equal(6, Pages.SelectedKey);
        Pages.Focus(0, false, 0);
        game.Run(1);
        while (Part("LevelLogoGrid1").Child("focus") is null) game.Tap(Key.Tab);
        game.Tap(Key.Right);
        Assert.NotNull(Part("LevelLogoGrid2").Child("focus"));
        game.Tap(Key.Right);
        Assert.Equal(0, Pages.SelectedKey);
        game.Tap(Key.Right); // there is no other card
        Assert.Equal(1, Pages.SelectedKey);
    });

    /// <summary>There its page is gone already.</summary>
    [Fact]
    public void A_world_that_only_the_list_leads_to_has_a_way_back_to_the_list() => Device.Once(static game =>
    {
        OpenHome(game);
        GameTools.FocusWorldMapOnLevel(49, WayIn.List);
        game.Run(1);
        game.Tap(Key.Escape);
        game.Run(1);
        Assert.Equal((0, true, true), (Part("Move").Transform.LocalPosition.X, Part("m_logoForMove").Active, Views.IsOpen(ViewNames.LevelListViewModule)));
    });

    [Fact]
    public void The_golden_button_names_the_world_to_go_on_with_and_leads_into_it() => Device.Once(static game =>
    {
        OpenHome(game);
        Assert.Equal("First Steps", NameOf(1));
        foreach (int finished in (int[])[1, 9, 13]) WorldProgressStore.SaveProgress(finished - 1, 100, trackContinuity: false);
        // The road goes on from 10 to 13. Number 30 is a night that has closed again. No card leads to a lock, whatever is drawn.
        foreach (var (last, next) in ((int, int)[])[(8, 8), (9, 10), (13, 14), (50, 2), .. Enumerable.Repeat((30, 2), 20)])
        {
            WorldMap.SetLastEnteredWorld(last);
            Views.Close(ViewNames.LoginViewModule);
            Views.Open(ViewNames.LoginViewModule);
            Assert.Equal(NameOf(next), Part("label_world").GetComponent<Label>()!.Text);
            Assert.All(
                Enumerable.Range(1, 3), static i => Assert.True(UnlockDataModule.IsOpen(Part($"LevelLogoGrid{i}").GetComponent<WorldCard>()!.Level)));
        }
        game.Run(0.7);
        game.Tap(Part("btn_world"));
        game.RunUntil(static () => !GameTools.IsInMenu);
        Assert.Equal(2, GameManager.WorldNum);

        static string NameOf(int world) => LanguageManager.GetText(LoginDataModule.NameOf(world));
    });

    /// <summary>A morning may open a world of the day while the page with the button stands already.</summary>
    [Fact]
    public void The_golden_button_leads_into_the_world_that_it_names_whichever_has_opened_since() => Device.Once(static game =>
    {
        OpenHome(game);
        foreach (int world in Enumerable.Range(1, WorldNumbers.Last).Where(UnlockDataModule.IsOpen))
            WorldProgressStore.SaveProgress(world - 1, 100, trackContinuity: false);
        ShowAgainAfter(9);
        Assert.True(RecommendLevelDataModule.ChooseRecommendedLevel());
        Assert.True(UnlockDataModule.IsOpen(RecommendLevelDataModule.CurrentLevel));
        string named = Part("label_world").GetComponent<Label>()!.Text;
        game.Run(0.7);
        game.Tap(Part("btn_world"));
        game.RunUntil(static () => !GameTools.IsInMenu);
        Assert.Equal(named, LanguageManager.GetText(LoginDataModule.NameOf(GameManager.WorldNum)));
    });

    [Theory]
    [InlineData("", 13)]
    [InlineData("http://127.0.0.1:1/", 10)]
    public void A_world_that_the_game_came_without_is_named_only_where_it_can_be_fetched(string source, int named) =>
        Device.Once((source, named), static (game, t) =>
    {
        OpenHome(game);
        ServerUrls.BaseUrl = t.source;
        WorldProgressStore.SaveProgress(8, 100, false);
        Modules.Get<LoginDataModule>().SetLevelPerfect(10, false);
        ShowAgainAfter(9);
        Assert.Equal(LanguageManager.GetText(LoginDataModule.NameOf(t.named)), Part("label_world").GetComponent<Label>()!.Text);
        CurrentWorld.Num = 9;
        Assert.Equal(t.named, UnfinishedWorlds.Next);
    });

    static void ShowAgainAfter(int world)
    {
        WorldMap.SetLastEnteredWorld(world);
        Views.Close(ViewNames.LoginViewModule);
        Views.Open(ViewNames.LoginViewModule);
    }

    /// <summary>The player may look at its page meanwhile.</summary>
    [Theory]
    [InlineData(50)] // for ten minutes, by a video
    [InlineData(49)] // for a day, by its runs
    public void A_world_that_was_open_for_a_time_has_its_lock_again_afterwards(int world) => Device.Once(world, static (game, world) =>
    {
        OpenHome(game);
        if (world == 50) UnlockDataModule.OpenForVideo(world);
        else GameManager.EnterLevelNum = UnlockDataModule.RunsToOpen;
        GameTools.FocusWorldMapOnLevel(world);
        game.Run(1);
        var page = UITools.BuildChildMap(Part("worldNode" + world));
        Assert.Equal((true, false), (page["enter"].Active, page["m_lock"].Active));
        game.Clock.Advance(world == 50 ? 601 : 86400);
        EventCenter.Send(LocalMessageType.CC_REFRESH_TIME);
        game.Run(1.5);
        Assert.Equal((false, true), (page["enter"].Active, page["m_lock"].Active));
    });

    [Fact]
    public void The_card_of_the_day_leads_to_its_world_also_after_midnight() => Device.Once(static game =>
    {
        OpenHome(game);
        RecommendLevelDataModule.SetCurrentRecommendedLevel(7);
        Views.Open(ViewNames.RecommendLevelViewModule);
        game.Run(0.5);
        game.Clock.Advance(86400);
        EventCenter.Send(LocalMessageType.CC_REFRESH_TIME);
        game.Tap(RunDriver.Part(ViewNames.RecommendLevelViewModule, "btn_go"));
        game.Run(0.7);
        Assert.Equal(7, Pages.SelectedLevel);
    });

    [Theory]
    [InlineData(false, 21)]
    [InlineData(true, 5)]
    public void Whoever_climbs_the_tower_keeps_his_place_on_the_road(bool climbs, int place) => Device.Once((climbs, place), static (game, t) =>
    {
        OpenHome(game);
        WorldMap.SetLastEnteredWorld(5);
        GameTools.EnterNow(21, t.climbs ? WayIn.Tower : null);
        game.RunUntil(static () => !GameTools.IsInMenu);
        Assert.Equal(t.place, WorldMap.GetLastEnteredWorld());
    });

    [Fact]
    public void A_video_on_the_home_page_opens_world_50_for_whoever_has_played_and_takes_the_place_of_other_offers() => Device.Once(static game =>
    {
        OpenHome(game);
        Assert.False(Part("btn_try").Active);
        WorldMap.SetLastEnteredWorld(1);
        game.Run(6);
        WorldMoments.AreReady = false;
        game.Run(6);
        Assert.False(Part("btn_try").Active);
        WorldMoments.AreReady = true;
        game.Run(6);
        Assert.False(Part("btn_unlock").Active);
        game.Tap(Part("btn_try"));
        game.RunUntil(() => MenuController.Current is not { gameType: GameType.Ready });
        game.WaitForStart();
        Assert.Equal((50, LockState.VIDEO_TEMPORARY_UNLOCK), (GameManager.WorldNum, UnlockDataModule.GetLockState(50)));
    });

    /// <summary>Twenty of them open it for good.</summary>
    [Theory]
    [InlineData(19, ViewNames.VideoViewModule)]
    [InlineData(20, ViewNames.UnlockViewModule)]
    public void Whoever_has_the_keys_for_world_50_is_led_to_its_lock(int keys, string screen) => Device.Once((keys, screen), static (game, t) =>
    {
        PropUtil.Set_YaoShi(t.keys);
        WorldMap.SetLastEnteredWorld(1);
        OpenHome(game);
        game.Tap(Part("btn_try"));
        Assert.True(Views.IsInFront(t.screen));
    });

    [Fact]
    public void Crowns_have_the_colours_of_their_world_and_only_those_that_were_won_show() => Device.Once(static game =>
    {
        OpenHome(game);
        WorldProgressStore.SaveGemsAndCrowns(16, 0, 1);
        foreach (var (world, won, back) in ((int, int, int)[])[(17, 1, 150), (3, 0, 90), (1, 0, 56)])
        {
            GameTools.FocusWorldMapOnLevel(world);
            var page = UITools.BuildChildMap(Part("worldNode" + world));
            Assert.Equal(won, Enumerable.Range(1, 3).Count(i => page[$"crown_{i}"].Active));
            Assert.Equal(back, MathF.Round(page["crown_back_3"].GetComponent<Sprite>()!.Color.A * 255));
        }
    });

    [Fact]
    public void What_a_server_tells_late_makes_no_pages_during_a_run() => Device.Once(static game =>
    {
        OpenHome(game);
        GameTools.EnterGame(1);
        game.WaitForStart();
        EventCenter.Send(LocalMessageType.CC_REFRESH_LOADWORLDSBYLEVELNUMBER);
        Assert.Equal(0, Part("Worlds").Transform.ChildCount);
    });

    [Fact]
    public void A_world_that_could_not_be_loaded_stays_pale_until_it_is_entered() => Device.Once(static game =>
    {
        OpenHome(game);
        // far from the page in view
        EventCenter.Send(LocalMessageType.CC_REFRESHSHOWWORLDNODE_STATE, new WorldNodeStateArgs(30, NodeWindowState.DAFAULE));
        foreach (int world in (int[])[30, 1, 30]) GameTools.FocusWorldMapOnLevel(world);
        game.Run(0.5);
        Assert.Equal(0.5f, Picture().Alpha);
        Pages.WorldMapModel!.StartWorld(30);
        Assert.Equal(1, Picture().Alpha);

        static TextureWidget Picture() => UITools.BuildChildMap(Part("worldNode30"))["picture"].GetComponent<TextureWidget>()!;
    });

    /// <summary>In a wide window one sees what lies there.</summary>
    [Fact]
    public void The_list_leaves_nothing_of_its_ground_beside_a_world_that_it_has_led_to() => Device.Once(static game =>
    {
        OpenHome(game);
        Pages.ShowTab(HomeTab.LevelList);
        game.Run(1);
        var ground = Views.GetViewRoot(ViewNames.LevelListViewModule)!.GetComponentsBelow<Widget>(includeInactive: false).MinBy(static w => w.Order)!;
        Assert.Equal(1, ground.Alpha);
        GameTools.FocusWorldMapOnLevel(1, WayIn.List);
        game.Run(2);
        Assert.Equal((true, 0), (ground.Object.Exists(), ground.Alpha));
    });

    [Fact]
    public void Nothing_of_the_home_page_lies_over_the_pages_of_the_bar() => Device.Once(static game =>
    {
        OpenHome(game);
        _ = new ShopOnPaper(more: IAPManager.Product_ID_Ghost_Nights);
        game.Run(6);
        Assert.True(Part("btn_unlock").Active);
        foreach (var (tab, screen) in ((HomeTab, string)[])[
            (HomeTab.LevelList, ViewNames.LevelListViewModule), (HomeTab.LevelSet, ViewNames.LevelSetViewModule),
            (HomeTab.Shopping, ViewNames.ShoppingViewModule), (HomeTab.Setting, ViewNames.SettingsViewModule)])
        {
            Pages.ShowTab(tab);
            game.Run(0.5);
            UiTree.Refresh();
            var ground = Views.GetViewRoot(screen)!.GetComponentsBelow<Widget>(includeInactive: false).MinBy(static w => w.Order)!;
            foreach (var widget in Part("m_logoForMove").GetComponentsBelow<Widget>(includeInactive: false))
                Assert.True(UiTree.Compare(widget, ground) < 0, widget.Object.Name);
        }
    });

    [Fact]
    public void Snow_lies_on_the_home_page_for_as_long_as_the_server_or_else_the_calendar_says_so() => Device.Once(static game =>
    {
        OpenHome(game);
        foreach (bool isWinter in (bool[])[false, true])
        {
            EventCenter.Send(isWinter ? LocalMessageType.CC_REFRESH_SHOW_ACTIVITY_PAGE : LocalMessageType.CC_REFRESH_HIDE_ACTIVITY_PAGE);
            Assert.Equal((isWinter, isWinter), (Part("Effect_snow").Active, Part("snow_1").Active));
        }
        foreach (var (month, day, expected) in ((int, int, bool)[])[(12, 14, false), (12, 15, true), (1, 6, true), (1, 7, false), (7, 1, false)])
            Assert.Equal(expected, Winter.Has(new DateTime(2030, month, day)));
        Winter.Said = false;
        Assert.False(Winter.IsHere);
    });

    [Fact]
    public void A_strip_that_is_let_go_while_another_page_opens_goes_back_to_its_place() => Device.Once(static game =>
    {
        OpenHome(game);
        game.Press(400, 400);
        game.Step();
        for (int x = 390; x > 300; x -= 10, game.Step()) game.MoveTo(x, 400);
        Pages.ShowTab(HomeTab.Shopping);
        game.Release(300, 400);
        game.Run(1);
        Assert.Equal(0, Part("Move").Transform.LocalPosition.X);
    });

    [Fact]
    public void Keys_on_a_worlds_page_never_reach_the_bar_of_the_home_page() => Device.Once(static game =>
    {
        OpenHome(game);
        Pages.Focus(1, false, 0);
        game.Run(0.5);
        for (int i = 0; i < 12; i++)
        {
            game.Tap(Key.Tab);
            foreach (string tab in (string[])["HomeButton", "LevelListButton", "LevelSetButton", "ShoppingButton", "SettingButton"])
                Assert.Null(Part(tab).Child("focus"));
        }
    });

    [Fact]
    public void The_list_of_worlds_shows_which_ones_are_locked() => Device.Once(static game =>
    {
        OpenHome(game);
        foreach (var (world, isLocked) in ((int, bool)[])[(9, false), (10, true), (46, true), (53, false)])
        {
            EventCenter.Send(LocalMessageType.CC_REFRESH_LEVELLISTVIEWNUMBER, world);
            Pages.ShowTab(HomeTab.LevelList);
            game.Run(0.5);
            var card = Views.GetViewRoot(ViewNames.LevelListViewModule)!.GetComponentsBelow<WorldCard>().First(c => c.Level == world);
            Assert.Equal(isLocked, UITools.BuildChildMap(card.Object)["lock"].Active);
            Pages.ShowTab(HomeTab.Home);
            game.Run(0.5);
        }
    });

    [Fact]
    public void A_night_that_was_waited_for_can_be_pressed_and_leads_back_to_the_nights() => Device.Once(static game =>
    {
        OpenHome(game);
        WorldProgressStore.SaveProgress(52, 30, true);
        WorldProgressStore.SaveProgress(51, 100, true);
        game.Tap(Part("btn_play"));
        game.Run(1);
        var nights = Views.GetViewRoot(ViewNames.LevelSetViewModule)!;
        Assert.Equal("Night 3 opens in 00:", UITools.BuildChildMap(nights)["label_lock_explain1"].GetComponent<Label>()!.Text[..20]);
        game.Run(61);
        var play = UITools.BuildChildMap(nights.GetComponentsBelow<WorldCard>().First(static c => c.Level == 31).Object)["btn_play_now"];
        Assert.True(play.Transform.Position.Y - 49 * UiRoot.Unit > Part("LevelSetButton").Transform.Position.Y + 62 * UiRoot.Unit);
        game.Tap(play);
        game.RunUntil(() => !GameTools.IsInMenu);
        Assert.Equal((31, SelectType.LevelSetIn), (GameManager.WorldNum, Pages.GetSelectType));

        game.WaitForStart();
        game.Run(0.6);
        game.Tap(Key.Escape);
        game.RunUntil(() => Views.IsOpen(ViewNames.LevelSetViewModule));
        game.Run(1);
        Assert.Equal((true, false), (UnlockDataModule.IsOpen(31), UnlockDataModule.IsOwned(31)));
        game.Tap(UITools.BuildChildMap(Views.GetViewRoot(ViewNames.LevelSetViewModule)!
            .GetComponentsBelow<WorldCard>().First(static c => c.Level == 31).Object)["card"]);
        game.Run(1);
        game.Tap(Part("LevelButton")); // it was opened by playing, and stays so
        game.RunUntil(() => !GameTools.IsInMenu);
        Assert.Equal(31, GameManager.WorldNum);
    });

    [Fact]
    public void The_hero_of_the_nights_is_their_prize_from_the_first_on_and_all_nights_are_reported_as_one_purchase() => Device.Once(static game =>
    {
        OpenHome(game);
        PropUtil.Set_Diamond(5000);
        game.Tap(Part("btn_play"));
        game.Run(1);
        var parts = UITools.BuildChildMap(Views.GetViewRoot(ViewNames.LevelSetViewModule)!);
        game.Tap(parts["btn_GetRole"]);
        game.Run(0.5);
        Assert.Equal("Nights finished or bought: 0 of 6", RunDriver.Part(ViewNames.GetRoleDialogViewModule, "surplus").GetComponent<Label>()!.Text);
        game.Tap(Key.Escape);
        var reports = new List<string>();
        AnalyticsHelper.Sent += r => reports.Add(r.Text);
        game.Tap(parts["btn_unlock_all"]);
        Assert.Contains("prop=1&source=0", reports);
        game.Tap(Key.Escape);
        game.Tap(parts["btn_GetRole"]);
        game.Run(0.5);
        game.Tap(RunDriver.Part(ViewNames.GetRoleDialogViewModule, "btn_confirm"));
        Assert.Equal((true, false), (PropUtil.HasBall(PropUtil.ID_NanguaBall), parts["btn_GetRole"].Active));
    });

    [Fact]
    public void Keys_go_through_all_nights_before_they_reach_the_bar() => Device.Once(static game =>
    {
        OpenHome(game);
        game.Tap(Part("btn_play"));
        game.Run(1);
        int locked = 0;
        for (string on = ""; on != "HomeButton"; game.Run(0.5))
        {
            game.Tap(Key.Tab);
            on = Scene.Find("focus")!.Transform.Parent!.Object.Name;
            if (on == "btn_unlock_level") locked++;
        }
        Assert.Equal(5, locked);
    });

    [Fact]
    public void Nothing_is_left_behind_by_playing_and_coming_back() => Device.Once(static game =>
    {
        OpenHome(game);
        int objects = 0;
        for (int visit = 0; visit < 4; visit++)
        {
            if (visit == 2) objects = Scene.Roots.Count;
            GameTools.FocusWorldMapOnLevel(visit + 1);
            GameTools.RequestWorldEntry(visit + 1);
            game.RunUntil(() => !GameTools.IsInMenu);
            game.WaitForStart();
            game.Run(0.6);
            game.Tap(Key.Escape);
            game.RunUntil(() => MenuController.Current is { gameType: GameType.Ready });
            game.Run(1);
            Assert.Equal((visit + 1, 3), (Pages.SelectedLevel, Part("Worlds").Transform.ChildCount));
        }
        Assert.Equal(objects, Scene.Roots.Count);
    });

    /// <summary>Later starts of that day lead home.</summary>
    [Fact]
    public void The_newest_world_is_presented_once_on_the_second_day()
    {
        using var device = new Device();
        var shown = new List<string>();
        foreach (int hoursAway in (int[])[0, 24, 1, 1])
        {
            device.Wait(TimeSpan.FromHours(hoursAway));
            shown.Add(device.Start(static game =>
            {
                OpenHome(game);
                return Views.Keys.Single(Views.IsInFront);
            }));
        }
        Assert.Equal([ViewNames.LoginViewModule, ViewNames.LocalPlumageViewModule, ViewNames.LoginViewModule, ViewNames.LoginViewModule], shown);
    }

    static void OpenHome(TestGame game)
    {
        game.Open();
        game.RunUntil(() => Views.IsOpen(ViewNames.LoginViewModule), 8);
        game.Run(0.7);
    }

    static SceneObject Part(string name) => UITools.BuildChildMap(Views.GetViewRoot(ViewNames.LoginViewModule)!)[name];
}
