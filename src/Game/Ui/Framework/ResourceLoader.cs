namespace Fivelane.Game;

/// <summary>Loads assets of the package by path and keeps them until their path is dropped.</summary>
public static class ResourceLoader
{
    static readonly Dictionary<string, EngineObject?> cache = [];

    /// <summary>The asset, or null when there is none or it is of another type.</summary>
    public static T? Load<T>(string path) where T : EngineObject
    {
        if (!cache.TryGetValue(path, out var asset) || asset == null) cache[path] = asset = Assets.Load<T>(path);
        return asset as T;
    }

    public static void UnloadPaths(params string[] paths)
    {
        foreach (string path in paths) cache.Remove(path);
    }

    public static void UnloadUnused() => Assets.ReleaseUnused();
}
