namespace Fivelane.Game;

// What the kinds of a tile mean for its flags and its geometry.
public sealed partial class Tile
{
    Sides edges;
    int childOffsetMax;

    void ConfigureType()
    {
        switch (type)
        {
            case TileType.Ground:
                CanHaveMiniPickup = true;
                break;
            case TileType.Jump or TileType.SuperJump:
                groundType = TileSurface.Jump;
                IsJump = IsGroundSwitchable = true;
                IsSimulationJump = false;
                break;
            case TileType.Enemy: ConfigureEnemy(); break;
            case TileType.Mover or TileType.MoverAuto: ConfigureMover(); break;
            case TileType.LaserTrigger: ConfigureLaserTrigger(); break;
            case TileType.Bean: ConfigureBean(); break;
            case TileType.BackwardQuery: ConfigureBackwardQuery(); break;
        }
        if (pickupType != PickupType.Null && !IsDangerous) ConfigurePickup();
        ConfigureGround();
        IsSlider |= animType == TileAnimType.Slider;
        IsNeedRotation |= animType is TileAnimType.Rotation or TileAnimType.EnemyJumpFromL1 or TileAnimType.EnemyJumpFromR1
            or TileAnimType.LeaningGeneralCube3 or TileAnimType.EnemyLeaningRiser or TileAnimType.EnemyLeaningTower;
        childOffsetMax = 0;
        if (IsFlipped && direction != Direction.Null) direction = Directions.GetFlippedHorizontal(direction);
    }

    void ConfigureGround()
    {
        IsFragile = groundType is >= TileSurface.Fragile0 and <= TileSurface.FragileColumn;
        if (!IsFragile) return;
        IsGroundRecolorable = true;
        if (!IsIsolated) CanHaveMiniPickup = false;
    }

    void ConfigurePickup()
    {
        CanHaveMiniPickup = false;
        HasPickup = HasAddition = true;
        (Value, ExtraValuePercent) = (1, 0);

        (TileAnimType Animation, bool IsStar)? kind = pickupType switch
        {
            PickupType.Big => (TileAnimType.Pickup, false),
            PickupType.BigFloater => (TileAnimType.PickupFloater, false),
            PickupType.BigSlider => (TileAnimType.PickupSlider, false),
            PickupType.Star => (TileAnimType.Star, true),
            PickupType.StarFloater => (TileAnimType.StarFloater, true),
            PickupType.StarSlider => (TileAnimType.StarSlider, true),
            PickupType.AirBig => (TileAnimType.PickupAirBig, false),
            PickupType.AirCrown => (TileAnimType.PickupAirBig, true),
            _ => null,
        };
        if (kind is null) Log.Message($"TILE: ERROR: Encountered unhandled pickup type of {pickupType} in Tile.ConfigurePickup()'s case statement.  Check logic");
        (animType, HasStar) = kind ?? (TileAnimType.Pickup, HasStar);
        IsSlider |= pickupType is PickupType.BigSlider or PickupType.StarSlider;
        AdditionPrefabID = new(PrefabType.Pickup, HasStar ? GeoType.pickupCrown : GeoType.PickupBig);
        IsStarJumpSlider = TypeVal is TileVal.PickupStarJumpLeft or TileVal.PickupStarJumpRight;
    }

    void ConfigureMover()
    {
        IsMover = type == TileType.Mover;
        IsMoverAuto = !IsMover;
        IsMobileTrigger = HasAudio = hasLimitedAudioPlay = HasAddition = true;
        AdditionPrefabID = new(PrefabType.Arrow, IsMover ? GeoType.ArrowMover : GeoType.ArrowMoverAuto);
    }

    void ConfigureLaserTrigger()
    {
        HasAddition = HasAudio = IsAdditionSwitchable = true;
        HasAltAudio = false;
        if (TypeVal == TileVal.TriggerRedLaser) AdditionPrefabID = new(PrefabType.LaserTrigger, GeoType.TrrigerRedLaser);
        else if (TypeVal == TileVal.TriggerGreenLaser) AdditionPrefabID = new(PrefabType.LaserTrigger, GeoType.TrrigerGreenLaser);
    }

    void ConfigureBackwardQuery()
    {
        HasAddition = true;
        if (TypeVal is not (TileVal.BackwardQueryLv26shunyiStart or TileVal.BackwardQueryLv26shunyiEnd)) return;
        bool isStart = TypeVal == TileVal.BackwardQueryLv26shunyiStart;
        animType = TileAnimType.BackwardQueryLv26shunyiStart;
        AdditionPrefabID = new(PrefabType.BackwardQuery, isStart ? GeoType.BackwardQueryLv26shunyiStart : GeoType.BackwardQueryLv26shunyiEnd);
        IsAdditionSwitchable = HasAudio = HasAltAudio = false;
    }

    void ConfigureEdge()
    {
        edges = Sides.None;
        HasEdge = edge is not (TileSide.Null or TileSide.All);
        if (edge == TileSide.All) IsIsolated = true;
        if (!HasEdge) return;
        if (!TileSides.IsKnown(edge))
            Log.Message($"TILE: ERROR: Tile.ConfigureEdge() encountered unhandled Tile.Edge type of {edge} (Flipped: {IsFlipped}, Tile: {this}).  Check logic");
        if (IsFlipped) edge = TileSides.Mirrored(edge);
        edges = TileSides.Of(edge);
    }

    /// <summary>Keeps the tightest limits that were given for a moving tile, and the rollers beside it.</summary>
    public void ConfigureMovementLimits(int? left, int? right, int? leftRoller, int? rightRoller)
    {
        if (limitLeft is null || left > limitLeft) limitLeft = left;
        if (limitRight is null || right < limitRight) limitRight = right;
        (rollerLimitA, rollerLimitB) = IsRoller ? (rightRoller, leftRoller) : (leftRoller, rightRoller);
    }
}
