namespace Fivelane.Game;

[Flags]
public enum Sides { None = 0, Top = 1, Bottom = 2, Left = 4, Right = 8 }

/// <summary>Takes the combined sides of a tile apart.</summary>
static class TileSides
{
    /// <summary>In the order of <see cref="TileSide"/>, without its islands and its tiles without an edge.</summary>
    static readonly Sides[] all =
    [
        Sides.Top, Sides.Bottom, Sides.Left, Sides.Right,
        Sides.Top | Sides.Left, Sides.Top | Sides.Right, Sides.Bottom | Sides.Left, Sides.Bottom | Sides.Right,
        Sides.Bottom | Sides.Left | Sides.Right, Sides.Top | Sides.Left | Sides.Right,
        Sides.Top | Sides.Bottom | Sides.Right, Sides.Top | Sides.Bottom | Sides.Left,
        Sides.Top | Sides.Bottom, Sides.Left | Sides.Right,
    ];

    public static bool IsKnown(TileSide side) => (uint)side < (uint)all.Length;

    public static Sides Of(TileSide side) => IsKnown(side) ? all[(int)side] : Sides.None;

    /// <summary>Left and right exchanged.</summary>
    public static TileSide Mirrored(TileSide side)
    {
        var sides = Of(side);
        var turned = sides & ~(Sides.Left | Sides.Right);
        if ((sides & Sides.Left) != 0) turned |= Sides.Right;
        if ((sides & Sides.Right) != 0) turned |= Sides.Left;
        return IsKnown(side) ? (TileSide)Array.IndexOf(all, turned) : side;
    }
}
