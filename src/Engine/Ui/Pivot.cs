namespace Fivelane.Engine;

/// <summary>A point of a rectangle: the one that lies on its object, or a side of the screen.</summary>
public enum Pivot { TopLeft, Top, TopRight, Left, Centre, Right, BottomLeft, Bottom, BottomRight }

public static class Pivots
{
    /// <summary>Where the point lies, as shares of width and height from the lower left corner.</summary>
    public static Vector2 Share(this Pivot pivot) => new((int)pivot % 3 * 0.5f, 1 - (int)pivot / 3 * 0.5f);
}
