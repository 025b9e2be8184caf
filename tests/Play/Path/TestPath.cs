namespace Fivelane.Tests;

/// <summary>
/// A path of bare models with a ball that the test moves by hand. The level is given as lines of tile codes, the far end on top;
/// it is followed by the world's end and everything is taken away afterwards.
/// </summary>
sealed class TestPath : IDisposable
{
    static int levels, worldOfPools;

    readonly HashSet<SceneObject> before = [.. Scene.Roots];
    readonly Action<LogLine>? console = EngineLog.Written;
    readonly List<string> lines = [];

    /// <param name="level">Without any, the world's own levels.</param>
    public TestPath(int world, params string[] level)
    {
        GameManager.SetWorldNum(world, false);
        LevelDesigner.Reset();
        RandomUtils.SetSeed(RandomUtils.DefaultSeed);
        if (level.Length > 0) TestLevel.Write(world, level);
        levels++; // what was read is remembered by world and this number, which counts for nothing else here
        LevelLoader.ReadLevelBuckets(false, levels);
        LevelLoader.LoadLevelBuckets(false, levels);
        LevelLoader.Reset();

        if (worldOfPools != world)
        {
            BufferManager.splitBuffers();
            BufferManager.mergeBuffers();
            worldOfPools = world;
        }
        BufferManager.Initialize();
        CameraControl.Clear();
        FinishManager.Clear();
        Log.Enabled = true;
        EngineLog.Written = l =>
        {
            if (l.Level != LogLevel.Information) lines.Add(l.Text);
        };
        Ball = new SceneObject("Ball").AddComponent<Ball>();
        Game.Ball.Present = Ball;
        (GameManager.GameStarted, GameManager.GameOver) = (true, false);
        Ball.state = BallState.Rolling;
        Place(2.5f, 0);
        GameManager.TileBoard.Reset();
    }

    public Ball Ball { get; }
    public static TileBoard Board => GameManager.TileBoard;

    /// <summary>Complaints in the log since the last call.</summary>
    public string[] Complaints()
    {
        string[] taken = [.. lines];
        lines.Clear();
        return taken;
    }

    public Tile this[int row, int column] => Board.TileAt(row, column)!;

    /// <summary>Rolls to a row of the path and lets every frame on the way do its work.</summary>
    public void Roll(float to, float x = 2.5f, float speed = 6)
    {
        for (float y = Game.Ball.Position.Y; y < to;)
        {
            y = MathF.Min(to, y + speed / 60);
            int row = GameManager.BallRowNum;
            Place(x, y);
            if (GameManager.BallRowNum != row)
            {
                BufferManager.DisplayRow();
                Board.SetCurrentBoard(GameManager.BallRowNum);
                SegmentTracker.OnMoveForward();
            }
            TileAnimator.UpdateAnimation();
            Unseen.Step(1 / 60d);
        }
    }

    /// <summary>Puts the ball somewhere at once; nothing else moves.</summary>
    public void Place(float x, float y, float z = Game.Ball.GroundHeight)
    {
        Game.Ball.Position = TileAnimator.BallPos = new Vector3(x, y, z);
        Game.Ball.TilePosition = new TileCoord((int)MathF.Floor(x), (int)MathF.Floor(y));
    }

    /// <summary>Whether a ball at the middle of the tile dies there.</summary>
    public bool Kills(int row, int column, bool jumping = false)
    {
        var tile = this[row, column];
        return tile.CanKillBall && tile.ShouldKillBall(jumping, new Vector3(column + 0.5f, row + 0.5f, Game.Ball.GroundHeight), out _);
    }

    public void Dispose()
    {
        TileAnimator.Clear();
        BufferManager.Reclaim(false);
        foreach (var root in Scene.Roots.ToArray())
            if (!before.Contains(root) && !root.KeepOnLoad) SceneObject.Destroy(root);
        FrameLoop.Step(1); // writes what the roll changed in the player's statistics
        (Log.Enabled, EngineLog.Written) = (false, console);
        MemoryAssets.Clear();
    }
}
