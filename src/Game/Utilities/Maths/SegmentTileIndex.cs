namespace Fivelane.Game;

/// <summary>A tile's place in the buffered board: X is the board, Y the row in its segment, Z the column.</summary>
public readonly record struct SegmentTileIndex(int X, int Y, int Z)
{
    public static SegmentTileIndex One => new(1, 1, 1);

    public SegmentTileIndex(float x, float y, float z) : this(MathUtils.FloorToInt(x), MathUtils.FloorToInt(y), MathUtils.FloorToInt(z)) { }
    public SegmentTileIndex(Vector3 v) : this(v.X, v.Y, v.Z) { }
    public SegmentTileIndex(int[] a) : this(a[0], a[1], a[2]) { }

    public int[] ToArray() => [X, Y, Z];
    public Vector3 ToVector3() => new(X, Y, Z);

    public static bool XEquals(SegmentTileIndex a, int x) => a.X == x;
    public static bool ApproxEquals(SegmentTileIndex a, Vector2 v) => MathUtils.ApproxEqual(a.X, v.X) && MathUtils.ApproxEqual(a.Y, v.Y);
    public static bool ApproxEquals(SegmentTileIndex a, Vector3 v) => ApproxEquals(a, new Vector2(v.X, v.Y)) && MathUtils.ApproxEqual(a.Z, v.Z);
    public bool ApproxEquals(Vector2 v) => ApproxEquals(this, v);

    public override string ToString() => $"{X}, {Y}, {Z}";
}
