namespace Fivelane.Game;

/// <summary>The segments of one layer of a segment file, and the rule by which the next one is taken.</summary>
public sealed class DifficultyBucket(SegmentType type, int difficulty)
{
    const int Worlds = WorldNumbers.Last;

    readonly SegmentKey key = new(type, difficulty);
    IReadOnlyList<Segment>? segments;

    public int SegmentCount => segments?.Count ?? 0;

    /// <summary>Row inside the segment that a debug start begins with, from 1; 0 without one.</summary>
    public int StartRowOffset { get; private set; }

    /// <summary>Random choice of a segment by its weight, for each world index.</summary>
    public WeightedListRandom<int>[] WorldChoosers { get; private set; } = [];

    /// <summary>Plays the segments of a level in order; other buckets have none.</summary>
    public IndexCycler? SequentialChooser { get; private set; }

    public Segment GetSegment(int index) => segments![index];

    /// <summary>Reads this bucket's layer and returns the line at which the next one starts, if there is one.</summary>
    public int? Load(string[] lines, int? startLine)
    {
        var reader = new LayerReader(key);
        int? next;
        try
        {
            next = reader.Read(lines, startLine);
        }
        catch (Exception e)
        {
            throw new InvalidDataException($"===>LevelLoader.{key}.Load==>segment:{reader.Segments.Count}==>line:{startLine}==>{e.Message}", e);
        }
        segments = reader.Segments;
        BuildWorldChoosers();
        if (type == SegmentType.Level) SequentialChooser = new IndexCycler(SegmentCount, FindStart());
        return next;
    }

    /// <summary>Makes the next segment of this bucket the loader's chosen one.</summary>
    public void ChooseSegment()
    {
        if (segments is null)
        {
            EngineLog.Error($"LVLD: ERROR: Attempt to ChooseSegment() of Bucket {key}, which has not yet been loaded!");
            return;
        }
        LevelLoader.ChosenSegmentIndex = LevelLoader.DebugSegmentNum is { } forced ? Math.Clamp(forced, 0, SegmentCount - 1) : NextIndex();
    }

    /// <summary>Starts the choice over, as at the beginning of a run.</summary>
    public void ResetChoices()
    {
        if (type == SegmentType.Level) SequentialChooser?.Reset();
        else if (type != SegmentType.End)
            foreach (var chooser in WorldChoosers) chooser.ClearRecent();
    }

    int NextIndex()
    {
        switch (type)
        {
            case SegmentType.Level:
                // A level is written from its far end down, so it is played from the last segment to the first.
                SequentialChooser!.MoveBack();
                return SequentialChooser.Current;
            case SegmentType.End:
                if (LevelLoader.debugEndChoice)
                    Log.Message($"LVLD: DEBUG: Detected End type segment for {difficulty}, forcing segmentIndex choice to: 0");
                return 0;
            default:
                int index = WorldChoosers[CurrentWorld.Index].GetRandomNext();
                if (LevelLoader.debugSegmentChoice) Log.Message($"LVLD: DEBUG: Adding Segment: {key} ({SegmentCount - index} of {SegmentCount})");
                return index;
        }
    }

    void BuildWorldChoosers()
    {
        // Levels and ends are never drawn at random.
        if (type != SegmentType.Start) return;
        WorldChoosers = new WeightedListRandom<int>[Worlds];
        for (int world = 0; world < Worlds; world++)
        {
            var chooser = WorldChoosers[world] = new WeightedListRandom<int>(SegmentCount, 1);
            for (int i = 0; i < SegmentCount; i++) chooser.Add(i, segments![i].WorldWeights?[world] ?? 1);
            if (LevelLoader.debugChoosers)
                Log.Message($"LVLD: DEBUG: ID: {key}, World: {(world == Worlds - 1 ? "E" : world + 1)}, Choices: {chooser}");
        }
    }

    /// <summary>Where the order starts: 0, or one past the segment that holds the debug start row.</summary>
    int FindStart()
    {
        if (LevelLoader.DebugStart is not { } row) return 0;
        for (int i = SegmentCount - 1; i >= 0; i--)
        {
            int rows = segments![i].Tiles.GetLength(0);
            if (row <= rows)
            {
                StartRowOffset = row;
                return i + 1;
            }
            row -= rows;
        }
        Log.Message("Debug value not dound, subbing in 0 as starting position for given values");
        return 0;
    }
}
