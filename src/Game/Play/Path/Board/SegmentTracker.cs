namespace Fivelane.Game;

/// <summary>A segment as the statistics know it; its text is its difficulty.</summary>
public readonly record struct SegmentRecord(int segmentNumber, SegmentType segmentType, int rowCount, int difficulty, int bucketIndex)
{
    public override string ToString() => difficulty.ToString();
}

/// <summary>Knows where the run's segments start and which one the ball is on, and counts those it has passed.</summary>
public static class SegmentTracker
{
    /// <summary>The ball starts on the third row; it never enters the first two.</summary>
    const int FirstSegmentRowsSkipped = 2;

    /// <summary>More than any world has.</summary>
    const int MostSegments = 128;

    /// <summary>Segments that the ball has not left; the first of a run stays among them while the ball is on it.</summary>
    static readonly Queue<SegmentRecord> upcomingSegments = new(TileBoard.MaxBoards);
    static readonly List<float> segmentOffsets = new(MostSegments);
    static int rowsLeftInSegment;
    static bool hasCurrentSegment;

    public static SegmentRecord CurrentSegmentID { get; private set; }
    public static SegmentRecord LastSegmentID { get; private set; }
    public static SegmentRecord LatestSegmentID { get; private set; }
    public static SegmentRecord NextSegmentID { get; private set; }
    public static bool HasLastSegment { get; private set; }
    public static bool HasNextSegment { get; private set; }

    /// <summary>Segments completed in this run.</summary>
    public static int CurrentSegmentCount { get; private set; }

    public static SegmentType CurrentSegmentType => CurrentSegmentID.segmentType;
    public static SegmentType LatestSegmentType => LatestSegmentID.segmentType;
    public static SegmentType LastSegmentType => HasLastSegment ? LastSegmentID.segmentType : SegmentType.Start;
    public static SegmentType NextSegmentType => HasNextSegment ? NextSegmentID.segmentType : SegmentType.Start;
    public static string CurrentSegmentIDAsString => CurrentSegmentID.ToString();
    public static string LastSegmentIDAsString => HasLastSegment ? LastSegmentID.ToString() : "Null";

    public static void Reset()
    {
        upcomingSegments.Clear();
        segmentOffsets.Clear();
        rowsLeftInSegment = CurrentSegmentCount = 0;
        hasCurrentSegment = HasLastSegment = false;
    }

    public static void AddSegment(int segmentNumber, SegmentType type, int difficulty, int bucketIndex, int rows, float startRow)
    {
        LatestSegmentID = new(segmentNumber, type, rows, difficulty, bucketIndex);
        upcomingSegments.Enqueue(LatestSegmentID);
        if (!hasCurrentSegment)
        {
            CurrentSegmentID = LatestSegmentID;
            rowsLeftInSegment = rows - FirstSegmentRowsSkipped;
            hasCurrentSegment = true;
        }
        segmentOffsets.Add(startRow);
        int stored = segmentOffsets.Count - 1;
        if (segmentNumber != stored)
            Log.Message($"BTTK: DEBUG: Problem adding Segment Offset - Segment {segmentNumber}'s offset was stored under index {stored}.  "
                + "Will cause issues attempting to use SegmentTracket.GetOffset(int segmentIndex)\n"
                + $"(Segment type {type}, difficulty {difficulty}, number {bucketIndex}, length {rows} rows and offset {startRow})");
    }

    /// <summary>The ball enters a new row.</summary>
    public static void OnMoveForward()
    {
        if (--rowsLeftInSegment != 0) return;
        PlayerProfiler.AddNewSurvived(CurrentSegmentType);
        LastSegmentID = HasLastSegment || upcomingSegments.Count == 0 ? CurrentSegmentID : upcomingSegments.Dequeue();
        HasLastSegment = true;
        CurrentSegmentCount++;
        if (!upcomingSegments.TryDequeue(out var next)) return; // the world is over
        CurrentSegmentID = next;
        rowsLeftInSegment = next.rowCount;
        HasNextSegment = upcomingSegments.TryPeek(out var after);
        if (HasNextSegment) NextSegmentID = after;
    }

    /// <summary>Row of the path at which a segment starts.</summary>
    public static float GetSegmentOffset(int segmentNumber)
    {
        if ((uint)segmentNumber < (uint)segmentOffsets.Count) return segmentOffsets[segmentNumber];
        EngineLog.Error($"SGTK: ERROR: Was unable to find segmentNumber {segmentNumber} in segmentOffsets, "
            + $"whose indexes range from 0 to {segmentOffsets.Count - 1}");
        return 0;
    }
}
