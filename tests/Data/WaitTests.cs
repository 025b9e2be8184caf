/*
 * Uses up a table of limited things (lives, hearts, free gifts, video quotas) and checks when each
 * can be had again while the clock runs, the calendar is set wrong or the time zone changes. A
 * Device stands for the player's phone: what is stored on it lasts from one Start to the next, and
 * Wait moves its calendar in between. The helper objects in the table are static and outlive a
 * single device, so the entries for modules with a daily count refresh them before reading.
 */
namespace Fivelane.Tests;

/// <summary>Every wait and every daily thing, under every clock that a player may have.</summary>
public class WaitTests
{
    static readonly TimeSpan day = TimeSpan.FromDays(1);

    /// <summary>How it is used up, whether it can be had, and how long it takes to come back; until midnight where nothing stands.</summary>
    readonly record struct Thing(string Name, Action Take, Func<bool> IsThere, TimeSpan? Wait = null);

    /// <summary>
    /// How the app is left after the things are taken: still running, closed with a last
    /// SteadyClock.Record, or gone without that call.
    /// </summary>
    enum Between { Open, Closed, Killed }

    /// <summary>
    /// With a limit of 1 a single CountOne fills the window, so one Take is enough to use it up.
    /// </summary>
    static readonly VideoWindow videos = new(PrefsKey.KEY_ARCHIVING_Result_SHOW_AD_TIME, "", limit: 1);
    static readonly DayCount shows = new(PrefsKey.KEY_RESULT_WELFARE_DATE, PrefsKey.KEY_SHOW_RESULT_WELFARE_NUM, 1);
    static readonly RoleFragCollectDataModule roles = new();
    static readonly UserStatsDataModule stats = new();

    /// <summary>
    /// Take must leave its thing unavailable at once, because Check begins by asserting that
    /// nothing is there; the shields therefore count on until the quota is empty. A new entry needs
    /// a Wait unless it returns at midnight.
    /// </summary>
    static readonly Thing[] things =
    [
        new("balls", LivesManager.StartLivesRecharging, static () => LivesManager.HasCompletedRecharge(120), TimeSpan.FromSeconds(120)),
        new("hearts of the tower", static () => PropUtil.health = 0, static () => !PropUtil.HealthReturns.IsRunning, TimeSpan.FromHours(1)),
        new("minute of a night", LevelSetDataModule.Waiting.Begin, static () => !LevelSetDataModule.Waiting.IsRunning, TimeSpan.FromMinutes(1)),
        new("hearts of the shop", new Period("DAILYREWARDHEARTS", day).Begin, static () => TimeUtil.IsDayPassedSince("DAILYREWARDHEARTS"), day),
        new("videos of an offer", videos.CountOne, static () => !videos.IsFull, day),
        new("free fragment",
            static () => Take(roles.RefreshFreeFragmentDay, PrefsKey.KEY_GET_ROLE_FRAG_BY_FREE),
            static () => { roles.RefreshFreeFragmentDay(); return roles.IsFreeFragmentAvailable; },
            day),
        new("gift of balls", static () => { if (shows.AnyLeft) shows.CountOne(); }, static () => shows.AnyLeft),
        new("shields for videos",
            static () => { while (ShieldVideos.HasShieldAdQuota) ShieldVideos.CountOne(); },
            static () => ShieldVideos.HasShieldAdQuota),
        new("free pieces", LevelInformationDataModule.ClaimFreeFragments, LevelInformationDataModule.CanClaimFreeFragments),
        new("runs of the day",
            static () => Take(stats.RefreshLoginDay, PrefsKey.KEY_ENTER_LEVEL_NUM_PER_DAY),
            static () => { stats.RefreshLoginDay(); return PrefsStore.GetNumber(PrefsKey.KEY_ENTER_LEVEL_NUM_PER_DAY, 0) == 0; }),
    ];

    /// <summary>
    /// Refreshes first, so that the module already stands on the current day when the count becomes
    /// 1. The other way round, the refresh for a new day could reset the count again.
    /// </summary>
    static void Take(Action refresh, PrefsKey count)
    {
        refresh();
        PrefsStore.SetNumber(count, 1);
    }

