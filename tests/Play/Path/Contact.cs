namespace Fivelane.Tests;

/// <summary>Whether a ball touches the dark, burning solids and the beams of models: what a player takes for deadly.</summary>
sealed class Contact
{
    readonly List<(Vector3 A, Vector3 B, Vector3 C)> faces = [];

    public Contact(SceneObject model)
    {
        foreach (var part in model.GetComponentsBelow<Renderer>())
        {
            if (!part.Object.Active || part.Mesh is not { } mesh || part.SharedMaterial?.Name is not (nameof(MaterialKind.Enemy) or "Beam")) continue;
            var world = part.Transform.World;
            Vector3 At(int corner) => Vector3.Transform(new(mesh.Corners.AsSpan(mesh.Triangles[corner] * Mesh.Stride, 3)), world);
            for (int i = 0; i < mesh.Triangles.Length; i += 3) faces.Add((At(i), At(i + 1), At(i + 2)));
        }
    }

    /// <summary>A ball whose middle moves along the path through here hits something.</summary>
    public bool Along(float x, float from, float to, float height, float radius)
    {
        for (float y = from; y <= to; y += 0.1f)
            foreach (var (a, b, c) in faces)
                if ((Nearest(new(x, y, -height), a, b, c) - new Vector3(x, y, -height)).LengthSquared() < radius * radius) return true;
        return false;
    }

    /// <summary>The point of a triangle that is nearest to another one.</summary>
    static Vector3 Nearest(Vector3 p, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a, normal = Vector3.Cross(ab, ac);
        if (normal.LengthSquared() > 1e-12f)
        {
            var flat = p - normal * (Vector3.Dot(p - a, normal) / normal.LengthSquared());
            bool In(Vector3 from, Vector3 to) => Vector3.Dot(Vector3.Cross(to - from, flat - from), normal) >= 0;
            if (In(a, b) && In(b, c) && In(c, a)) return flat;
        }
        var (best, least) = (a, float.MaxValue);
        foreach (var (from, to) in (ReadOnlySpan<(Vector3, Vector3)>)[(a, b), (b, c), (c, a)])
        {
            var way = to - from;
            var on = from + way * Math.Clamp(Vector3.Dot(p - from, way) / MathF.Max(way.LengthSquared(), 1e-9f), 0, 1);
            if ((on - p).LengthSquared() < least) (best, least) = (on, (on - p).LengthSquared());
        }
        return best;
    }
}
