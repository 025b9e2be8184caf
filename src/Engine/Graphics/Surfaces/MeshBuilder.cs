namespace Fivelane.Engine;

/// <summary>
/// Collects corners and faces. Builders think in x to the right, y forward and height upwards; the mesh comes out in the
/// world's axes, where up is -z. Faces are seen from the side they turn anticlockwise to.
/// </summary>
public sealed partial class MeshBuilder
{
    readonly List<float> corners = [];
    readonly List<ushort> triangles = [];

    /// <summary>The part of the texture sheet that faces use from now on: left, top, right, bottom.</summary>
    public Vector4 Cell { get; set; } = new(0, 0, 1, 1);

    /// <summary>Number of corners so far; remember it to <see cref="Move"/> what comes after.</summary>
    public int Count => corners.Count / Mesh.Stride;

    public Mesh ToMesh(string name) => new(name, [.. corners], [.. triangles]);

    /// <summary>A face of four corners, the first at the lower left of the cell.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Marks marks) => Quad(a, b, c, d, marks, marks);

    /// <summary>A face whose marks run from its lower side (a, b) to its upper one (c, d).</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Marks low, Marks high)
    {
        var normal = Normal(a, b, c) ?? Normal(a, c, d) ?? Vector3.UnitZ;
        int at = Count;
        Add(a, new(0, 1), normal, low);
        Add(b, new(1, 1), normal, low);
        Add(c, new(1, 0), normal, high);
        Add(d, new(0, 0), normal, high);
        Face(at, at + 1, at + 2);
        Face(at, at + 2, at + 3);
    }

    /// <summary>A face whose corners say everything themselves. It folds between its first and third corner, or between the others.</summary>
    public void Quad(MeshCorner a, MeshCorner b, MeshCorner c, MeshCorner d, bool foldsAcross = false)
    {
        var normal = Normal(a.Place, b.Place, c.Place) ?? Normal(a.Place, c.Place, d.Place) ?? Vector3.UnitZ;
        int at = Count;
        foreach (var corner in (ReadOnlySpan<MeshCorner>)[a, b, c, d]) Add(corner.Place, corner.OnCell, normal, corner.Marks);
        Face(at, at + 1, foldsAcross ? at + 3 : at + 2);
        Face(foldsAcross ? at + 1 : at, at + 2, at + 3);
    }

    public void Triangle(Vector3 a, Vector3 b, Vector3 c, Marks low, Marks high)
    {
        var normal = Normal(a, b, c) ?? Vector3.UnitZ;
        int at = Count;
        Add(a, new(0, 1), normal, low);
        Add(b, new(1, 1), normal, low);
        Add(c, new(0.5f, 0), normal, high);
        Face(at, at + 1, at + 2);
    }

    /// <summary>
    /// A standing solid of rings one above the other, each a radius, a height and its marks; closed on top, open below. Four
    /// sides make a box whose radii are half its width.
    /// </summary>
    public void Lathe(int sides, Vector2 centre, params ReadOnlySpan<(float Radius, float Height, Marks Marks)> rings)
    {
        float stretch = sides == 4 ? MathF.Sqrt(2) : 1;
        Vector3 At(int side, float radius, float height)
        {
            var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
            return new Vector3(centre.X + cos * radius * stretch, centre.Y + sin * radius * stretch, height);
        }

        for (int i = 0; i + 1 < rings.Length; i++)
        {
            var (low, high) = (rings[i], rings[i + 1]);
            for (int s = 0; s < sides; s++)
                if (high.Radius < 1e-4f)
                    Triangle(At(s, low.Radius, low.Height), At(s + 1, low.Radius, low.Height), At(s, 0, high.Height), low.Marks, high.Marks);
                else
                    Quad(
                        At(s, low.Radius, low.Height), At(s + 1, low.Radius, low.Height),
                        At(s + 1, high.Radius, high.Height), At(s, high.Radius, high.Height),
                        low.Marks, high.Marks);
        }

        var top = rings[^1];
        if (top.Radius < 1e-4f) return;
        if (sides == 4)
            Quad(
                At(0, top.Radius, top.Height), At(1, top.Radius, top.Height),
                At(2, top.Radius, top.Height), At(3, top.Radius, top.Height),
                top.Marks);
        else
            for (int s = 0; s < sides; s++)
                Triangle(At(s, top.Radius, top.Height), At(s + 1, top.Radius, top.Height), new Vector3(centre, top.Height), top.Marks, top.Marks);
    }

