namespace Fivelane.Engine;

/// <summary>A strip that its object leaves behind on the floor, fading with its length.</summary>
public sealed class WorldTrail : Drawable
{
    const int Pieces = 30, SoftPieces = 5;

    public Material? Material;
    public int Cell = 7;
    public Color Color = Color.White;
    public float Paint = 0.5f;
    /// <summary>Half its width.</summary>
    public float Width = 0.33f;
    /// <summary>Length of each of its thirty pieces.</summary>
    public float Step = 0.1f;
    /// <summary>Height above the path, so that it lies on top of lips and joints.</summary>
    public float Lift = 0.045f;
    /// <summary>Off leaves a gap: in the air, or where the floor ends.</summary>
    public bool Touches = true;

    readonly (Vector3 Place, bool Touches)[] points = new (Vector3, bool)[Pieces + 1];
    int newest, count;

    /// <summary>Forgets what lies behind, as after a jump to another place.</summary>
    public void Clear() => count = 0;

    internal override void GetBounds(out Vector3 centre, out float radius) =>
        (centre, radius) = (Transform.World.Translation, Pieces * Step + Width);

    internal override void AddTo(DrawQueue queue, in Eye eye, float distance)
    {
        if (!Material.Exists()) return;
        for (int i = 0; i + 1 < count; i++)
        {
            var (a, b) = (Point(i), Point(i + 1));
            if (!a.Touches || !b.Touches) continue;
            var half = (a.Place - b.Place) / 2;
            float length = half.Length();
            if (length < 1e-5f) continue;
            // Sides stay level and across the lanes, so that neighbouring pieces join without gaps in a bend.
            queue.AddSprite(Material, true, SpriteShape.Make(
                (a.Place + b.Place) / 2, new Vector3(Width, 0, 0), half,
                Cell, Color.WithAlpha(Color.A * (1 - i / (float)Pieces) * Softness(i)), Paint, 0), distance);
        }
    }

    /// <summary>A point by its age, the newest first.</summary>
    (Vector3 Place, bool Touches) Point(int age) => points[(newest - age + points.Length) % points.Length];

    /// <summary>Less than 1 next to a gap, so that the strip doesn't end in an edge.</summary>
    float Softness(int piece)
    {
        for (int off = 1; off < SoftPieces; off++)
            if (piece >= off && !Point(piece - off).Touches || piece + 1 + off < count && !Point(piece + 1 + off).Touches)
                return off / (float)SoftPieces;
        return 1;
    }

    /// <summary>After the frame's updates: the newest point goes along with the object until it is a step away from the one before.</summary>
    protected internal override void OnLateUpdate()
    {
        var place = Transform.World.Translation with { Z = -Lift };
        if (count == 0 || Vector3.DistanceSquared(points[newest].Place, place) > 4) // the first, or moved elsewhere
        {
            points[newest = 0] = (place, Touches);
            count = 1;
        }
        var before = Point(1).Place;
        if (count == 1 || Vector3.DistanceSquared(before, place) >= Step * Step)
        {
            newest = (newest + 1) % points.Length;
            count = Math.Min(count + 1, points.Length);
        }
        points[newest] = (place, Touches);
    }
}
