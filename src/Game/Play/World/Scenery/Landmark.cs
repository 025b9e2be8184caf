namespace Fivelane.Game;

/// <summary>Something beside the path that belongs to one world. The default is none.</summary>
/// <param name="Wheel">What turns on it, about the hub.</param>
public readonly record struct Landmark(Mesh? Mesh, Mesh? Wheel, Vector3 Hub)
{
    const float DegreesASecond = 24;

    /// <summary>How far all wheels are turned at the moment.</summary>
    public static Vector3 WheelAngles => new(0, (float)Time.Game * DegreesASecond % 360, 0);

    public static Landmark Of(Transform node)
    {
        var wheel = node.ChildCount > 0 ? node.GetChild(0) : null;
        return new(MeshOf(node), MeshOf(wheel), wheel?.LocalPosition ?? default);
    }

    static Mesh? MeshOf(Transform? node) => node?.GetComponent<Renderer>()?.Mesh;
}
