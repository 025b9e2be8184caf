using Fivelane.Engine;

namespace Fivelane.Levels;

/// <summary>When a tile kills the ball that is on or over it.</summary>
public enum Kill : byte
{
    None, Roll, All,

    /// <summary>Rolling anywhere, or flying through the tile's middle.</summary>
    Tree,
    Air,

    /// <summary>Flying through the tile's middle.</summary>
    Hover,

    /// <summary>Rolling through the tile's middle.</summary>
    Near,

    /// <summary>Rolling within half a lane of a wheel that swings across the path.</summary>
    Roller,

    /// <summary>Rolling in its column from five rows before it on.</summary>
    Laser,
}

/// <summary>What the tile of one code does to the ball, found out from the game's own tile.</summary>
public sealed class TileRule
{
    public required int Id { get; init; }

    /// <summary>Carries the ball.</summary>
    public required bool Floor { get; init; }

    /// <summary>Rows that it throws the ball; 0 for a tile that doesn't.</summary>
    public required int Jump { get; init; }

    /// <summary>What its floor is made of.</summary>
    public required TileSurface Surface { get; init; }
    public bool Crumbles => Surface is >= TileSurface.Fragile0 and <= TileSurface.FragileColumn;

    /// <summary>Where the floor steps once the ball touches it.</summary>
    public required Sides Mover { get; init; }

    /// <summary>A mover that is set off by its neighbour.</summary>
    public required bool Auto { get; init; }

    /// <summary>Joins no neighbour.</summary>
    public required bool Alone { get; init; }

    /// <summary>Sides on which it joins no neighbour.</summary>
    public required Sides Edge { get; init; }

    /// <summary>Where its wheel starts from.</summary>
    public required Sides Slide { get; init; }
    public required bool Gem { get; init; }
    public required bool Crown { get; init; }

    /// <summary>The gem or crown hangs in the air and is taken in flight.</summary>
    public required bool InAir { get; init; }
    public required Kill Kill { get; init; }

    /// <summary>Neighbours that it makes deadly too, by rows ahead and lanes to the right.</summary>
    public (Kill Kill, int Rows, int Lanes)[] Beside { get; internal set; } = [];

    /// <summary>Rows ahead from which its shape can be read; 19 is all that is in sight.</summary>
    public int Clear { get; internal set; } = 19;

    /// <summary>What stands on it.</summary>
    public required GeoType Model { get; init; }

    /// <summary>A player who knows one knows the other.</summary>
    public bool DoesAs(TileRule other) =>
        Kill != Kill.None && (Kill, Floor, Surface, Jump, Mover, Slide) == (other.Kill, other.Floor, other.Surface, other.Jump, other.Mover, other.Slide)
        && Beside.SequenceEqual(other.Beside) && Clear >= Math.Min(other.Clear, 8);

    /// <summary>Asks a tile that lies on the path.</summary>
    public static TileRule Of(Tile tile)
    {
        var kill = KillOf(tile); // also finds out floor that gives way
        return new TileRule
        {
            Id = (int)tile.TypeVal,
            Floor = !tile.IsAirbourne && !tile.IsFallen,
            Jump = tile.IsJump ? LeapOf(tile.TypeVal) : 0,
            Surface = tile.groundType,
            Mover = tile.IsMobileTrigger ? SideOf(tile.direction) : Sides.None,
            Auto = tile.IsMoverAuto,
            Alone = tile.IsMobile && tile.edge == TileSide.All,
            Edge = (tile.HasTopEdge ? Sides.Top : 0) | (tile.HasBottomEdge ? Sides.Bottom : 0) | (tile.HasLeftEdge ? Sides.Left : 0) | (tile.HasRightEdge ? Sides.Right : 0),
            Slide = tile.IsRoller ? SideOf(tile.direction) : Sides.None,
            Gem = tile.HasPickup && !tile.HasStar,
            Crown = tile.HasStar,
            InAir = tile.pickupType is PickupType.AirBig or PickupType.AirCrown,
            Kill = kill,
            Model = tile.HasAddition ? tile.AdditionPrefabID.GeoType : GeoType.Null,
        };
    }

    /// <summary>Lets a ball roll and fly over the tile's near part and over its middle.</summary>
    static Kill KillOf(Tile tile)
    {
        if (tile.IsRoller) return Kill.Roller;
        if (tile.dangerType == TileAdditionType.Laser) return Kill.Laser;
        var middle = tile.GetPosition() with { Z = Ball.GroundHeight };
        bool Dies(bool flying, float before) => tile.CanKillBall && tile.ShouldKillBall(flying, middle with { Y = middle.Y - before }, out _);
        return (Dies(false, 0.4f), Dies(false, 0), Dies(true, 0.4f), Dies(true, 0)) switch
        {
            (true, _, true, _) => Kill.All,
            (true, _, _, true) => Kill.Tree,
            (true, _, _, _) => Kill.Roll,
            (_, true, _, _) => Kill.Near,
            (_, _, true, _) => Kill.Air,
            (_, _, _, true) => Kill.Hover,
            _ => Kill.None,
        };
    }

    static int LeapOf(TileVal code) => code switch { TileVal.EnemySuperJumper => 8, TileVal.EnemySuperJumperFictitious => 6, _ => 4 };

    static Sides SideOf(Direction direction) => direction switch
    {
        Direction.Top => Sides.Top, Direction.Bottom => Sides.Bottom, Direction.Left => Sides.Left, Direction.Right => Sides.Right, _ => Sides.None,
    };
}
