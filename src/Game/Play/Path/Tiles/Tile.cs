namespace Fivelane.Game;

/// <summary>
/// One tile of the path. The record sits on a pooled root node and serves row after row: <see cref="SetAttributes"/> says what
/// the tile is, <see cref="Display"/> brings its geometry, <see cref="ResetTile"/> frees it. The ball, the run and the tile
/// animator change it in between.
/// </summary>
public sealed partial class Tile : Component
{
    /// <summary>The cell of the tile map that made this tile.</summary>
    public TileVal TypeVal { get; private set; }

    /// <summary>Board, row in the segment and column; valid as long as the segment stays on the board.</summary>
    public SegmentTileIndex Index { get; private set; }
    public int SegmentIndex => Index.X;
    public int RowIndex => Index.Y;
    public int TileIndex => Index.Z;

    /// <summary>Absolute row at which the tile's segment starts.</summary>
    public float SegmentOffset { get; private set; }

    public TileType type { get; private set; }
    public TileSurface groundType { get; private set; }
    public PickupType pickupType { get; private set; }
    public TileAdditionType dangerType { get; private set; }
    public TileAnimType animType { get; private set; }
    public Direction direction { get; private set; }
    public TileSide edge { get; private set; }
    public AdjacencyPattern dangerSpreadType { get; private set; }
    public int dangerSpreadLength { get; private set; }

    /// <summary>What a tile that moved in brought along; it counts instead of the tile's own kind.</summary>
    public TileType? fakeType { get; private set; }
    public TileAdditionType? fakeDangerType { get; private set; }

    /// <summary>The danger for a ball on the second floor.</summary>
    public DeathType? secondDangerType { get; private set; }

    public GeoKey PrefabID { get; private set; }
    public GeoKey AdditionPrefabID { get; private set; }
    public MaterialKind MaterialName { get; private set; }

    /// <summary>Quarter turns of the ground geometry.</summary>
    public float geoRotations { get; private set; }

    /// <summary>The addition stands this many columns beside the tile.</summary>
    public int? AdditionOffset { get; private set; }

    /// <summary>Parameter of the animation, such as the height of a pillar.</summary>
    public float? animValue { get; private set; }
    public Tri animVariant { get; private set; }

    public int Value { get; private set; }
    public float ExtraValuePercent { get; private set; }

    /// <summary>The reward drop of a crown.</summary>
    public int CrownIndex { get; internal set; }

    /// <summary>How far the danger reaches to the side and along the path.</summary>
    public float? hitRangeX { get; private set; }
    public float? hitRangeY { get; private set; }

    /// <summary>Rows that a turret's beam covers.</summary>
    public float turret_laser_z_scale { get; internal set; }

    Vector3 position;

    /// <summary>Where the tile belongs, whatever moves it.</summary>
    public Vector3 GetPosition() => position;

    public float Height { get; private set; }

    public bool IsType(TileType kind) => type == kind;
    public bool IsType(params ReadOnlySpan<TileType> kinds) => kinds.Contains(type);

    public override string ToString() => $"{PrefabID} @ ({RowIndex}, {TileIndex})";

    /// <summary>Makes the record a tile of the given kind. A record that is still in use is reset first.</summary>
    public void SetAttributes(Transform? node, float segmentOffset, SegmentTileIndex index, Vector3 at, TileVal code, TileCode kind, bool flipped)
    {
        if (IsInUse)
        {
            Log.Warning($"TILE: ERROR: Attempting to reuse Tile script that had not been reset!  Resetting now: {this}");
            ResetTile();
        }
        (TypeVal, SegmentOffset, Index) = (code, segmentOffset, index);
        RootTransform = node;
        if (node == null) EngineLog.Error($"TILE: ERROR: Received NULL RootTransform for tile{this}");

        (type, groundType, pickupType, dangerType) = (kind.Type, kind.Surface, kind.Pickup, kind.Addition);
        (animType, direction, edge, animValue) = (kind.Animation, kind.Facing, kind.Edge, kind.Value);
        IsFlipped = flipped;
        position = at;
        Offset(Vector3.Zero);

        ConfigureType();
        ConfigureEdge();
        IsInUse = true;
    }

    /// <summary>Chooses the ground geometry.</summary>
    public void CreateTile(PrefabType category, GeoType kind, MaterialKind material, float rotations)
    {
        geoRotations = rotations;
        SetPrefab(category, kind, material);
        if (HasAddition) AddAdditionPrefabToTile();
    }

    /// <summary>Leaves the tile without ground geometry; what stands on it is shown all the same.</summary>
    public void CreateEmptyTile()
    {
        PrefabID = GeoKey.Null;
        if (HasAddition) AddAdditionPrefabToTile();
    }

    /// <summary>Another piece of the same ground, before it is seen.</summary>
    public void ChangeGround(GeoType kind, int rotations)
    {
        geoRotations = rotations;
        SetPrefab(PrefabID.PrefabType, kind, MaterialName);
    }

    public void ChangePrefabTypeTo(PrefabType category) => ChangePrefabTypeTo(category, MaterialName);
    public void ChangePrefabTypeTo(PrefabType category, MaterialKind material) => SetPrefab(category, PrefabID.GeoType, material);

    public void AddToTile(PrefabType category, GeoType kind)
    {
        AdditionPrefabID = new(category, kind);
        HasAddition = true;
        AddAdditionPrefabToTile();
    }

    public void SetFakeType(TileType kind, TileAdditionType danger) => (fakeType, fakeDangerType) = (kind, danger);

    /// <summary>Frees the record; false when it was free already.</summary>
    public bool ResetTile()
    {
        if (!IsInUse) return false;
        TileAnimator.TryRemove(Index, keepSliding: false);
        ResetVariables();
        IsInUse = false;
        return true;
    }

    public void HideRoot(bool hide)
    {
        IsHidden = hide;
        RootTransform.OrNull()?.Object.SetActive(!hide);
    }

    /// <summary>Moves the node away from the tile's place.</summary>
    public void Offset(Vector3 by)
    {
        if (RootTransform != null) RootTransform!.Position = position + by;
    }

    public void SetHeight(float height)
    {
        Height = height;
        if (RootTransform != null) RootTransform!.Position = position with { Z = height };
    }

    void SetPrefab(PrefabType category, GeoType kind, MaterialKind material)
    {
        PrefabID = new(category, kind);
        MaterialName = material;
        animType = kind switch
        {
            GeoType.MoveJumpLeft => TileAnimType.MoveJumpLeft,
            GeoType.MoveJumpRight => TileAnimType.MoveJumpRight,
            GeoType.GroundTileLeft => TileAnimType.GroundTileLeft,
            GeoType.GroundTileRight => TileAnimType.GroundTileRight,
            GeoType.GroundTileBefore => TileAnimType.GroundTileBefore,
            GeoType.GroundTileAfter => TileAnimType.GroundTileAfter,
            _ => animType,
        };
    }

    void AddAdditionPrefabToTile()
    {
        switch (AdditionPrefabID.PrefabType)
        {
            case PrefabType.Enemy or PrefabType.Arrow or PrefabType.LaserTrigger or PrefabType.Bean or PrefabType.BackwardQuery: break;
            case PrefabType.Pickup:
                HasPickup = true;
                CanHaveMiniPickup = false;
                break;
            default:
                Log.Message($"TILE: ERROR: Attempt to add unexpected addition of {AdditionPrefabID} to Tile {this} - check Tile.AddAdditionPrefabToTile() function's logic");
                break;
        }
    }
}
