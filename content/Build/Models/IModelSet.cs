namespace Fivelane.Content;

/// <summary>Models that belong together and are baked as one job. Every class with this interface takes part by itself.</summary>
public interface IModelSet
{
    IEnumerable<Model> Models { get; }
}

/// <summary>A model by its package path; the builder makes an inert template with the ordinary operations of scene objects.</summary>
public sealed record Model(string Path, Func<SceneObject> Build);
