using Fivelane.Server;

namespace Fivelane.Tests.Screens;

/// <summary>What costs money, against the real server.</summary>
public sealed class PurchaseScreenTests : IDisposable
{
    readonly TempFolder folder = new();
    readonly GameServer server;

    public PurchaseScreenTests() =>
        server = GameServer.StartAsync(new ServerOptions
        {
            Address = "http://127.0.0.1:0",
            DataFile = Path.Combine(folder.Path, "players.db"),
            Shop = "trial",
        }).GetAwaiter().GetResult();

    public void Dispose()
    {
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        folder.Dispose();
    }

    static ViewManager Views => Singleton<ViewManager>.Instance;

    static void OpenShop(TestGame game, string address)
    {
        game.Open(new GameOptions { Server = address });
        game.RunUntil(static () => IAPManager.IsThere && MenuController.Current is { gameType: GameType.Ready });
    }

    /// <summary>The game is killed before anything of the purchase has reached its disk.</summary>
    [Fact]
    public void A_purchase_survives_a_killed_game()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) => OpenShop(game, address));
        device.StartAndCrash(server.Address, static (game, address) =>
        {
            OpenShop(game, address);
            IAPManager.PurchaseProduct(IAPManager.Find(IAPManager.Product_ID_3_Keys), static _ => { }, static _ => { });
            game.RunUntil(static () => PropUtil.Get_YaoShi == 3);
        });
        for (int start = 0; start < 2; start++)
            device.Start(server.Address, static (game, address) =>
            {
                OpenShop(game, address);
                game.RunUntil(static () => PropUtil.Get_YaoShi > 0);
                game.Run(1);
                Assert.Equal(3, PropUtil.Get_YaoShi);
            });
    }

    [Fact]
    public void The_shops_answer_doesnt_end_the_first_look_of_a_day() => Device.Once(server.Address, static (game, address) =>
    {
        OpenShop(game, address);
        WorldProgressStore.SaveProgress(0, 100, true);
        Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.ShowTab(HomeTab.LevelList);
        game.Run(1);
        Assert.Contains(
            $"{WorldNumbers.Last}/{WorldNumbers.Last}",
            Views.GetViewRoot(ViewNames.LevelListViewModule)!.GetComponentsBelow<Label>(includeInactive: false).Select(static l => l.Text));
    });

    /// <summary>Pays, but never gets to say so.</summary>
    sealed class Mute(IStore shop) : IStore
    {
        public void AskProducts(Action<string?> answered) => shop.AskProducts(answered);
        public void Buy(string productId, string orderId, string price, Action<string?> answered) =>
            shop.Buy(productId, orderId, price, static _ => { });
        public void AskOrders(Action<string?> answered) => shop.AskOrders(answered);
        public void Confirm(string orderId) => shop.Confirm(orderId);
    }

    /// <summary>The player goes back by a click or a key, or waits to the end.</summary>
    [Theory]
    [InlineData("click")]
    [InlineData("key")]
    [InlineData("")]
    public void What_was_paid_without_an_answer_comes_with_the_next_menu(string leaves)
    {
        using var device = new Device();
        device.Start((server.Address, leaves), static (game, t) =>
        {
            OpenShop(game, t.Address);
            QelPPurchaseUtils.Store = new Mute(QelPPurchaseUtils.Store);
            PurchaseView.Offer(IAPManager.Product_ID_3_Keys);
            game.Run(0.5);
            game.Press(ViewNames.PurchaseViewModule, "btn_buy");
            game.Run(2);
            game.Tap(Key.Escape); // too early
            game.Run(t.leaves.Length > 0 ? 1 : 19);
            if (t.leaves == "click") game.Press(ViewNames.PurchaseViewModule, "btn_leave");
            else if (t.leaves == "key") game.Tap(Key.Escape);
            game.Run(0.2);
            Assert.True(RunDriver.Part(ViewNames.PurchaseViewModule, "silent").Active);
            game.Press(ViewNames.PurchaseViewModule, "btn_done");
            Assert.Equal((false, 0), (Views.IsOpen(ViewNames.PurchaseViewModule), PropUtil.Get_YaoShi));
            GameTools.EnterNow(1);
            game.RunUntil(static () => !GameTools.IsInMenu, 10);
            game.Run(1);
            Assert.Equal(0, PropUtil.Get_YaoShi);
            EventCenter.Send(LocalMessageType.CC_GAME_ESC);
            game.RunUntil(static () => PropUtil.Get_YaoShi == 3, 10);
        });
    }

    /// <summary>Presses a price, says yes, and waits for the thanks.</summary>
    static void Buy(TestGame game, string screen, string button)
    {
        if (!Views.IsOpen(screen)) Views.Open(screen);
        game.Run(0.5);
        game.Press(screen, button);
        game.Run(0.5);
        game.Press(ViewNames.PurchaseViewModule, "btn_buy");
        game.RunUntil(() => RunDriver.Part(ViewNames.PurchaseViewModule, "btn_done").Active, what: $"{screen} {button}");
        game.Press(ViewNames.PurchaseViewModule, "btn_done");
        game.Run(0.5);
    }

    [Fact]
    public void A_player_buys_all_that_the_menu_offers()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            OpenShop(game, address);
            Modules.Get<RoleFragCollectDataModule>().BeginSale(tier: 5);
            PresentGiftDataModule.IsCalledOut = true;
            PropUtil.health = 1;
            (string Screen, string Button, int Item, int Count)[] offers =
            [
                (ViewNames.FillHealthViewModule, "btn_item", PropUtil.ID_KEY, 1), // two of three fill the hearts at once
                (ViewNames.SpringSaleViewModule, "btn_purchase", PropUtil.ID_ROLE_FRAG, 40),
                (ViewNames.PresentGiftViewModule, "btn_purchase", PropUtil.ID_COLLECT_FRAGMENT, 15),
                (ViewNames.ArchivingPopViewModule, "btn", PropUtil.ID_UNLIMITED_REVIVE_FOR_TWO_HOURS, 1),
                (ViewNames.PlayPackageViewModule, "btn_buy", PropUtil.ID_UNLIMITED_REVIVE_FOR_24_HOURS, 1),
                (ViewNames.PurchaseInfiniteBallViewModule, "btn", PropUtil.ID_INFINITE, 1),
            ];
            var sales = new List<string>();
            AnalyticsHelper.Sent += report =>
            {
                if (report.Table == GameEventKeys.Purchase && report.Text.Contains("purchaseTime")) sales.Add(report.Text.Split("&purchaseTime")[0]);
            };
            foreach (var (screen, button, item, count) in offers)
            {
                int before = item == PropUtil.ID_INFINITE ? 0 : PropUtil.getPropCount(item);
                Buy(game, screen, button);
                Assert.Equal((screen, before + count), (screen, PropUtil.getPropCount(item)));
                foreach (string open in (string[])[screen, ViewNames.RoleFragCollectViewModule]) if (Views.IsOpen(open)) Views.Close(open);
            }
            Assert.Equal(["scenes=57&action=2", "scenes=79&action=2", "scenes=6&action=2", "scenes=91&action=2", "scenes=94&action=2"], sales);
            Assert.Equal(
                (5, true, true),
                (PropUtil.health, PlayerProfiler.HavePurchasedPermanentPremium, Modules.Get<PlayPackageDataModule>().IsActive()));
            Buy(game, ViewNames.LoginViewModule, "btn_unlock");
            Assert.True(LevelSetDataModule.AreAllUnlocked());
        });
    }

    [Fact]
    public void A_player_buys_hearts_and_rolls_on()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            game.FallBehindCheckpoint(address);
            PropUtil.Set_Fuhuo(0);
            game.RunUntil(static () => Views.IsOpen(ViewNames.ArchivePointResurrectionViewModule), 2);
            Buy(game, ViewNames.ArchivePointResurrectionViewModule, "btn_item_2");
            game.WaitForStart();
            Assert.Equal(34, PropUtil.Get_Fuhuo);
        });
    }

    [Fact]
    public void Whoever_buys_balls_without_end_is_thanked_before_the_result_comes()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            game.OpenWorld(1, address);
            PropUtil.Set_Ball(1);
            game.FallAt(3);
            game.RunUntil(static () => Views.IsInFront(ViewNames.ResultNormalViewModule), 5);
            game.Run(1);
            game.Press(ViewNames.ResultNormalViewModule, "arrowTP");
            game.Run(1);
            game.Press(ViewNames.ResultCountDownViewModule, "btn_endless");
            game.Run(0.5);
            game.Press(ViewNames.PurchaseInfiniteBallViewModule, "btn");
            game.Run(0.5);
            game.Press(ViewNames.PurchaseViewModule, "btn_buy");
            game.RunUntil(static () => PlayerProfiler.HavePurchasedPermanentPremium);
            game.Run(1);
            Assert.True(Views.IsInFront(ViewNames.PurchaseViewModule));
            game.Press(ViewNames.PurchaseViewModule, "btn_done");
            game.Run(1);
            Assert.True(Views.IsInFront(ViewNames.ResultNormalViewModule));
        });
    }

    [Fact]
    public void A_player_buys_two_weeks_of_free_revives_and_keeps_his_super_hearts()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            game.OpenWorld(1, address);
            PropUtil.Super_Heart = 0;
            game.FallAt(12);
            game.RunUntil(static () => Views.IsOpen(ViewNames.PurchaseSuperHeartViewModule), 3);
            PropUtil.Super_Heart = 1;
            Buy(game, ViewNames.PurchaseSuperHeartViewModule, "btn_item");
            game.Press(ViewNames.InSituResurrectionViewModule, "btn");
            game.WaitForStart();
            Assert.Equal((1, 1), (PropUtil.Super_Heart, RevivePrivilegeDataModule.privilegeRevivesLeft));
        });
    }

    [Fact]
    public void Without_a_shop_no_price_in_money_shows() => Device.Once(static game =>
    {
        game.Open();
        game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready });
        foreach (string screen in (string[])
        [
            ViewNames.FillHealthViewModule, ViewNames.PurchaseInfiniteBallViewModule, ViewNames.PresentGiftViewModule,
            ViewNames.ArchivePointResurrectionViewModule, ViewNames.PurchaseSuperHeartViewModule,
            ViewNames.ResultCountDownViewModule, ViewNames.SettingsViewModule,
        ])
        {
            Views.Open(screen);
            game.Run(0.3);
            Assert.DoesNotContain(UiRoot.Instance!.Object.GetComponentsBelow<Label>(includeInactive: false), static l => l.Text.Contains('$'));
            Views.Close(screen);
        }
        game.Clock.Advance(5 * 86400);
        Assert.Equal("", OfferCalendar.Due!.Product);
    });

    [Fact]
    public void Without_a_shop_a_video_fills_a_climbers_hearts() => Device.Once(static game =>
    {
        game.Open();
        game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready });
        PropUtil.health = 0;
        Views.Open(ViewNames.ClimbingTowerViewModule);
        game.Run(0.5);
        game.Press(ViewNames.ClimbingTowerViewModule, "btn_fill");
        game.Run(0.5);
        game.Press(ViewNames.FillHealthViewModule, "btn_video");
        game.RunUntil(static () => !Views.IsOpen(ViewNames.FillHealthViewModule));
        Assert.Equal((5, 0), (PropUtil.health, PropUtil.Get_YaoShi));
    });

    [Theory]
    [InlineData("nothing", ViewNames.SpringSaleViewModule)]
    [InlineData("a sale", ViewNames.StartWelfareViewModule)]
    [InlineData("all heroes", ViewNames.StartWelfareViewModule)]
    public void Whoever_needs_no_pieces_of_heroes_gets_a_gift_on_the_day_of_their_sale(string has, string offer)
    {
        using var device = new Device();
        device.Start((server.Address, has, offer), static (game, t) =>
        {
            OpenShop(game, t.Address);
            if (t.has == "a sale") PrefsStore.SetValue(PrefsKey.KEY_PAYED_SPRING_SALE, "1");
            if (t.has == "all heroes")
                foreach (var hero in BallDataModule.GetRolesByFragmentCost()) PropUtil.addProp(BallDataModule.ItemOf((RoleKind)hero.BallId), 1);
            game.Clock.Advance(8 * 86400);
            OfferCalendar.Show(ViewNames.SpringSaleViewModule);
            Assert.Equal(
                (t.offer == ViewNames.SpringSaleViewModule, t.offer != ViewNames.SpringSaleViewModule),
                (Views.IsOpen(ViewNames.SpringSaleViewModule), OfferCalendar.Take(t.offer) is not null));
        });
    }

    [Theory]
    [InlineData(300, 120)]
    [InlineData(50, 80)]
    [InlineData(1, 40)]
    public void A_sale_has_no_more_pieces_than_are_of_use(int missing, int offered) => Device.Once((missing, offered), static (game, t) =>
    {
        game.OpenReadyMenu();
        var heroes = Modules.Get<RoleFragCollectDataModule>();
        heroes.BeginSale(tier: 1);
        PropUtil.Role_Fragment += heroes.MissingFragments - t.missing;
        Views.Open(ViewNames.SpringSaleViewModule);
        Assert.Equal($"+{t.offered}", RunDriver.Part(ViewNames.SpringSaleViewModule, "label_need_num").GetComponent<Label>()!.Text);
    });

    [Fact]
    public void No_video_is_shown_for_balls_to_whoever_has_them_without_end() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        PropUtil.addProp(PropUtil.ID_INFINITE, 1);
        Views.Open(ViewNames.ShoppingViewModule);
        game.Run(0.5);
        game.Tap(RunDriver.Part(ViewNames.ShoppingViewModule, "btn_balls"));
        Assert.False(Views.IsOpen(ViewNames.VideoViewModule));
        game.Press(ViewNames.ShoppingViewModule, "btn_hearts");
        Assert.True(Views.IsOpen(ViewNames.VideoViewModule));
    });

    [Fact]
    public void A_sale_that_ends_while_the_player_is_asked_for_the_price_lets_him_answer() => Device.Once(server.Address, static (game, address) =>
    {
        OpenShop(game, address);
        Modules.Get<RoleFragCollectDataModule>().BeginSale(tier: 5);
        Views.Open(ViewNames.SpringSaleViewModule);
        game.Press(ViewNames.SpringSaleViewModule, "btn_purchase");
        game.Clock.Advance(3600);
        game.Run(0.5);
        Assert.True(Views.IsInFront(ViewNames.PurchaseViewModule));
        game.Press(ViewNames.PurchaseViewModule, "btn_no");
        Assert.Equal((false, true), (Views.IsOpen(ViewNames.SpringSaleViewModule), Views.IsInFront(ViewNames.RoleFragCollectViewModule)));
    });

    [Fact]
    public void A_sale_for_an_hour_is_found_again_in_the_shop()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            OpenShop(game, address);
            Modules.Get<RoleFragCollectDataModule>().BeginSale(tier: 5);
            Views.Open(ViewNames.ShoppingViewModule);
            game.Run(0.5);
            RunDriver.Part(ViewNames.ShoppingViewModule, "btn_sale").GetComponent<Button>()!.Click();
            game.Run(0.5);
            game.Press(ViewNames.SpringSaleViewModule, "btn_abandon");
            Assert.True(Views.IsOpen(ViewNames.RoleFragCollectViewModule)); // who has left it looks at the heroes
            Views.Close(ViewNames.RoleFragCollectViewModule);
            Views.Close(ViewNames.ShoppingViewModule);
            game.Clock.Advance(3600);
            Views.Open(ViewNames.ShoppingViewModule);
            Assert.Equal(
                (true, false),
                (RunDriver.Part(ViewNames.ShoppingViewModule, "heroes").Active, RunDriver.Part(ViewNames.ShoppingViewModule, "hero_sale").Active));
        });
    }

    [Fact]
    public void No_money_is_asked_for_nights_that_are_open()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            OpenShop(game, address);
            WorldMoments.AreReady = false; // a video would be offered first
            game.Run(6);
            Assert.True(RunDriver.Part(ViewNames.LoginViewModule, "btn_unlock").Active);
            foreach (var night in LevelSetDataModule.Nights[..5]) LevelSetDataModule.SetEntryState(night.levelNum, LevelSetState.Enable);
            game.Run(6);
            Assert.False(RunDriver.Part(ViewNames.LoginViewModule, "btn_unlock").Active);
        });
    }

    [Fact]
    public void An_offer_shows_once_on_its_day()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            OpenShop(game, address);
            var shown = new List<string>();
            for (int day = 0; day < 34; day++)
            {
                for (int look = 0; look < 2; look++)
                {
                    string? due = OfferCalendar.Due?.Screen;
                    OfferCalendar.Show(ViewNames.PlayPackageViewModule, ViewNames.SpringSaleViewModule);
                    if (due is null || !Views.IsOpen(due)) continue;
                    shown.Add($"{day} {due}");
                    game.Run(0.5);
                    game.Tap(Key.Escape);
                    Assert.False(Views.IsOpen(due));
                    Views.Close(ViewNames.RoleFragCollectViewModule);
                }
                game.Clock.Advance(86400);
            }
            Assert.Equal(
                [
                    $"5 {ViewNames.PlayPackageViewModule}",
                    $"8 {ViewNames.SpringSaleViewModule}",
                    $"19 {ViewNames.SpringSaleViewModule}",
                    $"22 {ViewNames.PlayPackageViewModule}",
                    $"25 {ViewNames.SpringSaleViewModule}",
                    $"33 {ViewNames.PlayPackageViewModule}",
                ],
                shown);
            game.Clock.Advance(16 * 86400); // to the next of its days
            Assert.Equal(ViewNames.PlayPackageViewModule, OfferCalendar.Due?.Screen);
            PropUtil.addProp(PropUtil.ID_INFINITE, 1);
            Assert.Equal(ViewNames.StartWelfareViewModule, OfferCalendar.Due?.Screen);
        });
    }
}
