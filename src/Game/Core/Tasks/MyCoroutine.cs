namespace Fivelane.Game.MyCoroutine;

public enum CoroutineType { UI = 1, WWW, Resources, AssetBundle }

/// <summary>
/// Runs tasks that are known by a number within their kind, such as one load of many.
/// Each number has an object of its own, so ending one leaves the others alone.
/// </summary>
public static class CoroutineManager
{
    static SceneObject? parent;

    /// <summary>Starts a task beside those that run under the number already.</summary>
    public static void CreateCoroutine(CoroutineType type, int key, IEnumerator<Wait> routine)
    {
        if (parent == null)
        {
            parent = new SceneObject("CoroutinesParent");
            parent.SurviveSceneLoads();
        }
        string kind = NameOf(type);
        ChildOf(ChildOf(parent!, kind), $"{kind}_{key}").GetComponent<CoroutineScript>()!.StartTask(routine);
    }

    public static void DestroyCoroutine(CoroutineType type, int key) => Destroy($"{NameOf(type)}/{NameOf(type)}_{key}");
    public static void DestroyCoroutine(CoroutineType type) => Destroy(NameOf(type));

    public static void DestroyAllCoroutine()
    {
        foreach (var type in Enum.GetValues<CoroutineType>()) DestroyCoroutine(type);
    }

    static string NameOf(CoroutineType type) => $"Coroutine_{(int)type}";

    static SceneObject ChildOf(SceneObject above, string name)
    {
        if (above.Child(name) is { } known) return known;
        var made = new SceneObject(name, above);
        made.AddComponent<CoroutineScript>();
        return made;
    }

    static void Destroy(string path)
    {
        if (parent.OrNull()?.Child(path) is { } host) SceneObject.Destroy(host);
    }
}

/// <summary>Lends its object to tasks.</summary>
public sealed class CoroutineScript : Component;
