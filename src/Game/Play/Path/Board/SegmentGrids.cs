namespace Fivelane.Game;

/// <summary>The grids that the segments of a run put their tiles into. They are made with the level, and serve again and again.</summary>
public static class SegmentGrids
{
    static readonly List<Tile?[,]> free = [];

    /// <summary>Makes room for a level all of whose segments are on the board at once.</summary>
    public static void Prepare(IEnumerable<Segment> segments)
    {
        free.Clear();
        foreach (var segment in segments) free.Add(new Tile?[segment.Tiles.GetLength(0), segment.Tiles.GetLength(1)]);
    }

    /// <summary>An empty grid; a new one where none of the size is free.</summary>
    public static Tile?[,] Take(int rows, int columns)
    {
        for (int i = free.Count - 1; i >= 0; i--)
        {
            var grid = free[i];
            if (grid.GetLength(0) != rows || grid.GetLength(1) != columns) continue;
            free.RemoveAt(i);
            return grid;
        }
        return new Tile?[rows, columns];
    }

    public static void Return(Tile?[,] grid)
    {
        Array.Clear(grid);
        free.Add(grid);
    }
}
