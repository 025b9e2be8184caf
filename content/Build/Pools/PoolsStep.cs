namespace Fivelane.Content;

/// <summary>Packs the list of models and the plans of the pools, by the numbers that the game reads them with.</summary>
public sealed class PoolsStep : IBuildStep
{
    const string Pack = "Pack/World";
    const int Worlds = 53;

    public string[] Code => ["content/Build/Pools/*.cs", "src/Game/Run/Pools/GeoType.cs", "src/Game/Run/Pools/PrefabType.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        var catalogue = sources.File("content/pools/catalogue.txt");
        var plans = sources.File("content/pools/plans.txt");
        yield return new Job("pools", [catalogue, plans], output => WritePlans(plans, WriteCatalogue(catalogue, output), output));
    }

    /// <summary>Answers the category of each kind that has a model.</summary>
    static Dictionary<GeoType, PrefabType> WriteCatalogue(SourceFile source, Output output)
    {
        var categories = new Dictionary<GeoType, PrefabType>();
        var lists = new Dictionary<string, List<string>> { ["Base/World"] = [], [Pack] = [] };
        List<string>? list = null;
        foreach (var (number, line) in Lines(source))
        {
            if (Heading(line) is { } folder)
            {
                if (!lists.TryGetValue(folder, out list)) throw source.Fault(number, $"There is no folder \"{folder}\"");
                continue;
            }
            string[] fields = line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (fields.Length < 3 || list is null) throw source.Fault(number, "A line has a kind, its category and its path, below the heading of a folder");
            var kind = Parse<GeoType>(source, number, fields[0]);
            if (!categories.TryAdd(kind, Parse<PrefabType>(source, number, fields[1]))) throw source.Fault(number, $"{kind} has a line already");
            list.Add($"{(int)kind},{fields[2]}");
        }
        output.Write("PrefabInfo/prefabNameToPath.txt", string.Join('\n', lists["Base/World"]));
        output.Write("PrefabInfo/prefabNameToPathNew.txt", string.Join('\n', lists[Pack]));
        return categories;
    }

    static void WritePlans(SourceFile source, Dictionary<GeoType, PrefabType> categories, Output output)
    {
        var plans = new Dictionary<int, Dictionary<GeoType, int>>();
        int[] worlds = [];
        foreach (var (number, line) in Lines(source))
        {
            if (Heading(line) is { } heading)
            {
                worlds = heading == "every world" ? [0] : [.. heading.Split(' ').Skip(1).Select(int.Parse)];
                foreach (int world in worlds)
                    if (!plans.TryAdd(world, [])) throw source.Fault(number, $"World {world} has a plan already");
                continue;
            }
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (int i = 0; i + 1 < words.Length; i += 2)
            {
                var kind = Parse<GeoType>(source, number, words[i]);
                if (!categories.ContainsKey(kind)) throw source.Fault(number, $"{kind} has no model");
                if (!int.TryParse(words[i + 1], out int count) || count < 1) throw source.Fault(number, $"How many are \"{words[i + 1]}\" pieces of {kind}?");
                foreach (int world in worlds)
                    if (world != 0 && plans[0].ContainsKey(kind) || !plans[world].TryAdd(kind, count)) throw source.Fault(number, $"World {world} has {kind} already");
            }
        }
        for (int world = 0; world <= Worlds; world++)
        {
            if (!plans.TryGetValue(world, out var plan)) throw source.Fault(1, $"World {world} has no plan");
            output.Write($"BufferInfo/geoBuffer{world}.txt", string.Join('\n', plan.Select(p => $"{(int)p.Key},{(int)categories[p.Key]},{p.Value}")));
        }
    }

    static IEnumerable<(int Number, string Line)> Lines(SourceFile source) =>
        source.Lines.Select((line, i) => (i + 1, line.Trim())).Where(l => l.Item2.Length > 0 && l.Item2[0] != '#');

    static string? Heading(string line) => line.StartsWith('[') && line.EndsWith(']') ? line[1..^1] : null;

    static T Parse<T>(SourceFile source, int line, string name) where T : struct, Enum =>
        Enum.TryParse(name, out T value) && Enum.IsDefined(value) ? value : throw source.Fault(line, $"There is no {typeof(T).Name} \"{name}\"");
}
