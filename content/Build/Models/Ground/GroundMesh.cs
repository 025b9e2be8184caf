namespace Fivelane.Content;

/// <summary>
/// The slab of a tile. Its top is a small grid whose height depends only on the distance to the nearest open side or corner, so that lips
/// mitre by themselves wherever they meet; joined sides have a groove.
/// </summary>
sealed class GroundMesh(params IReadOnlyCollection<Direction> open)
{
    // The gap to the edge, the lip behind it and its foot; the groove between two tiles; how deep the walls go and how far their trim.
    const float Gap = 0.025f, Lip = 0.095f, LipHeight = 0.035f, Foot = 0.119f, Groove = 0.018f, GrooveDepth = 0.022f, Depth = 0.95f, Trim = 0.14f;

    readonly MeshBuilder mesh = new();

    public MeshBuilder Build()
    {
        BuildTop();
        BuildWalls();
        mesh.Move(0, Solids.At(-0.5f, -0.5f, 0));
        return mesh;
    }

    bool IsOpen(Direction side) => open.Contains(side);

    void BuildTop()
    {
        mesh.Cell = Sheet.Top;
        float[] xs = Lines(Direction.Left, Direction.Right, [Direction.TopLeft, Direction.BottomLeft], [Direction.TopRight, Direction.BottomRight]);
        float[] ys = Lines(Direction.Bottom, Direction.Top, [Direction.BottomLeft, Direction.BottomRight], [Direction.TopLeft, Direction.TopRight]);
        for (int i = 0; i + 1 < xs.Length; i++)
            for (int j = 0; j + 1 < ys.Length; j++)
            {
                float left = xs[i], right = xs[i + 1], near = ys[j], far = ys[j + 1], edge = ToEdge((left + right) / 2, (near + far) / 2);
                if (edge < Gap) continue;
                bool isLip = edge < Lip;
                MeshCorner a = At(left, near), b = At(right, near), c = At(right, far), d = At(left, far);
                // The fold runs along the slope, not across it.
                mesh.Quad(a, b, c, d, foldsAcross: MathF.Abs(a.Place.Z - c.Place.Z) > MathF.Abs(b.Place.Z - d.Place.Z) + 1e-4f);

                MeshCorner At(float x, float y) =>
                    new(new(x, y, Height(x, y)), isLip ? new Marks(Light(x, y), Rim: 1) : new Marks(Light(x, y), Sheen: 1), new(x, 1 - y));
            }
    }

    /// <summary>Where the grid needs lines across one axis: at lips and grooves of either end.</summary>
    float[] Lines(Direction low, Direction high, Direction[] lowCorners, Direction[] highCorners)
    {
        var lines = new SortedSet<float> { 0, 1 };
        foreach (var (side, corners, isHigh) in ((Direction, Direction[], bool)[])[(low, lowCorners, false), (high, highCorners, true)])
        {
            if (IsOpen(side) || corners.Any(IsOpen)) lines.UnionWith(new[] { Gap, Lip, Foot }.Select(Place));
            if (!IsOpen(side)) lines.Add(Place(Groove));
            float Place(float d) => isHigh ? 1 - d : d;
        }
        return [.. lines];
    }

    float Height(float x, float y) => (ToEdge(x, y) < Lip + 0.01f ? LipHeight : 0) - (ToNeighbour(x, y) < Groove / 2 ? GrooveDepth : 0);

    /// <summary>Darker at the foot of a lip and in the grooves.</summary>
    float Light(float x, float y) => (ToEdge(x, y) is > Lip + 0.01f and < Foot + 0.006f ? 0.93f : 1) * (ToNeighbour(x, y) < Groove / 2 ? 0.8f : 1);

    /// <summary>Distance to the nearest open air.</summary>
    float ToEdge(float x, float y)
    {
        float left = x, right = 1 - x, near = y, far = 1 - y, least = float.MaxValue;
        Note(Direction.Left, left);
        Note(Direction.Right, right);
        Note(Direction.Bottom, near);
        Note(Direction.Top, far);
        Note(Direction.TopLeft, MathF.Max(left, far));
        Note(Direction.TopRight, MathF.Max(right, far));
        Note(Direction.BottomLeft, MathF.Max(left, near));
        Note(Direction.BottomRight, MathF.Max(right, near));
        return least;
        void Note(Direction side, float distance)
        {
            if (IsOpen(side)) least = MathF.Min(least, distance);
        }
    }

    float ToNeighbour(float x, float y)
    {
        float least = float.MaxValue;
        if (!IsOpen(Direction.Left)) least = x;
        if (!IsOpen(Direction.Right)) least = MathF.Min(least, 1 - x);
        if (!IsOpen(Direction.Bottom)) least = MathF.Min(least, y);
        if (!IsOpen(Direction.Top)) least = MathF.Min(least, 1 - y);
        return least;
    }

    void BuildWalls()
    {
        mesh.Cell = Sheet.Wall;
        const float in0 = Gap, in1 = 1 - Gap;
        float left = IsOpen(Direction.Left) ? in0 : 0, right = IsOpen(Direction.Right) ? in1 : 1, near = IsOpen(Direction.Bottom) ? in0
            : 0, far = IsOpen(Direction.Top) ? in1 : 1;
        if (IsOpen(Direction.Bottom)) Wall(left, in0, right, in0);
        if (IsOpen(Direction.Top)) Wall(right, in1, left, in1);
        if (IsOpen(Direction.Left)) Wall(in0, far, in0, near);
        if (IsOpen(Direction.Right)) Wall(in1, near, in1, far);
        // The small notch at an open corner, as seen from the hole.
        if (IsOpen(Direction.TopLeft)) Notch(new(in0, 1), new(in0, in1), new(0, in1));
        if (IsOpen(Direction.TopRight)) Notch(new(1, in1), new(in1, in1), new(in1, 1));
        if (IsOpen(Direction.BottomLeft)) Notch(new(0, in0), new(in0, in0), new(in0, 0));
        if (IsOpen(Direction.BottomRight)) Notch(new(in1, 0), new(in1, in0), new(1, in0));

        void Notch(Vector2 a, Vector2 b, Vector2 c)
        {
            Wall(a.X, a.Y, b.X, b.Y);
            Wall(b.X, b.Y, c.X, c.Y);
        }
    }

    /// <summary>From the lip down into the mist, in two pieces, because only the upper one has a trim.</summary>
    void Wall(float x0, float y0, float x1, float y1)
    {
        const float trimOnCell = 0.3f;
        Piece(-Trim, LipHeight, new Marks(0.9f), new Marks(1.1f), trimOnCell, 0);
        Piece(-Depth, -Trim, new Marks(0.5f), new Marks(0.9f), 1, trimOnCell);

        void Piece(float low, float high, Marks dark, Marks light, float lowOnCell, float highOnCell) => mesh.Quad(
            new(new(x0, y0, low), dark, new(0, lowOnCell)),
            new(new(x1, y1, low), dark, new(1, lowOnCell)),
            new(new(x1, y1, high), light, new(1, highOnCell)),
            new(new(x0, y0, high), light, new(0, highOnCell)));
    }
}
