using static Fivelane.Game.BallRules;

namespace Fivelane.Game;

/// <summary>Kind of the present or last jump.</summary>
public enum JumpState
{
    Normal, SmartJump, TripleJump, SuperJump, SuperJumperFictitious, ShootBasketball, BackJump, Jump10Tile, Clown6Tile, FLY,
}

/// <summary>Rows and height of a leap; a powered one spreads the wings.</summary>
public readonly record struct Leap(int Rows, float Height = JumpHeight, bool IsPowered = false);

/// <summary>Which tile throws the ball how far.</summary>
public static class Leaps
{
    /// <summary>By <see cref="JumpState"/>.</summary>
    static readonly Leap[] leaps =
    [
        new(JumpDistance),
        new(SmartJumpDistance, SmartJumpHeight),
        new(JumpDistance), // a chain has rows of its own
        new(SuperJumpDistance, IsPowered: true),
        new(SuperJumperFictitiousDistance, IsPowered: true),
        new(SuperJumpDistance, ShootBasketballJumpHeight),
        new(JumpDistance),
        new(SuperJumper10Tile, IsPowered: true),
        new(6, 2.5f, IsPowered: true),
        new(36, IsPowered: true),
    ];

    /// <summary>Tiles that throw the ball in another way than a pad.</summary>
    static readonly Dictionary<TileVal, JumpState> kinds = new()
    {
        [TileVal.EnemySuperJumper] = JumpState.SuperJump, [TileVal.EnemyLv37Pan] = JumpState.SuperJump,
        [TileVal.EnemySuperJumperFictitious] = JumpState.SuperJumperFictitious,
        [TileVal.BeanLv28BouncePlate] = JumpState.ShootBasketball, [TileVal.BeanLv44ShootBall] = JumpState.ShootBasketball,
        [TileVal.BeanJump10Tile] = JumpState.Jump10Tile,
        [TileVal.BeanLv34Jump1Tile] = JumpState.SmartJump,
        [TileVal.BeanLv42ClownDown] = JumpState.Clown6Tile,
        [TileVal.BeanLv48Fly] = JumpState.FLY,
    };

    public static Leap Of(JumpState kind) => leaps[(int)kind];

    /// <summary><see cref="JumpState.Normal"/> for all tiles that aren't special.</summary>
    public static JumpState KindOf(TileVal tile) => kinds.GetValueOrDefault(tile);
}
