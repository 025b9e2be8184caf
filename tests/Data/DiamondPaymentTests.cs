/*
 * Checks that a diamond payment is made whole or not at all, and that the price of a level comes
 * from the table. Payments go through LevelUnlimitedService, which answers by one of two
 * callbacks; Counter listens on the event centre for the announcement.
 */
namespace Fivelane.Tests;

public class DiamondPaymentTests
{
    /// <summary>
    /// A balance of exactly 180 pays and leaves 0; with 179 nothing is taken, counted as spent or
    /// announced.
    /// </summary>
    [Theory]
    [InlineData(180, "paid 15", 0, 180, 1)]
    [InlineData(179, "refused 15", 179, 0, 0)]
    public void A_payment_takes_the_whole_price_or_nothing(int owned, string told, int left, int spent, int announced)
    {
        using var device = new Device();
        device.Start((owned, told, left, spent, announced), static (game, t) =>
        {
            PropUtil.Set_Diamond(t.owned);
            var refreshed = new Counter();
            Singleton<EventCenter>.Instance.AddListener(LocalMessageType.CC_REFRESH_PROP_BY_DIAMOND, refreshed);
            var calls = new List<string>();
            Singleton<LevelUnlimitedService>.Instance.PayDiamonds(15, 180, id => calls.Add($"paid {id}"), id => calls.Add($"refused {id}"));
            // Comparing the whole list also shows that just one callback ran, and only once.
            Assert.Equal([t.told], calls);
            Assert.Equal(t.left, PropUtil.Get_Diamond);
            Assert.Equal(t.spent.ToString(), PrefsStore.GetValue(PrefsKey.KEY_DIAMOND_CONSUME, "0"));
            Assert.Equal(t.announced, refreshed.Events.Count(e => e.Payload is 15));
        });
    }

    [Fact]
    public void Levels_have_their_price_in_the_table() => Device.Once(static game =>
    {
        game.Expect("Levelid error");
        var payments = Singleton<LevelUnlimitedService>.Instance;
        payments.LoadTables();
        var (level, price) = payments.LevelPrices.First();
        // One diamond more than the price leaves 1, which proves the amount taken.
        PropUtil.Set_Diamond(price.Second + 1);
        payments.PayLevelPrice(level, null, null);
        Assert.Equal(1, PropUtil.Get_Diamond);
        // A level missing from the table logs the error expected above and runs neither callback.
        payments.PayLevelPrice(99, _ => Assert.Fail(), _ => Assert.Fail());
    });

    sealed class Counter : IEventHandler
    {
        public readonly List<UiEvent> Events = [];
        public void HandleEvent(UiEvent e) => Events.Add(e);
    }
}
