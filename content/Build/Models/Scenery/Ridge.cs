using static Fivelane.Content.Landmarks;

namespace Fivelane.Content;

/// <summary>
/// A stretch of an outline far ahead: the middle, or what goes on to one side of it, two more of its kind. These wings are meshes of their own,
/// which an upright window never draws.
/// </summary>
/// <param name="side">-1 for the left wing, 0 for the middle, 1 for the right wing.</param>
sealed class Ridge(int side)
{
    /// <summary>Where the middle ends, and so much of it the path hides.</summary>
    public const float Edge = 22, Hidden = 3.2f;

    public const float Bottom = -14;

    const int WingSize = 2;

    public MeshBuilder Mesh { get; } = new();

    /// <summary>Left out where the path hides it.</summary>
    public Ridge Outline(float step, Func<float, float> top, bool flat = false) => Each(-Edge, Edge, step, x =>
    {
        if (MathF.Abs(x + step / 2) < Hidden) return;
        float a = top(x), b = flat ? a : top(x + step);
        Mesh.Cell = Dark.Cell;
        Mesh.Quad(new(x, 0, Bottom), new(x + step, 0, Bottom), new(x + step, 0, b), new(x, 0, a), new Marks(0.8f), new Marks(1));
        Mesh.Cell = Rim.Cell;
        Mesh.Quad(new(x, -0.02f, a - 0.13f), new(x + step, -0.02f, b - 0.13f), new(x + step, -0.02f, b), new(x, -0.02f, a), new Marks(1, Rim: 0.8f));
    });

    /// <summary>Draws something in equal steps through the middle, or on from its end through the wing.</summary>
    public Ridge Each(float first, float end, float step, Action<float> draw)
    {
        const float widest = Edge + WingSize * 2 * Edge;
        float x = first;
        if (side < 0)
            for (x -= step; x > -widest; x -= step) draw(x);
        else
            for (; x < (side == 0 ? end : widest); x += step)
                if (side == 0 || x >= end) draw(x);
        return this;
    }

    /// <summary>Lit windows in the upper part of the outline, so many in the middle.</summary>
    public Ridge Windows(int count, float height)
    {
        int first = side switch { < 0 => -WingSize * count, 0 => 0, _ => count };
        for (int i = first; i < first + (side == 0 ? 1 : WingSize) * count; i++)
        {
            float x = -Edge + 2 * Edge * ((i + 0.5f) / count), y = height - Noise(i * 1.7f) * 1.2f;
            if (MathF.Abs(x) > Hidden) Lit(Mesh, Lamp, x - 0.14f, y, x + 0.14f, y + 0.36f, -0.1f);
        }
        return this;
    }

    public static void Lit(MeshBuilder m, Surface surface, float left, float low, float right, float high, float y = -0.05f)
    {
        m.Cell = surface.Cell;
        m.Quad(new(left, y, low), new(right, y, low), new(right, y, high), new(left, y, high), surface.High);
    }

    /// <summary>0 to 1, the same for the same place.</summary>
    public static float Noise(float x) => (MathF.Sin(x * 12.9898f) * 43758.547f % 1 + 1) % 1;
}
