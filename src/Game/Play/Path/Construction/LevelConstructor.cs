namespace Fivelane.Game;

/// <summary>A segment as it was laid out. Row 0 is the one that the ball reaches first.</summary>
public readonly record struct BuiltSegment(Tile?[,] Grid, int SegmentNumber, float StartRow)
{
    public int Rows => Grid.GetLength(0);
    public int Columns => Grid.GetLength(1);
    public float NextStartRow => StartRow + Rows;
}

/// <summary>
/// Turns the segments that the level loader chooses into tiles. All tiles of a segment exist before the first is set up,
/// so that each can look at its neighbours. One segment is built at a time, within one call.
/// </summary>
public static partial class LevelConstructor
{
    /// <summary>More than the segments around the ball have.</summary>
    const int UsualTiles = 1024;

    static SceneObject? worldRoot;

    // The segment being built.
    static Tile?[,] segmentGrid = new Tile?[0, 0];
    static bool hasMobileTile, hasRiser, hasDangerSpreader;

    static int Rows => segmentGrid.GetLength(0);
    static int Columns => segmentGrid.GetLength(1);

    /// <summary>Where the nodes of new tiles come from; a tool without pools gives its own.</summary>
    public static Func<Transform> TileNodes { get; set; } = () => BufferManager.GetGeo(PrefabType.Root, GeoType.Root)!;

    public static BuiltSegment CreateSegment(int segmentNumber, float startRow, SegmentType? forcedType)
    {
        if (segmentNumber == 0) StartWorld();
        LevelLoader.ChooseSegment(segmentNumber, startRow, forcedType);
        var grid = LayTiles(LevelLoader.ChosenSegmentTiles, segmentNumber, startRow, LevelLoader.ChosenSegmentCanFlip && RandomUtils.Bool());
        SegmentTracker.AddSegment(
            segmentNumber, LevelLoader.ChosenType, LevelLoader.ChosenDifficulty, LevelLoader.ChosenSegmentIndex, Rows, startRow);
        return new BuiltSegment(grid, segmentNumber, startRow);
    }

    /// <summary>Makes the tiles of a map, whose last line is the segment's first row, and lets them act on each other.</summary>
    public static Tile?[,] LayTiles(int[,] codes, int segmentNumber, float startRow, bool flipped)
    {
        hasMobileTile = hasRiser = hasDangerSpreader = false;
        int rows = codes.GetLength(0), columns = codes.GetLength(1);
        segmentGrid = SegmentGrids.Take(rows, columns);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                segmentGrid[row, column] =
                    DecodeTile(codes[rows - 1 - row, flipped ? columns - 1 - column : column], startRow, new(segmentNumber, row, column), flipped);

        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                if (segmentGrid[row, column] is { } tile) SetUpTile(tile, row, column);
        SpreadMovers();
        BuildPyramids();
        SpreadDangers();
        return segmentGrid;
    }

    /// <summary>The tile that a code makes, or none.</summary>
    public static Tile? DecodeTile(int code, float startRow, SegmentTileIndex index, bool flipped)
    {
        if (code == (int)TileVal.Empty) return null;
        try
        {
            if (TileCodes.Find(code) is { } kind) return MakeCodedTile((TileVal)code, kind, startRow, index, flipped);
        }
        catch (Exception e)
        {
            EngineLog.Warning(e.Message);
        }
        EngineLog.Error($"Error DTY_UFK - unable to find TileVal number '{code}'");
        return null;
    }

    /// <summary>Takes a free record from the pools and makes it the given kind of tile; it has no geometry yet.</summary>
    public static Tile MakeTile(TileVal code, TileCode kind, float startRow, SegmentTileIndex index, bool flipped)
    {
        var node = TileNodes();
        node.LocalRotation = Quaternion.Identity;
        var tile = node.GetComponent<Tile>()!;
        node.SetParent(worldRoot.OrNull()?.Transform);
        var place = new Vector3(index.Z + 0.5f, index.Y + startRow + 0.5f, node.Position.Z);
        tile.SetAttributes(node, startRow, index, place, code, kind, flipped);
        return tile;
    }

    /// <summary>A copy of a tile at an empty cell, for a tile that moves there.</summary>
    public static Tile? CreateFakeTile(SegmentTileIndex source, SegmentTileIndex target)
    {
        var original = TileBoard.Present.TileAt(source)!;
        if (DecodeTile((int)original.TypeVal, original.SegmentOffset, target, original.IsFlipped) is not { } tile) return null;
        tile.CreateTile(original.PrefabID.PrefabType, original.PrefabID.GeoType, original.MaterialName, 0);
        tile.HideRoot(original.IsHidden);
        tile.IsSecondFloor = original.IsSecondFloor;
        return tile;
    }

    /// <summary>A plain tile at an empty cell, for the heat of a laser.</summary>
    public static Tile? CreateFakeGroundTile(SegmentTileIndex source, SegmentTileIndex target)
    {
        var original = TileBoard.Present.TileAt(source)!;
        var tile = DecodeTile((int)TileVal.Ground, original.SegmentOffset, target, original.IsFlipped);
        tile?.CreateTile(PrefabType.Ground, GeoType.TileX, MaterialKind.General, 0);
        return tile;
    }

    static Tile MakeCodedTile(TileVal code, TileCode kind, float startRow, SegmentTileIndex index, bool flipped)
    {
        int? crown = null;
        var made = kind;
        if (kind.WithoutCrown is { } blank && RewardDropPlacer.IsActive)
        {
            if (RewardDropPlacer.Present.NextDrop(out int slot) == RewardDropKind.NOTHING) made = blank;
            else crown = slot;
        }
        var tile = MakeTile(code, made, startRow, index, flipped);
        tile.CrownIndex = crown ?? 0;
        if (kind.IsHidden) tile.HideRoot(true);
        if (kind.IsSecondFloor) tile.IsSecondFloor = true;
        if (kind.IsOutside) TileBoard.mOutTileDanger.Add(tile.GetPosition());
        return tile;
    }

    static void StartWorld()
    {
        if (worldRoot != null)
        {
            worldRoot.Name += "OLD";
            if (worldRoot.Transform.ChildCount == 0) SceneObject.Destroy(worldRoot); // all its tiles went back to their pools
        }
        (worldRoot = new SceneObject("_World")).Transform.ReserveChildren(UsualTiles);
        SegmentTracker.Reset();
    }
}
