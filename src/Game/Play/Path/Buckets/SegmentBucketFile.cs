namespace Fivelane.Game;

/// <summary>One segment file of one world: its text and, once loaded, a bucket of segments for each difficulty.</summary>
public sealed class SegmentBucketFile(SegmentType type, string text)
{
    const int MostBuckets = LevelDesigner.MaxDifficulty + 1;

    readonly SmartList<DifficultyBucket> buckets = new();

    public IEnumerable<Segment> Segments
    {
        get
        {
            for (int i = 0; i < buckets.Count; i++)
                for (int n = 0; n < buckets[i].SegmentCount; n++) yield return buckets[i].GetSegment(n);
        }
    }

    /// <summary>
    /// Reads all layers. Returns the number of segments of each difficulty, with -1 behind the last one where there is room.
    /// </summary>
    public int[] Load()
    {
        var counts = new int[MostBuckets];
        if (type == SegmentType.Start) return counts;
        int difficulty = 0;
        try
        {
            string[] lines = text.Split('\n');
            int? next = null;
            do
            {
                if (difficulty == MostBuckets)
                {
                    ReportTooMany(difficulty);
                    break;
                }
                var bucket = new DifficultyBucket(type, difficulty);
                buckets.Add(bucket);
                next = bucket.Load(lines, next);
                counts[difficulty++] = bucket.SegmentCount;
            }
            while (next is not null);
            if (difficulty < MostBuckets) counts[difficulty] = -1;
            Segment.ClearRows();
        }
        catch (Exception e)
        {
            throw new InvalidDataException($"===>LoadLevel.Load==>{type}==>difficultyLevel:{difficulty}==>{e.Message}", e);
        }
        return counts;
    }

    /// <summary>The bucket of a difficulty; the last one when the file has fewer.</summary>
    public DifficultyBucket? GetBucket(int difficulty) => buckets[Math.Min(difficulty, buckets.Count - 1)];

    public void ResetChoices()
    {
        for (int i = 0; i < buckets.Count; i++) buckets[i]!.ResetChoices();
    }

    void ReportTooMany(int difficulty) => Log.Message(
        $"LVLD: ERROR: Encountered difficulty level {difficulty} ({SegmentKey.LetterOf(difficulty)}) segments in {type}'s SegmentBucket TextFile, "
        + "which is above the maximum difficulty level specified in LevelDesigner "
        + $"of {LevelDesigner.MaxDifficulty} ({LevelDesigner.MaxDifficultyAsChar})");
}
