using static Fivelane.Game.TileAdditionType;

namespace Fivelane.Game;

// Hazards endanger the cells around them.
public static partial class LevelConstructor
{
    /// <summary>Reach along the path of a hazard that strikes sideways.</summary>
    const float SideReach = 0.125f;

    /// <summary>Length of a beam that nothing stops.</summary>
    const float OpenBeam = 100;

    static void SpreadDangers()
    {
        if (!hasDangerSpreader) return;
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
                if (segmentGrid[row, column] is { Spread: { Length: >= 1 } spread } tile) Spread(tile, spread, row, column);
    }

    static void Spread(Tile tile, DangerSpread spread, int row, int column)
    {
        var kind = tile.Has(TileTraits.Heat) ? Heat : Danger;
        int length = spread.Length;
        switch (spread.Pattern)
        {
            case AdjacencyPattern.OneSide: SpreadSideways(tile, row, column, length); break;
            case AdjacencyPattern.Area: SpreadOver(row, column, length, kind, static (_, _) => true); break;
            case AdjacencyPattern.Cross: SpreadOver(row, column, length, kind, static (rows, columns) => rows == 0 || columns == 0); break;
            case AdjacencyPattern.Corners: SpreadOver(row, column, length, kind, static (rows, columns) => rows != 0 && columns != 0); break;
            case AdjacencyPattern.Connected: SpreadBeam(tile, row, column, kind); break;
            case AdjacencyPattern.Offset: SpreadBeside(tile, row, column, kind); break;
            case AdjacencyPattern.TopLeftRight:
                Mark(tile, FloaterAir);
                MarkClear(TallTree, (row, column - 1), (row, column + 1));
                break;
            case AdjacencyPattern.BottomLeftRight:
                Mark(tile, Danger);
                MarkClear(Danger, (row, column - 1), (row, column + 1));
                break;
            case AdjacencyPattern.Triangle or AdjacencyPattern.Cube6:
                Mark(tile, FloaterAir);
                MarkClear(Riser, (row, column - 1), (row, column + 1));
                if (spread.Pattern == AdjacencyPattern.Triangle || row < 2) break;
                MarkClear(FloaterAir, (row - 1, column));
                MarkClear(Riser, (row - 2, column));
                break;
            case AdjacencyPattern.Cube9:
                Mark(tile, TallTree);
                MarkClear(FloaterAir, (row, column - 1), (row, column + 1));
                MarkClear(TallTree, (row, column - 2), (row, column + 2));
                break;
            case AdjacencyPattern.Cube4:
                Mark(tile, TallTree);
                MarkClear(Riser, (row, column - 1), (row + 1, column - 1));
                break;
            case AdjacencyPattern.Halfround:
                Mark(tile, TallTree);
                MarkClear(TallTree, (row, column - 1), (row, column + 1));
                MarkClear(Riser, (row, column - 2), (row, column + 2));
                break;
            case AdjacencyPattern.Roller:
                Mark(tile, Riser);
                int far = tile.direction == Direction.Left ? -1 : 1;
                MarkClear(Riser, (row, column + 2 * far), (row, column - far));
                break;
            default:
                EngineLog.Error($"LVCN: ERROR: Attempt to spread danger from invalid dangerType tile of {tile.dangerType} ({tile}), "
                    + $"which has a spread type of {spread.Pattern}, which has not yet been set up!\n"
                    + "  Double click this message to add this spread type to LevenConstructor.SpreadDangers' case statement.");
                break;
        }
    }

    static void SpreadSideways(Tile tile, int row, int column, int length)
    {
        if (tile.direction is not (Direction.Left or Direction.Right))
        {
            EngineLog.Error($"LVCN: ERROR: Attempt to spread danger from valid dangerType tile of {tile.dangerType} ({tile}), "
                + $"but in unexpected direction of {tile.direction}.\n"
                + "Double click this message check LevenConstructor.SpreadDangers case statement.");
            return;
        }
        int way = tile.direction == Direction.Right ? 1 : -1;
        for (int i = 1; i <= length; i++)
            if (CellAt(row, column + i * way) is { IsDangerous: false } cell) cell.SetAsDangerous(null, SideReach, Danger);
    }

    /// <summary>Marks every tile of the square that the test picks, by its distance in rows and columns.</summary>
    static void SpreadOver(int row, int column, int length, TileAdditionType kind, Func<int, int, bool> picks)
    {
        for (int columns = -length; columns <= length; columns++)
            for (int rows = -length; rows <= length; rows++)
                if (picks(rows, columns) && CellAt(row + rows, column + columns) is { } cell) Mark(cell, kind);
    }

    /// <summary>A turret's beam reaches the next turret or the edge of the path.</summary>
    static void SpreadBeam(Tile tile, int row, int column, TileAdditionType kind)
    {
        int way = tile.direction == Direction.Left ? -1 : 1, passed = 0;
        tile.turret_laser_z_scale = OpenBeam;
        for (int c = column + way; c >= 0 && c < Columns; c += way)
        {
            passed++;
            if (segmentGrid[row, c] is not { } cell) continue;
            if (cell.dangerType == Turret || cell.AdditionOffset is not null)
            {
                tile.turret_laser_z_scale = passed;
                return;
            }
            if (way > 0 || !cell.IsDangerous) Mark(cell, kind);
        }
    }

    /// <summary>A switcher strikes beside itself. Of a row of them only the last keeps its own cell safe.</summary>
    static void SpreadBeside(Tile tile, int row, int column, TileAdditionType kind)
    {
        if (tile.direction is not (Direction.Left or Direction.Right)) return;
        int way = tile.direction == Direction.Right ? 1 : -1;
        if (CellAt(row, column - way)?.TypeVal != tile.TypeVal) Mark(tile, Null);
        MarkClear(kind, (row, column + way));
    }

    static void Mark(Tile tile, TileAdditionType kind) => tile.SetAsDangerous(null, null, kind);

    static void MarkClear(TileAdditionType kind, params ReadOnlySpan<(int Row, int Column)> cells)
    {
        foreach (var (row, column) in cells)
            if (CellAt(row, column) is { IsDangerous: false } cell) Mark(cell, kind);
    }
}
