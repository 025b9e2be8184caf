/*
 * Follows statistics, recordings and lives through play, restarts and changes of the clock. Where
 * a restart matters, one Device is started several times: each Start is a session of the game, and
 * the next one can go only by what was stored. Time passes inside a session by Run or by the
 * game's clock, and between sessions by Wait.
 */
namespace Fivelane.Tests;

public class PlayerDataTests
{
    static void Survive(params SegmentType[] types)
    {
        foreach (var type in types) PlayerProfiler.AddNewSurvived(type);
    }

    static void Die(SegmentType type, int row = 0)
    {
        // These tests look at the type and the row alone, so the number of segments is fixed.
        PlayerProfiler.OnDeath(type, segments: 1, row);
    }

    [Fact]
    public void Statistics_are_the_same_after_a_restart()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            Survive(SegmentType.Start, SegmentType.Level, SegmentType.Level, SegmentType.Level, SegmentType.End, SegmentType.Start);
            PlayerProfiler.OnGameplayStart();
            game.Run(7.5);
            Die(SegmentType.Start, row: 40);
        });
        device.Start(static game =>
        {
            // Sorted by the number of the type: Start 0 twice, End 1 once, Level 2 three times.
            Assert.Equal("0:2, 1:1, 2:3", PlayerProfiler.GetSurvivedsString());
            Assert.Equal(
                (3, 7, 40),
                (PlayerProfiler.GetRatio(SegmentType.Start), PlayerProfiler.GetAveragePlaytime(), PlayerProfiler.GetRowsHighscore()));
            // Nobody has died in these two, and -1 stands for a ratio that can't be formed.
            Assert.Equal((-1, -1), (PlayerProfiler.GetRatio(SegmentType.End), PlayerProfiler.GetRatio(SegmentType.Level)));
            // Asking uses the answer up: the second call says false, so the order of these two
            // lines matters.
            Assert.True(PlayerProfiler.LastDeathWas(SegmentType.Start));
            Assert.False(PlayerProfiler.LastDeathWas(SegmentType.Start));
            Assert.Equal((1, true, 0), (PlayerProfiler.GetGameNumber(), PlayerProfiler.IsFirstGame, PlayerProfiler.GetGamesPlayed()));
            Die(SegmentType.Level, row: 12);
            // A shorter run leaves the highscore as it was.
            Assert.Equal(40, PlayerProfiler.GetRowsHighscore());
        });
    }

    [Fact]
    public void Recordings_are_counted_apart_from_their_switch() => Device.Once(static game =>
    {
        PlayerProfiler.OnRecordingStart();
        PlayerProfiler.OnRecordingStart();
        Assert.True(UserSettings.IsRecordingOn);
        // Changes the switch only; both starts still count.
        UserSettings.ToggleRecording();
        Assert.Equal(2, PlayerProfiler.GetRecordingNumber());
    });

    [Fact]
    public void A_life_that_was_taken_stays_taken_when_the_system_kills_the_game()
    {
        using var device = new Device();
        // The session ends without an orderly close, so the taken life must have been stored
        // within the two seconds of Run.
        device.StartAndCrash(static game =>
        {
            Assert.Equal(15, LivesManager.LivesLeft);
            LivesManager.TakeLife();
            game.Run(2);
        });
        device.Start(static game => Assert.Equal(14, LivesManager.LivesLeft));
    }

    [Fact]
    public void A_calendar_that_jumps_back_lets_nobody_wait_longer() => Device.Once(static game =>
    {
        PropUtil.Set_Ball(0);
        LivesManager.StartLivesRecharging();
        // Measured from the old start, the wait would now be 300 days longer. It must be the full
        // 120 seconds instead, and over 121 seconds later.
        game.Clock.Jump(TimeSpan.FromDays(-300));
        Assert.False(LivesManager.LivesHaveRecharged(out float left, 120));
        Assert.Equal(120, left, 1f);
        game.Clock.Advance(121);
        Assert.True(LivesManager.LivesHaveRecharged(120));
    });

    [Theory]
    [InlineData(119, false)]
    [InlineData(121, true)]
    public void Lives_come_back_by_the_clock_on_the_wall(int seconds, bool recharged)
    {
        using var device = new Device();
        device.Start(static game =>
        {
            Assert.False(LivesManager.HasCompletedRecharge(120));
            PropUtil.Set_Ball(1);
            LivesManager.TakeLife();
            Assert.True(LivesManager.OutOfLives);
            LivesManager.StartLivesRecharging();
        });
        device.Wait(TimeSpan.FromSeconds(seconds));
        // What is left may fall below zero: after 121 seconds it is -1, and 120 - -1 gives 121
        // again.
        Assert.Equal(seconds, 120 - device.Start(static game => { LivesManager.LivesHaveRecharged(out float left, 120); return left; }), 1);
        // The session hands back the lives after the second check: 10 when the 120 seconds are
        // over, else still 0.
        Assert.Equal(recharged ? 10 : 0, device.Start(static game =>
        {
            Singleton<DataModuleRegistry>.Instance.Add(new UserStatsDataModule());
            GameHud.CheckBallsHaveRecharged();
            Assert.Equal(0, LivesManager.LivesLeft); // nobody waits before the first play
            // The first check gave nothing because this entry wasn't set; the same check now hands
            // out the lives.
            Prefs.SetInt("MMIFSESSPLAY", 1);
            GameHud.CheckBallsHaveRecharged();
            return LivesManager.LivesLeft;
        }));
    }

    [Fact]
    public void The_play_package_gives_a_day_without_end_of_lives()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            Assert.True(PlayerProfiler.HaveNotPurchasedPremium);
            Singleton<DataModuleRegistry>.Instance.Add(new PlayPackageDataModule());
            PropUtil.Set_Ball(-1);
            // -1 alone gives no endless lives; it needs the package that is written next.
            Assert.True(LivesManager.OutOfLives);
            PrefsStore.SetValue(PrefsKey.KEY_PLAY_PACKAGE_LOCAL_DATA,
                JsonRecords.Write(new PlayPackageRecord { isActive = true, buyTime = TimeUtil.Format(Time.Now) }));
            game.Clock.Advance(23 * 3600);
            PropUtil.Set_Ball(7);
            // While the package runs, LivesLeft is -1 for "without end", whatever count was set.
            Assert.Equal((true, -1), (LivesManager.HasALife, LivesManager.LivesLeft));
            game.Clock.Advance(2 * 3600);
            // 25 hours after the purchase the day is over, and the 7 set meanwhile hasn't turned
            // into lives. The record is written back as inactive.
            Assert.True(LivesManager.OutOfLives);
            Assert.Contains("\"isActive\":false", PrefsStore.GetValue(PrefsKey.KEY_PLAY_PACKAGE_LOCAL_DATA, ""));
        });
    }

    [Fact]
    public void A_damaged_count_reads_as_ten_and_does_not_keep_the_game_from_starting()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            Assert.Equal(15, LivesManager.LivesLeft);
            // Lives were read first, so this replaces an entry of a player who had 15.
            PrefsStore.SetValue(PropUtil.getItem(PropUtil.ID_BALL)!.countKey, "abc");
        });
        device.Start(static game =>
        {
            game.Open();
            game.RunUntil(() => Scene.Find(StartScenes.MenuRoot) != null);
            game.Run(0.5);
            // Opened only after the start, so that the one line expected comes from reading the
            // lives below.
            using var log = new LoggedLines();
            Assert.Equal(10, LivesManager.LivesLeft);
            Assert.Single(log.Take());
        });
    }
}
