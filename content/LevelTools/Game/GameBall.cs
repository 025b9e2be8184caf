using Fivelane.Engine;

namespace Fivelane.Levels;

/// <summary>
/// The ball of the running game. It is steered with a finger on the screen, and the pilot sees what the game's own board shows.
/// </summary>
public sealed class GameBall : ISteered
{
    /// <summary>A minute of waiting for a ball that rolls.</summary>
    const int MostFrames = 3600;

    /// <summary>Rows behind the ball in which a pickup may still be on its way to it.</summary>
    const int RowsToCollect = 6;

    readonly Action frame;
    readonly IFinger finger;
    readonly LevelText seen = new();
    PathBoard? expected;
    int standing;

    GameBall(Action frame, IFinger finger) => (this.frame, this.finger) = (frame, finger);

    public float X => Ball.Position.X;
    public float Y => Ball.Position.Y;
    public Ride Ride { get; private set; }
    public float Pace => Ball.Present!.state == BallState.BackJump ? -Ball.Present.mBallSpeedcoefficient : Ball.Present!.mBallSpeedcoefficient;
    public List<PathTile> Pickups { get; } = [];

    public string? Death => GameManager.GameOver && Ball.Present!.state != BallState.Ended
        ? $"{(Ball.Present!.state == BallState.Falling ? "fell" : "died")}"
            + $" on {TileBoard.Present.TileAt(Ball.RowNum, Ball.TilePosition.X)?.TypeVal.ToString() ?? "nothing"}"
        : null;

    /// <summary>Opens a world, whatever is being played, and sets its ball rolling.</summary>
    /// <param name="frame">Lets a frame of the game pass.</param>
    public static GameBall Begin(int world, Action frame)
    {
        if (Ball.Present == null)
        {
            _ = TileRules.All.Count(); // found out with the game's own board, so before that is in use
            GameManager.SetWorldNum(world, fadeIn: false);
        }
        else
        {
            Singleton<ViewManager>.Instance.CloseAll(); // the result of the run before
            GameManager.EndGame(world);
        }
        AwaitSetUp(frame);
        var ball = Take(frame, new ScriptedFinger());
        UnlockDataModule.SetLockState(world, LockState.UNLOCK); // or a run through a world that is only tried would be halted
        return ball;
    }

    /// <summary>Sets the ball of a run rolling that waits for its start, as a player's finger does; one that rolls already is taken over.</summary>
    public static GameBall Take(Action frame, IFinger finger)
    {
        var ball = new GameBall(frame, finger);
        ball.Start();
        return ball;
    }

    /// <summary>Until a run is there that waits for its start.</summary>
    static void AwaitSetUp(Action frame)
    {
        int frames = 0;
        do Pass(frame, ref frames);
        while (Ball.Present == null || GameManager.GameStarted);
    }

    void Start()
    {
        int steps = 0;
        do Pass(GameInput.m_isListen ? PutFingerDown : frame, ref steps);
        while (!GameManager.GameStarted); // before the fourth run the game explains itself, and a press in that moment is lost
    }

    /// <summary>Goes a step towards a start, which may never come.</summary>
    static void Pass(Action step, ref int steps)
    {
        if (++steps > MostFrames)
            throw new InvalidOperationException($"World {CurrentWorld.Num} does not start: has the game been started, and is nothing in its way?");
        step();
    }

    /// <summary>It may still lie there from the run before.</summary>
    void PutFingerDown()
    {
        TakeGift();
        var middle = FingerAt(GameManager.PathCentre);
        while (Input.TouchCount > 0)
        {
            finger.Release(middle);
            frame();
        }
        finger.Press(middle);
        frame();
    }

    /// <summary>Some runs begin with one, and no touch reaches the ball before it is taken.</summary>
    static void TakeGift()
    {
        var views = Singleton<ViewManager>.Instance;
        if (views.IsOpen(ViewNames.StartWelfareViewModule)) views.Close(ViewNames.StartWelfareViewModule);
    }

