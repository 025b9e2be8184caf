namespace Fivelane.Levels;

/// <summary>A study of the game's ball, so quick that thousands of runs can be tried.</summary>
public sealed class PathBall(LevelText level, LevelWorld world) : ISteered
{
    enum State { Rolling, Jumping, Landing }

    const float Frame = 1 / 60f;

    /// <summary>Share of the way to the pointer that the ball closes in a second, and how near it is content.</summary>
    const float SteeringGain = 4, SteeringRest = 0.2f;

    /// <summary>How far from a tile's middle the floor beside it holds the ball.</summary>
    const float EdgeReach = 0.35f;

    readonly PathBoard board = new(level), expected = PathBoard.Forecast(level);
    State state;
    float jumpEnd;
    PathTile? under;

    public float X { get; private set; } = 2.5f;
    public float Y { get; private set; } = LevelWorld.FirstBeatRow;
    public List<PathTile> Pickups { get; } = [];
    public int LandingRow => Flying ? (int)jumpEnd : 0;
    public string? Death { get; private set; }

    bool Flying => state == State.Jumping;

    public PathBoard Look() => expected;

    public bool Revive(float x, float y)
    {
        (X, Y, state, Death) = (x, y, State.Rolling, null);
        return true;
    }

    public void Step(float pointer)
    {
        float way = pointer - X;
        if (MathF.Abs(way) >= SteeringRest) X += way * SteeringGain * Frame;
        Y += world.Speed((int)Y) * Frame;
        if (Flying && Y > jumpEnd)
        {
            state = State.Landing;
            if (under is { Rule.Jump: > 0 } pad && pad.Carries(Y)) Jump(pad);
        }
        under = board.At((int)Y, (int)MathF.Floor(X));
        if (under is not null && Kills(under)) Death = (Flying ? "flew into " : "rolled into ") + under.Rule.Id;
        else if (!Holds()) Death = "fell";
    }

    bool Kills(PathTile tile)
    {
        float fromMiddle = MathF.Abs(tile.Row + 0.5f - Y);
        bool middle = fromMiddle <= 0.2f;
        return tile.Kill switch
        {
            Kill.Roll or Kill.Laser => !Flying,
            Kill.All => true,
            Kill.Tree => !Flying || middle,
            Kill.Air => Flying,
            Kill.Hover => Flying && middle,
            Kill.Near => !Flying && fromMiddle <= 0.125f,
            Kill.Roller => !Flying && MathF.Abs(WheelOf(tile) - X) <= 0.5f,
            _ => false,
        };
    }

    /// <summary>Where a roller's wheel is: it swings over all lanes and is near its own when the ball comes.</summary>
    float WheelOf(PathTile tile)
    {
        bool left = tile.Rule.Slide == Sides.Left;
        float phase = (tile.Row - Y) / 20 - 0.1f * ((left ? 4 - tile.Lane : tile.Lane) - 2);
        return 2.5f - 2 * MathF.Sin(2 * MathF.PI * (left ? 1 - phase : phase));
    }

    /// <summary>Whether something carries the ball; touches what it rolls on.</summary>
    bool Holds()
    {
        if (under is not null) TryPickup(under);
        if (under is null || !under.Carries(Y)) return Flying || EdgeHolds();
        if (state == State.Landing)
        {
            state = State.Rolling;
            TryPickup(under);
        }
        if (state == State.Rolling) Touch(under);
        return true;
    }

    void Touch(PathTile tile)
    {
        if (tile.Rule.Jump > 0) Jump(tile);
        else if (tile.Rule.Crumbles && !tile.Used) board.Crumble(tile, Y);
        else if (tile.Rule is { Mover: not Sides.None, Auto: false }) board.Move(tile, Y);
    }

    void Jump(PathTile pad)
    {
        if (pad.Used) return;
        pad.Used = true;
        Take(pad);
        (jumpEnd, state) = ((int)Y + pad.Rule.Jump + 0.25f, State.Jumping);
    }

    /// <summary>A ball over a hole but near its border is held by the tile beside it or at the corner.</summary>
    bool EdgeHolds()
    {
        float fx = X - MathF.Floor(X), fy = Y - MathF.Floor(Y);
        if (MathF.Sqrt((fx - 0.5f) * (fx - 0.5f) + (fy - 0.5f) * (fy - 0.5f)) < EdgeReach) return false;
        int row = (int)Y, lane = (int)MathF.Floor(X) + (fx >= 0.5f ? 1 : -1);
        if (board.At(row, lane) is { } side && side.Carries(Y))
        {
            Touch(side);
            return true;
        }
        return board.At(row + (fy >= 0.5f ? 1 : -1), lane) is { } corner && corner.Carries(Y);
    }

    void TryPickup(PathTile tile)
    {
        if (tile.Rule.InAir ? Flying : state == State.Rolling) Take(tile);
    }

    void Take(PathTile tile)
    {
        if (tile.Taken || !tile.Rule.Gem && !tile.Rule.Crown) return;
        tile.Taken = true;
        Pickups.Add(tile);
        if (expected.At(tile.Row, tile.Lane) is { } same) same.Taken = true;
    }
}
