namespace Fivelane.Content;

/// <summary>
/// Takes over trees that are written by hand, such as the layouts of screens. Their path below content/screens is the one the game
/// loads them by.
/// </summary>
public sealed class ScreensStep : IBuildStep
{
    const string Folder = "content/screens/";

    // Every component's fields may stand in a tree.
    public string[] Code => ["content/Build/Screens/*.cs", "src/**/*.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        foreach (var tree in sources.Find(Folder + "**/*" + TemplateFile.Ending))
            yield return new Job(tree.Path, tree, output =>
            {
                TemplateFile.Read(tree.Text, Refer.To, [], (line, fault) => output.Report(tree.Fault(line, fault)));
                output.Write(tree.Path[Folder.Length..], tree.Bytes);
            });
    }
}
