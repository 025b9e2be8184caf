namespace Fivelane.Engine;

/// <summary>
/// Corners and triangles. Besides place, sheet place and normal a corner carries four marks instead of a colour, so that one
/// mesh serves all themes: how open it is to the sky, rim, glow and sheen. A triangle a, b, c is seen from the side that
/// (b - a) x (c - a) points to, worked out with the plain formula.
/// </summary>
public sealed class Mesh : EngineObject
{
    /// <summary>Floats a corner takes: place 3, sheet 2, normal 3, marks 4.</summary>
    public const int Stride = 12;

    public Mesh(string name, float[] corners, ushort[] triangles)
    {
        Name = name;
        Corners = corners;
        Triangles = triangles;
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = 0; i < corners.Length; i += Stride)
        {
            var p = new Vector3(corners[i], corners[i + 1], corners[i + 2]);
            low = Vector3.Min(low, p);
            high = Vector3.Max(high, p);
        }
        if (corners.Length == 0) low = high = default;
        Centre = (low + high) / 2;
        Extent = (high - low) / 2;
    }

    /// <summary>Empty, like <see cref="Triangles"/>, once a graphics card has taken them over.</summary>
    public float[] Corners { get; private set; }
    public ushort[] Triangles { get; private set; }

    /// <summary>Middle of the box around all corners.</summary>
    public Vector3 Centre { get; }
    /// <summary>Half the size of that box.</summary>
    public Vector3 Extent { get; }

    /// <summary>From -1 to 1 in x and y; sprites and whole pictures are drawn with it.</summary>
    internal static Mesh Square { get; } = new("Square",
        [
            -1, -1, 0, 0, 1, 0, 0, -1, 1, 0, 0, 0,
            1, -1, 0, 1, 1, 0, 0, -1, 1, 0, 0, 0,
            1, 1, 0, 1, 0, 0, 0, -1, 1, 0, 0, 0,
            -1, 1, 0, 0, 0, 0, 0, -1, 1, 0, 0, 0,
        ],
        [0, 2, 1, 0, 3, 2]);

    /// <summary>Number of this mesh in the order of drawing.</summary>
    internal int Serial { get; } = ++made;

    /// <summary>What the graphics device keeps for this mesh.</summary>
    internal object? Device { get; set; }

    static int made;

    /// <summary>Forgets what the graphics card has now: a mesh never changes, so that nobody asks for it again.</summary>
    internal void HandOver() => (Corners, Triangles) = ([], []);
}
