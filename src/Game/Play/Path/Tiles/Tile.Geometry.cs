namespace Fivelane.Game;

// Which geometry the tile is to show.
public sealed partial class Tile
{
    /// <summary>The ground.</summary>
    public GeoKey PrefabID { get; private set; }

    /// <summary>What stands on it.</summary>
    public GeoKey AdditionPrefabID { get; private set; }

    public MaterialKind MaterialName { get; private set; }

    /// <summary>Quarter turns of the ground geometry.</summary>
    public float geoRotations { get; private set; }

    /// <summary>Chooses the ground geometry.</summary>
    public void CreateTile(PrefabType category, GeoType kind, MaterialKind material, float rotations)
    {
        geoRotations = rotations;
        SetPrefab(category, kind, material);
        CheckAddition();
    }

    /// <summary>Leaves the tile without ground geometry; what stands on it is shown all the same.</summary>
    public void CreateEmptyTile()
    {
        PrefabID = GeoKey.Null;
        CheckAddition();
    }

    /// <summary>Another piece of the same ground, before it is seen.</summary>
    public void ChangeGround(GeoType kind, int rotations)
    {
        geoRotations = rotations;
        SetPrefab(PrefabID.PrefabType, kind, MaterialName);
    }

    public void ChangePrefabTypeTo(PrefabType category, MaterialKind material) => SetPrefab(category, PrefabID.GeoType, material);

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

    void CheckAddition()
    {
        if (HasAddition && AdditionPrefabID.PrefabType is not (PrefabType.Pickup or PrefabType.Enemy or PrefabType.Arrow or PrefabType.LaserTrigger
            or PrefabType.Bean or PrefabType.BackwardQuery))
            EngineLog.Error($"TILE: ERROR: Attempt to add unexpected addition of {AdditionPrefabID} to Tile {this} - "
                + "check Tile.AddAdditionPrefabToTile() function's logic");
    }
}
