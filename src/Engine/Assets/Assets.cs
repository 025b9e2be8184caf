namespace Fivelane.Engine;

/// <summary>A text or a run of bytes from the package.</summary>
public sealed class DataAsset(string name, byte[] bytes) : EngineObject
{
    public override string Name { get; set; } = name;
    public byte[] Bytes { get; } = bytes;
    public string Text => System.Text.Encoding.UTF8.GetString(Bytes);
}

/// <summary>Answers some paths with assets made by code.</summary>
public interface IAssetProvider
{
    /// <summary>An asset of the type, or null when this provider has none at the path.</summary>
    EngineObject? Load(string path, Type type);
}

/// <summary>
/// Loads what the game is made of by path, without ending; letter case does not matter. A path answers the same object as long
/// as anybody holds it. Types: <see cref="SceneObject"/> (a template to copy), <see cref="Texture"/>, <see cref="AudioClip"/>,
/// <see cref="Material"/>, <see cref="Mesh"/>, <see cref="DataAsset"/>.
/// </summary>
public static class Assets
{
    static readonly List<IAssetProvider> providers = [];

    /// <summary>Asked before everything that was there.</summary>
    public static void AddProvider(IAssetProvider provider) => providers.Insert(0, provider);

    /// <summary>The asset, or null when there is none of that type at the path.</summary>
    public static T? Load<T>(string path) where T : EngineObject
    {
        foreach (var p in providers)
            if (p.Load(path, typeof(T)) is T found) return found;
        return null;
    }
}
