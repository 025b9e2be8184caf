namespace Fivelane.Levels;

/// <summary>What a tile does to a ball that comes to it, apart from carrying, throwing or killing it.</summary>
public enum Toy : byte
{
    None,

    /// <summary>Half or twice the speed for some rows.</summary>
    Slow, Fast,

    /// <summary>Rolls the ball some rows back, once.</summary>
    ThrowBack,

    /// <summary>Throws the ball four times, whatever floor it lands on.</summary>
    Chain,

    /// <summary>A pipe swallows the ball at its start and throws it out at its end.</summary>
    PipeStart, PipeEnd,

    /// <summary>Between two portals the ball is unseen; the second one kills whoever did not come through the first.</summary>
    PortalStart, PortalEnd,

    /// <summary>Carries the ball through the air, far beyond what is in sight.</summary>
    Rocket,

    /// <summary>Hangs in the air and lifts a flying ball to the second road.</summary>
    Lift,

    /// <summary>Turns left and right round.</summary>
    Mirror,

    /// <summary>Gives the ball a twin that mirrors it, and takes it back.</summary>
    Twin, Join,

    /// <summary>Gives the ball the force to roll through walls that break.</summary>
    Force,

    /// <summary>Calls up hidden floor, some rows further on.</summary>
    Reveal,

    /// <summary>Catches a ball that comes down in its middle; whoever is off the middle dies.</summary>
    Hoop,
}

/// <summary>Which codes are toys. A new toy begins here.</summary>
static class Toys
{
    static readonly Dictionary<TileVal, Toy> toys = new()
    {
        [TileVal.BeanLv25Accelerate] = Toy.Fast,
        [TileVal.BeanLv44ShootBall] = Toy.Fast,
        [TileVal.BeanLv25Deceleration] = Toy.Slow,
        [TileVal.BeanLv30Cobweb] = Toy.Slow,
        [TileVal.BeanSimulationDeceleration] = Toy.Slow,
        [TileVal.BeanBack6Tile] = Toy.ThrowBack,
        [TileVal.EnemySuccessiveJump] = Toy.Chain,
        [TileVal.Bean_603_Level50_PipeIn] = Toy.PipeStart,
        [TileVal.Bean_604_Level50_PipeOut] = Toy.PipeEnd,
        [TileVal.BackwardQueryLv26shunyiStart] = Toy.PortalStart,
        [TileVal.BackwardQueryLv26shunyiEnd] = Toy.PortalEnd,
        [TileVal.EnemyBigBean] = Toy.Force,
        [TileVal.BeanLv40ShowButton] = Toy.Reveal,
        [TileVal.BeanLv48Fly] = Toy.Rocket,
        [TileVal.BeanDouableJumpTile] = Toy.Lift,
        [TileVal.BeanLv32StartReverse] = Toy.Mirror,
        [TileVal.BeanLv32EndReverse] = Toy.Mirror,
        [TileVal.EnemyLv46door2] = Toy.Twin,
        [TileVal.EnemyLv46door2MergeBall] = Toy.Join,
        [TileVal.BeanLv28BasketballStandsLeft] = Toy.Hoop,
        [TileVal.BeanLv28BasketballStandsRight] = Toy.Hoop,
        [TileVal.BeanLv28BasketballStandsCenter] = Toy.Hoop,
    };

    public static Toy Of(TileVal code) => toys.GetValueOrDefault(code);

    /// <summary>Rows that a tile throws the ball; 0 for one that doesn't, and for those that take it on a longer ride.</summary>
    public static int LeapOf(Tile tile)
    {
        if (Of(tile.TypeVal) is Toy.Chain or Toy.Rocket) return 0;
        var kind = Leaps.KindOf(tile.TypeVal);
        return tile.IsJump || kind != JumpState.Normal ? Leaps.Of(kind).Rows : 0;
    }
}
