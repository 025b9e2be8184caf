namespace Fivelane.Engine;

/// <summary>A box that rays and taps can hit.</summary>
public sealed class BoxCollider : Component
{
    public Vector3 Centre;
    public Vector3 Size = Vector3.One;

    /// <summary>Where it stands on a screen; the world's have none.</summary>
    internal Steadiness.Stand? Stand { get; set; }

    protected internal override void OnEnable() => UiTree.Invalidate();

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
