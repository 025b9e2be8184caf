/*
 * Follows purchases from IAPManager to the goods in PropUtil and PlayerProfiler, with ShopOnPaper
 * playing the shop. An order that is paid hands over its goods once and is then confirmed;
 * remedyTransaction asks the shop for orders that nobody waits for and also takes back what was
 * returned. Tests put orders into shop.Paid to stand for earlier payments, and use IsSilent or
 * Lost for a shop that can't be reached. The last two tests feed the shop's messages straight to
 * QelPPurchaseUtils.
 */
namespace Fivelane.Tests.Data;

public class PurchaseTests
{
    /// <summary>
    /// One order brings 3 keys or 8 revives; the counts expected below are built from these.
    /// </summary>
    const string Keys = IAPManager.Product_ID_3_Keys, Hearts = IAPManager.Product_ID_8_FuHuo;

    /// <summary>
    /// Returns what the callbacks have said by the time PurchaseProduct returns, so it hears only a
    /// shop that answers at once.
    /// </summary>
    static string Buy(string product)
    {
        string heard = "";
        IAPManager.PurchaseProduct(IAPManager.Find(product), p => heard += $"bought {p.id}", code => heard += $"failed {code}");
        return heard;
    }

    [Fact]
    public void An_order_comes_once_however_often_the_shop_tells_of_it() => Device.Once(static game =>
    {
        var shop = new ShopOnPaper();
        Assert.Equal(("bought 6", "1 €"), (Buy(Keys), IAPManager.PriceOf(IAPManager.Find(Keys))));
        Assert.Equal("bought 6", Buy(Keys));
        QelPPurchaseUtils.remedyTransaction();
        // Two orders of 3 keys make 6, and being told of them again adds none. Distinct, because
        // one order may be confirmed more than once.
        Assert.Equal((6, 2), (PropUtil.Get_YaoShi, shop.Confirmed.Distinct().Count()));
        Assert.Equal($"failed {IAPManager.PAY_FAILED_OTHER}", Buy(IAPManager.Product_ID_10_Keys)); // that isn't sold here
    });

    [Fact]
    public void A_trial_says_so_beside_its_prices_in_the_players_language_and_orders_by_the_price_alone() => Device.Once(static game =>
    {
        var shop = new ShopOnPaper("trial");
        LanguageManager.CurrentLanguage = LanguageType.Spanish;
        Assert.Equal("1 € (prueba)", IAPManager.PriceOf(IAPManager.Find(Keys)));
        // The note about the trial belongs to the display; the price that goes to the shop with
        // the order must be without it.
        Assert.Equal(("bought 6", "1 €"), (Buy(Keys), shop.Asked));
    });

    [Fact]
    public void What_was_paid_earlier_comes_instead_of_being_paid_again() => Device.Once(static game =>
    {
        var shop = new ShopOnPaper();
        var arrived = new List<int>();
        IAPManager.successResultCallback += p => arrived.Add(p.id);
        shop.Paid.AddRange(
        [
            ShopOnPaper.Order(101, "a", Keys),
            ShopOnPaper.Order(101, "b", Hearts),
            ShopOnPaper.Order(101, "c", "of a later version"),
        ]);
        // The waiting order "a" is handed over instead of a new one, and its own code says so.
        // Paid still holds three orders, so nothing was charged again.
        Assert.Equal($"failed {IAPManager.PAY_SUCESSED_RECOVERY}", Buy(Keys));
        Assert.Equal((3, 3, 9), (shop.Paid.Count, PropUtil.Get_YaoShi, PropUtil.Get_Fuhuo));
        Assert.Equal([8], arrived); // nobody waited for the hearts
        // The product of "c" is unknown here, so the order stays unconfirmed and can still be
        // delivered by a version that knows it.
        Assert.Equal(["a", "b"], shop.Confirmed);
    });

    [Fact]
    public void A_mistake_about_one_order_holds_back_neither_the_next_nor_the_purchase() => Device.Once(static game =>
    {
        var shop = new ShopOnPaper();
        // Throws for both waiting orders. Each must still bring its 8 revives, 1 + 8 + 8 = 17, and
        // the new purchase must go through.
        IAPManager.successResultCallback += static _ => throw new InvalidOperationException("There is no card for it");
        game.Expect("There is no card for it");
        shop.Paid.AddRange([ShopOnPaper.Order(101, "a", Hearts), ShopOnPaper.Order(101, "b", Hearts)]);
        Assert.Equal("bought 6", Buy(Keys));
        Assert.Equal((3, 17), (PropUtil.Get_YaoShi, PropUtil.Get_Fuhuo));
    });

