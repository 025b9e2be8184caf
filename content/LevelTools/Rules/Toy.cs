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

/// <summary>Which codes are toys, and how far the throwing ones throw. A new toy begins here.</summary>
static class Toys
{
    public const int UsualLeap = 4;

    static readonly Dictionary<TileVal, Toy> toys = new()
    {
        [TileVal.BeanLv25Accelerate] = Toy.Fast, [TileVal.BeanLv44ShootBall] = Toy.Fast,
        [TileVal.BeanLv25Deceleration] = Toy.Slow, [TileVal.BeanLv30Cobweb] = Toy.Slow, [TileVal.BeanSimulationDeceleration] = Toy.Slow,
        [TileVal.BeanBack6Tile] = Toy.ThrowBack,
        [TileVal.EnemySuccessiveJump] = Toy.Chain,
        [TileVal.Bean_603_Level50_PipeIn] = Toy.PipeStart, [TileVal.Bean_604_Level50_PipeOut] = Toy.PipeEnd,
        [TileVal.BackwardQueryLv26shunyiStart] = Toy.PortalStart, [TileVal.BackwardQueryLv26shunyiEnd] = Toy.PortalEnd,
        [TileVal.EnemyBigBean] = Toy.Force,
        [TileVal.BeanLv40ShowButton] = Toy.Reveal,
        [TileVal.BeanLv48Fly] = Toy.Rocket,
        [TileVal.BeanDouableJumpTile] = Toy.Lift,
        [TileVal.BeanLv32StartReverse] = Toy.Mirror, [TileVal.BeanLv32EndReverse] = Toy.Mirror,
        [TileVal.EnemyLv46door2] = Toy.Twin, [TileVal.EnemyLv46door2MergeBall] = Toy.Join,
        [TileVal.BeanLv28BasketballStandsLeft] = Toy.Hoop, [TileVal.BeanLv28BasketballStandsRight] = Toy.Hoop, [TileVal.BeanLv28BasketballStandsCenter] = Toy.Hoop,
    };

    /// <summary>Tiles that throw the ball further or less far than a pad.</summary>
    static readonly Dictionary<TileVal, int> leaps = new()
    {
        [TileVal.BeanLv34Jump1Tile] = 2,
        [TileVal.EnemySuperJumperFictitious] = 6, [TileVal.BeanLv42ClownDown] = 6,
        [TileVal.EnemySuperJumper] = 8, [TileVal.EnemyLv37Pan] = 8, [TileVal.BeanLv28BouncePlate] = 8, [TileVal.BeanLv44ShootBall] = 8,
        [TileVal.BeanJump10Tile] = 10,
    };

    /// <summary>Walls that a ball with force rolls through.</summary>
    public static bool Breaks(int code) => (TileVal)code is TileVal.EnemyDestroy1Left or TileVal.EnemyDestroy1Right or TileVal.EnemyDestroy3;

    public static Toy Of(TileVal code) => toys.GetValueOrDefault(code);

    /// <summary>Rows that a tile throws the ball; 0 for one that doesn't.</summary>
    public static int LeapOf(Tile tile) =>
        Of(tile.TypeVal) == Toy.Chain ? 0 : leaps.TryGetValue(tile.TypeVal, out int rows) ? rows : tile.IsJump ? UsualLeap : 0;
}
