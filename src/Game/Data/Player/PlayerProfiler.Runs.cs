namespace Fivelane.Game;

// How long runs last, how far they go and where they end.
public static partial class PlayerProfiler
{
    const int Recent = 10;

    static readonly IntDict
        survived = new("TypeSurvived", "BucketType Survived List", autoSorted: true),
        died = new("TypeDied", "BucketType Died List", autoSorted: true);
    static readonly IntList
        playTimes = new("PlayTimes", "Play Times List", maximumSize: Recent),
        segmentCounts = new("Segments", "Segment Counts List", maximumSize: Recent);
    static readonly RunningValue
        allPlayTimes = new("PlayTime", "Playtime Running Value"),
        allSegmentCounts = new("Sgements", "Sgement Counts Running Value");
    static readonly PersistantInt lastDeathType = new("LastDeath", "Last Death");
    static readonly PersistantDate lastDeathTime = new("LastDeathTime", "Last Death");
    static readonly PersistantSecuredInt greatestRow = new("GRN", initial: 0);

    /// <summary>On the running clock: the calendar may jump.</summary>
    static double runStart;

    public static void OnGameplayStart()
    {
        runStart = Time.Real;
        games.Increment();
        Log.Message($"Player Profiler: Debug: Appending Game Number to {GetGameNumber()} (Games played: {GetGamesPlayed()})");
    }

    /// <summary>All there is to note is noted at the death.</summary>
    public static void OnGameplayEnd() { }

    /// <param name="type">kind of the segment that the ball died in</param>
    /// <param name="segments">how many it had come to</param>
    public static void OnDeath(SegmentType type, int segments, int row)
    {
        lastDeathTime.SetToNow();
        died.Increment((int)type);
        lastDeathType.Set((int)type);

        int seconds = (int)(Time.Real - runStart);
        playTimes.Add(seconds);
        allPlayTimes.AddSample(seconds);

        segmentCounts.Add(segments);
        allSegmentCounts.AddSample(segments);

        if (greatestRow.Get() < row) greatestRow.Set(row);
    }

    /// <summary>The ball left a segment behind.</summary>
    public static void AddNewSurvived(SegmentType type) => survived.Increment((int)type);

    public static int GetTimesDied(SegmentType type) => died.Get((int)type);
    public static int GetTimesSurvived(SegmentType type) => survived.Get((int)type);
    public static int GetTimesTried(SegmentType type) => GetTimesSurvived(type) + GetTimesDied(type);
    public static bool HaveSurvived(SegmentType type) => survived.ContainsKey((int)type);
    public static bool HaveNotSurvived(SegmentType type) => !HaveSurvived(type);

    /// <summary>True once for each death: the answer forgets it.</summary>
    public static bool LastDeathWas(SegmentType type)
    {
        if (lastDeathType.Get() != (int)type) return false;
        lastDeathType.Reset();
        return true;
    }

    /// <inheritdoc cref="LastDeathWas"/>
    public static bool LastDeathWasNot(SegmentType type) => !LastDeathWas(type);

    /// <summary>Tries for each death; -1 where nobody died yet, and always for the ordinary segments between start and end.</summary>
    public static float GetRatio(SegmentType type) =>
        type == SegmentType.Level || GetTimesDied(type) == 0 ? -1 : MathUtils.Ratio(GetTimesTried(type), GetTimesDied(type));

    public static string GetDeathsString() => died.ToString();
    public static string GetSurvivedsString() => survived.ToString();

    /// <summary>Seconds a run lasts.</summary>
    public static float GetAveragePlaytime() => allPlayTimes.GetAverage();
    public static float GetRecentAveragePlaytime() => playTimes.Average();
    public static float GetAverageSgementCount() => allSegmentCounts.GetAverage();
    public static float GetRecentAverageSgementCount() => segmentCounts.Average();

    /// <summary>-1 before the first death.</summary>
    public static int GetLastSegmentCount() => segmentCounts.GetLast();
    public static int GetRowsHighscore() => greatestRow.Get();
}
