namespace Fivelane.Game;

/// <summary>
/// The tiles around the ball: the grids of up to 25 segments, oldest first. A tile is found by its row on the path, or by the
/// number of its board, its row there and its column; the latter stays true while older boards are dropped.
/// </summary>
public sealed partial class TileBoard
{
    public const int ColumnCount = 5;
    public const float PathCentre = ColumnCount / 2f;
    public const int MaxBoards = 25;

    /// <summary>Rows the ball must be into a board before the one behind it is dropped.</summary>
    public const int ShiftRowThreshold = 4;

    /// <summary>The one that is played on.</summary>
    public static TileBoard Present { get; } = new();

    /// <summary>Places beside the path where something dangerous stands.</summary>
    public static readonly List<Vector3> mOutTileDanger = [];

    Tile?[,]?[]? allBoards;
    int boardCount, segmentCount, firstBoardNumber, rowOffset;

    /// <summary>One past the last row that was built.</summary>
    public int TotalRows { get; private set; }

    /// <summary>Slot of the board that the ball is on.</summary>
    public int currentBoardIndex { get; private set; }

    /// <summary>The world's last segment stands.</summary>
    public bool WorldEndPlaced { get; private set; }

    /// <summary>Last row of the world; 0 until its end is placed.</summary>
    public int EndRow { get; private set; }

    public Tile?[,]? CurrentBoard
    {
        get
        {
            if (allBoards is null) EngineLog.Error("SMBD: ERROR: Attempt to get CurrentBoard when allBoards is null");
            else if ((uint)currentBoardIndex < MaxBoards) return allBoards[currentBoardIndex];
            else
                EngineLog.Error("SMBD: ERROR: Attempt to get CurrentBoard using invalid currentBoardIndex "
                    + $"(value was {currentBoardIndex}, which was outside range of boards 0 to {MaxBoards - 1}");
            return null;
        }
    }

    public int Width => CurrentBoard?.GetLength(1) ?? 0;

    public bool IsRowOnBoard(int row) => row >= rowOffset && row < TotalRows;
    public bool IsRowOffBoard(int row) => !IsRowOnBoard(row);
    public bool IsPastEnd(int row) => WorldEndPlaced && EndRow < row;
    public bool IsNotPastEnd(int row) => !IsPastEnd(row);
    public bool IsValidRowColumn(int row, int column) => IsRowOnBoard(row) && column >= 0 && column < Width;

    /// <summary>Slot and row in the slot's grid of a row of the path; -1 for both when it is not on the board.</summary>
    public bool LocateRow(int row, out int slot, out int rowInGrid)
    {
        rowInGrid = row - rowOffset;
        if (rowInGrid >= 0)
            for (slot = 0; slot < boardCount; slot++)
            {
                int rows = allBoards![slot]!.GetLength(0);
                if (rowInGrid < rows) return true;
                rowInGrid -= rows;
            }
        slot = rowInGrid = -1;
        return false;
    }

    /// <summary>Buffered rows after a row, and its row in its grid.</summary>
    public bool CanGetTotalRowsAround(int row, out int rowsAfter, out int rowInGrid)
    {
        rowsAfter = -1;
        if (!LocateRow(row, out _, out rowInGrid)) return false;
        rowsAfter = TotalRows - 1 - row;
        return true;
    }

    /// <summary>The tile at a row of the path; none where there is none.</summary>
    public Tile? TileAt(int row, int column)
    {
        if (!LocateRow(row, out int slot, out int rowInGrid) || column >= allBoards![slot]!.GetLength(1)) return null;
        if (column >= 0) return allBoards[slot]![rowInGrid, column];
        EngineLog.Error($"SMBD: error trying to get tile {rowInGrid}, {column} from board {slot} (based on original indexes ({row}, {column})");
        return null;
    }

    public Tile? TileAt(int board, int row, int column) => TileAt(new SegmentTileIndex(board, row, column));

    public Tile? TileAt(SegmentTileIndex index)
    {
        if (IsValidIndex(index)) return allBoards![index.X - firstBoardNumber]![index.Y, index.Z];
        EngineLog.Error($"SMBD: error trying to get tile {index.Y}, {index.Z} from board {index.X - firstBoardNumber} "
            + $"(based on indicdes ({index.X}: {index.Y}, {index.Z})");
        return null;
    }

    public bool IsValidIndex(int board, int row, int column) => IsValidIndex(new SegmentTileIndex(board, row, column));

    public bool IsValidIndex(SegmentTileIndex index)
    {
        int slot = index.X - firstBoardNumber;
        return (uint)slot < (uint)boardCount && allBoards![slot] is { } grid
            && (uint)index.Y < (uint)grid.GetLength(0) && (uint)index.Z < (uint)grid.GetLength(1);
    }

    public bool IsInvalidIndex(SegmentTileIndex index) => !IsValidIndex(index);

    public bool HasTile(int board, int row, int column) => HasTile(new SegmentTileIndex(board, row, column));
    public bool HasTile(SegmentTileIndex index) => IsValidIndex(index) && allBoards![index.X - firstBoardNumber]![index.Y, index.Z] is not null;

    public void SetTileAt(SegmentTileIndex index, Tile? tile)
    {
        if (IsValidIndex(index)) allBoards![index.X - firstBoardNumber]![index.Y, index.Z] = tile;
        else
            EngineLog.Error($"SMBD: error trying to set tile {index.Y}, {index.Z} from board {index.X - firstBoardNumber} "
                + $"(based on indicdes ({index.X}: {index.Y}, {index.Z})");
    }
}
