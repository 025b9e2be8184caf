namespace Fivelane.Engine;

/// <summary>Marks a private field that copies of a template take over, as they do all public ones.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CopiedAttribute : Attribute;

/// <summary>Marks a public field that belongs to one instance and is not taken over by copies.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotCopiedAttribute : Attribute;

/// <summary>
/// A piece of behaviour on a scene object. The engine calls only the callbacks that a class overrides; an exception
/// that leaves one is logged and costs nothing else.
/// </summary>
public abstract class Component : EngineObject
{
    SceneObject? owner;
    bool enabled = true;
    bool created;

    internal bool Started;
    internal int Serial;

    /// <summary>The object this component sits on.</summary>
    public SceneObject Object => owner!;
    public Transform Transform => owner!.Transform;

    internal SceneObject? ObjectOrNull => owner;

    public override string Name
    {
        get => owner?.Name ?? "";
        set { if (owner is not null) owner.Name = value; }
    }

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (created) RefreshEnabled(); // otherwise its turn comes with the first activation
        }
    }

    /// <summary>Switched on, on an active object of the running scene.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Whether it runs, true already from the start of the callback that creates the component.</summary>
    internal bool IsSwitchedOn => enabled && !IsDestroyed && owner is { Active: true };

    /// <summary>
    /// Once, when the object is active for the first time, also on a component that is switched off; inside AddComponent or Instantiate.
    /// </summary>
    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnable() { }
    protected internal virtual void OnDisable() { }
    /// <summary>Once, before the first update; never in the frame step that added the component.</summary>
    protected internal virtual void OnStart() { }
    protected internal virtual void OnFixedUpdate() { }
    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    /// <summary>Immediate-mode labels and buttons, drawn last.</summary>
    protected internal virtual void OnGui() { }
    protected internal virtual void OnAppPause(bool paused) { }
    protected internal virtual void OnAppFocus(bool focused) { }
    protected internal virtual void OnAppQuit() { }
    protected internal virtual void OnDestroy() { }

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();

    /// <summary>Runs the task to its first wait inside this call; it ends when the component is disabled or destroyed.</summary>
    public SceneTask StartTask(IEnumerator<Wait> steps) => TaskScheduler.Start(this, steps);

    /// <summary>Ends all tasks of this component for good.</summary>
    public void StopAllTasks() => TaskScheduler.StopAll(this);

    /// <summary>
    /// Takes over the settings of the component this one is a copy of. By default every public field and every one
    /// marked <see cref="CopiedAttribute"/>; references into the copied tree come out as their counterparts.
    /// </summary>
    protected internal virtual void CopyFrom(Component source, CopyMap map) => FieldCopier.For(GetType())(source, this, map);

    internal void Bind(SceneObject to)
    {
        owner = to;
        Lifecycle.Know(GetType());
    }

    internal void CopySwitch(Component source) => enabled = source.enabled;

    internal void RefreshEnabled()
    {
        if (!created && !IsDestroyed && owner is { Active: true })
        {
            created = true;
            Serial = Lifecycle.NextSerial();
            Guard.Run(this, static c => c.OnCreate());
        }
        bool now = IsSwitchedOn;
        bool changes = now != IsRunning;
        IsRunning = now;
        if (now)
        {
            if (!changes) return;
            Lifecycle.Enter(this);
            Guard.Run(this, static c => c.OnEnable());
            return;
        }
        if (changes)
        {
            Lifecycle.Leave(this);
            Guard.Run(this, static c => c.OnDisable());
        }
        TaskScheduler.StopAll(this);
    }

    /// <summary>Missing from now on, its tasks ended; the destroy callback follows at the frame's end.</summary>
    internal void MarkDestroyed()
    {
        if (IsDestroyed) return;
        if (IsRunning)
        {
            IsRunning = false;
            Lifecycle.Leave(this);
            Guard.Run(this, static c => c.OnDisable());
            TaskScheduler.StopAll(this);
        }
        IsDestroyed = true;
    }

    internal void FinishDestroy()
    {
        if (created) Guard.Run(this, static c => c.OnDestroy());
    }

    public sealed override void Release() => SceneObject.Destroy(this);
}
