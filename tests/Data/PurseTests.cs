/*
 * Checks the item counts behind PropUtil: what a new player starts with, what a grant adds and
 * announces, and what outlives a restart. A test that needs several launches starts one Device
 * repeatedly, so stored counts carry over from one to the next.
 */
namespace Fivelane.Tests;

public class PurseTests
{
    [Fact]
    public void A_new_player_gets_the_first_counts_once_and_no_write_before_is_lost()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            // The grant comes before any count is read, so a first fill that ran later and wrote
            // over it would show up as a key count other than 2.
            PropUtil.addProp(PropUtil.ID_KEY, 2);
            Assert.Equal((15, 3, 2), (PropUtil.Get_Ball, PropUtil.Get_Shield, PropUtil.Get_YaoShi));
            Assert.Equal("zCjSKsdrm7o= nVw/oo1/fLY=", $"{Stored(PropUtil.ID_BALL)} {Stored(PropUtil.ID_SHIELD)}");
            PropUtil.Set_Shield(0);
        });
        device.Start(static game => Assert.Equal((0, 2), (PropUtil.Get_Shield, PropUtil.Get_YaoShi)));
    }

    [Theory]
    [InlineData(PropUtil.ID_SHIELD, -4, "CC_PROP_REFRESH 3", -1)]
    [InlineData(PropUtil.ID_ROLE_FRAG, 5, "CC_PROP_REFRESH 1014", 5)]
    [InlineData(PropUtil.ID_MechanicsBALL, 0, "CC_PROP_REFRESH 105", 1)]
    [InlineData(PropUtil.ID_UNLIMITED_BALL_FOR_24_HOURS, 5, "CC_LIVE_PERRECHARGE ", 0)]
    [InlineData(PropUtil.ID_INFINITE, 0, "CC_LIVE_PURCHASE ", 1)]
    [InlineData(77, 1, "", 0)]
    public void What_is_given_is_there_and_announced(int item, int amount, string announced, int count) =>
        Device.Once((item, amount, announced, count), static (game, t) =>
        {
            using var heard = new EventNotes(
                LocalMessageType.CC_PROP_REFRESH, LocalMessageType.CC_LIVE_PERRECHARGE, LocalMessageType.CC_LIVE_PURCHASE);
            // Taking 4 shields from the first 3 leaves -1, so a count is not held at zero.
            PropUtil.addProp(t.item, t.amount);
            Assert.Equal((t.announced, t.count), (heard.ToString(), PropUtil.getPropCount(t.item)));
        });

    [Fact]
    public void A_day_of_balls_lets_a_player_without_any_go_on() => Device.Once(static game =>
    {
        PropUtil.Set_Ball(0);
        PropUtil.addProp(PropUtil.ID_UNLIMITED_BALL_FOR_24_HOURS, 1);
        // Get_Ball answers 1 although the count was just set to 0, while Unlimited_Ball_24h itself
        // still reads 0.
        Assert.Equal((1, 0), (PropUtil.Get_Ball, PropUtil.Unlimited_Ball_24h));
    });

    static string Stored(int item) => Prefs.GetText(PropUtil.getItem(item)!.countKey);
}
