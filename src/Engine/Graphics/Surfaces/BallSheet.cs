namespace Fivelane.Engine;

/// <summary>
/// How a picture lies on a ball: folded around it like paper around an octahedron. The middle of the picture is the ball's top,
/// and its four corners meet at the foot. Directions have the axes of <see cref="MeshBuilder"/>.
/// </summary>
public static class BallSheet
{
    /// <summary>
    /// Place on the picture, from 0 to 1. On the borders of a part of the ball its side decides (see <see cref="MeshBuilder.PartDirection"/>).
    /// </summary>
    public static Vector2 PlaceOf(Vector3 direction, Vector3 side)
    {
        var a = Vector3.Abs(direction);
        a /= a.X + a.Y + a.Z;
        var place = side.Z > 0 ? new Vector2(a.X, a.Y) : new Vector2(1 - a.Y, 1 - a.X);
        return new(0.5f + place.X * side.X / 2, 0.5f - place.Y * side.Y / 2);
    }

    /// <summary>What lies at a place of the picture.</summary>
    public static Vector3 DirectionAt(Vector2 place)
    {
        float x = place.X * 2 - 1, y = 1 - place.Y * 2, z = 1 - MathF.Abs(x) - MathF.Abs(y);
        if (z < 0) (x, y) = ((1 - MathF.Abs(y)) * (x < 0 ? -1 : 1), (1 - MathF.Abs(x)) * (y < 0 ? -1 : 1));
        return Vector3.Normalize(new(x, y, z));
    }
}