    [Fact]
    public void Without_an_answer_nothing_is_claimed_and_what_was_paid_comes_later() => Device.Once(static game =>
    {
        var shop = new ShopOnPaper { IsSilent = true };
        Assert.Equal($"failed {IAPManager.PAY_FAILED_OTHER}", Buy(Keys)); // it wasn't even said
        Assert.Empty(shop.Paid);
        // Goes to the shop past IAPManager: the order gets paid, but its answer reaches nobody.
        // remedyTransaction finds it once the shop speaks again.
        shop.Buy(Keys, "a", "", static _ => { });
        shop.IsSilent = false;
        QelPPurchaseUtils.remedyTransaction();
        Assert.Equal(3, PropUtil.Get_YaoShi);
    });

    [Fact]
    public void An_order_is_said_until_it_is_answered_or_given_up() => Device.Once(static game =>
    {
        var shop = new ShopOnPaper();
        shop.Lost = 2;
        string heard = "";
        void Order() => IAPManager.PurchaseProduct(IAPManager.Find(Keys), p => heard += $"bought {p.id}", code => heard += $"failed {code}");
        Order();
        game.Run(5);
        // Two wishes are lost and the third is answered. Saying it three times must leave a single
        // paid order.
        Assert.Equal((3, 1, "bought 6"), (shop.Wishes, shop.Paid.Count, heard));
        shop.Lost = int.MaxValue;
        Order();
        // Time for two more wishes, 3 + 2 = 5. After giving up, five further seconds must add
        // none.
        game.Run(1.5);
        IAPManager.GiveUpPurchase();
        game.Run(5);
        Assert.Equal((5, 3), (shop.Wishes, PropUtil.Get_YaoShi));
        QelPPurchaseUtils.remedyTransaction(); // it had been paid
        // The keys arrive, but the callbacks of the abandoned purchase stay silent, so "heard"
        // doesn't grow.
        Assert.Equal((6, "bought 6"), (PropUtil.Get_YaoShi, heard));
    });

    [Fact]
    public void Money_given_back_takes_the_goods_away_but_never_more_than_there_is() => Device.Once(static game =>
    {
        var shop = new ShopOnPaper();
        Buy(Keys);
        // Leaves 1 of the 3 keys, so the return can take only that one and must stop at 0.
        PropUtil.addProp(PropUtil.ID_KEY, -2);
        IAPManager.OnProductPurchased(IAPManager.Product_ID_New_Infinite_Ball);
        shop.Paid.AddRange(
        [
            ShopOnPaper.Order(101, "x", Keys, returned: true),
            ShopOnPaper.Order(101, "y", IAPManager.Product_ID_New_Infinite_Ball, returned: true),
        ]);
        QelPPurchaseUtils.remedyTransaction();
        // The shop tells of the returns again, which must change nothing more.
        QelPPurchaseUtils.remedyTransaction();
        Assert.Equal((0, false), (PropUtil.Get_YaoShi, PlayerProfiler.HavePurchasedPremium));
    });

    /// <summary>What was opened by playing stays, before the purchase or after it.</summary>
    [Fact]
    public void Money_given_back_closes_the_nights_that_it_had_opened() => Device.Once(static game =>
    {
        static int[] Open() => [.. LevelSetDataModule.Nights.Select(static n => n.levelNum).Where(UnlockDataModule.IsOpen)];
        var shop = new ShopOnPaper();
        Singleton<DataModuleRegistry>.Instance.Add(new LevelSetDataModule());
        // Opened before the purchase, so returning the money must not close it.
        LevelSetDataModule.SetEntryState(52, LevelSetState.Enable);
        shop.Paid.Add(ShopOnPaper.Order(101, "a", IAPManager.Product_ID_Ghost_Nights));
        QelPPurchaseUtils.remedyTransaction();
        Assert.Equal(6, Open().Length);
        // The first argument is an index, so this finishes world 31 while the purchase is in
        // force. It stays open afterwards, as does 12, which follows it.
        WorldProgressStore.RestoreWorld(30, 100, 0, 0, trackContinuity: false);
        shop.Paid.Add(ShopOnPaper.Order(101, "b", IAPManager.Product_ID_Ghost_Nights, returned: true));
        QelPPurchaseUtils.remedyTransaction();
        Assert.Equal([53, 52, 31, 12], Open()); // a finished night opens the next
    });

