namespace Fivelane.Game;

public delegate void AssetLoadedCallback(string path, EngineObject? asset);

/// <summary>0 to 1, each value once.</summary>
public delegate void AssetLoadProgressCallback(float progress);

/// <summary>
/// Takes assets out of downloaded bundles, which are known by their path below the folder of resources. An open bundle stays open, and with
/// it the one that its neighbours share, until somebody lets go of it.
/// </summary>
public static class BundleLoader
{
    static readonly Dictionary<string, Bundle> bundles = [];

    public static bool Exists(string path) => File.Exists(FileOf(path));

    /// <summary>What the bundle is about; null without one.</summary>
    public static SceneObject? Load(string path) => Load<SceneObject>(path);
    public static T? Load<T>(string path) where T : EngineObject => Open(path)?.Main<T>();

    /// <summary>The same while frames go on. Where there is nothing, this is told at once.</summary>
    public static void LoadAsync<T>(string path, AssetLoadedCallback? finished, AssetLoadProgressCallback? process, int key) where T : EngineObject
    {
        if (Open(path) is { } bundle) MyCoroutine.CoroutineManager.CreateCoroutine(MyCoroutine.CoroutineType.AssetBundle, key, Load<T>(path, bundle, finished, process));
        else finished?.Invoke(path, null);
    }

    /// <summary>Who waits for it hears nothing more.</summary>
    public static void StopLoad(int key) => MyCoroutine.CoroutineManager.DestroyCoroutine(MyCoroutine.CoroutineType.AssetBundle, key);

    /// <summary>Lets go of every bundle whose path contains the text; what was taken out of them stays.</summary>
    public static void Unload(string path)
    {
        foreach (string open in bundles.Keys.Where(k => k.Contains(path)).ToArray()) bundles.Remove(open);
    }

    static IEnumerator<Wait> Load<T>(string path, Bundle bundle, AssetLoadedCallback? finished, AssetLoadProgressCallback? process) where T : EngineObject
    {
        process?.Invoke(0);
        yield return Wait.NextFrame;
        var asset = bundle.Main<T>();
        process?.Invoke(1);
        finished?.Invoke(path, asset);
    }

    /// <summary>A bundle whose neighbours share one is of no use without it.</summary>
    static Bundle? Open(string path)
    {
        if (bundles.TryGetValue(path, out var known)) return known;
        string common = TemplatePathTable.CommonBundleName(path);
        if (common.Length > 0 && common != path && Exists(common) && !bundles.ContainsKey(common))
        {
            if (Bundle.Open(FileOf(common)) is not { } shared) return null;
            bundles[common] = shared;
            Assets.AddProvider(shared);
        }
        return Exists(path) && Bundle.Open(FileOf(path)) is { } bundle ? bundles[path] = bundle : null;
    }

    static string FileOf(string path) => RepositoryPaths.LocalResourcesPath + path + Bundle.Ending;
}
