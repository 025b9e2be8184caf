/*
 * Turns the lists of looks and props into models, in one job. Looks are read first, into a table
 * by name; then each prop line is parsed, given its output path from the catalogue by its kind,
 * and yielded as a model. Models is lazy: a line is parsed when the loop reaches it, and its
 * pieces are drawn when Build is called.
 */
namespace Fivelane.Content;

/// <summary>Bakes the props that play clips: hundreds of lines that share a few generators.</summary>
public sealed class PropsStep : IBuildStep
{
    public const string Looks = "content/props/looks.txt", Props = "content/props/props.txt";

    public string[] Code => ["content/Build/Models/**/*.cs", "content/Build/Look/SpriteCell.cs", "content/Build/Pools/Catalogue.cs", "src/**/*.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        var looks = sources.File(Looks);
        var props = sources.File(Props);
        var catalogue = sources.File(Catalogue.File);
        yield return new Job("props", [looks, props, catalogue], output =>
        {
            foreach (var model in Models(looks, props, catalogue)) output.Write(model.Path, model.Build());
        });
    }

    /// <summary>All of them. A mistake in a line is thrown when its model is built.</summary>
    public static IEnumerable<Model> Models(SourceFile looks, SourceFile props, SourceFile catalogue)
    {
        // Each kind may stand in the catalogue once; a second entry would make ToDictionary throw.
        var paths = Catalogue.Read(catalogue).ToDictionary(r => r.Kind, r => $"{r.Folder}/{r.Path}");
        var known = ReadLooks(looks);
        Look Find(string name) => known.TryGetValue(name, out var look) ? look : throw new FormatException($"Nothing looks like \"{name}\"");
        foreach (var (number, text) in Catalogue.Lines(props))
        {
            var line = At(props, number, () => PropLine.Parse(text));
            if (!paths.TryGetValue(line.Kind, out string? path)) throw props.Fault(number, $"{line.Kind} has no line in {Catalogue.File}");
            yield return new(path, () => At(props, number, () => new PropModel(path, line, Find).Build()));
        }
    }

    static Dictionary<string, Look> ReadLooks(SourceFile source)
    {
        var looks = new Dictionary<string, Look>();
        foreach (var (number, text) in Catalogue.Lines(source))
        {
            // A missing colon and a colon with nothing behind it both end in an empty list, and so
            // in the same fault.
            int cut = text.IndexOf(':');
            string[] words = cut < 0 ? [] : text[(cut + 1)..].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) throw source.Fault(number, "A look has a name, a colon and the generator that draws it");
            // "length=3" gives the key length with the value 3. A bare word such as "friendly" has
            // one part, so it becomes both key and value.
            var options = words.Skip(1).Select(w => w.Split('=', 2)).ToDictionary(w => w[0], w => w[^1]);
            if (!looks.TryAdd(text[..cut], new(text[..cut], words[0], options))) throw source.Fault(number, $"\"{text[..cut]}\" is there already");
        }
        return looks;
    }

    /// <summary>
    /// Adds file and line to a FormatException, so parsers and shapes can throw one without knowing
    /// where their text came from. Other exceptions pass unchanged.
    /// </summary>
    static T At<T>(SourceFile source, int line, Func<T> read)
    {
        try { return read(); }
        catch (FormatException e) { throw source.Fault(line, e.Message); }
    }
}
