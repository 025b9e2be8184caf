namespace Fivelane.Engine;

/// <summary>Answers some paths with assets made by code.</summary>
public interface IAssetProvider
{
    /// <summary>An asset of the type, the same one as long as anybody holds it, or null when this provider has none at the path.</summary>
    EngineObject? Load(string path, Type type);
}