    /// <summary>A smooth ball around the origin, with the cell folded around it (see <see cref="BallSheet"/>).</summary>
    public void Ball(float radius, Marks marks, int steps = 8)
    {
        for (int part = 0; part < BallParts; part++) BallPart(part, radius, marks, steps);
    }

    public const int BallParts = 8;

    /// <summary>An eighth of a ball, open on its cut sides. Each of the number's three bits mirrors it along one axis.</summary>
    public void BallPart(int part, float radius, Marks marks, int steps = 8)
    {
        var sign = PartDirection(part);
        bool mirrored = sign.X * sign.Y * sign.Z < 0;
        int first = Count;
        for (int i = 0; i <= steps; i++)
            for (int j = 0; j <= steps - i; j++)
            {
                var share = new Vector3(steps - i - j, i, j) * (MathF.PI / 2 / steps);
                var way = Vector3.Normalize(new Vector3(MathF.Sin(share.X), MathF.Sin(share.Y), MathF.Sin(share.Z))) * sign;
                Add(way * radius, BallSheet.PlaceOf(way, sign), way, marks);
            }
        for (int i = 0; i < steps; i++)
            for (int j = 0; j < steps - i; j++)
            {
                Piece(At(i, j), At(i + 1, j), At(i, j + 1));
                if (i + j < steps - 1) Piece(At(i + 1, j), At(i + 1, j + 1), At(i, j + 1));
            }

        int At(int i, int j) => first + i * (2 * steps + 3 - i) / 2 + j; // each row has one corner fewer than the one before
        void Piece(int a, int b, int c)
        {
            if (mirrored) Face(a, c, b);
            else Face(a, b, c);
        }
    }

    /// <summary>Where a part of a ball lies: 1 or -1 along each axis.</summary>
    public static Vector3 PartDirection(int part) => new((part & 1) == 0 ? 1 : -1, (part & 2) == 0 ? 1 : -1, (part & 4) == 0 ? 1 : -1);

    /// <summary>Moves, turns, stretches or mirrors everything added since the corner, in the builder's axes.</summary>
    public void Move(int since, Matrix4x4 by)
    {
        Matrix4x4.Invert(by, out var back);
        var forNormals = Matrix4x4.Transpose(back); // keeps them upright on what was stretched one way
        for (int i = since * Mesh.Stride; i < corners.Count; i += Mesh.Stride)
        {
            Put(i, Vector3.Transform(Get(i), by));
            Put(i + 5, Vector3.Normalize(Vector3.TransformNormal(Get(i + 5), forNormals)));
        }
        if (by.GetDeterminant() > 0) return;
        for (int i = 0; i < triangles.Count; i += 3)
            if (triangles[i] >= since) (triangles[i + 1], triangles[i + 2]) = (triangles[i + 2], triangles[i + 1]);
    }

    static Vector3? Normal(Vector3 a, Vector3 b, Vector3 c) =>
        Vector3.Cross(b - a, c - a) is var n && n.LengthSquared() > 1e-12f ? Vector3.Normalize(n) : null;

    void Add(Vector3 place, Vector2 share, Vector3 normal, Marks m)
    {
        float u = Cell.X + (Cell.Z - Cell.X) * share.X, v = Cell.Y + (Cell.W - Cell.Y) * share.Y;
        corners.AddRange(place.X, place.Y, -place.Z, u, v, normal.X, normal.Y, -normal.Z, m.Sky, m.Rim, m.Glow, m.Sheen);
    }

    // Height points against the world's z, which mirrors the faces: their corners go round the other way.
    void Face(int a, int b, int c) => triangles.AddRange((ushort)a, (ushort)c, (ushort)b);

    Vector3 Get(int at) => new(corners[at], corners[at + 1], -corners[at + 2]);

    void Put(int at, Vector3 v) => (corners[at], corners[at + 1], corners[at + 2]) = (v.X, v.Y, -v.Z);
}
