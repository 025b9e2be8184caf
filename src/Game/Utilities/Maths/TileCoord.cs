namespace Fivelane.Game;

/// <summary>A place on the path: X is the column, Y the row.</summary>
public readonly record struct TileCoord(int X, int Y)
{
    public static TileCoord Zero => default;
    public static TileCoord OneY => new(0, 1);

    public TileCoord(float x, float y) : this(MathUtils.FloorToInt(x), MathUtils.FloorToInt(y)) { }
    public TileCoord(Vector2 v) : this(v.X, v.Y) { }
    public TileCoord(Vector3 v) : this(v.X, v.Y) { }

    public int[] ToArray() => [X, Y];

    public static bool XEquals(TileCoord a, int x) => a.X == x;
    public static bool ApproxEquals(TileCoord a, Vector2 v) => MathUtils.ApproxEqual(a.X, v.X) && MathUtils.ApproxEqual(a.Y, v.Y);
    public static bool ApproxEquals(TileCoord a, Vector3 v) => ApproxEquals(a, new Vector2(v.X, v.Y));

    public override string ToString() => $"{X}, {Y}";
}
