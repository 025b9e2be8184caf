namespace Fivelane.Game;

/// <summary>
/// Reads one layer of a segment file line by line and cuts its rows into segments. Faults in the design are logged and the
/// layer is used all the same; a row that is too short ends the whole file.
/// </summary>
sealed class LayerReader(SegmentKey key)
{
    const int Lanes = 5, DeadlyGap = 4;

    enum State { Start, Header, TileSet, TilesStart, TilesBlank, Tiles }

    int row = -1;
    int gapRows;
    bool rowEmptySoFar, segmentEnds, readFailed;
    StampedWeights? stamps;

    /// <summary>The segments found, the far end of the layer first.</summary>
    public List<Segment> Segments { get; } = [];

    /// <summary>Reads from a line on, or from the file's header; returns where the next layer starts, if there is one.</summary>
    public int? Read(string[] lines, int? startLine)
    {
        var state = startLine is null ? State.Start : State.TileSet;
        if (startLine is not null) BeginSegment();
        int line = startLine ?? 0;
        for (; line < lines.Length; line++)
        {
            string text = lines[line];
            switch (state)
            {
                case State.Start when text == "[header]": state = State.Header; break;
                case State.Header when text == "[tilesets]":
                    BeginSegment();
                    state = State.TileSet;
                    break;
                case State.TileSet when text == "[layer]": state = State.TilesStart; break;
                case State.TilesStart when text.Split('=')[0] == "data": state = State.TilesBlank; break;
                case State.TilesBlank when text.Contains(','):
                    string[] values = text.Split(',');
                    if (IsBlank(values, line)) break;
                    ReadRow(values);
                    state = State.Tiles;
                    break;
                case State.Tiles when text.Contains(','): ReadRow(text.Split(',')); break;
                case State.Tiles when text.Length == 0:
                    EndSegment();
                    int next = Array.FindIndex(lines, line + 1, static l => l.Length > 0);
                    return next < 0 ? null : next;
            }
        }
        if (Segments.Count == 0) throw new InvalidDataException("no line \"[tilesets]\" after a line \"[header]\"");
        EndSegment();
        return null;
    }

    /// <summary>Rows of holes above a layer's first tile belong to no segment.</summary>
    bool IsBlank(string[] values, int line)
    {
        for (int lane = 0; lane < Lanes; lane++)
        {
            if (!CanParseToTile(values[lane], out int value)) ReportUnreadable(line, lane, values[lane]);
            else if (value != 0) return false;
        }
        return true;
    }

    void ReadRow(string[] values)
    {
        StartRow();
        for (int lane = 0; lane < Lanes; lane++) ReadTile(values[lane], lane);
    }

    void StartRow()
    {
        if (rowEmptySoFar && ++gapRows == DeadlyGap) ReportImpossible("contained a gap of 4 or more tiles");
        rowEmptySoFar = true;
        if (readFailed) return;
        if (segmentEnds)
        {
            EndSegment();
            BeginSegment();
        }
        row++;
        Segments[^1].AddRow(Lanes);
    }

    void ReadTile(string text, int lane)
    {
        if (readFailed) return;
        if (!CanParseToTile(text, out int code))
        {
            ReportUnreadable(row, lane, text);
            return;
        }
        segmentEnds |= SegmentMarks.StartsSegment(code);
        if (SegmentMarks.IsStamp(code)) (stamps ??= new StampedWeights()).Apply(code);
        int tile = SegmentMarks.TileOf(code);
        if (rowEmptySoFar && tile != 0)
        {
            rowEmptySoFar = false;
            gapRows = 0;
        }
        Segments[^1].AddTile(tile);
    }

    bool CanParseToTile(string text, out int code)
    {
        if (ParseUtils.CannotParseToInt(text, out code)) return false;
        if (Enum.IsDefined((TileVal)code)) return true;
        EngineLog.Error($"LVLD: ERROR: Bucket {key}, segment {Segments.Count - 1} contains an INVALID tile value of {code}");
        return false;
    }

    void BeginSegment()
    {
        Segments.Add(new Segment());
        segmentEnds = rowEmptySoFar = false;
        gapRows = 0;
        stamps = null;
    }

    void EndSegment()
    {
        var segment = Segments[^1];
        segment.BuildGrid();
        segment.WorldWeights = stamps?.Weights;
        if (segment.IsEmpty) EngineLog.Error($"LVLD: ERROR: Found empty segment in Bucket {key}, segment {Segments.Count - 1}");
        CheckFinalJump(segment.Tiles);
        if (LevelLoader.debugWeights && segment.HasWorldWeights)
            Log.Message($"LVLD: DEBUG: Frequencing Bucket {key}, segment {Segments.Count - 1} to {segment.FrequenciesText()}");
    }

    /// <summary>A segment that ends in a hole needs a jump four rows before its end.</summary>
    void CheckFinalJump(int[,] tiles)
    {
        const int JumpRow = 3;
        if (tiles.GetLength(0) <= JumpRow) return;
        var codes = new int[Lanes];
        for (int lane = 0; lane < Lanes; lane++)
        {
            if (tiles[0, lane] != 0 || (TileVal)tiles[JumpRow, lane] is TileVal.Jump or TileVal.PickupJump) return;
            codes[lane] = tiles[JumpRow, lane];
        }
        ReportImpossible("did not have a final jump tile in the 4th row from the end", "4th row tiles: " + string.Join(", ", codes));
    }

    // Levels are judged by the level tools; their holes may be crossed in other ways.
    void ReportImpossible(string issue, string? detail = null)
    {
        if (key.Type == SegmentType.Level) return;
        EngineLog.Error($"LVLD: ERROR: Bucket {key}{Segments.Count - 1} is impossible: {issue}{(detail is null ? "" : "\n  " + detail)}");
    }

    void ReportUnreadable(int line, int lane, string text)
    {
        readFailed = true;
        EngineLog.Error($"LVLD: ERROR: problem reading buckets {key}'s textFile: level line number {line + 1}, tile {lane + 1} "
            + $"(Tiled Index '{lane}, {line}') couldn't be converted to an integer(its value is '{text}')");
    }
}
