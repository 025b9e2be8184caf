namespace Fivelane.Game;

/// <summary>
/// What becomes of a tile: first by its code and its neighbours, then in the run. Every tile begins with all of it at the default.
/// </summary>
struct TileState
{
    // Before it is seen.
    public TileTraits Traits;
    public bool HasAddition, IsAdditionSwitchable, HasPickup, HasStar;
    public bool IsSecondFloor, IsIsolated, IsMover, IsMoverAuto;

    /// <summary>Another tile of the row, in this column, carries the tile's geometry.</summary>
    public int? AnimParentTileNum;
    public bool IsAnimSkipped;
    public Tri animVariant;

    /// <summary>The addition stands this many columns beside the tile.</summary>
    public int? AdditionOffset;

    /// <summary>Rows that a turret's beam covers.</summary>
    public float turret_laser_z_scale;

    /// <summary>The reward drop of a crown.</summary>
    public int CrownIndex;

    // What kills on it.
    public bool IsDangerous;

    /// <summary>How far the danger reaches to the side and along the path.</summary>
    public float? hitRangeX, hitRangeY;
    public DangerSpread? Spread;

    /// <summary>The danger for a ball on the second floor.</summary>
    public DeathType? secondDangerType;

    /// <summary>What a tile that moved in brought along; it counts instead of the tile's own danger.</summary>
    public TileAdditionType? fakeDangerType;

    // What is shown of it.
    public bool IsGeoDisplayed, IsHidden;

    /// <summary>Start angle of a tilted tile.</summary>
    public float? yAngle;

    // What the ball did to it.
    public bool IsActivated, IsFallen, IsScored, isTrigger, isEat, isQuery, isBroken, IsShootBall;

    // Where it moved, or what moved here.
    public bool IsMoved, IsMoveReplaced, HasFakePickup;

    /// <summary>How far moves have carried the pickup that this cell shows.</summary>
    public TileCoord moveOffset;

    /// <summary>The section that moves with this tile, until the move is over.</summary>
    public List<SegmentTileIndex>? movedSection;
}
