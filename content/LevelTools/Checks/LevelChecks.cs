namespace Fivelane.Levels;

/// <summary>What can be said of a level without playing it: its length, its codes, its segments, its leaps, and what is in sight at once.</summary>
public static class LevelChecks
{
    /// <summary>The board keeps whole segments ahead of the ball, so long ones use up the pools.</summary>
    const int LongestSegment = 60;
    internal const int ShortestSegment = 8;

    /// <summary>Behind a start portal the ball lands in row 6.</summary>
    const int PlainRows = 8;

    public static void Check(LevelText level, LevelWorld world, List<LevelFault> faults)
    {
        if (level.Rows.Count == 0) return;
        if (level.Rows.Count < world.Rows)
            faults.Add(At(level, level.Rows.Count - 1, $"The level has {level.Rows.Count} rows, its world needs {world.Rows}"));
        for (int row = 0; row < Math.Min(PlainRows, level.Rows.Count); row++)
            if ((TileVal)level.Rows[row][2] is not (TileVal.Ground or TileVal.Pickup)) faults.Add(At(level, row, "The middle lane must be plain in the first eight rows"));
        CheckCodes(level, faults);
        CheckSegments(level, faults);
        CheckLeaps(level, faults);
        CheckLastRow(level, faults);
        PiecesInSight.Check(level, world, faults);
    }

    /// <summary>The rows behind the finish line, through which the ball glides out.</summary>
    public static void CheckEnd(LevelText end, LevelWorld world, List<LevelFault> faults)
    {
        if (end.Rows.Count == 0) return;
        if (end.Rows.Count < 2) faults.Add(At(end, 0, "An end needs two rows or more: the ball glides from one to the next"));
        if (end.SegmentCount != 1) faults.Add(At(end, end.SegmentOf.IndexOf(1), "Only the top segment of an end is ever played"));
        CheckCodes(end, faults);
        CheckLastRow(end, faults);
    }

    /// <summary>A fault at a row of play, with its line where the level was read from a text.</summary>
    internal static LevelFault At(LevelText level, int row, string message) =>
        level.Lines.Count > row ? new(level.Lines[row], message) : new(0, $"Row {row}: {message}");

    static void CheckCodes(LevelText level, List<LevelFault> faults)
    {
        for (int row = 0; row < level.Rows.Count; row++)
            foreach (int code in level.Rows[row].Distinct())
                if (code != 0 && TileRules.Find(code) is null) faults.Add(At(level, row, $"Levels have no rule for code {code}"));
    }

    static void CheckSegments(LevelText level, List<LevelFault> faults)
    {
        for (int start = 0; start < level.Rows.Count;)
        {
            int length = level.SegmentOf.LastIndexOf(level.SegmentOf[start]) - start + 1;
            if (length is < ShortestSegment or > LongestSegment)
                faults.Add(At(level, start, $"A segment has {ShortestSegment} to {LongestSegment} rows, this one {length}"));
            start += length;
        }
    }

    /// <summary>A row without floor can only be flown over, and nobody flies further than the pads before it throw.</summary>
    static void CheckLeaps(LevelText level, List<LevelFault> faults)
    {
        var board = PathBoard.Forecast(level);
        int landing = 0;
        bool told = false;
        for (int row = 0; row < level.Rows.Count; row++)
        {
            bool floor = false;
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (board.At(row, lane) is { Rule: var rule })
                {
                    floor |= rule.Floor;
                    if (rule.Jump > 0) landing = Math.Max(landing, row + rule.Jump);
                }
            bool impossible = !floor && row >= landing;
            if (impossible && !told) faults.Add(At(level, row, "No leap reaches over this empty row"));
            told = impossible;
        }
    }

    static void CheckLastRow(LevelText level, List<LevelFault> faults)
    {
        if (level.Rows[^1].All(code => code == 0)) faults.Add(At(level, level.Rows.Count - 1, "The last row is empty"));
    }
}
