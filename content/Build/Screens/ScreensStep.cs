namespace Fivelane.Content;

/// <summary>
/// Makes the trees of the screens from their layouts and checks that each has what the game's code looks for in it. Their path below
/// content/screens is the one the game loads them by.
/// </summary>
public sealed class ScreensStep : IBuildStep
{
    const string Folder = "content/screens/";

    // Every component's fields may stand in a tree, and every view asks for parts of one.
    public string[] Code => ["content/Build/Screens/*.cs", "src/**/*.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        var needs = Layout.Needs(sources);
        foreach (var file in sources.Find(Folder + "**/*" + TemplateFile.Ending))
            yield return new Job(file.Path, [file, .. needs], output =>
            {
                var lines = new Layout(sources).Read(file);
                string text = string.Join('\n', lines) + "\n";
                var tree = TemplateFile.Read(text, Refer.To, [], (line, fault) => output.Report(lines[line - 1].Fault(fault)));
                if (tree is not null) new ViewCheck(sources, output.Report).Check(file.Path[Folder.Length..^TemplateFile.Ending.Length], tree);
                output.Write(file.Path[Folder.Length..], text);
            });
    }
}
