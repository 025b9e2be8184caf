namespace Fivelane.Content;

/// <summary>
/// The look of what kills: black, bevelled, with a burning edge, and pointed. What only a rolling ball hits stays below a height of 1; what a
/// leaping one hits too stands 2.5 high; and what hits only that one leaves 1.1 free above the path.
/// </summary>
static class Dangers
{
    public const float Bevel = 0.045f;

    /// <summary>A block with a burning upper edge, and a point or a flat lid on it. A radius is half the width of a box.</summary>
    public static void Block(
        this MeshBuilder mesh, float radius, float low, float high, float point = 0,
        Vector2 centre = default, int sides = 4, float bevel = Bevel, Surface? foot = null)
    {
        var top = mesh.Column(sides, radius, low, centre).Up(radius, high - bevel, foot ?? Surface.Foot).Up(radius - bevel, high, Surface.Edge);
        if (point > 0) top.Tip(high + point, Surface.Point);
        else top.Lid(Surface.Lid);
    }

    /// <summary>A spike with a burning foot.</summary>
    public static void Spike(this MeshBuilder mesh, float radius, float low, float high, Vector2 centre = default, int sides = 4)
    {
        float ring = low + (high - low) * 0.12f;
        mesh.Column(sides, radius, low, centre).Up(radius * 0.92f, ring, Surface.Edge).Tip(high, Surface.Point);
    }

    /// <summary>Spikes in rows and columns, the outer ones lower; they cover a square of this half width.</summary>
    public static void SpikeField(this MeshBuilder mesh, int across, float half, float low, float high)
    {
        float cell = 2 * half / across;
        for (int i = 0; i < across; i++)
            for (int j = 0; j < across; j++)
            {
                var place = new Vector2((i + 0.5f) * cell - half, (j + 0.5f) * cell - half);
                float outward = across > 1 ? MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Y)) / (half - cell / 2) : 0;
                mesh.Spike(cell * 0.42f, low, high - (high - low) * 0.25f * outward, place);
            }
    }

    /// <summary>A ball of flat faces, with a burning belt.</summary>
    public static void Boulder(this MeshBuilder mesh, Vector3 centre, float radius, int sides = 8)
    {
        float belt = 0.12f, shoulder = 0.72f, wide = 0.7f;
        mesh.Column(sides, 0, centre.Z - radius, new(centre.X, centre.Y)).Up(radius * wide, centre.Z - radius * shoulder, Surface.Below)
            .Up(radius, centre.Z - radius * belt, Surface.Body).Up(radius, centre.Z + radius * belt, Surface.Edge)
            .Up(radius * wide, centre.Z + radius * shoulder, Surface.Body).Tip(centre.Z + radius, Surface.Point);
    }

    /// <summary>
    /// A flat blade from the middle outwards along x, sharp and burning on its left and right; it lies at a height and is this thick.
    /// </summary>
    public static void Blade(this MeshBuilder mesh, float from, float to, float halfWidth, float height, float thickness)
    {
        ReadOnlySpan<Vector2> outline =
        [
            new(from, -halfWidth * 0.5f),
            new(to - halfWidth * 1.4f, -halfWidth),
            new(to, 0),
            new(to - halfWidth * 1.4f, halfWidth),
            new(from, halfWidth * 0.5f)
        ];
        var middle = new Vector2((from + to) / 2, 0);
        for (int side = -1; side <= 1; side += 2)
            for (int i = 0; i < outline.Length; i++)
            {
                Vector2 a = outline[i], b = outline[(i + 1) % outline.Length];
                if (side < 0) (a, b) = (b, a);
                float ridge = height + side * thickness;
                Vector3 c = new(Vector2.Lerp(b, middle, 0.22f), height + side * thickness * 0.55f),
                    d = new(Vector2.Lerp(a, middle, 0.22f), height + side * thickness * 0.55f);
                mesh.Cell = Sheet.DangerTop;
                mesh.Quad(new(a, height), new(b, height), c, d, new Marks(1, Glow: 1));
                mesh.Triangle(d, c, new(middle, ridge), new Marks(side > 0 ? 0.9f : 0.5f), new Marks(side > 0 ? 1.1f : 0.5f));
            }
    }

    /// <summary>A black plate with any outline and a burning border, which is this share of the way inwards.</summary>
    public static void Slate(this MeshBuilder mesh, ReadOnlySpan<Vector2> outline, float thickness, float border = 0.08f) =>
        mesh.Plate(outline, 0, thickness, Surface.Body, Surface.Edge, Surface.Lid, border);

    /// <summary>A bar in black and burning rings.</summary>
    public static void Striped(this MeshBuilder mesh, Vector3 from, Vector3 to, float radius, int rings) =>
        mesh.Put(Solids.Along(to - from) * Solids.At(from), m =>
    {
        float ring = (to - from).Length() / rings;
        var bar = m.Column(5, radius, 0);
        for (int i = 0; i < rings; i++) bar = bar.Up(ring, i % 2 == 0 ? Surface.Body : Surface.Edge);
        bar.Lid(Surface.Lid);
    });

    /// <summary>A black stroke with a burning line along its front.</summary>
    public static void Neon(this MeshBuilder mesh, Vector3 from, Vector3 to, float radius, float? endRadius = null)
    {
        Vector3 behind = new(0, radius * 0.4f, 0), before = new(0, -radius * 0.75f, 0);
        mesh.Bar(from + behind, to + behind, radius, 4, Surface.Body, endRadius);
        mesh.Bar(from + before, to + before, radius * 0.42f, 4, Surface.Edge, endRadius * 0.42f);
    }
}
