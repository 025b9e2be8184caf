/*
 * Covers what a player is given: the reward for a first finish, gifts from boxes, purchases, and
 * the gift of the day, together with the limit on videos. The drawing methods take the lot as a
 * number, so their range borders can be tested without chance. The remaining tests run inside a
 * Device, because their results depend on stored counters, events or the clock.
 */
namespace Fivelane.Tests;

public class RewardTests
{
    [Theory]
    [InlineData(30, false, PropUtil.ID_BALL, 10)]
    [InlineData(31, false, PropUtil.ID_BALL, 20)]
    [InlineData(41, false, PropUtil.ID_SHIELD, 1)]
    [InlineData(90, false, PropUtil.ID_SHIELD, 1)]
    [InlineData(91, false, PropUtil.ID_SHIELD, 2)]
    [InlineData(10, true, PropUtil.ID_SHIELD, 1)]
    [InlineData(81, true, PropUtil.ID_SHIELD, 2)]
    public void The_first_finish_brings_what_the_lot_says(int lot, bool unlimited, int item, int count) =>
        Assert.Equal(new FirstFinishReward(item, count), FirstFinishReward.Draw(lot, CloudSettingKeys.RecommendWeights, unlimited));

    [Fact]
    public void Weights_that_cannot_be_read_bring_a_shield() => Assert.Equal(new(PropUtil.ID_SHIELD, 1), FirstFinishReward.Draw(5, "a,b", false));

    [Fact]
    public void The_first_three_gifts_are_the_same_for_everybody() => Device.Once(static game =>
    {
        var found = new List<string>();
        for (int i = 0; i < 3; i++)
        {
            // Taking comes before drawing in each round, so the first draw already sees one gift
            // taken. Drawing first would shift the fixed sequence by one.
            RecommendLevelDataModule.TakeGift();
            found.Add($"{LevelRewardDataModule.DrawReward(out int count)} {count}");
        }
        Assert.Equal(["heart 4", "shield 2", "superheart 1"], found);
    });

    [Theory]
    [InlineData(30, RewardBoxKind.ball)]
    [InlineData(31, RewardBoxKind.frag)]
    [InlineData(80, RewardBoxKind.shield)]
    [InlineData(95, RewardBoxKind.heart)]
    [InlineData(96, RewardBoxKind.superheart)]
    public void Later_gifts_are_drawn(int lot, RewardBoxKind kind) => Assert.Equal(kind, LevelRewardDataModule.KindOf(lot));

    [Theory]
    [InlineData("com.bramblecove.keys3", "CC_PROP_REFRESH 4")]
    [InlineData("com.bramblecove.palypack", "CC_LIVE_PERRECHARGE , CC_PROP_REFRESH 9, CC_PROP_REFRESH 8")]
    [InlineData("COM.bramblecove.keys3", "")]
    public void A_product_grants_its_item_or_its_gift(string product, string announced) => Device.Once((product, announced), static (game, t) =>
    {
        // EventNotes joins what it hears in order. The pack announces its recharge without a
        // number, then items 9 and 8; the product written with capitals matches nothing and
        // announces nothing.
        using var heard = new EventNotes(LocalMessageType.CC_PROP_REFRESH, LocalMessageType.CC_LIVE_PERRECHARGE);
        IAPManager.OnProductPurchased(t.product);
        Assert.Equal(t.announced, heard.ToString());
    });

    [Fact]
    public void Videos_of_an_offer_are_counted_for_a_day_after_the_last() => Device.Once(static game =>
    {
        var videos = new VideoWindow(PrefsKey.KEY_ARCHIVING_Result_SHOW_AD_TIME, "", limit: 2);
        videos.CountOne();
        // The second video comes 23 hours after the first and moves the window. At the next check
        // the first is 47 hours old, yet the limit of 2 still holds.
        game.Clock.Advance(23 * 3600);
        Assert.False(videos.IsFull);
        videos.CountOne();
        game.Clock.Advance(24 * 3600);
        // Exactly 24 hours after the last video the window is still full; one second more empties
        // it.
        Assert.True(videos.IsFull);
        game.Clock.Advance(1);
        Assert.False(videos.IsFull);
    });

    [Theory]
    [InlineData(60, 10)]
    [InlineData(100, 1)]
    public void Ten_runs_or_one_finish_earn_the_gift_of_the_day(int percent, int runs) => Device.Once((percent, runs), static (game, t) =>
    {
        RecommendLevelDataModule.SetCurrentRecommendedLevel(CurrentWorld.Num);
        PrefsStore.SetFlag(PrefsKey.KEY_SHOWED_RECOMMEND_LEVEL_UI);
        for (int run = 1; run <= t.runs; run++)
        {
            // Progress is saved before the run is counted, so a finish at 100 percent can earn the
            // gift within the same run.
            WorldProgressStore.SaveProgress(CurrentWorld.Index, t.percent, trackContinuity: false);
            RecommendLevelDataModule.CountRecommendedPlay();
            // This is checked after each run, so a gift that came too early fails as well: at 60
            // percent the first nine runs must answer false and the tenth true.
            Assert.Equal(run == t.runs, RecommendLevelDataModule.IsGiftEarned);
        }
    });
}
