namespace Fivelane.Engine;

/// <summary>A template as it lies in the package: a tree text and, beside it, the meshes it refers to by number.</summary>
public static class TemplateFile
{
    public const string Ending = ".tree", MeshEnding = ".meshes";

    internal static EngineObject? Read(PackageFile file)
    {
        List<Mesh> meshes = file.Beside(MeshEnding) is { } bytes ? [.. MeshFile.Read(bytes, file.Name)] : [];
        return Read(file.Text, Assets.Load, meshes, (line, fault) => EngineLog.Error($"{file.Path}{Ending}({line}): {fault}"));
    }

    /// <param name="load">Answers the paths of other assets.</param>
    /// <param name="report">Hears of every line that could not be read; the rest is read all the same.</param>
    public static SceneObject? Read(string text, Func<string, Type, EngineObject?> load, List<Mesh> meshes, Action<int, string> report) =>
        new TemplateReader(text, load, meshes, report).Read();

    public static (string Text, IReadOnlyList<Mesh> Meshes) Write(SceneObject template)
    {
        var writer = new TemplateWriter(template, Assets.Load);
        return (writer.Write(), writer.Meshes);
    }
}
