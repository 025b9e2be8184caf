namespace Fivelane.Levels;

/// <summary>How the ball travels.</summary>
public enum Way : byte
{
    /// <summary>It touches what lies on the road.</summary>
    Roll,

    /// <summary>Rolls, and walls that break don't stop it.</summary>
    Charge,

    /// <summary>Over holes and low things.</summary>
    Fly,

    /// <summary>Flies, and is thrown on from wherever it lands.</summary>
    Chain,

    /// <summary>Unseen in a pipe, where nobody steers.</summary>
    Pipe,

    /// <summary>Unseen between two portals: it needs floor, but nothing on it does harm. It must come out at the second one.</summary>
    Portal,

    /// <summary>Up to the second road, along it, and down from it.</summary>
    Rise, Upstairs, Sink,
}

/// <summary>A way that the ball travels until it comes to a row. Toys begin rides; the ball, its planners and the game all speak of them.</summary>
/// <param name="Until">The row in which it ends.</param>
/// <param name="Place">The leap of a chain, counted from 0, or the lane in which a pipe ends.</param>
public readonly record struct Ride(Way Way, int Until = 0, int Place = 0)
{
    /// <summary>Rows that toys carry the ball.</summary>
    public const int
        OutOfPipe = BallRules.JumpDistance,
        Rocket = BallRules.FlightRows + BallRules.FlightEndRows,
        FromUpstairs = (int)(BallRules.GroundHeight - BallRules.SecondHeight) / BallRules.DescentPerRow;

    static ReadOnlySpan<int> Chain => BallRules.SuccessiveJumpDistance;

    public static Ride ChainFrom(int row) => new(Way.Chain, row + Chain[0]);

    /// <summary>What follows by itself; rolling, if nothing does.</summary>
    public Ride Next() => Way switch
    {
        Way.Chain when Place + 1 < Chain.Length => new(Way.Chain, Until + Chain[Place + 1], Place + 1),
        Way.Pipe => new(Way.Fly, Until + OutOfPipe),
        Way.Rise => new(Way.Upstairs),
        _ => default,
    };

    public bool Flies => Way is Way.Fly or Way.Chain;

    /// <summary>Where on the path it is over. A leap reaches a little into its last row.</summary>
    public float End => Way switch
    {
        Way.Upstairs => float.MaxValue, // nobody can say how long that road is
        Way.Fly or Way.Chain => Until + BallRules.IdealLandingPosition,
        Way.Portal => Until + 1,
        _ => Until,
    };

    /// <summary>The first quarter row in which it is over.</summary>
    public int EndStep => Way == Way.Upstairs ? int.MaxValue : (int)(End * Terrain.Steps);
}
