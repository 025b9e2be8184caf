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

    /// <summary>Loads what the bundle is about while frames go on. Where there is nothing, this is told at once.</summary>
    public static void LoadAsync<T>(string path, AssetLoadedCallback? finished, AssetLoadProgressCallback? process, int key) where T : EngineObject
    {
        if (bundles.ContainsKey(path) || Exists(path))
            MyCoroutine.CoroutineManager.CreateCoroutine(MyCoroutine.CoroutineType.AssetBundle, key, Load<T>(path, finished, process));
        else finished?.Invoke(path, null);
    }

    /// <summary>Who waits for it hears nothing more.</summary>
    public static void StopLoad(int key) => MyCoroutine.CoroutineManager.DestroyCoroutine(MyCoroutine.CoroutineType.AssetBundle, key);

    /// <summary>Lets go of every bundle whose path contains the text; what was taken out of them stays.</summary>
    public static void Unload(string path)
    {
        foreach (var (open, bundle) in bundles.Where(b => b.Key.Contains(path)).ToArray())
        {
            bundles.Remove(open);
            Assets.RemoveProvider(bundle);
        }
    }

    /// <summary>A frame for each of the shared bundle, the bundle and what is in it, and as many as the files need.</summary>
    static IEnumerator<Wait> Load<T>(string path, AssetLoadedCallback? finished, AssetLoadProgressCallback? process) where T : EngineObject
    {
        process?.Invoke(0);
        string[] needed = [.. Needed(path)];
        for (int i = 0; i < needed.Length; i++)
        {
            var opening = Bundle.OpenInBackground(FileOf(needed[i]));
            yield return Wait.Until(() => opening.IsDone);
            if (opening.Asset is not { } bundle) break;
            Keep(needed[i], path, bundle);
            process?.Invoke((i + 1f) / (needed.Length + 1));
        }
        yield return Wait.NextFrame;
        var asset = bundles.GetValueOrDefault(path)?.Main<T>();
        process?.Invoke(1);
        finished?.Invoke(path, asset);
    }

    /// <summary>A bundle whose neighbours share one is of no use without it.</summary>
    static Bundle? Open(string path)
    {
        foreach (string needed in Needed(path))
        {
            if (Bundle.Open(FileOf(needed)) is not { } bundle) return null;
            Keep(needed, path, bundle);
        }
        return bundles.GetValueOrDefault(path);
    }

    /// <summary>What has to be opened for a bundle, the shared one first.</summary>
    static IEnumerable<string> Needed(string path)
    {
        if (bundles.ContainsKey(path)) yield break;
        string common = CommonBundleName(path);
        if (common.Length > 0 && common != path && !bundles.ContainsKey(common)) yield return common;
        if (Exists(path)) yield return path;
    }

    /// <summary>Others refer to what is in a shared bundle.</summary>
    static void Keep(string path, string wanted, Bundle bundle)
    {
        if (!bundles.TryAdd(path, bundle) || path == wanted) return;
        Assets.AddProvider(bundle);
    }

    /// <summary>The bundle that this one shares with its neighbours; empty where there is none.</summary>
    public static string CommonBundleName(string path) =>
        TemplatePathTable.CommonBundleName(path) is { Length: > 0 } common && Exists(common) ? common : "";

    static string FileOf(string path) => RepositoryPaths.LocalResourcesPath + path + Bundle.Ending;
}
