using Fivelane.Music;

namespace Fivelane.Content;

/// <summary>Packs the music texts as they are, once every world's piece can be played from them.</summary>
public sealed class MusicStep : IBuildStep
{
    const string Folder = "content/music/";

    public string[] Code => ["content/Build/Music/*.cs", "src/Music/*.cs", "src/Game/Play/Music/WorldCourse.cs", "src/Game/Play/Path/Design/*.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        var texts = sources.Find(Folder + "**/*.txt").ToDictionary(static s => s.Path[Folder.Length..^".txt".Length]);
        yield return new Job("music", [.. texts.Values], output => Pack(texts, output));
    }

    static void Pack(Dictionary<string, SourceFile> texts, Output output)
    {
        foreach (var (name, source) in texts) output.Write($"Music/{name}.txt", source.Text);
        string piece = "patches";
        try
        {
            var book = new MusicBook(name => texts.GetValueOrDefault(name)?.Text);
            for (int world = 1; world <= WorldNumbers.Last; world++)
            {
                piece = $"world-{world}";
                book.Check(book.Read(piece), WorldCourse.Of(world));
            }
        }
        catch (ScoreFault fault) { output.Report(texts[fault.File].Fault(fault.Line, fault.What)); }
        catch (FormatException fault) { output.Report(texts[texts.ContainsKey(piece) ? piece : "patches"].Fault(1, $"{piece}: {fault.Message}")); }
    }
}
