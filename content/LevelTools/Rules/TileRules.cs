namespace Fivelane.Levels;

/// <summary>The rules of all tile codes that a level may use.</summary>
public static class TileRules
{
    static readonly Dictionary<int, TileRule> table = Load();

    public static IEnumerable<TileRule> All => table.Values;

    /// <summary>The rule of a code; null for one that no level may use.</summary>
    public static TileRule? Find(int code) => table.GetValueOrDefault(code);

    public static TileRule Of(int code) => Find(code) ?? throw new InvalidDataException($"Tile code {code} has no rule in tiles.txt");

    /// <summary>The tiles of a level that something is true for, in the order of play.</summary>
    public static IEnumerable<(int Row, int Lane)> Places(LevelText level, Func<TileRule, bool> wanted)
    {
        for (int row = 0; row < level.Rows.Count; row++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (level.Rows[row][lane] is not 0 and var code && Find(code) is { } rule && wanted(rule)) yield return (row, lane);
    }

    static Dictionary<int, TileRule> Load()
    {
        var rules = new Dictionary<int, TileRule>();
        foreach (string line in DataLines.Read("tiles.txt"))
        {
            string[] halves = line.Split(" : ");
            foreach (string id in halves[1].Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var rule = new TileRule { Id = int.Parse(id) };
                foreach (string word in halves[0].Split(' ')) rule.Set(word);
                rules[rule.Id] = rule;
            }
        }
        return rules;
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
}
