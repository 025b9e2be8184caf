/*
 * Exercises the module that hands out role fragments: milestones of a level, the free and video
 * fragments of a day, the sale countdown, and the request that opens the page. Tests about time
 * either move the device's clock between starts or store a start time directly. Except in the
 * milestone test, the menu is opened before the module is fetched through Fragments.
 */
namespace Fivelane.Tests;

public class RoleFragmentTests
{
    static RoleFragCollectDataModule Fragments => Modules.Get<RoleFragCollectDataModule>();

    [Theory]
    [InlineData(new[] { 100, 100 }, new[] { 20, 0 })]
    [InlineData(new[] { 39, 55, 85, 60, 100 }, new[] { 0, 4, 6, 0, 10 })]
    [InlineData(new[] { 40, 100 }, new[] { 4, 16 })]
    public void A_level_pays_each_milestone_once(int[] results, int[] paid)
    {
        // One device serves the whole list, so milestones paid in one start are remembered in the
        // next.
        using var device = new Device();
        var earned = new List<int>();
        foreach (int percent in results) // each in a start of its own
            earned.Add(device.Start(percent, static (game, percent) =>
            {
                var fragments = new RoleFragCollectDataModule();
                int before = fragments.PendingFragments;
                fragments.AwardLevelMilestones(7, percent);
                // Nothing claims the fragments between starts, so the increase is measured rather
                // than the total. For 39, 55, 85, 60, 100 it is 0, 4, 6, 0, 10: a worse result
                // pays nothing, and a first result of 100 pays the full 20 at once.
                return fragments.PendingFragments - before;
            }));
        Assert.Equal(paid, earned);
    }

    [Fact]
    public void A_day_after_the_first_claim_there_are_new_ones()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            game.OpenMenu();
            Fragments.RefreshFreeFragmentDay();
            Fragments.RefreshAdFragmentDay();
            Assert.True(Fragments.IsFreeFragmentAvailable && Fragments.CanGetFragmentByAd);
            // These two numbers stand in the store as they would after a claim: the free fragment
            // taken, and two fetched by video.
            PrefsStore.SetNumber(PrefsKey.KEY_GET_ROLE_FRAG_BY_FREE, 1);
            PrefsStore.SetNumber(PrefsKey.KEY_GET_ROLE_FRAG_BY_AD_COUNT, 2);
        });
        // The waits add up. After 23 hours nothing may be offered yet, and 2 hours later, at 25,
        // both are. The refresh at 23 hours must therefore not start the day afresh.
        foreach (int hours in (int[])[23, 2])
        {
            device.Wait(TimeSpan.FromHours(hours));
            device.Start(hours == 2, static (game, isNewDay) =>
            {
                game.OpenMenu();
                Fragments.RefreshFreeFragmentDay();
                Fragments.RefreshAdFragmentDay();
                Assert.Equal((isNewDay, isNewDay), (Fragments.IsFreeFragmentAvailable, Fragments.CanGetFragmentByAd));
            });
        }
    }

    [Fact]
    public void The_sale_runs_for_an_hour_unless_it_was_bought() => Device.Once(static game =>
    {
        game.OpenMenu();
        Assert.False(Fragments.IsSaleCountdownActive);
        // The minutes are subtracted from now, so -5 is a start five minutes in the future, and
        // that counts as running.
        foreach (var (minutes, runs) in ((int, bool)[])[(59, true), (61, false), (-5, true)])
        {
            PrefsStore.SetValue(PrefsKey.KEY_SPRING_SALE_START_TIME, TimeUtil.Format(Time.Now.AddMinutes(-minutes)));
            Assert.Equal(runs, Fragments.IsSaleCountdownActive);
        }
        // A sale that began this moment would be running, so the purchase mark alone must be what
        // stops it.
        PrefsStore.SetValue(PrefsKey.KEY_SPRING_SALE_START_TIME, TimeUtil.Format(Time.Now));
        PrefsStore.SetValue(PrefsKey.KEY_PAYED_SPRING_SALE, "1");
        Assert.False(Fragments.IsSaleCountdownActive);
    });

    [Fact]
    public void The_page_learns_from_where_and_for_which_role_it_is_opened() => Device.Once(static game =>
    {
        game.OpenMenu();
        var events = Singleton<EventCenter>.Instance;
        events.Dispatch(LocalMessageType.CC_CHANGE_BALL, RoleKind.EyeBall);
        // The request is made between two ball changes and dispatched after both. RequestedRole
        // must be EyeBall, announced before it was made, while CurrentUserBall follows the later
        // change to SnowBall.
        var request = new RoleFragOpenRequest(RoleFragOpenSource.MainUI);
        events.Dispatch(LocalMessageType.CC_CHANGE_BALL, RoleKind.SnowBall);
        events.Dispatch(LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, request);
        Assert.Equal((RoleFragOpenSource.MainUI, RoleKind.EyeBall, RoleKind.SnowBall),
            (Fragments.openSource, Fragments.RequestedRole, Fragments.CurrentUserBall));
    });
}