    /// <summary>
    /// While the things are taken the calendar stands wrong by some hours, and later by others; or the player flies to other time zones.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(365 * 24, 0, 0)]
    [InlineData(0, -365 * 24, 0)]
    [InlineData(0, -1, 0)]
    [InlineData(0, 0, -9)]
    public void What_was_taken_comes_back_after_its_time_and_never_earlier(int hoursBefore, int hoursAfter, int zone)
    {
        // Each way of leaving gets a fresh device, so that nothing taken in one round is still
        // waiting in the next.
        foreach (var between in Enum.GetValues<Between>())
        {
            using var device = new Device();
            device.Wait(TimeSpan.FromHours(hoursBefore));
            // The lambda is static and captures nothing, so the values travel as a tuple. The
            // second is the change from the first wrong calendar to the later one: 8760 before and
            // 0 after give -8760.
            device.Start(((int)between, hoursAfter - hoursBefore, zone), static (game, t) =>
            {
                foreach (var thing in things) thing.Take();
                // Measured before the jump, since an app that stays open goes by the midnight of
                // the calendar under which the things were taken.
                var untilMidnight = Time.Now.Date + day - Time.Now;
                if (t.Item1 == (int)Between.Closed) SteadyClock.Record();
                if (t.Item1 != (int)Between.Open) return;
                game.Clock.Jump(TimeSpan.FromHours(t.Item2));
                game.Clock.Zone = TimeSpan.FromHours(t.zone);
                // A zone of -9 puts local midnight 9 hours later, so 5 hours until midnight become
                // 5 + 9 = 14.
                Check(game, untilMidnight - game.Clock.Zone);
            });
            if (between == Between.Open) continue;
            // The difference may be negative, which turns the calendar back before the next start.
            device.Wait(TimeSpan.FromHours(hoursAfter - hoursBefore));
            device.Start(zone, static (game, zone) =>
            {
                game.Clock.Zone = TimeSpan.FromHours(zone);
                // After a restart the time until midnight is taken from the calendar found now,
                // unlike in the open app above.
                Check(game, Time.Now.Date + day - Time.Now);
            });
        }

        // Goes through the waits from the shortest on and looks 2 seconds before and 2 seconds
        // after each end. For 60 and 120 seconds the clock advances 58 and 4 to stand at 62, then
        // 120 - 62 - 2 = 56 to stand at 118.
        static void Check(TestGame game, TimeSpan untilMidnight)
        {
            Assert.Equal("", There(things));
            var passed = TimeSpan.Zero;
            // Things with equal waits are checked together, because moving the clock past one of
            // them moves it past the others too.
            foreach (var group in things.GroupBy(t => t.Wait ?? untilMidnight).OrderBy(g => g.Key))
            {
                game.Clock.Advance((group.Key - passed).TotalSeconds - 2); // times are stored to the second
                Assert.Equal("", There(group));
                game.Clock.Advance(4);
                Assert.Equal(string.Join(", ", group.Select(t => t.Name)), There(group));
                passed = group.Key + TimeSpan.FromSeconds(2);
            }
        }

        static string There(IEnumerable<Thing> things) => string.Join(", ", things.Where(t => t.IsThere()).Select(t => t.Name));
    }

    /// <summary>Whoever sets the calendar back and forth between two starts gains nothing, and loses nothing that he has paid for.</summary>
    [Theory]
    [InlineData(240)]
    [InlineData(13)]
    public void A_calendar_set_back_and_forth_brings_nothing(int hours)
    {
        using var device = new Device();
        device.Start(static game =>
        {
            SteadyClock.Record();
            foreach (var thing in things) thing.Take();
        });
        // Eight starts, by turns at the earlier calendar and back at the first one; nothing may be
        // available at any of them.
        for (int round = 0; round < 4; round++)
            foreach (int way in new[] { -1, 1 })
            {
                device.Wait(TimeSpan.FromHours(way * hours));
                device.Start(static game =>
                {
                    SteadyClock.Record();
                    Assert.Equal([], things.Where(static t => t.IsThere()).Select(static t => t.Name));
                });
            }
    }

    [Fact]
    public void A_fall_in_the_tower_lets_the_wait_for_balls_go_on() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        PropUtil.Set_Ball(0);
        LivesManager.StartLivesRecharging();
        game.Clock.Advance(60);
        ClimbingTowerDataModule.InTowerMode = true;
        game.FallAt(12);
        Assert.Equal(4, PropUtil.health);
        // Half of the 120 seconds had passed before the fall, so at most 60 may be left; a wait
        // begun anew by the fall would show about 120.
        LivesManager.LivesHaveRecharged(out float left, 120);
        Assert.InRange(left, 1, 60);
    });

    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    public void The_first_start_of_a_day_may_be_closed_at_once(int world)
    {
        using var device = new Device();
        device.Start(static game => game.OpenReadyMenu());
        device.Start(static game =>
        {
            PrefsStore.SetNumber(PrefsKey.KEY_ENTER_LEVEL_NUM_PER_DAY, 3);
            PrefsStore.SetNumber(PrefsKey.KEY_ARCHIVE_RECURRECTION_COUNTS_ONE_DAY, 0);
        });
        device.Wait(day);
        device.Start(world, static (game, world) =>
        {
            // A world of 0 means that no world is given in the options.
            game.Open(new GameOptions { World = world > 0 ? world : null });
            game.Run(1);
        });
        device.Start(static game =>
        {
            game.OpenReadyMenu();
            // The day's refresh must have turned 3 runs into 0 and the used-up 0 into 4, although
            // the start in between was left after a moment. The default of -1 tells a missing key
            // from a stored 0.
            Assert.Equal(
                (0, 4),
                (PrefsStore.GetNumber(PrefsKey.KEY_ENTER_LEVEL_NUM_PER_DAY, -1),
                    PrefsStore.GetNumber(PrefsKey.KEY_ARCHIVE_RECURRECTION_COUNTS_ONE_DAY, -1)));
        });
    }
}
