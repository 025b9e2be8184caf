/*
 * Checks what WorldProgressStore keeps of a world's runs: best and last progress, gems and crowns,
 * streaks, and values changed behind its back. A restart is played by a second Start on the same
 * device. The store counts worlds from 0 while ContinuityPass.Load takes one more, so index 4 is
 * read as 5.
 */
namespace Fivelane.Tests;

public class WorldProgressTests
{
    [Fact]
    public void The_best_run_counts_and_survives_a_restart()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            Assert.Equal(
                (0, 0, 0, false),
                (WorldProgressStore.GetBestProgress(0), WorldProgressStore.GetBestGems(0),
                    WorldProgressStore.GetBestCrowns(0), WorldProgressStore.IsCompleted(0)));
            WorldProgressStore.SaveProgress(0, 40, true);
            Assert.True(WorldProgressStore.WasNewBest(0));
            // A weaker run replaces the last progress but not the best, and it clears the mark for
            // a new best.
            WorldProgressStore.SaveProgress(0, 30, true);
            Assert.Equal(
                (40, 30, false),
                (WorldProgressStore.GetBestProgress(0), WorldProgressStore.GetLastProgress(0), WorldProgressStore.WasNewBest(0)));
            WorldProgressStore.SaveGemsAndCrowns(0, 99, 5);
            Assert.Equal((20, 3), (WorldProgressStore.GetBestGems(0), WorldProgressStore.GetBestCrowns(0))); // no more than the level has
        });
        // The best outlives the restart, while the best since the start begins again at 0.
        device.Start(static game => Assert.Equal((40, 0), (WorldProgressStore.GetBestProgress(0), WorldProgressStore.GetBestSinceStart(0))));
    }

    [Fact]
    public void What_was_picked_up_counts_though_the_ball_died() => Device.Once(static game =>
    {
        game.OpenPath((10, "1,1,81,1,1"), (20, "0,0,0,0,0"), (21, "0,0,0,0,0"));
        game.StartRolling();
        game.RunUntil(() => GameManager.GameOver);
        // The results are read only when the game waits for the next start, not at the moment of
        // the fall.
        game.WaitForStart();
        Assert.Equal((1, 3), (WorldProgressStore.GetBestGems(0), WorldProgressStore.GetBestProgress(0)));
    });

    [Fact]
    public void An_edited_result_is_put_right_and_told()
    {
        using var device = new Device();
        device.Start(static game => WorldProgressStore.SaveProgress(0, 40, false));
        // Writes straight into Prefs, past the store, so that the next start finds a number the
        // store did not save.
        device.Start(static game => Prefs.SetInt("P0", 100));
        device.Start(static game =>
        {
            // Switched on before the value is read, because the message is looked for in the log
            // right afterwards.
            Log.Enabled = true;
            Assert.Equal(40, WorldProgressStore.GetBestProgress(0));
            Assert.Contains(EngineLog.Lines, l => l.Text.Contains("unsecured persisted int value of 100"));
        });
    }

    [Fact]
    public void Clearing_a_world_is_new_once_and_its_streak_is_counted() => Device.Once(static game =>
    {
        for (int run = 0; run < 3; run++) WorldProgressStore.SaveProgress(4, 100, true);
        Assert.False(WorldProgressStore.WasNewBest(4, out bool first, out bool again));
        Assert.True(!first && again);
        Assert.Equal(new ContinuityPass(true, 3, 3), ContinuityPass.Load(5));
        // 99 breaks the streak, so the next clear counts as 1 while the longest stays at 3.
        WorldProgressStore.SaveProgress(4, 99, true);
        WorldProgressStore.SaveProgress(4, 100, true);
        Assert.Equal(new ContinuityPass(true, 1, 3), ContinuityPass.Load(5));
        // Restoring a weaker result must not lower the best, so 100 stands against 20.
        WorldProgressStore.RestoreWorld(4, 20, 0, 0, false);
        Assert.Equal(100, WorldProgressStore.GetBestProgress(4));
    });

    /// <summary>
    /// The two indices lie just outside either end of the range; restoring to them must change
    /// nothing and must not throw.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(WorldNumbers.Last)]
    public void A_world_that_does_not_exist_has_no_results(int worldIndex)
    {
        WorldProgressStore.RestoreWorld(worldIndex, 50, 5, 2, true);
        Assert.Equal(
            (0, 0, 0),
            (WorldProgressStore.GetBestProgress(worldIndex), WorldProgressStore.GetBestGems(worldIndex),
                WorldProgressStore.GetBestCrowns(worldIndex)));
    }
}
