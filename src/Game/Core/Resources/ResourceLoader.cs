namespace Fivelane.Game;

/// <summary>Hears of a load that is over; the asset is null when there is none at the path.</summary>
public delegate void ResourceLoadedCallback(string path, EngineObject? asset);

/// <summary>
/// Loads assets of the package by path and keeps them until their path is dropped. A path keeps what it was first loaded as;
/// asked for as another type it answers nothing.
/// </summary>
public static class ResourceLoader
{
    static readonly Dictionary<string, EngineObject?> cache = [];

    /// <summary>The asset, or null when there is none or it is of another type.</summary>
    public static T? Load<T>(string path) where T : EngineObject =>
        IsHeld(path, out var held) ? held as T : (T?)(cache[path] = Assets.Load<T>(path));

    /// <summary>
    /// Loads while frames go on. What is held already is told at once, and <see cref="CancelLoad"/> ends the rest before it is told.
    /// </summary>
    public static void LoadAsync<T>(string path, ResourceLoadedCallback? finished, int key) where T : EngineObject
    {
        if (IsHeld(path, out var held)) finished?.Invoke(path, held as T);
        else MyCoroutine.CoroutineManager.CreateCoroutine(MyCoroutine.CoroutineType.Resources, key, LoadAsyncRoutine<T>(path, finished));
    }

    public static void CancelLoad(int key) => MyCoroutine.CoroutineManager.DestroyCoroutine(MyCoroutine.CoroutineType.Resources, key);

    /// <summary>A task that loads while frames go on. What somebody else loaded meanwhile stays.</summary>
    public static IEnumerator<Wait> LoadAsyncRoutine<T>(string path, ResourceLoadedCallback? finished = null) where T : EngineObject
    {
        var request = Assets.LoadInBackground<T>(path);
        yield return Wait.Until(() => request.IsDone);
        if (!IsHeld(path, out _)) cache[path] = request.Asset;
        finished?.Invoke(path, request.Asset);
    }

    public static void UnloadPaths(params string[] paths)
    {
        foreach (string path in paths) cache.Remove(path);
    }

    public static void UnloadUnused() => Assets.ReleaseUnused();

    static bool IsHeld(string path, out EngineObject? held) => cache.TryGetValue(path, out held) && held.Exists();
}
