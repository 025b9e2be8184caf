namespace Fivelane.Game;

public delegate void AssetLoadedCallback(string path, EngineObject? asset);
public delegate void AssetLoadProgressCallback(float progress);

/// <summary>Takes assets out of downloaded bundles. None can be downloaded yet, so every look finds nothing.</summary>
public static partial class BundleLoader
{
    public static bool Exists(string path) => false;

    /// <summary>The main asset of a bundle.</summary>
    public static SceneObject? Load(string path) => null;

    public static void LoadAsync<T>(string path, AssetLoadedCallback? finished, AssetLoadProgressCallback? process, int key) where T : EngineObject =>
        finished?.Invoke(path, null);

    public static void StopLoad(int key) { }

    public static void Unload(string path) { }
}
