namespace Fivelane.Content;

/// <summary>
/// Stands in for assets that the game will load by path: templates may use them, but there is nothing in them yet.
/// </summary>
public static class Refer
{
    public static Material Material(string path) => Named(new Material("", Last(path)), path);
    public static Texture Texture(string path) => Named(new Texture(1, 1, name: Last(path)), path);
    public static AudioClip Sound(string path) => Named(new AudioClip(Last(path), 0), path);
    public static SceneObject Template(string path) => Named(SceneObject.Template(Last(path)), path);

    /// <summary>A stand-in for an asset of any type, or null when there can be none.</summary>
    internal static EngineObject? To(string path, Type type) =>
        type == typeof(Material) ? Material(path)
        : type == typeof(Texture) ? Texture(path)
        : type == typeof(AudioClip) ? Sound(path)
        : type == typeof(SceneObject) ? Template(path)
        : type == typeof(DataAsset) ? Named(new DataAsset(Last(path), []), path)
        : null;

    static T Named<T>(T asset, string path) where T : EngineObject
    {
        Assets.SetPath(asset, path);
        return asset;
    }

    static string Last(string path) => path[(path.LastIndexOf('/') + 1)..];
}
