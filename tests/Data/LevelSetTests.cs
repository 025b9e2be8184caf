/*
 * Checks how the six nights open, by progress, by waiting and by payment, and how many count for
 * their hero. LevelSetDataModule works the states out in Refresh or on hearing of a payment, and
 * the tests compare them as one line of numbers in the order of Nights. Progress is written
 * straight to the store through Reach, so it shows only after the next Refresh.
 */
namespace Fivelane.Tests;

public class LevelSetTests
{
    /// <summary>How the six nights stand, by the numbers of their states.</summary>
    static string States => string.Join(' ', LevelSetDataModule.Nights.Select(n => (int)LevelSetDataModule.GetEntryState(n.levelNum)));

    /// <summary>
    /// Levels count from 1 but the store from 0, hence the subtraction: level 53 is kept under 52.
    /// </summary>
    static void Reach(int level, int percent) => WorldProgressStore.RestoreWorld(level - 1, percent, 0, 0, trackContinuity: false);

    [Fact]
    public void Nights_open_one_after_the_other_by_playing_and_waiting() => Device.Once(static game =>
    {
        LevelSetDataModule.Refresh();
        Assert.Equal("1 3 2 5 2 4", States);
        // The second night asks for 30 percent of level 53, so 29 changes nothing.
        Reach(53, 29);
        LevelSetDataModule.Refresh();
        Assert.Equal("1 3 2 5 2 4", States);
        Reach(53, 30);
        LevelSetDataModule.Refresh();
        Assert.Equal("1 0 2 5 2 4", States); // and the next one's minute runs

        // The third night's minute has begun with the opening of the second; 59 seconds are just
        // too few.
        game.Clock.Advance(59);
        LevelSetDataModule.Refresh();
        Assert.Equal("1 0 2 5 2 4", States);
        game.Clock.Jump(TimeSpan.FromHours(-1)); // nobody waits longer for it
        LevelSetDataModule.Refresh();
        Assert.Equal("1 0 2 5 2 4", States);
        Reach(31, 20);
        // 59 and 3 seconds make 62, so the minute is over in spite of the clock's jump. Level 31
        // has reached 20 percent as well, and one Refresh opens the third and fourth nights
        // together.
        game.Clock.Advance(3);
        LevelSetDataModule.Refresh();
        Assert.Equal("1 0 0 0 2 4", States);
        Reach(30, 100);
        LevelSetDataModule.Refresh();
        Assert.Equal("1 0 0 0 2 1", States);
    });

    [Theory]
    [InlineData(3, "1 3 1 5 2 4")]
    [InlineData(7, "1 1 1 1 1 1")]
    [InlineData(8, "1 3 2 5 2 4")]
    public void A_payment_opens_what_it_was_for(int product, string states) => Device.Once((product, states), static (game, t) =>
    {
        // The module has to be registered before the event is sent, since it learns of the payment
        // by listening.
        Singleton<DataModuleRegistry>.Instance.Add(new LevelSetDataModule());
        // Product 3 opens the third night alone, 7 opens all six, and 8 belongs to none of them.
        EventCenter.Send(LocalMessageType.CC_REFRESH_PROP_BY_DIAMOND, t.product);
        Assert.Equal(t.states, States);
        Assert.Equal(t.product == 7, LevelSetDataModule.AreAllUnlocked());
    });

    [Fact]
    public void Endless_revives_in_a_world_open_no_night() => Device.Once(static game =>
    {
        Singleton<DataModuleRegistry>.Instance.Add(new LevelSetDataModule());
        var payments = Singleton<LevelUnlimitedService>.Instance;
        payments.LoadTables();
        PropUtil.Set_Diamond(100000);
        // Every level in the table is paid for, with plenty of diamonds, while the module listens;
        // no night may take such a payment for its own.
        foreach (int level in payments.LevelPrices.Keys) payments.PayLevelPrice(level, null, null);
        Assert.Equal("1 3 2 5 2 4", States);
    });

    /// <summary>A night that only stands open wins nothing.</summary>
    [Theory]
    [InlineData(new int[0], new int[0], 0)]
    [InlineData(new[] { 53 }, new[] { 52 }, 2)]
    [InlineData(new int[0], new[] { 52, 31, 12, 11, 30 }, 6)]
    public void Nights_that_were_finished_or_bought_count_for_their_hero(int[] finished, int[] bought, int count) =>
        Device.Once((finished, bought, count), static (game, t) =>
    {
        // All nights are first set open, so any that were counted merely for that would show up in
        // the first row, which expects 0.
        foreach (var night in LevelSetDataModule.Nights) LevelSetDataModule.SetEntryState(night.levelNum, LevelSetState.Enable);
        foreach (int level in t.finished) Reach(level, 100);
        foreach (int level in t.bought) UnlockDataModule.SetLockState(level, LockState.UNLOCK);
        // Five bought nights give 6 in the last row: with the others won, the remaining one counts
        // too, though it was neither finished nor bought.
        Assert.Equal((t.count, t.count == 6), (LevelSetDataModule.GetUnlockedCount(), LevelSetDataModule.AreAllUnlocked()));
    });
}
