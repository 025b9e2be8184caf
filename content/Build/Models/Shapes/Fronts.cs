namespace Fivelane.Content;

/// <summary>Faces that burn on the front of dangers.</summary>
enum Face { None, Slant, Round, Ghost, Smile, Pumpkin, Skull, Visor, Cyclops, Owl, Beard }

/// <summary>What is drawn flat, x to the right and y upwards, and then stands up towards the player.</summary>
static class Fronts
{
    /// <summary>Stands something up with its origin here. It may lean back, to where the camera is.</summary>
    public static MeshBuilder Front(this MeshBuilder mesh, Vector3 at, Action<MeshBuilder> draw, float lean = 0) =>
        mesh.Put(Solids.Turned(90 - lean, 0, 0) * Solids.At(at), draw);

    /// <summary>A flat shape that can be seen whole from its first corner, counted anticlockwise.</summary>
    public static void Fill(this MeshBuilder mesh, Surface surface, params ReadOnlySpan<Vector2> outline)
    {
        mesh.Cell = surface.Cell;
        Vector3 At(ReadOnlySpan<Vector2> o, int i) => new(o[i], 0);
        for (int i = 1; i + 1 < outline.Length; i += 2)
            if (i + 2 < outline.Length) mesh.Quad(At(outline, 0), At(outline, i), At(outline, i + 1), At(outline, i + 2), surface.High);
            else mesh.Triangle(At(outline, 0), At(outline, i), At(outline, i + 1), surface.High, surface.High);
    }

    public static void Dot(this MeshBuilder mesh, Vector2 at, float radius, Surface surface, int sides = 6, float height = 0)
    {
        Span<Vector2> outline = stackalloc Vector2[sides];
        for (int i = 0; i < sides; i++) outline[i] = radius * new Vector2(MathF.Cos(MathF.Tau * i / sides), MathF.Sin(MathF.Tau * i / sides));
        int since = mesh.Count;
        mesh.Fill(surface, outline);
        mesh.Move(since, Solids.At(at.X, at.Y, height));
    }

    /// <summary>A face for a head of this radius.</summary>
    public static void Face(this MeshBuilder mesh, Face face, float size)
    {
        int since = mesh.Count;
        switch (face)
        {
            case Content.Face.Slant:
                Twice(mesh, new(0.12f, -0.08f), new(0.62f, 0.12f), new(0.6f, 0.4f), new(0.12f, 0.16f));
                break;
            case Content.Face.Round:
                Eyes(mesh, 0.36f, 0.2f);
                break;
            case Content.Face.Ghost:
                Eyes(mesh, 0.34f, 0.24f);
                mesh.Dot(new(0, -0.42f), 0.2f, Surface.Edge);
                break;
            case Content.Face.Smile:
                Eyes(mesh, 0.36f, 0.17f);
                Grin(mesh, 0.5f, -0.22f, 0.28f);
                break;
            case Content.Face.Beard:
                Eyes(mesh, 0.36f, 0.17f);
                mesh.Fill(Surface.Edge,
                    new(0, -1.25f), new(0.5f, -0.85f), new(0.74f, -0.06f), new(0.3f, -0.2f),
                    new(0, -0.06f), new(-0.3f, -0.2f), new(-0.74f, -0.06f), new(-0.5f, -0.85f));
                break;
            case Content.Face.Pumpkin:
                Twice(mesh, new(0.14f, 0.02f), new(0.72f, 0.08f), new(0.36f, 0.52f));
                Grin(mesh, 0.72f, -0.14f, 0.5f);
                foreach (float x in (ReadOnlySpan<float>)[-0.22f, 0.22f])
                    mesh.Put(Solids.At(x, -0.34f, 0.012f), m => m.Fill(Surface.Body, new(-0.1f, 0), new(0, -0.14f), new(0.1f, 0), new(0, 0.06f)));
                break;
            case Content.Face.Skull:
                Eyes(mesh, 0.38f, 0.29f);
                mesh.Fill(Surface.Edge, new(-0.1f, -0.3f), new(0.1f, -0.3f), new(0, -0.1f));
                for (int i = -1; i <= 1; i++)
                    mesh.Fill(Surface.Edge,
                        new(i * 0.24f - 0.08f, -0.72f), new(i * 0.24f + 0.08f, -0.72f),
                        new(i * 0.24f + 0.08f, -0.46f), new(i * 0.24f - 0.08f, -0.46f));
                break;
            case Content.Face.Visor:
                mesh.Fill(Surface.Edge, new(-0.7f, 0.06f), new(0.7f, 0.06f), new(0.7f, 0.4f), new(-0.7f, 0.4f));
                mesh.Fill(Surface.Edge, new(-0.4f, -0.46f), new(0.4f, -0.46f), new(0.4f, -0.32f), new(-0.4f, -0.32f));
                break;
            case Content.Face.Cyclops:
                mesh.Dot(default, 0.72f, Surface.Edge, 8);
                mesh.Dot(default, 0.36f, Surface.Body, 6, 0.012f);
                mesh.Dot(new(0.12f, 0.14f), 0.11f, Surface.Edge, 4, 0.024f);
                break;
            case Content.Face.Owl:
                Eyes(mesh, 0.42f, 0.38f);
                foreach (float x in (ReadOnlySpan<float>)[-0.42f, 0.42f]) mesh.Dot(new(x, 0.14f), 0.16f, Surface.Body, 4, 0.012f);
                mesh.Fill(Surface.Edge, new(0, -0.5f), new(0.14f, -0.2f), new(-0.14f, -0.2f));
                break;
        }
        mesh.Move(since, Matrix4x4.CreateScale(size));
    }

