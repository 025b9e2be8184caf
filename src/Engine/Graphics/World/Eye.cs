namespace Fivelane.Engine;

/// <summary>Where a picture is taken from, and what of the world it can hold.</summary>
readonly struct Eye
{
    public readonly Matrix4x4 ToPicture;
    public readonly Vector3 Position, Right, Up, Forward;
    readonly Plane near, left, right, bottom, top, far;

    public Eye(Camera camera) : this(camera.View, camera.Projection) { }

    /// <summary>From two matrices for row vectors, world to eye and eye to picture.</summary>
    public Eye(Matrix4x4 view, Matrix4x4 projection)
    {
        var m = ToPicture = view * projection;
        Matrix4x4.Invert(view, out var pose);
        Position = pose.Translation;
        Right = new(pose.M11, pose.M12, pose.M13);
        Up = new(pose.M21, pose.M22, pose.M23);
        Forward = -new Vector3(pose.M31, pose.M32, pose.M33);
        near = Border(m.M14 + m.M13, m.M24 + m.M23, m.M34 + m.M33, m.M44 + m.M43);
        far = Border(m.M14 - m.M13, m.M24 - m.M23, m.M34 - m.M33, m.M44 - m.M43);
        left = Border(m.M14 + m.M11, m.M24 + m.M21, m.M34 + m.M31, m.M44 + m.M41);
        right = Border(m.M14 - m.M11, m.M24 - m.M21, m.M34 - m.M31, m.M44 - m.M41);
        bottom = Border(m.M14 + m.M12, m.M24 + m.M22, m.M34 + m.M32, m.M44 + m.M42);
        top = Border(m.M14 - m.M12, m.M24 - m.M22, m.M34 - m.M32, m.M44 - m.M42);

        static Plane Border(float x, float y, float z, float d) => Plane.Normalize(new Plane(x, y, z, d));
    }

    /// <summary>False only when the ball is surely out of the picture. Most of what a run parks lies behind the eye.</summary>
    public bool Sees(Vector3 centre, float radius) =>
        Plane.DotCoordinate(near, centre) > -radius && Plane.DotCoordinate(left, centre) > -radius && Plane.DotCoordinate(right, centre) > -radius
        && Plane.DotCoordinate(bottom, centre) > -radius && Plane.DotCoordinate(top, centre) > -radius && Plane.DotCoordinate(far, centre) > -radius;

    public float Distance(Vector3 point) => Vector3.Dot(point - Position, Forward);
}
