namespace Fivelane.Game;

// What others may ask the tile.
public sealed partial class Tile
{
    TileState state;

    public bool Has(TileTraits traits) => (state.Traits & traits) == traits;

    /// <summary>The run makes the tile something that it was not laid as.</summary>
    internal void Gain(TileTraits traits) => state.Traits |= traits;

    // what it is
    public bool IsJump => Has(TileTraits.Launch);
    public bool IsSuccessiveJump => Has(TileTraits.SuccessiveJump);
    public bool IsSlider => Has(TileTraits.Slider);
    public bool IsRoller => Has(TileTraits.Rolls);
    /// <summary>No ground is shown.</summary>
    public bool IsGeoHidden => Has(TileTraits.NoGround);
    /// <summary>There is no ground under the cell.</summary>
    public bool IsAirbourne => Has(TileTraits.Airborne);
    public bool IsFragile => groundType is >= TileSurface.Fragile0 and <= TileSurface.FragileColumn;
    public bool IsMobileTrigger => type is TileType.Mover or TileType.MoverAuto;
    public bool IsMover => state.IsMover;
    public bool IsMoverAuto => state.IsMoverAuto;
    public bool IsMobile => IsMover || IsMoverAuto;
    /// <summary>Moves and falls by itself, without a section.</summary>
    public bool IsIsolated => state.IsIsolated;
    public bool IsNeedRotation => animType is TileAnimType.Rotation or TileAnimType.EnemyJumpFromL1 or TileAnimType.EnemyJumpFromR1
        or TileAnimType.LeaningGeneralCube3 or TileAnimType.EnemyLeaningRiser or TileAnimType.EnemyLeaningTower;
    /// <summary>Set by the level constructor; the ground then lies at <see cref="secondFloorOffset"/>.</summary>
    public bool IsSecondFloor { get => state.IsSecondFloor; internal set => state.IsSecondFloor = value; }

    public bool HasTopEdge => (edges & Sides.Top) != 0;
    public bool HasBottomEdge => (edges & Sides.Bottom) != 0;
    public bool HasLeftEdge => (edges & Sides.Left) != 0;
    public bool HasRightEdge => (edges & Sides.Right) != 0;

    // what stands on it
    public bool HasAddition => state.HasAddition;
    public int? AdditionOffset => state.AdditionOffset;
    public bool HasPickup => state.HasPickup;
    public bool HasStar => state.HasStar;
    public int CrownIndex { get => state.CrownIndex; internal set => state.CrownIndex = value; }
    public float turret_laser_z_scale { get => state.turret_laser_z_scale; internal set => state.turret_laser_z_scale = value; }
    public bool IsDangerous => state.IsDangerous;
    public DangerSpread? Spread => state.Spread;

    // how it moves
    /// <summary>Another tile of the row carries this one's geometry.</summary>
    public bool IsAnimChild => state.AnimParentTileNum is not null;
    public int AnimParentTileNum => state.AnimParentTileNum ?? 0;
    public float? yAngle => state.yAngle;

    // what happened to it
    /// <summary>The whole tile is invisible and neither carries nor kills.</summary>
    public bool IsHidden => state.IsHidden;
    public bool IsGeoDisplayed => state.IsGeoDisplayed;
    /// <summary>Triggered: a jump used, a mover started, fragile ground cracked.</summary>
    public bool IsActivated => state.IsActivated;
    /// <summary>Dropped away; carries nobody and kills nobody.</summary>
    public bool IsFallen => state.IsFallen;
    public bool IsScored => state.IsScored;
    public bool IsMoved => state.IsMoved;
    /// <summary>A moving tile arrived on this cell.</summary>
    public bool IsMoveReplaced => state.IsMoveReplaced;
    /// <summary>Shows a pickup that a moving tile carried here.</summary>
    public bool HasFakePickup => state.HasFakePickup;
    /// <summary>The laser trigger, the trigger of the ball or the teleport has fired.</summary>
    public bool isTrigger => state.isTrigger;
    public bool isEat => state.isEat;
    public bool isQuery => state.isQuery;
    public bool isBroken { get => state.isBroken; internal set => state.isBroken = value; }

    public void SetAsMover() => state.IsMover = true;
    public void SetAsMoverAuto() => state.IsMoverAuto = true;
    public void SetAsIsolated() => state.IsIsolated = true;

    /// <summary>Endangers the tile from outside, within the given reach if there is one.</summary>
    public void SetAsDangerous(float? reachX, float? reachY, TileAdditionType danger)
    {
        dangerType = danger;
        (state.hitRangeX, state.hitRangeY) = (reachX, reachY);
        state.IsDangerous = true;
    }

    /// <summary>For a tile that can't be shown as it should: nobody dies of what nobody sees.</summary>
    public void SetAsHarmless() => state.fakeDangerType = TileAdditionType.Null;
}
