namespace Fivelane.Content;

/// <summary>
/// Builds a standing solid from its foot upwards, a ring at a time. With four sides a radius is half the width. It is open below and, until a
/// lid or a tip closes it, above.
/// </summary>
/// <param name="Turn">Where the first corner lies, in sides; by half of one the sides of a box face the axes.</param>
readonly record struct Column(MeshBuilder Mesh, int Sides, Vector2 Centre, float Radius, float Height, float Turn = 0.5f)
{
    public Column Up(float radius, float height, Surface surface)
    {
        Mesh.Cell = surface.Cell;
        for (int side = 0; side < Sides; side++)
        {
            Vector3 a = Corner(side, Radius, Height), b = Corner(side + 1, Radius, Height),
                c = Corner(side + 1, radius, height), d = Corner(side, radius, height);
            if (radius < Least) Mesh.Triangle(a, b, c, surface.Low, surface.High);
            else if (Radius < Least) Mesh.Triangle(d, a, c, surface.High, surface.Low);
            else Mesh.Quad(a, b, c, d, surface.Low, surface.High);
        }
        return this with { Radius = radius, Height = height };
    }

    /// <summary>Rises by so much, without getting wider or narrower.</summary>
    public Column Up(float by, Surface surface) => Up(Radius, Height + by, surface);

    /// <summary>Goes in or out on the same level.</summary>
    public Column To(float radius, Surface surface) => Up(radius, Height, surface);

    public void Tip(float height, Surface surface) => Up(0, height, surface);

    public void Lid(Surface surface)
    {
        Mesh.Cell = surface.Cell;
        if (Sides == 4)
            Mesh.Quad(Corner(0, Radius, Height), Corner(1, Radius, Height), Corner(2, Radius, Height), Corner(3, Radius, Height), surface.High);
        else To(0, surface);
    }

    const float Least = 1e-4f;

    Vector3 Corner(int side, float radius, float height)
    {
        float stretch = Sides == 4 ? MathF.Sqrt(2) : 1;
        var (sin, cos) = MathF.SinCos((side % Sides + Turn) * MathF.Tau / Sides);
        return new Vector3(Centre.X + cos * radius * stretch, Centre.Y + sin * radius * stretch, height);
    }
}
