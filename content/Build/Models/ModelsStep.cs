namespace Fivelane.Content;

/// <summary>Bakes all models into templates.</summary>
public sealed class ModelsStep : IBuildStep
{
    public string[] Code => ["content/Build/Models/**/*.cs", "src/Engine/Assets/Templates/*.cs", "src/Engine/Assets/MeshFile.cs"];

    public IEnumerable<Job> Plan(Sources sources) =>
        typeof(IModelSet).Assembly.GetTypes()
            .Where(t => t.IsAssignableTo(typeof(IModelSet)) && !t.IsAbstract)
            .Select(t => new Job("models " + t.Name, [], output =>
            {
                foreach (var model in ((IModelSet)Activator.CreateInstance(t)!).Models) output.Write(model.Path, model.Build());
            }));
}
