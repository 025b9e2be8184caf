namespace Fivelane.Game;

// What the tile's kind makes of it.
public sealed partial class Tile
{
    Sides edges;

    void ConfigureType()
    {
        switch (type)
        {
            case TileType.Jump or TileType.SuperJump:
                groundType = TileSurface.Jump;
                state.Traits = TileTraits.Launch;
                break;
            case TileType.Enemy: ConfigureEnemy(); break;
            case TileType.Mover or TileType.MoverAuto: ConfigureMover(); break;
            case TileType.LaserTrigger: ConfigureLaserTrigger(); break;
            case TileType.Bean: ConfigureBean(); break;
            case TileType.BackwardQuery: ConfigureBackwardQuery(); break;
        }
        if (pickupType != PickupType.Null && !IsDangerous) ConfigurePickup();
        if (animType == TileAnimType.Slider) state.Traits |= TileTraits.Slider;
        if (IsFlipped && direction != Direction.Null) direction = Directions.GetFlippedHorizontal(direction);
    }

    /// <summary>For what stands on the tile.</summary>
    void SetTraits(TileTraits traits)
    {
        state.Traits = traits;
        state.HasAddition = !Has(TileTraits.Bare);
        state.IsAdditionSwitchable = !Has(TileTraits.Fixed);
    }

    void ConfigurePickup()
    {
        state.HasPickup = state.HasAddition = true;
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
        if (kind is null)
            EngineLog.Error($"TILE: ERROR: Encountered unhandled pickup type of {pickupType} "
                + "in Tile.ConfigurePickup()'s case statement.  Check logic");
        (animType, state.HasStar) = kind ?? (TileAnimType.Pickup, HasStar);
        if (pickupType is PickupType.BigSlider or PickupType.StarSlider) state.Traits |= TileTraits.Slider;
        AdditionPrefabID = new(PrefabType.Pickup, HasStar ? GeoType.pickupCrown : GeoType.PickupBig);
    }

    void ConfigureMover()
    {
        state.IsMover = type == TileType.Mover;
        state.IsMoverAuto = !IsMover;
        SetTraits(TileTraits.LimitedSound | TileTraits.Fixed);
        AdditionPrefabID = new(PrefabType.Arrow, IsMover ? GeoType.ArrowMover : GeoType.ArrowMoverAuto);
    }

    void ConfigureLaserTrigger()
    {
        SetTraits(TileTraits.Sound);
        if (TypeVal == TileVal.TriggerRedLaser) AdditionPrefabID = new(PrefabType.LaserTrigger, GeoType.TrrigerRedLaser);
        else if (TypeVal == TileVal.TriggerGreenLaser) AdditionPrefabID = new(PrefabType.LaserTrigger, GeoType.TrrigerGreenLaser);
    }

    void ConfigureBackwardQuery()
    {
        SetTraits(TileTraits.Fixed);
        if (TypeVal is not (TileVal.BackwardQueryLv26shunyiStart or TileVal.BackwardQueryLv26shunyiEnd)) return;
        bool isStart = TypeVal == TileVal.BackwardQueryLv26shunyiStart;
        animType = TileAnimType.BackwardQueryLv26shunyiStart;
        AdditionPrefabID = new(PrefabType.BackwardQuery, isStart ? GeoType.BackwardQueryLv26shunyiStart : GeoType.BackwardQueryLv26shunyiEnd);
    }

    void ConfigureEdge()
    {
        edges = Sides.None;
        state.IsIsolated = edge == TileSide.All;
        if (edge is TileSide.Null or TileSide.All) return;
        if (!TileSides.IsKnown(edge))
            EngineLog.Error($"TILE: ERROR: Tile.ConfigureEdge() encountered unhandled Tile.Edge type of {edge} "
                + $"(Flipped: {IsFlipped}, Tile: {this}).  Check logic");
        if (IsFlipped) edge = TileSides.Mirrored(edge);
        edges = TileSides.Of(edge);
    }
}
