namespace Fivelane.Levels;

/// <summary>A world as its level must fit it: length, speed, beat and themes from the game, and the models it can show.</summary>
public sealed class LevelWorld
{
    /// <summary>Music and ball start together with the ball at row 2, so beats fall on this row and every Beat rows after it.</summary>
    public const int FirstBeatRow = 2;

    /// <summary>Rows that are built ahead of the ball.</summary>
    const int BuiltAhead = 25;

    /// <summary>All worlds, by world index.</summary>
    public static readonly LevelWorld[] All = Load();

    readonly WorldData data;

    LevelWorld(int number, int poolPieces, int largestPool, HashSet<int> codes)
    {
        (Number, PoolPieces, LargestPool, Codes) = (number, poolPieces, largestPool, codes);
        data = LevelDesigner.GetWorldData(number);
        Themes = LevelDesigner.GetThemeChanges(number);
    }

    public int Number { get; }
    public int Rows => data.Length;
    public int Beat => (int)data.BeatLength;
    public IReadOnlyList<ThemeChange> Themes { get; }

    /// <summary>Pieces that the pools of the world's own models hold together, and the most of one model.</summary>
    public int PoolPieces { get; }
    public int LargestPool { get; }

    /// <summary>Codes that have a model under every theme of the world.</summary>
    public IReadOnlySet<int> Codes { get; }

    public static LevelWorld Of(int number) => All[number - 1];

    /// <summary>Rows a second at a row of the path.</summary>
    public float Speed(float row)
    {
        // Where the speed stops growing before the end, it does so when the path ahead of the ball reaches that row.
        int growing = data.AccelerationRows < Rows ? data.AccelerationRows - BuiltAhead : data.AccelerationRows;
        return data.VelocityRange.Lerp(Math.Min(row, growing) / data.AccelerationRows);
    }

    /// <summary>What the theme of pieces built from a row on brings along.</summary>
    public ThemeFeatures FeaturesAt(int row) => Themes.Where(t => t.row <= row).DefaultIfEmpty(Themes[0]).Last().features;

    static LevelWorld[] Load()
    {
        int[] common = [];
        var worlds = new List<LevelWorld>();
        foreach (string line in DataLines.Read("models.txt"))
        {
            string[] fields = line.Split('|', StringSplitOptions.TrimEntries);
            if (fields[0] == "every")
            {
                common = [.. Expand(fields[1])];
                continue;
            }
            int[] pools = [.. fields[1].Split(' ').Select(int.Parse)];
            worlds.Add(new LevelWorld(int.Parse(fields[0]), pools[1], pools[2], [.. common, .. Expand(fields[2])]));
        }
        return [.. worlds];
    }

    /// <summary>"9-12 21" as single numbers.</summary>
    static IEnumerable<int> Expand(string ranges) => ranges.Split(' ', StringSplitOptions.RemoveEmptyEntries).SelectMany(range =>
    {
        int[] ends = [.. range.Split('-').Select(int.Parse)];
        return Enumerable.Range(ends[0], ends[^1] - ends[0] + 1);
    });
}
