namespace Fivelane.Game;

public delegate void WWWFinishedCallback(string path, WebRequest result);
public delegate void WWWErrorCallback(string path);

/// <summary>Runs web requests in groups with a number each, so that a whole group can be stopped. Group 0 is for everybody.</summary>
public static class WWWLoader
{
    static readonly Dictionary<int, WWWScript> loaders = [];
    static SceneObject? parent;

    /// <summary>Gets what lies at an address, also a "file://" one.</summary>
    public static void Load(string url, WWWFinishedCallback finished, WWWErrorCallback? error, int id, WebLimits? limits = null) =>
        GetLoader(id).Load(url, finished, error, limits);

    public static void SendHeaders(
        string url, byte[] bytes, Dictionary<string, string> headers, WWWFinishedCallback finished, WWWErrorCallback? error, int id) =>
        GetLoader(id).SendHeaders(url, bytes, headers, finished, error);

    public static WWWScript GetLoader(int id)
    {
        if (loaders.TryGetValue(id, out var known)) return known;
        if (parent == null)
        {
            parent = new SceneObject("wwwParent");
            parent.SurviveSceneLoads();
        }
        return loaders[id] = new SceneObject("wwwscript" + id, parent!).AddComponent<WWWScript>();
    }

    /// <summary>Stops the requests of a group without a word to anybody.</summary>
    public static void Unload(int id)
    {
        if (!loaders.Remove(id, out var loader)) return;
        Log.Message($"www manger 卸载{id}");
        loader.StopAllTasks();
        SceneObject.Destroy(loader.Object);
    }
}

/// <summary>Waits for the requests of one group.</summary>
public sealed class WWWScript : Component
{
    public void Load(string wwwPath, WWWFinishedCallback wwwEvent, WWWErrorCallback? error, WebLimits? limits = null) =>
        StartTask(Run(wwwPath, WebRequest.Get(wwwPath, limits: limits), wwwEvent, error));

    public void SendHeaders(
        string wwwPath, byte[] bytes, Dictionary<string, string> headers, WWWFinishedCallback wwwEvent, WWWErrorCallback? error) =>
        StartTask(Run(wwwPath, WebRequest.Post(wwwPath, bytes, headers), wwwEvent, error));

    static IEnumerator<Wait> Run(string path, WebRequest request, WWWFinishedCallback finished, WWWErrorCallback? error)
    {
        yield return Wait.Until(() => request.IsDone);
        Tell(path, request, finished, error);
    }

    /// <summary>Whoever can't use what came hears of a failure, so that the question has an end in any case.</summary>
    static void Tell(string path, WebRequest request, WWWFinishedCallback finished, WWWErrorCallback? error)
    {
        if (request.Error is null)
            try
            {
                finished(path, request);
                return;
            }
            catch (Exception e) { Guard.Report(e, null); }
        error?.Invoke(path);
    }
}
