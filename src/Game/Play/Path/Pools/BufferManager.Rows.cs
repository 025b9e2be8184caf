namespace Fivelane.Game;

// Keeps the path in sight: with every row that the ball enters, one more is shown ahead.
public sealed partial class BufferManager
{
    public const int RowsToBufferAhead = 25, RowsToBufferBehind = 10, RowsToBufferTotal = 36, RowsToBufferStartingAddition = 5;

    /// <summary>One more than is shown: the ground of a row depends on the next.</summary>
    public const int RowsBuiltAhead = RowsToBufferAhead + 1;

    /// <summary>The ball entered a new row.</summary>
    public static void DisplayRow() => DisplayRowAt(Ball.RowNum + RowsToBufferAhead);

    /// <summary>Shows everything from a row on that is in sight when a run begins.</summary>
    public static void DisplayStartingRows(int startRow)
    {
        for (int row = startRow; row <= Ball.RowNum + RowsToBufferAhead; row++) DisplayRowAt(row);
    }

    static void DisplayRowAt(int row)
    {
        var board = TileBoard.Present;
        if (board.IsPastEnd(row)) return;
        // The row after it must be there, too: its ground decides what this one's looks like.
        for (int needed = row; needed <= row + 1; needed++)
            if (board.IsRowOffBoard(needed) && !board.IsPastEnd(needed))
            {
                LevelDesigner.TryChangeGeneratingTheme(needed);
                board.AppendSegment();
            }
        if (board.IsPastEnd(row)) return;
        ShowRow(row);
    }

    static void ShowRow(int row)
    {
        var board = TileBoard.Present;
        if (board.IsRowOffBoard(row))
        {
            Log.Warning($"BFMN: WARNING: WTF - tried to affect a row that didn't exist, specifically {row}");
            return;
        }
        for (int column = 0; column < TileBoard.ColumnCount; column++)
        {
            if (board.TileAt(row, column) is not { IsGeoDisplayed: false } tile) continue;
            try { tile.Display(); }
            catch (InvalidOperationException) { } // it is in the log, and the row goes on without this tile
        }
        // Tilting tiles lean as one plate, so all of the row must be there before they join.
        for (int column = 0; column < TileBoard.ColumnCount; column++) board.TileAt(row, column)?.ApplyRotationParent();
    }
}
