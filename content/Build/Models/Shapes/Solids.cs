namespace Fivelane.Content;

/// <summary>What models are made of. All of it is built standing up: x to the right, y forward, heights upwards.</summary>
static class Solids
{
    /// <summary>Begins a standing solid.</summary>
    public static Column Column(this MeshBuilder mesh, int sides, float radius, float height, Vector2 centre = default, float turn = 0.5f) =>
        new(mesh, sides, centre, radius, height, turn);

    /// <summary>Builds something in its own place and brings it to where it belongs.</summary>
    public static MeshBuilder Put(this MeshBuilder mesh, Matrix4x4 by, Action<MeshBuilder> shape)
    {
        int since = mesh.Count;
        shape(mesh);
        mesh.Move(since, by);
        return mesh;
    }

    /// <summary>The same several times around the vertical axis.</summary>
    public static MeshBuilder Around(this MeshBuilder mesh, int times, Action<MeshBuilder> shape)
    {
        for (int i = 0; i < times; i++) mesh.Put(Turned(0, 0, 360f * i / times), shape);
        return mesh;
    }

    /// <summary>A closed box between two corners.</summary>
    public static void Box(this MeshBuilder mesh, Vector3 low, Vector3 high, Surface sides, Surface top, Surface? below = null)
    {
        var middle = (low + high) / 2;
        var half = (high - low) / 2;
        mesh.Put(Matrix4x4.CreateScale(half.X, half.Y, 1) * At(middle.X, middle.Y, 0), m =>
        {
            m.Column(4, 1, low.Z).Up(1, high.Z, sides).Lid(top);
            if (below is { } bottom) m.Column(4, 0, low.Z).To(1, bottom);
        });
    }

    /// <summary>A round or angular bar from one point to another, closed at its end.</summary>
    public static void Bar(
        this MeshBuilder mesh, Vector3 from, Vector3 to, float radius, int sides, Surface surface, float? endRadius = null, Surface? end = null)
    {
        var way = to - from;
        mesh.Put(Along(way) * At(from), m => m.Column(sides, radius, 0).Up(endRadius ?? radius, way.Length(), surface).Lid(end ?? surface));
    }

    /// <summary>
    /// A plate with any outline that can be seen whole from its middle, counted anticlockwise from above. Its upper border is bevelled by a
    /// share of the way inwards.
    /// </summary>
    public static void Plate(
        this MeshBuilder mesh, ReadOnlySpan<Vector2> outline, float low, float high, Surface side, Surface border, Surface top, float bevel = 0.08f)
    {
        var middle = Vector2.Zero;
        foreach (var p in outline) middle += p / outline.Length;
        float shoulder = high - bevel * 0.3f;
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length], c = Vector2.Lerp(a, middle, bevel), d = Vector2.Lerp(b, middle, bevel);
            mesh.Cell = side.Cell;
            mesh.Quad(new(a, low), new(b, low), new(b, shoulder), new(a, shoulder), side.Low, side.High);
            mesh.Cell = border.Cell;
            mesh.Quad(new(a, shoulder), new(b, shoulder), new(d, high), new(c, high), border.Low, border.High);
            mesh.Cell = top.Cell;
            mesh.Triangle(new(c, high), new(d, high), new(middle, high), top.Low, top.High);
        }
    }

    public static Matrix4x4 At(float x, float y, float height) => Matrix4x4.CreateTranslation(x, y, height);
    public static Matrix4x4 At(Vector3 place) => Matrix4x4.CreateTranslation(place);

    /// <summary>Degrees about the axis to the right, the one forward, and the vertical one, in this order.</summary>
    public static Matrix4x4 Turned(float right, float forward, float upright)
    {
        const float degree = MathF.PI / 180;
        return Matrix4x4.CreateRotationX(right * degree) * Matrix4x4.CreateRotationY(forward * degree) * Matrix4x4.CreateRotationZ(upright * degree);
    }

    /// <summary>Lays what stands up along a direction.</summary>
    public static Matrix4x4 Along(Vector3 way)
    {
        var up = Vector3.Normalize(way);
        var right = Vector3.Normalize(Vector3.Cross(MathF.Abs(up.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY, up));
        var ahead = Vector3.Cross(up, right);
        return new(right.X, right.Y, right.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, up.X, up.Y, up.Z, 0, 0, 0, 0, 1);
    }

    public static readonly Matrix4x4 Mirrored = Matrix4x4.CreateScale(-1, 1, 1);
}
