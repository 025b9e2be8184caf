namespace Fivelane.Tests;

public class RunTests
{
    const string Jump = "1,1,2,1,1", Hole = "0,0,0,0,0";

    [Fact]
    public void The_ball_rolls_at_six_rows_a_second_once_pressed() => Device.Once(static game =>
    {
        game.OpenPath();
        game.Run(1);
        Assert.Equal(new Vector3(2.5f, 2, -0.5f), Ball.Position);
        game.StartRolling();
        game.Run(10 - 1 / 60d);
        Assert.Equal(61.8f, Ball.Position.Y, 0.1f);
        Assert.Equal((61, false), (Ball.RowNum, GameManager.GameOver));
    });

    [Fact]
    public void A_mastered_world_costs_no_life_and_leads_to_the_next() => Device.Once(static game =>
    {
        game.OpenPath();
        int lives = LivesManager.LivesLeft, next = GameManager.GetNextWorldNum();
        game.StartRolling();
        game.RunUntil(() => FinishManager.GoalReached, 120);
        GameManager.KillBall(TileAdditionType.Riser, false); // what stands beside the way out
        GameManager.FallToDeath(false);
        Assert.False(GameManager.GameOver);
        game.RunUntil(() => GameManager.GameOver);
        Assert.Equal((100, true), (FinishManager.ProgressPercentage, FinishManager.GoalReached));
        Assert.True(LivesManager.LivesLeft >= lives); // the lot of a first finish may have brought some
        game.WaitForStart();
        Assert.Equal(next, GameManager.WorldNum);
        var music = Scene.Find("MusicPlayer")!.GetComponent<AudioSource>()!;
        Assert.False(music.IsPlaying);
        game.Release(0, 0);
        game.Step();
        game.StartRolling();
        Assert.Equal(($"Music{next}", true), (music.Clip!.Name, music.IsPlaying));
    });

    /// <summary>The finish line lies in row 540, and each segment has sixty rows.</summary>
    [Fact]
    public void A_ball_that_leaps_over_the_finish_line_glides_on_from_where_it_lands() => Device.Once(static game =>
    {
        game.OpenPath((58, Jump));
        GameManager.Not_Death = true;
        game.StartRolling();
        game.RollTo(538.5f);
        Assert.True(GameManager.theBall!.IsJumping);
        game.MoveTo(450, 320);
        float farthest = 0;
        for (float x = Ball.Position.X; GameManager.theBall!.state != BallState.Ended; x = Ball.Position.X)
        {
            game.Step();
            Assert.InRange(Ball.Position.X - x, -0.25f, 0.25f);
            farthest = MathF.Max(farthest, Ball.Position.X);
        }
        Assert.InRange(farthest, 3.5f, 5);
        Assert.True(FinishManager.GoalReached);
    });

    /// <summary>World 7 begins behind a portal.</summary>
    [Fact]
    public void A_finger_that_was_down_too_early_starts_the_run_when_it_comes_down_again() => Device.Once(static game =>
    {
        game.Open(new GameOptions { World = 7 });
        game.RunUntil(() => GameManager.theBall != null);
        game.Press(270, 320);
        game.WaitForStart();
        game.Run(2);
        Assert.Equal((false, true), (GameManager.GameStarted, IsSeen())); // it lies in the ring
        game.Release(270, 320);
        game.Step();
        game.StartRolling();
        game.Run(1);
        Assert.Equal((true, false), (IsSeen(), GameManager.GameOver));
        Assert.InRange(Ball.Position.Y, 6, 12);

        static bool IsSeen() => GameManager.theBall!.m_ballBase!.GetGeometry()!.Transform.Position.X > -10;
    });

