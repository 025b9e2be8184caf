namespace Fivelane.Game;

/// <summary>A piece of a layer: a grid of tile codes and, when stamped, how often it comes in each world.</summary>
public sealed class Segment
{
    // Rows of the one segment that is being read; they are copied into a compact grid when it ends.
    static readonly List<int[]> pendingRows = new(100);

    int column;

    public Segment() => ClearRows();

    /// <summary>Codes by row and column. Row 0 is the far end, the last row the one the ball enters first.</summary>
    public int[,] Tiles { get; private set; } = new int[0, 0];

    /// <summary>Weight in each world, by world index; null when every world has it alike.</summary>
    public int[]? WorldWeights { get; set; }
    public bool HasWorldWeights => WorldWeights is not null;

    /// <summary>No tile but holes.</summary>
    public bool IsEmpty { get; private set; } = true;

    /// <summary>Rows of the segment being read.</summary>
    public static int RowCount() => pendingRows.Count;
    public static void ClearRows() => pendingRows.Clear();

    public void AddRow(int width)
    {
        pendingRows.Add(new int[width]);
        column = 0;
    }

    public void AddTile(int code)
    {
        pendingRows[^1][column++] = code;
        if (code != 0) IsEmpty = false;
    }

    public void BuildGrid()
    {
        int width = pendingRows[0].Length;
        Tiles = new int[pendingRows.Count, width];
        for (int row = 0; row < pendingRows.Count; row++)
            for (int lane = 0; lane < width; lane++) Tiles[row, lane] = pendingRows[row][lane];
    }

    /// <summary>The weights for a debug line, one number when they are all the same.</summary>
    public string FrequenciesText()
    {
        if (WorldWeights is null) return "none";
        if (WorldWeights.Any(w => w != WorldWeights[0])) return string.Join(", ", WorldWeights);
        return WorldWeights[0] != 0 ? WorldWeights[0].ToString()
            : "ERROR - stamped with frequencies that were all equal to zero.  Check logic, as this is either redundant or erroneous";
    }
}
