namespace Fivelane.Game;

/// <summary>
/// In which tiles of the path a world lays its inlay. Single tiles are too small to tell worlds apart by;
/// how they lie is seen at a glance, in grey and from afar.
/// </summary>
public static class FloorLaying
{
    const int Middle = 2, Edge = 4;

    /// <summary>Here and there, as on a path without a face.</summary>
    public static readonly Func<int, int, bool> Strewn = static (row, lane) => (uint)(row * 31 + lane * 7) * 2654435761u >> 16 < 10500;

    /// <summary>By the names of content/look/faces.txt; from row and lane.</summary>
    public static readonly Dictionary<string, Func<int, int, bool>> All = new()
    {
        ["strewn"] = Strewn,
        ["chess"] = static (row, lane) => (row + lane) % 2 == 0,
        ["blocks"] = static (row, lane) => (row / 2 + (lane + 1) / 2) % 2 == 0,
        ["bands"] = static (row, _) => row % 4 == 0,
        ["steps"] = static (row, _) => row % 6 < 3,
        ["runner"] = static (_, lane) => lane == Middle,
        ["rails"] = static (_, lane) => lane is 1 or 3,
        ["kerbs"] = static (_, lane) => lane is 0 or Edge,
        ["slant"] = static (row, lane) => (row + lane) % 4 == 0,
        ["zigzag"] = static (row, lane) => Math.Abs(row % 8 - 4) == lane,
        ["arrows"] = static (row, lane) => (row + Math.Abs(lane - Middle)) % 4 == 0,
        ["lattice"] = static (row, lane) => Math.Abs(row % 4 - 2) == Math.Abs(lane - Middle),
        ["dots"] = static (row, lane) => row % 2 == 0 && lane % 2 == 0,
        ["frames"] = static (row, lane) => row % 5 == 0 || lane is 0 or Edge,
        ["crosses"] = static (row, lane) => (row % 6, lane) is (1 or 3, Middle) or (2, > 0 and < Edge),
    };
}
