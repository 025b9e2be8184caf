namespace Fivelane.Engine;

/// <summary>
/// A corner of a flat quad. The position is in canvas units: 1280 for the height of the picture, origin in its middle, y up.
/// The place on the texture runs from (0, 0) at its upper left to (1, 1) at its lower right.
/// </summary>
public readonly record struct FlatCorner(Vector2 Position, Vector2 Place, Color Color);

/// <summary>A rectangle on the canvas.</summary>
public readonly record struct FlatArea(float Left, float Bottom, float Right, float Top)
{
    public bool Contains(Vector2 p) => p.X >= Left && p.X <= Right && p.Y >= Bottom && p.Y <= Top;

    /// <summary>What of it lies in another area, too.</summary>
    public FlatArea Within(FlatArea other) =>
        new(MathF.Max(Left, other.Left), MathF.Max(Bottom, other.Bottom), MathF.Min(Right, other.Right), MathF.Min(Top, other.Top));
}
