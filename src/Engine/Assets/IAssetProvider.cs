namespace Fivelane.Engine;

/// <summary>Answers some paths with assets made by code.</summary>
public interface IAssetProvider
{
    /// <summary>An asset of the type, the same one as long as anybody holds it, or null when this provider has none at the path.</summary>
    EngineObject? Load(string path, Type type);
}

/// <summary>Assets that are built by code when first asked for, and kept.</summary>
public sealed class BuiltAssets : IAssetProvider
{
    readonly Dictionary<string, Func<EngineObject>> builders = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, EngineObject> made = new(StringComparer.OrdinalIgnoreCase);

    public void Add(string path, Func<EngineObject> build) => builders[path] = build;

    public EngineObject? Load(string path, Type type)
    {
        if (!builders.TryGetValue(path, out var build)) return null;
        if (!made.TryGetValue(path, out var asset) || asset == null) made[path] = asset = build();
        return asset;
    }
}