    public void Step(float place)
    {
        float y = Y;
        finger.Move(FingerAt(place));
        frame();
        standing = Y == y ? standing + 1 : 0;
        if (standing > MostFrames)
            throw new InvalidOperationException($"The ball of world {CurrentWorld.Num} stands in row {Ball.RowNum}, and nothing ends its run");
        Ride = Follow(Ball.Present!);
        NotePickups();
    }

    /// <summary>The game's name for how the ball travels, in the words of these tools.</summary>
    Ride Follow(Ball ball)
    {
        switch (ball.state)
        {
            case BallState.Jumping when ball.mJumpState == JumpState.TripleJump:
                return Ride.Way != Way.Chain ? new Ride(Way.Chain, ball.LandingRow) : Ride.Until == ball.LandingRow ? Ride : Ride.Next();
            case BallState.Jumping: return new Ride(Way.Fly, ball.LandingRow);
            case BallState.StartFlyBall: return new Ride(Way.Fly, ball.mBackTileRow + Ride.Rocket);
            case BallState.TeleportingStart or BallState.Teleportinging: return new Ride(Way.Portal, (int)ball.mChangeBallYPostion);
            case BallState.ChangeXPos or BallState.ChangeSecondXPos: return new Ride(Way.Pipe);
            case BallState.SecondFloorJumping: return new Ride(Way.Rise, ball.mBackTileRow + BallRules.RiseRows);
            case BallState.SecondFloorRolling: return new Ride(Way.Upstairs);
            case BallState.SecondFloorFallDown when Ride.Way != Way.Sink: return new Ride(Way.Sink, (int)Y + Ride.FromUpstairs);
            case BallState.FlyBalling or BallState.EndFlyBall or BallState.SecondFloorFallDown: return Ride;
            default: return !Ball.breakEnable ? default : Ride.Way == Way.Charge ? Ride : new Ride(Way.Charge, (int)Y + BallRules.ForceRows);
        }
    }

    public PathBoard Look()
    {
        if (expected is null || seen.Rows.Count < TileBoard.Present.TotalRows)
        {
            ReadNewSegments();
            expected = PathBoard.Forecast(seen);
            foreach (var tile in Pickups) expected.At(tile.Row, tile.Lane)!.Taken = true;
        }
        return expected;
    }

    /// <summary>Goes on where the game lets it: at the last checkpoint, or at the start of the world.</summary>
    public bool Revive(float x, float y)
    {
        if (SecondChances.Checkpoint is null) GameManager.EndGame(CurrentWorld.Num);
        else SecondChances.Revive(EArchivingType.ArchivingPoint);
        AwaitSetUp(frame);
        Start();
        Ride = default;
        return true;
    }

    void ReadNewSegments()
    {
        var board = TileBoard.Present;
        if (seen.Rows.Count == 0) SkipForgottenRows();
        while (seen.Rows.Count < board.TotalRows)
        {
            int start = seen.Rows.Count, end = start;
            board.LocateRow(start, out int segment, out _);
            while (end < board.TotalRows && board.LocateRow(end, out int slot, out _) && slot == segment) end++;
            seen.AddSegment(Enumerable.Range(start, end - start)
                .Select(row => Enumerable.Range(0, LevelText.Lanes).Select(lane => (int)(board.TileAt(row, lane)?.TypeVal ?? 0)).ToArray()));
        }
    }

    /// <summary>The board keeps only what lies around the ball, which may have come far before it was taken over.</summary>
    void SkipForgottenRows()
    {
        int first = 0;
        while (!TileBoard.Present.LocateRow(first, out _, out _)) first++;
        if (first > 0) seen.AddSegment(Enumerable.Repeat(new int[LevelText.Lanes], first));
    }

    void NotePickups()
    {
        for (int row = Ball.RowNum; row > Ball.RowNum - RowsToCollect; row--)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (TileBoard.Present.TileAt(row, lane) is { IsScored: true } && Look().At(row, lane) is { Taken: false } tile)
                {
                    tile.Taken = true;
                    Pickups.Add(tile);
                }
    }

    static Vector2 FingerAt(float place) => new(GameInput.FingerFor(place), Screen.Height / 3f);
}
