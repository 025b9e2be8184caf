/*
 * Checks how a lost ball comes back, either at the last checkpoint or on the spot where it fell.
 * Each test lets the ball roll to a place, ends the run, calls Revive, and then releases, steps
 * and starts rolling again before it looks at place, speed or protection. Not_Death is switched on
 * to carry the ball past hazards and off again where it has to die.
 */
namespace Fivelane.Tests;

public class CheckpointTests
{
    /// <summary>
    /// Opens a world with a text for its whole way, as the game's own: what lies behind a ball that comes back is left out,
    /// and of a short text that repeats nothing would remain to roll on.
    /// </summary>
    static void OpenWholeWay(TestGame game, int world, params (int Row, string Tiles)[] changes)
    {
        // A segment starts at each fiftieth row within the length: 620 rows would get twelve, at
        // 50 to 600.
        var starts = Enumerable.Range(1, LevelDesigner.GetWorldData(world).Length / 50).Select(i => (i * 50, TestLevel.Start));
        // The text is written before the world opens, so that the world is laid from it.
        TestLevel.Write(world, TestLevel.Plain(LevelDesigner.GetWorldData(world).Length, [.. changes, .. starts]));
        game.OpenWorld(world);
    }

    [Fact]
    public void A_checkpoint_opens_eight_rows_ahead_and_brings_the_ball_back_safely_for_three_seconds() => Device.Once(static game =>
    {
        float place = PlacesIn(1)[0];
        int row = (int)place;
        // The middle lane is missing just behind the checkpoint: the ball dies there soon after
        // reaching it, and must cross the same gap unharmed when it comes back.
        OpenWholeWay(game, 1, (row + 1, "1,1,0,1,1"), (row + 2, "1,1,0,1,1"));
        var mark = Scene.Find(PoolKind.ArchiveWall + PoolItem.NameEnd)!.Transform.GetChild(0);
        Assert.Equal(new Vector3(2.5f, place + 1, 0), mark.Position);
        var line = mark.Find("line (1)")!.GetComponent<ScaleTween>()!;
        var checkpoints = GameManager.m_archivingController!;

        PlayerProfiler.OnGameplayStart(); // the game is explained in the third run, but not to a ball that comes back
        PlayerProfiler.OnGameplayStart();
        GameManager.Not_Death = true;
        game.StartRolling();
        game.RollTo(row - 8.1f);
        Assert.Equal(0, line.Progress);
        game.RollTo(row - 7.8f);
        Assert.True(line.Progress > 0);
        game.RollTo(row - 0.1f);
        // The checkpoint is not taken when its line opens, but only once the ball enters its row.
        Assert.Null(checkpoints.m_currentArchivingData);
        game.RollTo(row + 0.1f);
        Assert.Equal(row, checkpoints.m_currentArchivingData!.m_rowNumber);
        int reached = FinishManager.ProgressPercentage;

        GameManager.Not_Death = false;
        game.RunUntil(() => GameManager.GameOver);
        game.Revive(EArchivingType.ArchivingPoint);
        Assert.Equal((new Vector3(2.5f, place, Ball.GroundHeight), false), (Ball.Position, GameManager.GameOver));

        game.Release(0, 0);
        game.Step();
        game.StartRolling();
        // Progress goes on from where it was instead of starting at zero.
        Assert.InRange(FinishManager.ProgressPercentage, reached, reached + 1);
        game.Run(2.9);
        // At 2.9 seconds a kill is still refused; after 0.2 more, at 3.1, the same call ends the
        // run.
        GameManager.KillBall(TileAdditionType.Riser, false);
        Assert.False(GameManager.GameOver);
        game.Run(0.2);
        Assert.False(GameManager.GameOver); // there is a path to roll on
        GameManager.KillBall(TileAdditionType.Riser, false);
        Assert.True(GameManager.GameOver);
    });

    [Fact]
    public void A_ball_that_comes_back_on_the_spot_waits_in_a_world_that_stands_still() => Device.Once(static game =>
    {
        // The animated piece stands four rows past the gap, so it is on the board when the ball
        // falls, and its clip serves as the world's clock.
        const int gap = 130, prop = gap + 4;
        OpenWholeWay(game, 23, (gap, "1,1,0,1,1"), (prop, "290,1,1,1,1"));
        game.StartRolling();
        game.RunUntil(() => GameManager.GameOver);
        double played = Clip()!.Time;
        game.Revive(EArchivingType.InSitu);
        game.Run(1);
        // The ball waits half a row before the gap, at 129.5, with the game paused.
        Assert.Equal((new Vector3(2.5f, gap - 0.5f, Ball.GroundHeight), true), (Ball.Position, GameManager.GamePaused));
        double held = Clip()!.Time;
        Assert.Equal(played, held, 0.2);
        game.Run(1);
        // Exact equality is meant: during the pause the clip may not advance at all.
        Assert.Equal(held, Clip()!.Time);
        game.Release(0, 0);
        game.Step();
        game.StartRolling();
        game.Run(0.1);
        Assert.Equal(held + 0.1, Clip()!.Time, 0.05);
        game.Run(3.5); // beyond the time in which nothing kills
        Assert.Equal((false, false), (GameManager.GamePaused, GameManager.GameOver));

        // The clip is looked up anew at each call, so the test reads what the tile plays now and
        // not a state it held earlier.
        static ClipState? Clip() => GameManager.TileBoard.TileAt(prop, 0)!.newAnimTrasFromAnimation!.Current;
    });

    /// <summary>World 5 grows from 7.4 to 8 rows a second long before its last checkpoint.</summary>
    [Fact]
    public void The_ball_comes_back_with_the_speed_of_its_place() => Device.Once(static game =>
    {
        float last = PlacesIn(5)[^1];
        game.OpenWorld(5);
        GameManager.Not_Death = true;
        game.StartRolling();
        game.RollTo(600);
        game.RollTo(last + 1);
        GameManager.Not_Death = false;
        GameManager.FallToDeath(false);
        game.Revive(EArchivingType.ArchivingPoint);
        game.Release(0, 0);
        game.Step();
        GameManager.Not_Death = true;
        game.StartRolling();
        game.Run(1);
        // One second at 8 rows a second ends at last + 8; at the opening 7.4 the ball would be 0.6
        // short, well outside the tolerance of 0.2.
        Assert.Equal(last + 8, Ball.Position.Y, 0.2f);
    });

    static float[] PlacesIn(int world) => [.. ArchivingManager.GetArchivingDatasByLevelNumber(world)!.Select(c => c.m_position.Y)];
}
