namespace Fivelane.Game;

/// <summary>
/// A scene object as an argument, given as itself, as its transform or as any component on it. An object that was
/// destroyed counts as missing.
/// </summary>
public readonly struct ObjectRef
{
    /// <summary>Null when the object is missing.</summary>
    public readonly Transform? Transform;

    ObjectRef(Transform? transform) => Transform = transform;

    public static implicit operator ObjectRef(SceneObject? o) => new(o.Exists() ? o.Transform : null);
    public static implicit operator ObjectRef(Component? c) => new(c.Exists() ? c.Transform : null);
}

/// <summary>A point in the world, or the place of an object; missing with the object.</summary>
public readonly struct PointRef
{
    public readonly Vector3? Point;

    PointRef(Vector3? point) => Point = point;

    public static implicit operator PointRef(Vector3 point) => new(point);
    public static implicit operator PointRef(Transform? t) => new(t.Exists() ? t.Position : null);
}

/// <summary>
/// Numbers for two axes: one for both, a 2-vector, or a 3-vector of which each family of operations takes two components.
/// </summary>
public readonly struct AxisPair
{
    readonly Vector3 values;
    readonly bool isVector3;

    AxisPair(Vector3 values, bool isVector3 = false) => (this.values, this.isVector3) = (values, isVector3);

    public static implicit operator AxisPair(float both) => new(new Vector3(both));
    public static implicit operator AxisPair(Vector2 v) => new(new Vector3(v, 0));
    public static implicit operator AxisPair(Vector3 v) => new(v, true);

    /// <summary>The numbers for the first and the second axis; the arguments count only for a 3-vector.</summary>
    internal (float First, float Second) Take(int first, int second) =>
        isVector3 ? (values[first], values[second]) : (values.X, values.Y);
}
