namespace Fivelane.Engine;

/// <summary>
/// Place, turn and size of an object. Local values are kept exactly as written; world values are worked out when asked
/// for and remembered until something above changes.
/// </summary>
public sealed class Transform : Component
{
    readonly List<Transform> children = [];
    Vector3 position;
    Quaternion rotation = Quaternion.Identity;
    Vector3 scale = Vector3.One;
    Vector3 turnedBy; // the angles that gave the rotation "turnedTo"
    Quaternion turnedTo;
    Matrix4x4 world;
    bool dirty = true;

    public Transform? Parent { get; private set; }
    public IReadOnlyList<Transform> Children => children;
    public int ChildCount => children.Count;
    public Transform GetChild(int index) => children[index];
    public Transform Root => Parent is null ? this : Parent.Root;

    /// <summary>Changes whenever the world matrix may have changed; lets others keep what they derived from it.</summary>
    internal int Stamp { get; private set; }

    /// <summary>Raised when an object was moved below this one.</summary>
    internal event Action? ChildAdded;

    /// <summary>On a root: changes whenever something below it gets another parent or another place among its siblings.</summary>
    internal int OrderStamp { get; private set; }

    public Vector3 LocalPosition { get => position; set { position = value; Touch(); } }

    public Quaternion LocalRotation { get => rotation; set { rotation = value; Touch(); } }

    /// <summary>Degrees, applied about z, then x, then y; read back within 0 to 360.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(rotation);
        set
        {
            turnedBy = value;
            LocalRotation = turnedTo = Angles.ToRotation(value);
        }
    }

    /// <summary>
    /// Gives one angle and leaves the others as they were written last. Those read back won't do: beyond 90 degrees about x they are
    /// another set for the same turn, which a single new angle would spoil.
    /// </summary>
    internal void Turn(int axis, float degrees)
    {
        var angles = rotation == turnedTo ? turnedBy : LocalAngles;
        angles[axis] = degrees;
        LocalAngles = angles;
    }

    /// <summary>Negative values mirror.</summary>
    public Vector3 LocalScale { get => scale; set { scale = value; Touch(); } }

    public Vector3 Position
    {
        get => Parent is null ? position : World.Translation;
        set => LocalPosition = Parent is null ? value : Parent.PointToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? rotation : Quaternion.Normalize(Parent.Rotation * rotation);
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 WorldAngles { get => Angles.FromRotation(Rotation); set => Rotation = Angles.ToRotation(value); }

    /// <summary>Size in the world; exact while no parent is turned against an uneven scale.</summary>
    public Vector3 WorldScale => Parent is null ? scale : Parent.WorldScale * scale;

    /// <summary>From local to world space, for row vectors.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (dirty)
            {
                var local = Matrix4x4.CreateFromQuaternion(rotation);
                local.M11 *= scale.X; local.M12 *= scale.X; local.M13 *= scale.X;
                local.M21 *= scale.Y; local.M22 *= scale.Y; local.M23 *= scale.Y;
                local.M31 *= scale.Z; local.M32 *= scale.Z; local.M33 *= scale.Z;
                local.Translation = position;
                world = Parent is null ? local : local * Parent.World;
                dirty = false;
            }
            return world;
        }
    }

    /// <summary>The world direction of the local z axis.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 PointToLocal(Vector3 point) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    /// <summary>Turns by angles in the object's own space.</summary>
    public void Rotate(Vector3 angles) => LocalRotation = rotation * Angles.ToRotation(angles);

    /// <summary>Turns the local z axis towards a point.</summary>
    public void LookAt(Vector3 target, Vector3? up = null) => Rotation = Angles.LookRotation(target - Position, up ?? Vector3.UnitY);

    /// <summary>Moves below another parent as its last child; the world pose stays unless told otherwise.</summary>
    public void SetParent(Transform? parent, bool keepWorldPose = true)
    {
        if (ReferenceEquals(parent, Parent) || Object.IsDestroyed) return;
        for (var t = parent; t is not null; t = t.Parent)
            if (ReferenceEquals(t, this)) { EngineLog.Error($"\"{Name}\" can't become a child of its own child \"{parent!.Name}\""); return; }

        var (p, r, s) = (Position, Rotation, WorldScale);
        Detach();
        if (parent is not null) AttachSilently(parent);
        if (keepWorldPose)
        {
            var above = parent?.WorldScale ?? Vector3.One;
            rotation = parent is null ? r : Quaternion.Inverse(parent.Rotation) * r;
            scale = new Vector3(Ratio(s.X, above.X), Ratio(s.Y, above.Y), Ratio(s.Z, above.Z));
            position = parent is null ? p : parent.PointToLocal(p);
        }
        Touch();

        bool live = parent is null || parent.Object.IsLive;
        if (live != Object.IsLive) Object.MoveLife(live);
        else
        {
            if (parent is null && live) Scene.AddRoot(Object);
            Object.RefreshActive();
        }
        parent?.ChildAdded?.Invoke();

        static float Ratio(float a, float b) => b == 0 ? 0 : a / b;
    }

    /// <summary>Direct children by path, "a/b/c", exact names, inactive ones too.</summary>
    public Transform? Find(string path)
    {
        var t = this;
        var rest = path.AsSpan();
        while (true)
        {
            int slash = rest.IndexOf('/');
            var name = slash < 0 ? rest : rest[..slash];
            Transform? next = null;
            foreach (var c in t.children)
                if (!c.IsDestroyed && name.SequenceEqual(c.Object.Name)) { next = c; break; }
            if (next is null || slash < 0) return next;
            t = next;
            rest = rest[(slash + 1)..];
        }
    }

    /// <summary>Room for so many children, so that hanging them here later takes no new memory.</summary>
    public void ReserveChildren(int count) => children.EnsureCapacity(count);

    /// <summary>Puts an object below a parent without callbacks or a change of pose.</summary>
    internal void AttachSilently(Transform parent)
    {
        Parent = parent;
        parent.children.Add(this);
        Root.OrderStamp++;
    }

    internal void Detach()
    {
        if (Parent is null) Scene.RemoveRoot(Object);
        else
        {
            Root.OrderStamp++;
            Parent.children.Remove(this);
        }
        Parent = null;
    }

    protected internal override void CopyFrom(Component source, CopyMap map)
    {
        var from = (Transform)source;
        (position, rotation, scale) = (from.position, from.rotation, from.scale);
        (turnedBy, turnedTo) = (from.turnedBy, from.turnedTo);
    }

    void Touch()
    {
        if (dirty) return; // then everything below is too
        dirty = true;
        Stamp++;
        foreach (var c in children) c.Touch();
    }
}
