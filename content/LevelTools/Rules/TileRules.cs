namespace Fivelane.Levels;

/// <summary>The rules of all tile codes that a level may use.</summary>
public static class TileRules
{
    static readonly Dictionary<int, int> sight = ReadSight();
    static readonly Dictionary<int, TileRule> rules = FindOut();

    public static IEnumerable<TileRule> All => rules.Values;

    /// <summary>The rule of a code; null for one that no level may use.</summary>
    public static TileRule? Find(int code) => rules.GetValueOrDefault(code);

    public static TileRule Of(int code) => Find(code) ?? throw new InvalidDataException($"Tile code {code} is not for levels");

    /// <summary>The tiles of a level that something is true for, in the order of play.</summary>
    public static IEnumerable<(int Row, int Lane)> Places(LevelText level, Func<TileRule, bool> wanted)
    {
        for (int row = 0; row < level.Rows.Count; row++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (level.Rows[row][lane] is not 0 and var code && Find(code) is { } rule && wanted(rule)) yield return (row, lane);
    }

    /// <summary>For each theme of a world what stands on the tile of each code, built ahead of the ball or around it.</summary>
    internal static Dictionary<int, GeoType>[] FindModels(LevelWorld world, int ballRow)
    {
        var samples = new LevelText();
        samples.AddSegment(rules.Keys.Select(code => new[] { 0, 0, code, 0, 0 }));
        var models = new List<Dictionary<int, GeoType>>();
        foreach (var theme in world.Themes)
            GameTiles.Lay(samples, world, (_, tiles) => models.Add(tiles.OfType<Tile>().ToDictionary(tile => (int)tile.TypeVal,
                tile => tile.HasAddition ? tile.AdditionPrefabID.GeoType : GeoType.Null)), theme.row, ballRow);
        return [.. models];
    }

    static Dictionary<int, int> ReadSight() =>
        DataLines.Read("sight.txt").Select(line => line.Split(" : ")).SelectMany(l => DataLines.Expand(l[1]).Select(code => (code, int.Parse(l[0])))).ToDictionary();

    /// <summary>Lays each tile alone in the middle of plain floor and looks what it and its neighbours do.</summary>
    static Dictionary<int, TileRule> FindOut()
    {
        const int Rows = 17, Middle = 8;
        var samples = new LevelText();
        foreach (int code in sight.Keys)
        {
            int[][] rows = [.. Enumerable.Range(0, Rows).Select(_ => new[] { 1, 1, 1, 1, 1 })];
            rows[Middle][2] = code;
            samples.AddSegment(rows);
        }
        var found = new Dictionary<int, TileRule>();
        GameTiles.Lay(samples, LevelWorld.Of(1), (_, tiles) =>
        {
            var rule = TileRule.Of(tiles[Middle, 2]!);
            rule.Clear = sight[rule.Id];
            rule.Beside = [.. from tile in tiles.Cast<Tile>() where (tile.RowIndex, tile.TileIndex) != (Middle, 2)
                let kill = TileRule.Of(tile).Kill where kill != Kill.None select (kill, tile.RowIndex - Middle, tile.TileIndex - 2)];
            found.Add(rule.Id, rule);
        });
        return found;
    }
}

/// <summary>Lines of the tables that are built into this program; "#" begins a remark.</summary>
static class DataLines
{
    public static IEnumerable<string> Read(string name)
    {
        using var reader = new StreamReader(typeof(DataLines).Assembly.GetManifestResourceStream(name)!);
        while (reader.ReadLine() is { } line)
            if (line.Length > 0 && line[0] != '#') yield return line;
    }

    /// <summary>"9-12 21" as single numbers.</summary>
    public static IEnumerable<int> Expand(string ranges) => ranges.Split(' ', StringSplitOptions.RemoveEmptyEntries).SelectMany(range =>
    {
        int[] ends = [.. range.Split('-').Select(int.Parse)];
        return Enumerable.Range(ends[0], ends[^1] - ends[0] + 1);
    });
}
