namespace Fivelane.Game;

public static partial class LevelLoader
{
    public static SegmentType ChosenType { get; private set; }
    public static int ChosenDifficulty { get; private set; }
    public static int ChosenSegmentIndex { get; internal set; }

    public static Segment ChosenSegment => ChosenBucket.GetSegment(ChosenSegmentIndex);
    public static int[,] ChosenSegmentTiles => ChosenSegment.Tiles;
    public static int ChosenSegmentLength => ChosenSegmentTiles.GetLength(0);
    public static int ChosenSegmentWidth => ChosenSegmentTiles.GetLength(1);

    /// <summary>Row of the chosen segment that a debug start begins with, from 1.</summary>
    public static int ChosenSegmentStart => ChosenBucket.StartRowOffset;
    public static int ChosenSegmentBucketLength => ChosenBucket.SegmentCount;

    /// <summary>No segment is ever mirrored.</summary>
    public static bool ChosenSegmentCanFlip => false;

    static DifficultyBucket ChosenBucket => FindBucket(ChosenType, ChosenDifficulty);

    /// <summary>
    /// Chooses the next segment of the run; the queries above tell about it until the next choice. The board forces the type
    /// where it closes the world.
    /// </summary>
    public static void ChooseSegment(int segmentNumber, float startRow, SegmentType? forcedType)
    {
        var key = DecideKey(segmentNumber, (int)startRow, forcedType);
        (ChosenType, ChosenDifficulty) = (key.Type, key.Index);
        ChosenBucket.ChooseSegment();
    }

    static SegmentKey DecideKey(int segmentNumber, int rowsBuilt, SegmentType? forcedType)
    {
        if (segmentNumber == 0 && LevelDesigner.RandomStart) return new SegmentKey(SegmentType.Start, 0);
        if (forcedType is { } type) return new SegmentKey(type, type == SegmentType.End ? CurrentWorld.Index : 0);
        return LevelDesigner.GetSegmentChoice(segmentNumber != 0, rowsBuilt);
    }

    static DifficultyBucket FindBucket(SegmentType type, int difficulty) =>
        (bucketFiles.TryGetValue(type, out var file) ? file.GetBucket(difficulty) : null)
        ?? throw new InvalidOperationException($"No segments of type {type} were loaded for world {CurrentWorld.Num}");
}
