namespace Fivelane.Game;

/// <summary>The eight neighbours of a tile, clockwise from ahead; odd values are the corners.</summary>
public enum Direction
{
    Top = 0,
    TopRight = 1,
    Right = 2,
    BottomRight = 3,
    Bottom = 4,
    BottomLeft = 5,
    Left = 6,
    TopLeft = 7,

    /// <summary>No direction: the same tile.</summary>
    Null = 8,
}
