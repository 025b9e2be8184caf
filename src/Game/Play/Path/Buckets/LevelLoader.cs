namespace Fivelane.Game;

/// <summary>Reads the segment files of the world being played and keeps them until another world or restart needs others.</summary>
public static partial class LevelLoader
{
    const string BucketFolder = "Buckets/";

    /// <summary>Which world was read or loaded, and how many of its first rows were left out.</summary>
    readonly record struct Extent(int World, int BlankRows);

    static readonly Dictionary<SegmentType, SegmentBucketFile> bucketFiles = [];
    static readonly Extent nothing = new(-1, -1);
    static Extent lastRead = nothing, lastLoaded = nothing;

    /// <summary>Row of the level to start at, from 1, for whoever works on the game; then kind and place of its segments.</summary>
    public static int? DebugStart;
    public static SegmentType? DebugSegmentType;
    public static int? DebugSegmentNum;

    // Extra lines for whoever works on the choice of segments.
    internal static readonly bool debugWeights, debugChoosers, debugEndChoice, debugSegmentChoice;

    /// <summary>
    /// Reads the current world's level and end, unless they are there already. A restart from a checkpoint leaves out the rows
    /// before it; it stays in the same world, so only their number counts.
    /// </summary>
    public static void ReadLevelBuckets(bool checkpointRestart, int blankRows)
    {
        var wanted = new Extent(CurrentWorld.Num, blankRows);
        if (IsKnown(lastRead, wanted, checkpointRestart)) return;
        Reset();
        lastRead = lastLoaded = nothing; // a read that fails must not count as done, nor leave the world before it half replaced
        ReadBucketFile(SegmentType.Level, wanted.World, checkpointRestart ? blankRows : null);
        ReadBucketFile(SegmentType.End, wanted.World, null);
        lastRead = wanted;
    }

    /// <summary>Cuts the files that were read into segments, unless that was done already.</summary>
    public static void LoadLevelBuckets(bool checkpointRestart, int blankRows)
    {
        var wanted = new Extent(CurrentWorld.Num, blankRows);
        if (IsKnown(lastLoaded, wanted, checkpointRestart)) return;
        foreach (var type in (ReadOnlySpan<SegmentType>)[SegmentType.Level, SegmentType.End])
            if (bucketFiles.TryGetValue(type, out var file)) file.Load();
        SegmentGrids.Prepare(bucketFiles.Values.SelectMany(file => file.Segments));
        lastLoaded = wanted;
    }

    /// <summary>Starts the choice of segments over; called at the start of every run.</summary>
    public static void Reset()
    {
        foreach (var file in bucketFiles.Values) file.ResetChoices();
    }

    static bool IsKnown(Extent last, Extent wanted, bool checkpointRestart) =>
        last != nothing && last.BlankRows == wanted.BlankRows && (checkpointRestart || last.World == wanted.World);

    static void ReadBucketFile(SegmentType type, int world, int? blankRows)
    {
        string path = BucketFolder + type + world;
        if (bucketFiles.Remove(type)) ResourceLoader.UnloadUnused();
        var resource = ResourceLoader.Load<DataAsset>(path);
        if (resource == null)
        {
            Log.Message($"LVLD: WARNING: Found NO buckets of type {type}\n  Directory searched: {BucketFolder}\n  First name tried: {path}");
            return;
        }
        string text = resource.Text;
        if (resource.Name.Contains("Level")) text = CryptoUtil.StringDecryptByDES(text, CryptoUtil.SecureKey, CryptoUtil.SecureIV);
        if (blankRows is { } rows && type == SegmentType.Level) text = WithBlankRows(text, rows);
        bucketFiles[type] = new SegmentBucketFile(type, text);
        ResourceLoader.UnloadPaths([path]);
        ResourceLoader.UnloadUnused();
    }

    static string WithBlankRows(string text, int rows)
    {
        var map = new TileMapText(text);
        if (rows >= map.Height) Log.Message($"LVLD: WARNING: asked to leave out {rows} rows of a level of {map.Height}");
        map.Blank(Math.Min(rows, map.Height - 1));
        map.Serialize(out text);
        return text;
    }
}
