namespace Fivelane.Game;

// Where two segments meet, the road goes on: plain ground there looks as if it were of one piece, though it never moves or falls together.
public static partial class LevelConstructor
{
    /// <summary>The segments on either side of the one being looked at, while a joint is closed.</summary>
    static Tile?[,]? before, behind;

    /// <summary>Chooses the pieces of both rows at a joint anew. The nearer one must not be in sight yet.</summary>
    public static void CloseJoint(Tile?[,] near, Tile?[,] far)
    {
        if (LevelDesigner.GenerateAltGround || near.GetLength(1) != far.GetLength(1)) return;
        (segmentGrid, before, behind) = (near, null, far);
        ChooseRowAnew(Rows - 1);
        (segmentGrid, before, behind) = (far, near, null);
        ChooseRowAnew(0);
        before = null;
    }

    static void ChooseRowAnew(int row)
    {
        for (int column = 0; column < Columns; column++)
            if (segmentGrid[row, column] is { } tile && CanJoin(tile)
                && tile.PrefabID is { PrefabType: PrefabType.Ground, GeoType: not (GeoType.TileO or GeoType.TileOD or GeoType.TileLv10) })
                tile.ChangeGround(ChooseGroundGeo(tile, row, column, out int rotation), rotation);
    }

    static bool CanJoin(Tile tile) =>
        !tile.IsFragile && !tile.IsSlider && !tile.IsMobile && !tile.IsMover && !tile.IsMoverAuto && !tile.IsNeedRotation;

    static Tile? AcrossJoint(Tile?[,]? neighbour, int row, int column)
    {
        if (neighbour is null) return null;
        int rows = neighbour.GetLength(0), there = row < 0 ? rows + row : row - Rows;
        return there >= 0 && there < rows && neighbour[there, column] is { } tile && CanJoin(tile) ? tile : null;
    }
}
