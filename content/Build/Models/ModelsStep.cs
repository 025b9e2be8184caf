namespace Fivelane.Content;

/// <summary>Bakes all models into templates.</summary>
public sealed class ModelsStep : IBuildStep
{
    // A template leaves out what its components have from the start.
    public string[] Code => ["content/Build/Models/**/*.cs", "content/Build/Look/Skins/*.cs", "src/**/*.cs"];

    public IEnumerable<Job> Plan(Sources sources) =>
        Sets().Select(set => new Job("models " + set.GetType().Name, [], output =>
        {
            foreach (var model in set.Models) output.Write(model.Path, model.Build());
        }));

    internal static IEnumerable<IModelSet> Sets() =>
        typeof(IModelSet).Assembly.GetTypes().Where(t => t.IsAssignableTo(typeof(IModelSet))
            && !t.IsAbstract).Select(t => (IModelSet)Activator.CreateInstance(t)!);
}
