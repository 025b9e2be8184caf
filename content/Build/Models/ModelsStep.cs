namespace Fivelane.Content;

/// <summary>Bakes all models into templates.</summary>
public sealed class ModelsStep : IBuildStep
{
    public string[] Code => ["content/Build/Models/**/*.cs", "content/Build/Look/Skins/*.cs", "src/Engine/Graphics/Surfaces/MeshBuilder*.cs", "src/Engine/Assets/Templates/*.cs", "src/Engine/Assets/MeshFile.cs"];

    public IEnumerable<Job> Plan(Sources sources) =>
        Sets().Select(set => new Job("models " + set.GetType().Name, [], output =>
        {
            foreach (var model in set.Models) output.Write(model.Path, model.Build());
        }));

    internal static IEnumerable<IModelSet> Sets() =>
        typeof(IModelSet).Assembly.GetTypes().Where(t => t.IsAssignableTo(typeof(IModelSet)) && !t.IsAbstract).Select(t => (IModelSet)Activator.CreateInstance(t)!);
}
