namespace Fivelane.Content;

/// <summary>Packs the list of models and the plans of the pools, by the numbers that the game reads them with.</summary>
public sealed class PoolsStep : IBuildStep
{
    public const string Plans = "content/pools/plans.txt";
    const int Worlds = WorldNumbers.Last;

    public string[] Code => ["content/Build/Pools/*.cs", "src/Game/Core/Kinds/GeoType.cs", "src/Game/Core/Kinds/PrefabType.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        var catalogue = sources.File(Catalogue.File);
        var plans = sources.File(Plans);
        yield return new Job("pools", [catalogue, plans], output => WritePlans(plans, WriteCatalogue(catalogue, output), output));
    }

    /// <summary>Answers the category of each kind that has a model.</summary>
    static Dictionary<GeoType, PrefabType> WriteCatalogue(SourceFile source, Output output)
    {
        var rows = Catalogue.Read(source);
        WriteList("PrefabInfo/prefabNameToPath.txt", Catalogue.BaseFolder);
        WriteList("PrefabInfo/prefabNameToPathNew.txt", Catalogue.PackFolder);
        return rows.ToDictionary(r => r.Kind, r => r.Category);

        void WriteList(string list, string folder) =>
            output.Write(list, string.Join('\n', rows.Where(r => r.Folder == folder).Select(r => $"{(int)r.Kind},{r.Path}")));
    }

    static void WritePlans(SourceFile source, Dictionary<GeoType, PrefabType> categories, Output output)
    {
        var plans = new Dictionary<int, Dictionary<GeoType, int>>();
        int[] worlds = [];
        foreach (var (number, line) in Catalogue.Lines(source))
        {
            if (Catalogue.Heading(line) is { } heading)
            {
                worlds = heading == "every world" ? [0] : [.. heading.Split(' ').Skip(1).Select(int.Parse)];
                foreach (int world in worlds)
                    if (!plans.TryAdd(world, [])) throw source.Fault(number, $"World {world} has a plan already");
                continue;
            }
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (int i = 0; i + 1 < words.Length; i += 2)
            {
                var kind = Catalogue.Parse<GeoType>(source, number, words[i]);
                if (!categories.ContainsKey(kind)) throw source.Fault(number, $"{kind} has no line in {Catalogue.File}");
                if (!int.TryParse(words[i + 1], out int count) || count < 1)
                    throw source.Fault(number, $"How many are \"{words[i + 1]}\" pieces of {kind}?");
                foreach (int world in worlds)
                    if (world != 0 && plans[0].ContainsKey(kind) || !plans[world].TryAdd(kind, count))
                        throw source.Fault(number, $"World {world} has {kind} already");
            }
        }
        for (int world = 0; world <= Worlds; world++)
        {
            if (!plans.TryGetValue(world, out var plan)) throw source.Fault(1, $"World {world} has no plan");
            output.Write($"BufferInfo/geoBuffer{world}.txt", string.Join('\n', plan.Select(p => $"{(int)p.Key},{(int)categories[p.Key]},{p.Value}")));
        }
    }
}
