namespace Fivelane.Levels;

/// <summary>A study of the game's ball, so quick that thousands of runs can be tried.</summary>
public sealed partial class PathBall(LevelText level, LevelWorld world) : ISteered
{
    const float Frame = 1 / 60f;

    readonly PathBoard board = new(level), expected = PathBoard.Forecast(level);
    bool isLanding;
    float asked = 2.5f;
    PathTile? under;

    public float X { get; private set; } = 2.5f;
    public float Y { get; private set; } = LevelWorld.FirstBeatRow;
    public Ride Ride { get; private set; }
    public List<PathTile> Pickups { get; } = [];
    public string? Death { get; private set; }

    bool IsRolling => Ride.Way is Way.Roll or Way.Charge && !isLanding && !IsThrownBack;

    public PathBoard Look() => expected;

    public bool Revive(float x, float y)
    {
        (X, Y, Ride, isLanding, Death, asked) = (x, y, default, false, null, x);
        ForgetToys();
        return true;
    }

    public void Step(float place)
    {
        X += Ball.SideSpeed(place - X, (place - asked) / Frame) * Frame * MathF.Abs(Pace); // another speed holds for the steering, too
        asked = place;
        Y += world.Speed((int)Y) * Frame * Pace;
        EndToys();
        if (Ride.Way != Way.Roll) GoOn();
        under = board.At((int)Y, (int)MathF.Floor(X));
        Meet(under);
        if (hasTwin) Meet(board.At((int)Y, (int)MathF.Floor(LevelText.Lanes - X)));
    }

    /// <summary>Ends the ride when its last row is reached.</summary>
    void GoOn()
    {
        if (Ride.Way == Way.Pipe) X = pipe!.Lane + 0.5f + Math.Min(1, (Y - pipeStart) / (Ride.Until - pipe.Row)) * (Ride.Place - pipe.Lane);
        if (Ride.Flies ? Y <= Ride.End : Y < Ride.End) return;
        var (ended, floor) = (Ride, under is not null && under.Carries(Y));
        Ride = ended.Way == Way.Chain && !floor ? default : ended.Next();
        if (ended.Way == Way.Charge) return;
        if (ended.Way == Way.Portal) Death = "missed the second portal";
        if (Ride.Way != Way.Roll) return;
        isLanding = true;
        if (ended.Flies && floor && under!.Rule.Jump > 0) Throw(under);
    }

    /// <summary>Lets the tile under the ball, or under its twin, act.</summary>
    void Meet(PathTile? tile)
    {
        if (Ride.Way is Way.Pipe or Way.Rise or Way.Sink) return;
        if (tile is not null && Kills(tile)) Death = (Ride.Flies ? "flew into " : "rolled into ") + tile.Rule.Id;
        else if (!Holds(tile)) Death = "fell";
    }

    bool Kills(PathTile tile)
    {
        if (Ride.Way == Way.Portal || Ride.Way == Way.Charge && tile.Rule.Breaks) return false;
        if (Ride.Way == Way.Upstairs) return tile.Kill == Kill.Upstairs;
        float fromMiddle = MathF.Abs(tile.Row + 0.5f - Y);
        bool middle = fromMiddle <= BallRules.EnemyHitMarginDepth, flies = Ride.Flies;
        return tile.Kill switch
        {
            Kill.Roll or Kill.Laser => !flies,
            Kill.All => true,
            Kill.Tree => !flies || middle,
            Kill.Air => flies,
            Kill.Hover => flies && middle,
            Kill.Near => !flies && fromMiddle <= BallRules.DangerWidth,
            Kill.Roller => !flies && MathF.Abs(WheelOf(tile) - X) <= BallRules.EnemyRollerHitMargin,
            _ => false,
        };
    }

    /// <summary>Where a roller's wheel is: it swings over all lanes and is near its own when the ball comes.</summary>
    float WheelOf(PathTile tile)
    {
        bool left = tile.Rule.Slide == Sides.Left;
        return BallRules.SliderPlace(tile.Row - Y, BallRules.SliderLag(tile.Lane, left), left, 0, out _);
    }

    /// <summary>Whether something carries the ball; touches what it rolls on.</summary>
    bool Holds(PathTile? tile)
    {
        if (tile is not null)
        {
            PlayWith(tile);
            TryPickup(tile);
        }
        if (Ride.Way == Way.Upstairs)
        {
            if (tile is not { Rule.IsUpstairs: true }) Ride = new Ride(Way.Sink, (int)Y + Ride.FromUpstairs);
            return true;
        }
        if (tile is null || !tile.Carries(Y)) return Ride.Flies || Ride.Way is Way.Pipe or Way.Rise || EdgeHolds();
        if (isLanding)
        {
            isLanding = false;
            TryPickup(tile);
        }
        if (IsRolling) Touch(tile);
        return true;
    }

    void Touch(PathTile tile)
    {
        if (tile.Rule.Jump > 0) Throw(tile);
        else if (tile.Rule.Crumbles && !tile.Used) board.Crumble(tile, Y);
        else if (tile.Rule is { Mover: not Sides.None, Auto: false }) board.Move(tile, Y);
    }

    void Throw(PathTile pad)
    {
        if (pad.Used) return;
        pad.Used = true;
        Take(pad);
        (Ride, isLanding) = (new Ride(Way.Fly, (int)Y + pad.Rule.Jump), false);
    }

    /// <summary>A ball over a hole but near its border is held by the tile beside it or at the corner.</summary>
    bool EdgeHolds()
    {
        float fx = X - MathF.Floor(X), fy = Y - MathF.Floor(Y);
        if (MathF.Sqrt((fx - 0.5f) * (fx - 0.5f) + (fy - 0.5f) * (fy - 0.5f)) < BallRules.HoleRadius) return false;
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
        if (tile.Rule.IsUpstairs ? Ride.Way == Way.Upstairs : tile.Rule.InAir ? Ride.Flies : IsRolling) Take(tile);
    }

    void Take(PathTile tile)
    {
        if (tile.Taken || !tile.Rule.Gem && !tile.Rule.Crown) return;
        tile.Taken = true;
        Pickups.Add(tile);
        if (expected.At(tile.Row, tile.Lane) is { } same) same.Taken = true;
    }
}