    [Fact]
    public void Goods_that_were_had_for_good_come_back() => Device.Once(static game =>
    {
        var shop = new ShopOnPaper();
        string heard = "";
        void Restore() => IAPManager.RestoreProductPurchases(p => heard += $"{p.id} ", code => heard += $"failed {code} ");
        // Nothing has been bought yet, so this is the first failure in "heard".
        Restore();
        shop.Paid.AddRange([ShopOnPaper.Order(101, "a", IAPManager.Product_ID_Ghost_Nights), ShopOnPaper.Order(101, "b", Keys)]);
        QelPPurchaseUtils.remedyTransaction();
        Prefs.Delete(PropUtil.getItem(PropUtil.ID_GHOST_NIGHTS)!.countKey); // damaged, say
        Restore();
        // The nights come back, and the keys stay at 3: goods that are used up aren't restored, or
        // each call would give more.
        Assert.Equal((1, 3), (PropUtil.getPropCount(PropUtil.ID_GHOST_NIGHTS), PropUtil.Get_YaoShi));
        shop.IsSilent = true;
        Restore();
        // Three calls, three outcomes: nothing to restore, product 2004 restored, and no answer
        // from the shop.
        Assert.Equal($"failed {IAPManager.PAY_FAILED} 2004 failed {IAPManager.PAY_FAILED_OTHER} ", heard);
    });

    /// <summary>That day has balls without end, too, and nobody notices before the next one that his own are gone.</summary>
    [Fact]
    public void Endless_balls_come_back_also_during_a_day_without_limits() => Device.Once(static game =>
    {
        const string Balls = IAPManager.Product_ID_New_Infinite_Ball;
        _ = new ShopOnPaper(more: Balls);
        Singleton<DataModuleRegistry>.Instance.Add(new PlayPackageDataModule());
        Buy(Balls);
        PlayerProfiler.OnPremiumModeReturned(); // damaged, say
        // The day's package makes balls endless as well, so restoring must ask for the permanent
        // purchase alone, or it would take the loss for a thing still owned.
        IAPManager.PaySuccessData(IAPManager.Product_ID_PALY_PACKAGE);
        IAPManager.RestoreProductPurchases(static _ => { }, static _ => { });
        Assert.True(PlayerProfiler.HavePurchasedPermanentPremium);
    });

    /// <summary>
    /// 101 and 103 report a purchase, and 205 brings a text for the player. Other states, a status
    /// written as text and a message that isn't JSON raise neither event and must not throw.
    /// </summary>
    [Theory]
    [InlineData("""{"status":101,"orderId":"a","productId":"b"}""", "a b")]
    [InlineData("""{"status":103,"orderId":"a","productId":"b"}""", "a b")]
    [InlineData("""{"status":104,"orderId":"a","productId":"b"}""", "")]
    [InlineData("""{"status":204}""", "")]
    [InlineData("""{"status":205}""", "This can’t be bought right now.")]
    [InlineData("""{"status":"205"}""", "")]
    [InlineData("sorry", "")]
    public void The_shop_says_how_a_payment_went(string message, string heard) => Device.Once((message, heard), static (game, t) =>
    {
        // The lambda is static and can't capture the parameters, so the case comes in as t.
        string said = "";
        QelPPurchaseUtils.purchaseSuccessfulEvent += r => said += $"{r.orderId} {r.productId}";
        QelPPurchaseUtils.purchaseFailedEvent += text => said += text;
        new SceneObject("any").AddComponent<QelPPurchaseUtils>().onPayCallBack(t.message);
        Assert.Equal(t.heard, said);
    });

    /// <summary>
    /// An empty list is still an answer and is heard as 0. A message that isn't a list, or has no
    /// text, raises no event, so "said" stays empty.
    /// </summary>
    [Theory]
    [InlineData("[]", "0")]
    [InlineData("""[{"productId":"a","price":"1 €"}]""", "1")]
    [InlineData("""{"productId":"a"}""", "")]
    [InlineData("", "")]
    public void The_shop_says_what_it_has(string message, string heard) => Device.Once((message, heard), static (game, t) =>
    {
        string said = "";
        QelPPurchaseUtils.productListReceivedEvent += list => said += list.Count;
        new SceneObject("any").AddComponent<QelPPurchaseUtils>().onGetProductInfos(t.message);
        Assert.Equal(t.heard, said);
    });
}
