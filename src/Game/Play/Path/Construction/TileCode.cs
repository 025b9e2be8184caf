namespace Fivelane.Game;

/// <summary>The tile that one code of a tile map makes.</summary>
public sealed record TileCode(
    TileType Type,
    TileAdditionType Addition = TileAdditionType.Null,
    Direction Facing = Direction.Null,
    TileSurface Surface = TileSurface.Standard,
    PickupType Pickup = PickupType.Null,
    TileAnimType Animation = TileAnimType.Null,
    TileSide Edge = TileSide.Null,
    float? Value = null)
{
    /// <summary>Starts invisible, until hidden mode shows it.</summary>
    public bool IsHidden { get; init; }

    public bool IsSecondFloor { get; init; }

    /// <summary>Stands beside the path and endangers what flies there.</summary>
    public bool IsOutside { get; init; }

    /// <summary>What a crown spot is when the run's drops leave it empty; null for everything that is no crown spot.</summary>
    public TileCode? WithoutCrown { get; init; }

    internal TileCode Or(TileCode withoutCrown) => this with { WithoutCrown = withoutCrown };
}
