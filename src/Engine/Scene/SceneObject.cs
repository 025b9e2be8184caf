namespace Fivelane.Engine;

/// <summary>
/// A named node of a scene with a transform and components. Objects made with <see cref="Template"/> are inert:
/// no callback, never found, never drawn, until <see cref="Instantiate(SceneObject)"/> copies them into the scene.
/// </summary>
public sealed class SceneObject : EngineObject
{
    /// <summary>Components and children being told of a switch, as they were when it began; those of outer calls come first.</summary>
    static readonly List<Component> told = new(256);

    readonly List<Component> components = [];
    bool activeSelf = true;
    bool isTold; // the state that the components know of

    public SceneObject(string name = "New Object", SceneObject? parent = null) : this(name, new Transform())
    {
        if (parent.Exists()) Transform.AttachSilently(parent.Transform);
        IsLive = parent is null || parent.IsLive;
        if (IsLive && parent is null) Scene.AddRoot(this);
        Active = isTold = activeSelf && (parent is null || parent.Active);
    }

    SceneObject(string name, Transform transform)
    {
        Name = name;
        Transform = transform;
        Transform.Bind(this);
        components.Add(Transform);
    }

    /// <summary>Makes an inert object to copy from.</summary>
    public static SceneObject Template(string name) => new(name, new Transform());

    public string Tag { get; set; } = "";
    public Transform Transform { get; }
    public IReadOnlyList<Component> Components => components;

    /// <summary>The object's own flag; see <see cref="Active"/>.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>True when this object and all its parents are active.</summary>
    public bool Active { get; private set; }

    /// <summary>Part of the running scene, not of a template.</summary>
    public bool IsLive { get; private set; }

    /// <summary>Survives scene loads; counts on root objects.</summary>
    public bool KeepOnLoad { get; private set; }

    public void SetActive(bool active)
    {
        if (activeSelf == active || IsDestroyed) return;
        activeSelf = active;
        RefreshActive();
    }

    /// <summary>Marks the root of this object to survive scene loads.</summary>
    public void SurviveSceneLoads()
    {
        var root = this;
        while (root.Transform.Parent is { } p) root = p.Object;
        root.KeepOnLoad = true;
    }

    public T AddComponent<T>() where T : Component, new() => (T)Add(new T());

    /// <summary>Adds a component whose fields are set before its first callback.</summary>
    public T AddComponent<T>(Action<T> configure) where T : Component, new()
    {
        var c = new T();
        c.Bind(this);
        configure(c);
        return (T)Add(c);
    }

    public Component AddComponent(Type type) => Add((Component)Activator.CreateInstance(type)!);

    /// <summary>First component of the type on this object, or null.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var c in components)
            if (c is T t && !c.IsDestroyed) return t;
        return null;
    }

    /// <summary>First component of the type on this object or below it, depth first.</summary>
    public T? GetComponentBelow<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !Active && IsLive) return null;
        if (GetComponent<T>() is { } own) return own;
        for (int i = 0; i < Transform.ChildCount; i++) // walking the list itself would allocate
            if (Transform.GetChild(i).Object.GetComponentBelow<T>(includeInactive) is { } found) return found;
        return null;
    }

    /// <summary>All components of the type on this object and below it, depth first.</summary>
    public List<T> GetComponentsBelow<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>Nearest component of the type on this object or above it.</summary>
    public T? GetComponentAbove<T>() where T : class
    {
        for (var t = Transform; t is not null; t = t.Parent)
            if (t.Object.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>Direct children by path, "a/b/c", inactive ones too; null when one is missing.</summary>
    public SceneObject? Child(string path) => Transform.Find(path)?.Object;

    /// <summary>Copies a template or a live object, with everything below it, to the root of the scene.</summary>
    public static SceneObject Instantiate(SceneObject source) => ObjectCopier.Copy(source, null, null);

    public static SceneObject Instantiate(SceneObject source, Vector3 position, Quaternion rotation) =>
        ObjectCopier.Copy(source, null, t => { t.LocalPosition = position; t.LocalRotation = rotation; });

    /// <summary>Copies below a parent, keeping the source's local pose.</summary>
    public static SceneObject Instantiate(SceneObject source, Transform? parent) => ObjectCopier.Copy(source, parent, null);

    /// <summary>The object reads as missing at once; callbacks end, and it is removed at the end of the frame.</summary>
    public static void Destroy(EngineObject? target) => Scene.Destroy(target);

    internal void AddBound(Component c) => components.Add(c);

    internal void Remove(Component c) => components.Remove(c);

    internal void MarkDestroyed()
    {
        IsDestroyed = true;
        Active = isTold = false;
    }

    internal void RefreshActive()
    {
        // The whole tree changes before the first callback, so that callbacks find what lies below them.
        Spread(Transform.Parent is not { } p || p.Object.Active);
        if (isTold != Active) Tell();
    }

    void Spread(bool isAboveActive)
    {
        bool now = IsLive && activeSelf && !IsDestroyed && isAboveActive;
        if (now == Active) return;
        Active = now;
        for (int i = 0; i < Transform.ChildCount; i++) Transform.GetChild(i).Object.Spread(now);
    }

    void Tell()
    {
        isTold = Active;
        // Callbacks may add and remove components and children, and switch other objects.
        int first = told.Count;
        told.AddRange(components);
        for (int i = first, end = told.Count; i < end; i++) told[i].RefreshEnabled();
        told.RemoveRange(first, told.Count - first);
        for (int i = 0; i < Transform.ChildCount; i++) told.Add(Transform.GetChild(i));
        for (int i = first, end = told.Count; i < end; i++)
            if (told[i].Object is { } child && child.isTold != child.Active) child.Tell();
        told.RemoveRange(first, told.Count - first);
    }

    /// <summary>Brings an inert tree to life below its present parent or at the root.</summary>
    internal void BringToLife()
    {
        MarkLive(this, true);
        if (Transform.Parent is null) Scene.AddRoot(this);
        RefreshActive();
    }

    internal void MoveLife(bool live)
    {
        if (live == IsLive) return;
        if (live) BringToLife();
        else
        {
            MarkLive(this, false);
            RefreshActive();
        }
    }

    static void MarkLive(SceneObject o, bool live)
    {
        o.IsLive = live;
        foreach (var c in o.Transform.Children) MarkLive(c.Object, live);
    }

    Component Add(Component c)
    {
        if (c.ObjectOrNull is null) c.Bind(this);
        components.Add(c);
        c.RefreshEnabled();
        return c;
    }

    void Collect<T>(List<T> into, bool includeInactive) where T : class
    {
        if (!includeInactive && !Active && IsLive) return;
        foreach (var c in components)
            if (c is T t && !c.IsDestroyed) into.Add(t);
        foreach (var child in Transform.Children) child.Object.Collect(into, includeInactive);
    }
}
