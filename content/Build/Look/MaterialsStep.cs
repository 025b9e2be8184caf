namespace Fivelane.Content;

/// <summary>Takes over the materials, once they can be read.</summary>
public sealed class MaterialsStep : IBuildStep
{
    public string[] Code =>
        ["content/Build/Look/MaterialsStep.cs", "src/Engine/Assets/MaterialFile.cs", "src/Engine/Graphics/Surfaces/SurfaceShader.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        foreach (var file in sources.Find("content/materials/*.material"))
            yield return new Job(file.Path, file, output =>
            {
                var material = MaterialFile.Read(file.Text, file.Name, Refer.Texture, (line, fault) => output.Report(file.Fault(line, fault)));
                if (!SurfaceShader.Exists(material.Shader)) output.Report(file.Fault(1, $"There is no shader \"{material.Shader}\""));
                output.Write($"Materials/{file.Name}.material", file.Bytes);
            });
    }
}
