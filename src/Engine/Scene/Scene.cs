namespace Fivelane.Engine;

/// <summary>The running scene: its root objects, look-up by name and tag, loading, and removal of what was destroyed.</summary>
public static class Scene
{
    static readonly List<SceneObject> roots = [];
    static readonly Dictionary<string, Action> builders = [];
    static readonly List<string> order = [];
    static List<EngineObject> destroyed = [], removing = [];
    static string? requested;

    public static IReadOnlyList<SceneObject> Roots => roots;

    /// <summary>Name of the scene that was loaded last.</summary>
    public static string Current { get; private set; } = "";

    /// <summary>Makes a scene known: the builder creates its root objects. Its index is its place in the order of registering.</summary>
    public static void Register(string name, Action build)
    {
        if (!builders.ContainsKey(name)) order.Add(name);
        builders[name] = build;
    }

    /// <summary>Replaces, between this frame and the next, all objects that don't survive scene loads.</summary>
    public static void Load(string name)
    {
        if (builders.ContainsKey(name)) requested = name;
        else EngineLog.Error($"There is no scene \"{name}\"");
    }

    public static void Load(int index)
    {
        if (index >= 0 && index < order.Count) Load(order[index]);
        else EngineLog.Error($"There is no scene number {index}");
    }

    /// <summary>First active object with the exact name: roots in order, depth first.</summary>
    public static SceneObject? Find(string name) => First(o => o.Name == name);

    public static List<SceneObject> FindAllWithTag(string tag)
    {
        var found = new List<SceneObject>();
        foreach (var r in roots) Walk(r, o => { if (o.Tag == tag) found.Add(o); return false; });
        return found;
    }

    internal static void AddRoot(SceneObject o)
    {
        if (!roots.Contains(o)) roots.Add(o);
    }

    internal static void RemoveRoot(SceneObject o) => roots.Remove(o);

    internal static void Destroy(EngineObject? target)
    {
        if (target is null || target.IsDestroyed) return;
        switch (target)
        {
            case Transform t: Destroy(t.Object); break;
            case Component c:
                c.MarkDestroyed();
                destroyed.Add(c);
                break;
            case SceneObject o:
                Mark(o);
                destroyed.Add(o);
                break;
            default: target.Release(); break;
        }

        static void Mark(SceneObject o)
        {
            foreach (var c in o.Components.ToArray()) c.MarkDestroyed();
            o.MarkDestroyed();
            foreach (var child in o.Transform.Children.ToArray()) Mark(child.Object);
        }
    }

    /// <summary>Takes destroyed objects out of the scene and runs their destroy callbacks.</summary>
    internal static void RemoveDestroyed()
    {
        while (destroyed.Count > 0) // a destroy callback may destroy more
        {
            (destroyed, removing) = (removing, destroyed);
            foreach (var target in removing)
            {
                if (target is SceneObject o)
                {
                    o.Transform.Detach();
                    Finish(o);
                }
                else if (target is Component c)
                {
                    c.ObjectOrNull?.Remove(c);
                    c.FinishDestroy();
                }
            }
            removing.Clear();
        }

        static void Finish(SceneObject o)
        {
            foreach (var c in o.Components) c.FinishDestroy();
            foreach (var child in o.Transform.Children) Finish(child.Object);
        }
    }

    internal static void RunRequestedLoad()
    {
        if (requested is null) return;
        string name = requested;
        requested = null;
        foreach (var r in roots.ToArray())
            if (!r.KeepOnLoad) Destroy(r);
        RemoveDestroyed();
        Current = name;
        Guard.Run(builders[name]);
    }

    static SceneObject? First(Func<SceneObject, bool> test)
    {
        foreach (var r in roots)
            if (Walk(r, test) is { } found) return found;
        return null;
    }

    static SceneObject? Walk(SceneObject o, Func<SceneObject, bool> test)
    {
        if (!o.Active) return null;
        if (test(o)) return o;
        foreach (var c in o.Transform.Children)
            if (Walk(c.Object, test) is { } found) return found;
        return null;
    }
}
