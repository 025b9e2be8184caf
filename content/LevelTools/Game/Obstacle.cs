using Fivelane.Engine;

namespace Fivelane.Levels;

/// <summary>Something in the world as it is drawn.</summary>
readonly struct Obstacle
{
    readonly Mesh mesh;
    readonly Matrix4x4 toMesh;

    public Obstacle(Mesh mesh, in Instance at)
    {
        this.mesh = mesh;
        Matrix4x4.Invert(new(at.X.X, at.Y.X, at.Z.X, 0, at.X.Y, at.Y.Y, at.Z.Y, 0, at.X.Z, at.Y.Z, at.Z.Z, 0, at.X.W, at.Y.W, at.Z.W, 1), out toMesh);
    }

    /// <summary>Whether it stands between a point and the eye.</summary>
    public bool Hides(Vector3 point, Vector3 eye)
    {
        Vector3 from = Vector3.Transform(eye, toMesh), way = Vector3.Transform(point, toMesh) - from;
        if (!CrossesBox(from, way)) return false;
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
            if (Crosses(from, way, Corner(i), Corner(i + 1), Corner(i + 2))) return true;
        return false;
    }

    Vector3 Corner(int i) => new(mesh.Corners.AsSpan(mesh.Triangles[i] * Mesh.Stride, 3));

    bool CrossesBox(Vector3 from, Vector3 way)
    {
        Vector3 one = (mesh.Centre - mesh.Extent - from) / way, other = (mesh.Centre + mesh.Extent - from) / way;
        Vector3 enter = Vector3.Min(one, other), leave = Vector3.Max(one, other);
        return MathF.Max(MathF.Max(enter.X, enter.Y), MathF.Max(enter.Z, 0)) <= MathF.Min(MathF.Min(leave.X, leave.Y), MathF.Min(leave.Z, 1));
    }

    /// <summary>Whether a way leads through a triangle, from whichever side.</summary>
    static bool Crosses(Vector3 from, Vector3 way, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a, start = from - a, across = Vector3.Cross(way, ac), up = Vector3.Cross(start, ab);
        float size = Vector3.Dot(ab, across), u = Vector3.Dot(start, across) / size, v = Vector3.Dot(way, up) / size;
        return u >= 0 && v >= 0 && u + v <= 1 && Vector3.Dot(ac, up) / size is > 0 and < 1;
    }
}
