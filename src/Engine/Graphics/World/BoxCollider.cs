namespace Fivelane.Engine;

/// <summary>A box that rays and taps can hit.</summary>
public sealed class BoxCollider : Component
{
    public Vector3 Centre;
    public Vector3 Size = Vector3.One;

    static readonly List<BoxCollider> running = [];

    /// <summary>Where it stands on a screen; the world's have none.</summary>
    internal Steadiness.Stand? Stand { get; set; }

    internal static IReadOnlyList<BoxCollider> Running => running;

    protected internal override void OnEnable()
    {
        running.Add(this);
        UiTree.Invalidate();
    }

    protected internal override void OnDisable() => running.Remove(this);

    /// <summary>Distance along the ray in world units, or null.</summary>
    public float? Hit(Ray ray)
    {
        if (!Matrix4x4.Invert(Transform.World, out var inverse)) return null;
        var from = Vector3.Transform(ray.Origin, inverse);
        var way = Vector3.TransformNormal(ray.Direction, inverse);
        float near = 0, far = float.MaxValue;
        for (int axis = 0; axis < 3; axis++)
        {
            float low = Centre[axis] - MathF.Abs(Size[axis]) / 2, high = Centre[axis] + MathF.Abs(Size[axis]) / 2;
            if (MathF.Abs(way[axis]) < 1e-9f)
            {
                if (from[axis] < low || from[axis] > high) return null;
                continue;
            }
            float a = (low - from[axis]) / way[axis], b = (high - from[axis]) / way[axis];
            near = MathF.Max(near, MathF.Min(a, b));
            far = MathF.Min(far, MathF.Max(a, b));
        }
        return near <= far ? near : null;
    }
}

public readonly record struct RayHit(BoxCollider Collider, float Distance);

/// <summary>Rays against the boxes of the world; those of screens are met by <see cref="UiInput"/>.</summary>
public static class Rays
{
    /// <summary>All hits, nearest first.</summary>
    public static List<RayHit> All(Ray ray)
    {
        var hits = new List<RayHit>();
        foreach (var c in BoxCollider.Running)
            if (!UiRoot.Contains(c.Object) && c.Hit(ray) is { } d) hits.Add(new RayHit(c, d));
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return hits;
    }

    public static RayHit? Nearest(Ray ray) => All(ray) is { Count: > 0 } hits ? hits[0] : null;
}
