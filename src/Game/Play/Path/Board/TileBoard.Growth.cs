namespace Fivelane.Game;

// How the path grows ahead of the ball and ends behind it.
public sealed partial class TileBoard
{
    /// <summary>Empties the board and shows the rows at the start of a run.</summary>
    public void Reset(int startRow = 0)
    {
        foreach (var grid in allBoards ?? [])
            if (grid is not null) SegmentGrids.Return(grid);
        allBoards = new Tile?[,]?[MaxBoards];
        boardCount = segmentCount = firstBoardNumber = rowOffset = TotalRows = currentBoardIndex = EndRow = 0;
        WorldEndPlaced = false;
        GrowTo(startRow);
        BufferManager.DisplayStartingRows(startRow);
    }

    /// <summary>Builds the next segment; where the world is long enough, its end too. After that nothing more.</summary>
    public void AppendSegment(SegmentType? forcedType = null)
    {
        if (WorldEndPlaced && forcedType is null) return;
        Append(forcedType);
        if (WorldEndPlaced || !LevelDesigner.WorldIsNotEndless || TotalRows < LevelDesigner.WorldLength) return;
        WorldEndPlaced = true;
        FinishManager.ShowFinishAt(TotalRows + 1);
        Append(SegmentType.End);
    }

    /// <summary>Follows the ball from board to board and drops the one behind it.</summary>
    public void SetCurrentBoard(int ballRow)
    {
        if (!LocateRow(ballRow, out int slot, out int rowInGrid))
        {
            EngineLog.Error("SMBD: ERROR: Attempt to update Board to board number to an invalid number - "
                + "most likely cause it has reached end of buffered boards");
            return;
        }
        currentBoardIndex = slot;
        if (rowInGrid >= ShiftRowThreshold && currentBoardIndex >= 1) ShiftDown();
    }

    /// <summary>Drops the oldest board and frees its tiles.</summary>
    public void ShiftDown()
    {
        var oldest = allBoards![0]!;
        foreach (var tile in oldest)
            if (tile?.SegmentIndex == firstBoardNumber) tile.ResetTile(); // else its record serves another board by now
        rowOffset += oldest.GetLength(0);
        firstBoardNumber++;
        boardCount--;
        currentBoardIndex--;
        Array.Copy(allBoards, 1, allBoards, 0, boardCount);
        allBoards[boardCount] = null;
        SegmentGrids.Return(oldest);
    }

    /// <summary>A run that starts far into the world passes over the segments before, so that its first rows have ground.</summary>
    void GrowTo(int row)
    {
        for (int rows = -1; rows < TotalRows && IsRowOffBoard(row) && IsNotPastEnd(row);)
        {
            if (boardCount > 0) ShiftDown();
            rows = TotalRows;
            LevelDesigner.TryChangeGeneratingTheme(rows);
            AppendSegment();
        }
        currentBoardIndex = 0;
    }

    void Append(SegmentType? forcedType)
    {
        var segment = LevelConstructor.CreateSegment(segmentCount, TotalRows, forcedType);
        if (forcedType == SegmentType.End)
        {
            EndRow = TotalRows + segment.Rows - 1;
            GameManager.SetWorldEnd(segment.Rows, TotalRows + segment.Rows);
        }
        if (boardCount >= MaxBoards)
        {
            Log.Warning("SMBD: WARNING: Ran out of Segment Space!  Shifting down segments to make room at end");
            ShiftDown();
        }
        if (boardCount > 0) LevelConstructor.CloseJoint(allBoards![boardCount - 1]!, segment.Grid);
        allBoards![boardCount++] = segment.Grid;
        segmentCount++;
        TotalRows += segment.Rows;
    }
}
