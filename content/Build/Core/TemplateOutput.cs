namespace Fivelane.Content;

public static class TemplateOutput
{
    /// <summary>Writes a template and, beside it, those of its meshes that have no path of their own.</summary>
    public static void Write(this Output output, string path, SceneObject template)
    {
        var (text, meshes) = TemplateFile.Write(template);
        output.Write(path + TemplateFile.Ending, text);
        if (meshes.Count > 0) output.Write(path + TemplateFile.MeshEnding, MeshFile.Write(meshes));
    }
}