    /// <summary>Of a clock.</summary>
    public static void Dial(this MeshBuilder mesh, float radius)
    {
        mesh.Dot(default, radius, Surface.Edge, 8);
        mesh.Dot(default, radius * 0.82f, Surface.Lid, 8, 0.01f);
        mesh.Put(Solids.At(0, 0, 0.02f), m =>
        {
            m.Fill(Surface.Edge, new(-0.03f, -0.05f), new(0.03f, -0.05f), new(0.03f, radius * 0.68f), new(-0.03f, radius * 0.68f));
            m.Fill(Surface.Edge, new(-0.04f, -0.035f), new(radius * 0.5f, -0.035f), new(radius * 0.5f, 0.035f), new(-0.04f, 0.035f));
        });
    }

    static void Eyes(MeshBuilder mesh, float apart, float radius)
    {
        foreach (float x in (ReadOnlySpan<float>)[-apart, apart]) mesh.Dot(new(x, 0.14f), radius, Surface.Edge);
    }

    /// <summary>A mouth whose corners are this high and half this far apart.</summary>
    static void Grin(MeshBuilder mesh, float half, float high, float deep) =>
        Twice(mesh, new(0, high - deep), new(half * 0.6f, high - deep * 0.75f), new(half, high), new(0, high - deep * 0.45f));

    /// <summary>A shape on the right and its image on the left.</summary>
    static void Twice(MeshBuilder mesh, params ReadOnlySpan<Vector2> outline)
    {
        int since = mesh.Count;
        mesh.Fill(Surface.Edge, outline);
        since = mesh.Count;
        mesh.Fill(Surface.Edge, outline);
        mesh.Move(since, Solids.Mirrored);
    }

    /// <summary>The sign of a playing card.</summary>
    public static void Suit(this MeshBuilder mesh, string suit, float size)
    {
        int since = mesh.Count;
        switch (suit)
        {
            case "diamond":
                mesh.Fill(Surface.Edge, new(0, -1), new(0.68f, 0), new(0, 1), new(-0.68f, 0));
                break;
            case "heart":
                Twice(mesh, new(0, -0.9f), new(0.82f, 0.14f), new(0.72f, 0.64f), new(0.36f, 0.78f), new(0, 0.42f));
                break;
            case "spade":
                Twice(mesh, new(0, 0.95f), new(0, -0.32f), new(0.4f, -0.5f), new(0.78f, -0.3f), new(0.74f, 0.1f));
                mesh.Fill(Surface.Edge, new(0, -0.2f), new(-0.3f, -0.95f), new(0.3f, -0.95f));
                break;
            case "club":
                foreach (var at in (ReadOnlySpan<Vector2>)[new(0, 0.5f), new(0.42f, -0.12f), new(-0.42f, -0.12f)]) mesh.Dot(at, 0.42f, Surface.Edge);
                mesh.Fill(Surface.Edge, new(0, 0.1f), new(-0.28f, -0.95f), new(0.28f, -0.95f));
                break;
            case "foul":
                mesh.Fill(Surface.Edge, new(-0.1f, -0.3f), new(0.1f, -0.3f), new(0.22f, 0.9f), new(-0.22f, 0.9f));
                mesh.Dot(new(0, -0.72f), 0.2f, Surface.Edge);
                break;
            default: throw new FormatException($"No card shows a \"{suit}\"");
        }
        mesh.Move(since, Matrix4x4.CreateScale(size));
    }
}
