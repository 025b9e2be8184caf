/*
 * Converts between directions, unit steps on the grid and words, and turns or mirrors directions.
 * The numeric value of a Direction is the index into the tables below, so a turn is plain
 * addition. Turns and mirrors end in ToDirection(int), which wraps round the ring of eight; steps
 * and ways end in ToDirection(int, int), which looks only at signs. Direction.Null, with value 8,
 * lies outside the ring, and the methods treat it differently. No method here changes the tables.
 */
namespace Fivelane.Game;

/// <summary>Steps, turns and mirrors on the grid of the path: x grows to the right across the lanes, y forward.</summary>
public static class Directions
{
    /// <summary>
    /// ToDirection(int) indexes this and IsOnRing takes its length, so the order must equal the
    /// enum's values and the length must stay a power of two for the mask 7 to fit.
    /// </summary>
    public static readonly Direction[] AllDirections =
    [
        Direction.Top, Direction.TopRight, Direction.Right, Direction.BottomRight,
        Direction.Bottom, Direction.BottomLeft, Direction.Left, Direction.TopLeft,
    ];

    public static readonly Direction[] MainDirections = [Direction.Top, Direction.Right, Direction.Bottom, Direction.Left];

    /// <summary>
    /// Parallel to the enum: BottomRight is 3, and entry 3 is (1, -1), one lane right and one row
    /// back.
    /// </summary>
    static readonly TileCoord[] steps = [new(0, 1), new(1, 1), new(1, 0), new(1, -1), new(0, -1), new(-1, -1), new(-1, 0), new(-1, 1)];

    /// <summary>
    /// One entry longer than the ring, so that Null (8) reads "Same".
    /// </summary>
    static readonly string[] descriptions =
        ["Upper", "Upper Right", "Right", "Lower Right", "Lower", "Lower Left", "Left", "Upper Left", "Same"];

    /// <summary>Adds the direction's step to a place.</summary>
    public static void ToOffset(Direction direction, ref int x, ref int y)
    {
        // Null has no entry in steps; x and y then stay as they were and an error is logged.
        if (!IsOnRing(direction))
        {
            EngineLog.Error($"DRTS: ERROR: Recieved unhandled Direction '{direction}' in ToOffset()'s case statement. Recheck logic");
            return;
        }
        var step = steps[(int)direction];
        x += step.X;
        y += step.Y;
    }

    public static void ToOffset(int direction, ref int x, ref int y) => ToOffset(ToDirection(direction), ref x, ref y);

    /// <summary>
    /// Starts from (0, 0), so the result is the bare step; Null gives (0, 0) and logs an error.
    /// </summary>
    public static TileCoord ToOffset(Direction direction)
    {
        int x = 0, y = 0;
        ToOffset(direction, ref x, ref y);
        return new TileCoord(x, y);
    }

    public static TileCoord ToOffset(int direction) => ToOffset(ToDirection(direction));

    /// <summary>Any whole number, counted round the ring.</summary>
    public static Direction ToDirection(int direction) => AllDirections[direction & 7];

    /// <summary>The direction in which a step of any size goes.</summary>
    public static Direction ToDirection(int x, int y) => (Math.Sign(x), Math.Sign(y)) switch
    {
        (0, 0) => Direction.Null,
        (0, > 0) => Direction.Top,
        (0, _) => Direction.Bottom,
        ( > 0, > 0) => Direction.TopRight,
        ( > 0, 0) => Direction.Right,
        ( > 0, _) => Direction.BottomRight,
        (_, > 0) => Direction.TopLeft,
        (_, 0) => Direction.Left,
        _ => Direction.BottomLeft,
    };

    public static Direction ToDirection(TileCoord step) => ToDirection(step.X, step.Y);
    public static Direction ToDirection(SegmentTileIndex step) => ToDirection(step.X, step.Y);

    /// <summary>Left and right are exchanged here: callers pass the way back to where something came from.</summary>
    public static Direction ToDirection(float x, float y) => ToDirection(-SignOf(x), SignOf(y));
    public static Direction ToDirection(Vector2 way) => ToDirection(way.X, way.Y);
    public static Direction ToDirection(Vector3 way) => ToDirection(way.X, way.Y);

    public static string ToDescription(Direction direction)
    {
        if ((uint)direction < (uint)descriptions.Length) return descriptions[(int)direction];
        EngineLog.Error($"DIRC: ERROR: recieved unhandled Direction input of '{direction}' for ToDescription()'s case statement.  Check logic");
        return "Error";
    }

    public static string ToDescription(int x, int y) => ToDescription(ToDirection(x, y));
    /// <summary>
    /// Goes through the float overload and so is mirrored: (1f, 0f) gives "Left", while the whole
    /// numbers (1, 0) give "Right".
    /// </summary>
    public static string ToDescription(float x, float y) => ToDescription(ToDirection(x, y));
    public static string ToDescription(TileCoord step) => ToDescription(ToDirection(step));
    public static string ToDescription(SegmentTileIndex step) => ToDescription(ToDirection(step));
    public static string ToDescription(Vector2 way) => ToDescription(ToDirection(way));
    public static string ToDescription(Vector3 way) => ToDescription(ToDirection(way));

    public static bool IsCorner(Direction direction) => IsOnRing(direction) && ((int)direction & 1) == 1;
    /// <summary>
    /// A cast without wrapping: 9 is no corner here, though ToDirection(9) is TopRight.
    /// </summary>
    public static bool IsCorner(int direction) => IsCorner((Direction)direction);
    public static bool IsNotCorner(Direction direction) => !IsCorner(direction);
    public static bool IsNotCorner(int direction) => !IsCorner(direction);

    public static Direction GetClockwise(Direction direction, int steps = 1) => ToDirection((int)direction + steps);
    /// <summary>
    /// Negative sums wrap too: one step back from Top is -1, and -1 &amp; 7 is 7, TopLeft.
    /// </summary>
    public static Direction GetCounterClockwise(Direction direction, int steps = 1) => GetClockwise(direction, -steps);
    public static Direction GetFlipped(Direction direction) => GetClockwise(direction, 4);

    /// <summary>Left and right exchanged.</summary>
    public static Direction GetFlippedHorizontal(Direction direction)
    {
        // Negation mirrors about the axis from Top (0) to Bottom (4), which keep their place:
        // TopRight, 1, becomes -1 and wraps to 7, TopLeft.
        if (IsOnRing(direction)) return ToDirection(-(int)direction);
        EngineLog.Error($"DRTS: ERROR: Recieved unhandled Direction '{direction}' in GetFlippedHorizontal's case statement");
        return direction;
    }

    /// <summary>Ahead and behind exchanged.</summary>
    public static Direction GetFlippedVertical(Direction direction)
    {
        // Subtracting from 4 swaps Top and Bottom and keeps the sides: Left is 4 - 6 = -2, which
        // wraps to 6 again.
        if (IsOnRing(direction)) return ToDirection(4 - (int)direction);
        EngineLog.Error($"DRTS: ERROR: Recieved unhandled Direction '{direction}' in GetFlippedVertical's case statement. Recheck logic");
        return direction;
    }

    public static int ToInt(Direction direction) => (int)direction;

    /// <summary>
    /// The unsigned comparison rejects negative values along with Null and above.
    /// </summary>
    static bool IsOnRing(Direction direction) => (uint)direction < (uint)AllDirections.Length;

    /// <summary>
    /// What counts as approximately zero yields 0, so a nearly straight way gives a main direction
    /// instead of a corner.
    /// </summary>
    static int SignOf(float value) => Motion.Approximately(value, 0) ? 0 : value > 0 ? 1 : -1;
}