    [Fact]
    public void Half_of_the_way_reads_as_fifty() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        int middle = (2 + FinishManager.Goal - 1) / 2;
        game.RollTo(middle - 1);
        Assert.Equal(49, FinishManager.ProgressPercentage);
        game.RollTo(middle + 1);
        Assert.Equal(50, FinishManager.ProgressPercentage);
    });

    [Theory]
    [InlineData(14, true)]
    [InlineData(15, false)]
    public void A_leap_rises_two_rows_high_and_lands_after_almost_four(int landing, bool lives)
    {
        using var device = new Device();
        device.Start((landing, lives), static (game, expected) =>
        {
            game.OpenPath([(10, Jump), .. Enumerable.Range(11, 4).Where(r => r != expected.landing).Select(r => (r, Hole))]);
            game.StartRolling();
            game.RunUntil(() => GameManager.theBall!.IsJumping);
            float from = Ball.Position.Y, top = 0, topAt = 0, to = 0;
            while (GameManager.theBall!.IsJumping)
            {
                if (-Ball.Position.Z > top) (top, topAt) = (-Ball.Position.Z, Ball.Position.Y);
                to = Ball.Position.Y;
                game.Step();
            }
            Assert.Equal((14.25f, (from + 14.25f) / 2, 2.5f), (to, topAt, top), (a, b) => Near(a.Item1, b.Item1) && Near(a.Item2, b.Item2)
                && Near(a.Item3, b.Item3));
            game.Run(0.2);
            Assert.Equal(!expected.lives, GameManager.GameOver);
        });
    }

    /// <summary>Within a frame's way.</summary>
    static bool Near(float a, float b) => MathF.Abs(a - b) < 0.1f;

    [Fact]
    public void A_death_takes_one_life_and_shows_its_result_soon() => Device.Once(static game =>
    {
        // In the air the ball hits a floater that has no ground below it.
        game.OpenPath((10, Jump), (11, Hole), (12, "0,0,47,0,0"), (13, Hole), (14, Hole));
        int lives = LivesManager.LivesLeft;
        game.StartRolling();
        game.RunUntil(() => GameManager.GameOver);
        Assert.Equal(BallState.Exploding, GameManager.theBall!.state);
        int frames = 0;
        for (int results = GameManager.EnterLevelNum; GameManager.EnterLevelNum == results; frames++) game.Step();
        Assert.Equal((49, lives - 1), (frames, LivesManager.LivesLeft));
        game.WaitForStart();
        Assert.Equal((1, lives - 1), (GameManager.WorldNum, LivesManager.LivesLeft));
    });

    /// <summary>Who still steers when the ball falls doesn't press for the result.</summary>
    [Theory]
    [InlineData(0.1, false)]
    [InlineData(0.5, true)]
    public void A_press_shows_the_result_of_a_fall_at_once(double after, bool shows) => Device.Once((after, shows), static (game, t) =>
    {
        game.OpenPath((10, Hole));
        game.StartRolling();
        game.Release(270, 320);
        game.RunUntil(() => GameManager.GameOver);
        int results = GameManager.EnterLevelNum;
        game.Run(t.after);
        game.Press(270, 320);
        game.Step();
        game.Step();
        Assert.Equal(t.shows, GameManager.EnterLevelNum > results);
    });

    [Fact]
    public void A_long_frame_skips_no_row() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        game.RollTo(20);
        float before = Ball.Position.Y;
        game.Step(2);
        Assert.InRange(Ball.Position.Y - before, 0.01f, 0.99f);
        game.Run(0.5);
        for (int row = Ball.RowNum; row <= Ball.RowNum + BufferManager.RowsToBufferAhead; row++)
            Assert.True(GameManager.TileBoard.TileAt(row, 2)!.IsGeoDisplayed, $"row {row}");
    });

    [Fact]
    public void Fifty_runs_leave_nothing_behind() => Device.Once(static game =>
    {
        game.OpenPath((12, Hole));
        PropUtil.Set_Ball(100);
        const int settled = 10; // by then every screen has come up that does so once
        int objects = 0;
        Transform? first = null;
        for (int run = 0; run < 50; run++)
        {
            game.StartRolling();
            game.RunUntil(() => GameManager.GameOver);
            game.Release(0, 0);
            game.WaitForStart();
            int count = Scene.Roots.Sum(r => Count(r.Transform));
            if (run == settled) (objects, first) = (count, GameManager.TileBoard.TileAt(0, 2)!.GeoTransform);
            if (run > settled) Assert.Equal((objects, first), (count, GameManager.TileBoard.TileAt(0, 2)!.GeoTransform));
        }

        static int Count(Transform node) => 1 + Enumerable.Range(0, node.ChildCount).Sum(i => Count(node.GetChild(i)));
    });

    [Theory]
    [InlineData(DeviceQuality.Pour)]
    [InlineData(DeviceQuality.Low)]
    public void Weak_devices_play_the_same_game(DeviceQuality quality) => Device.Once((int)quality, static (game, quality) =>
    {
        DeviceQualityChecker.DebugQuality = (DeviceQuality)quality;
        game.OpenPath((14, Jump), (15, Hole), (30, "21,21,1,21,21"), (40, Hole));
        game.StartRolling();
        game.RunUntil(() => GameManager.GameOver);
        Assert.Equal((40, BallState.Falling), (Ball.RowNum, GameManager.theBall!.state));
        game.WaitForStart();
    });

    /// <summary>Much of what stands in world 8 is drawn by lot.</summary>
    [Fact]
    public void The_same_touches_make_the_same_run()
    {
        string first = Play(), second = Play();
        Assert.Equal(first, second);
        Assert.Contains("row 150", first);

        static string Play()
        {
            using var device = new Device();
            return device.Start(static game =>
            {
                game.OpenWorld(8);
                GameManager.Not_Death = true;
                game.StartRolling();
                var track = new System.Text.StringBuilder();
                for (int i = 0, seen = 0; seen < 150; i++)
                {
                    game.MoveTo(270 + 120 * MathF.Sin(i * 0.05f), 300);
                    game.Step();
                    if (i % 10 == 0) track.Append($"{Ball.Position} ");
                    for (; seen < Ball.RowNum + 20; seen++)
                    {
                        track.Append($"\nrow {seen + 1}: ");
                        for (int column = 0; column < 5; column++)
                            track.Append(GameManager.TileBoard.TileAt(seen, column) is { } tile
                                ? $"{tile.TypeVal} {tile.PrefabID} {tile.AdditionPrefabID}, " : "-, ");
                    }
                }
                return track.ToString();
            });
        }
    }
}
