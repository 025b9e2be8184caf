namespace Fivelane.Levels;

/// <summary>
/// Two rows that ask for two lanes at once: nobody can stand so that he gets past the first and has one lane to go to the second, and little time is
/// left to answer and to go so far. Hands that saw it early don't mind; all others arrive a lane short.
/// </summary>
public readonly record struct Swing(int From, int To, int Lanes)
{
    /// <summary>Seconds that a slow hand takes to answer, and for each lane.</summary>
    const float Answer = 0.45f, ALane = 0.25f;

    /// <summary>Rows behind a pad or a toy in which the ball may not roll, or not by itself.</summary>
    internal const int RideRows = 4;

    /// <summary>All of a level, in the order of play.</summary>
    public static List<Swing> Find(PathBoard board, LevelWorld world)
    {
        var found = new List<Swing>();
        int[][] open = [.. Enumerable.Range(0, board.Rows).Select(board.OpenLanes)];
        int free = LevelWorld.FirstBeatRow; // from here on the ball rolls, and nothing was found yet
        for (int row = free; row < board.Rows; row++)
        {
            if (open[row].Length == 0 || board.HasToy(row)) free = row + RideRows;
            for (int from = row - 1; from >= free && (row - from) / world.Speed(row) < Answer + ALane * (LevelText.Lanes - 1); from--)
            {
                int lanes = open[row].Min(here => open[from].Min(there => Math.Abs(here - there)));
                if (lanes < 2 || (row - from) / world.Speed(row) >= Answer + ALane * lanes) continue;
                found.Add(new Swing(from, row, lanes));
                free = row;
                break;
            }
        }
        return found;
    }
}
