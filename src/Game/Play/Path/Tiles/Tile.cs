namespace Fivelane.Game;

/// <summary>
/// One tile of the path. The record sits on a pooled root node and serves row after row: <see cref="SetAttributes"/> says what
/// the tile is, <see cref="Display"/> brings its geometry, <see cref="ResetTile"/> frees it. Its place and its kind stand here,
/// what it is made of in Tile.Parts.cs, and what becomes of it in <see cref="TileState"/>.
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

    /// <summary>Parameter of the animation, such as the height of a pillar.</summary>
    public float? animValue { get; private set; }

    /// <summary>The segment was laid in mirror image.</summary>
    public bool IsFlipped { get; private set; }

    /// <summary>The record holds a live tile.</summary>
    public bool IsInUse { get; private set; }

    Vector3 position;

    /// <summary>Where the tile belongs, whatever moves it.</summary>
    public Vector3 GetPosition() => position;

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
        AdditionPrefabID = GeoKey.Null;
        position = at;
        Offset(Vector3.Zero);

        ConfigureType();
        ConfigureEdge();
        IsInUse = true;
    }

    /// <summary>Frees the record; false when it was free already.</summary>
    public bool ResetTile()
    {
        if (!IsInUse) return false;
        TileAnimator.TryRemove(Index, keepSliding: false);
        state = default;
        childGeos?.Clear();
        ForgetParts();
        HideRoot(false);
        IsInUse = false;
        return true;
    }

    public void HideRoot(bool hide)
    {
        state.IsHidden = hide;
        RootTransform.OrNull()?.Object.SetActive(!hide);
    }

    /// <summary>Moves the node away from the tile's place.</summary>
    public void Offset(Vector3 by)
    {
        if (RootTransform != null) RootTransform.Position = position + by;
    }
}
