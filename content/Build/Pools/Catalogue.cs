namespace Fivelane.Content;

/// <summary>A kind of geometry with the path of its model below a folder of the package.</summary>
public readonly record struct CatalogueRow(GeoType Kind, PrefabType Category, string Folder, string Path);

/// <summary>The list of all kinds of geometry that have a model.</summary>
public static class Catalogue
{
    public const string File = "content/pools/catalogue.txt", BaseFolder = "Base/World", PackFolder = "Pack/World";

    public static List<CatalogueRow> Read(SourceFile source)
    {
        var rows = new List<CatalogueRow>();
        string? folder = null;
        foreach (var (number, line) in Lines(source))
        {
            if (Heading(line) is { } heading)
            {
                folder = heading is BaseFolder or PackFolder ? heading : throw source.Fault(number, $"There is no folder \"{heading}\"");
                continue;
            }
            string[] fields = line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (fields.Length < 3 || folder is null)
                throw source.Fault(number, "A line has a kind, its category and its path, below the heading of a folder");
            var kind = Parse<GeoType>(source, number, fields[0]);
            if (kind == GeoType.Null) throw source.Fault(number, $"{fields[0]} has the number of GeoType.Null: new kinds stand below it");
            if (rows.Exists(r => r.Kind == kind)) throw source.Fault(number, $"{kind} has a line already");
            rows.Add(new(kind, Parse<PrefabType>(source, number, fields[1]), folder, fields[2]));
        }
        return rows;
    }

    internal static IEnumerable<(int Number, string Line)> Lines(SourceFile source) =>
        source.Lines.Select((line, i) => (i + 1, line.Trim())).Where(l => l.Item2.Length > 0 && l.Item2[0] != '#');

    internal static string? Heading(string line) => line.StartsWith('[') && line.EndsWith(']') ? line[1..^1] : null;

    internal static T Parse<T>(SourceFile source, int line, string name) where T : struct, Enum =>
        Enum.TryParse(name, out T value) && Enum.IsDefined(value) ? value : throw source.Fault(line, $"There is no {typeof(T).Name} \"{name}\"");
}
