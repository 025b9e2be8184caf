namespace Fivelane.Tests.Screens;

/// <summary>The player has paid and gone on. What he paid for arrives while he looks at a price for the same thing.</summary>
public class LatePaymentTests
{
    const string Nights = IAPManager.Product_ID_Ghost_Nights, Keys = IAPManager.Product_ID_3_Keys;
    const int Night = 52, Diamonds = 1000;

    static ViewManager Views => Singleton<ViewManager>.Instance;

    static ShopOnPaper OpenMenu(TestGame game)
    {
        game.OpenReadyMenu();
        PropUtil.Set_Diamond(Diamonds);
        return new ShopOnPaper(more: Nights);
    }

    static void Arrive(TestGame game, ShopOnPaper shop, string product)
    {
        shop.Paid.Add(ShopOnPaper.Order(101, "paid earlier", product));
        QelPPurchaseUtils.remedyTransaction();
        game.Step();
    }

    /// <summary>Whether a screen hears of it, as of a purchase, or not, as when the server tells of another machine.</summary>
    [Theory]
    [InlineData(ViewNames.LevelSetViewModule, "btn_unlock", true)]
    [InlineData(ViewNames.LevelSetViewModule, "btn_unlock_all", true)]
    [InlineData(ViewNames.LevelSetViewModule, "btn_unlock_all", false)]
    [InlineData(ViewNames.UnlockViewModule, "btn_buy", true)]
    [InlineData(ViewNames.UnlockViewModule, "btn_buy", false)]
    public void It_costs_no_diamonds(string screen, string button, bool isTold) => Device.Once((screen, button, isTold), static (game, t) =>
    {
        var shop = OpenMenu(game);
        if (t.screen == ViewNames.UnlockViewModule) GameTools.EnterGame(Night);
        else EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.LevelSet);
        game.Run(1);
        var place = TestGame.PlaceOf(RunDriver.Part(t.screen, t.button));
        if (t.isTold) Arrive(game, shop, Nights);
        else foreach (var night in LevelSetDataModule.Nights) UnlockDataModule.SetLockState(night.levelNum, LockState.UNLOCK);
        game.Tap(place.X, place.Y);
        game.Run(0.5);
        Assert.Equal((Diamonds, true), (PropUtil.Get_Diamond, LevelSetDataModule.AreAllUnlocked()));
    });

    [Fact]
    public void A_video_for_ten_minutes_takes_nothing_of_it_away() => Device.Once(static game =>
    {
        var shop = OpenMenu(game);
        GameTools.EnterGame(Night);
        game.Run(0.5);
        game.Press(ViewNames.UnlockViewModule, "btn_video");
        game.Run(2);
        Arrive(game, shop, Nights);
        game.RunUntil(static () => !RunDriver.IsMenuUp, 10); // the video leads on
        Assert.False(Views.IsOpen(ViewNames.PurchaseViewModule)); // nobody could read it here
        game.Clock.Advance(3600);
        Assert.True(UnlockDataModule.IsOwned(Night));
    });

    /// <summary>Also of keys, which one can always have more of: he has asked for the same three again.</summary>
    [Theory]
    [InlineData(Keys)]
    [InlineData(Nights)]
    public void It_isnt_paid_twice(string product) => Device.Once(product, static (game, product) =>
    {
        var shop = OpenMenu(game);
        PurchaseView.Offer(product);
        game.Run(0.5);
        var buy = TestGame.PlaceOf(RunDriver.Part(ViewNames.PurchaseViewModule, "btn_buy"));
        Arrive(game, shop, product);
        game.TapAtOnce(buy.X, buy.Y);
        game.Run(0.5);
        Assert.Equal((1, true), (shop.Paid.Count, RunDriver.Part(ViewNames.PurchaseViewModule, "earlier").Active));
        game.Press(ViewNames.PurchaseViewModule, "btn_done");
        game.Run(2);
        Assert.False(Views.IsOpen(ViewNames.PurchaseViewModule)); // he has heard of it
    });

    [Fact]
    public void Nothing_is_sold_that_the_player_has() => Device.Once(static game =>
    {
        string[] products =
        [
            IAPManager.Product_ID_Infinite_Revive_Two_Hours, IAPManager.Product_ID_Revive_Privilege_14_Days, IAPManager.Product_ID_PALY_PACKAGE,
            IAPManager.Product_ID_New_Infinite_Ball, IAPManager.Product_ID_Basketball, Nights,
        ];
        game.OpenReadyMenu();
        var shop = new ShopOnPaper("inapp", products);
        foreach (string product in products)
        {
            string heard = "";
            for (int i = 0; i < 2; i++)
            {
                Assert.Equal((product, i == 0), (product, IAPManager.CanBuy(product)));
                IAPManager.PurchaseProduct(IAPManager.Find(product), _ => heard += "bought ", code => heard += code);
            }
            Assert.Equal($"bought {IAPManager.PAY_SUCESSED_RECOVERY}", heard);
        }
        Assert.Equal(products.Length, shop.Paid.Count);
    });
}
