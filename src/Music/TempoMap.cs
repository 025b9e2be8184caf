namespace Fivelane.Music;

/// <summary>
/// Ties the rows of a way to seconds. Who travels it takes a new speed at every row, so the time of a row is the sum of the times
/// that the rows before it took; a formula for even acceleration would be off by up to seconds.
/// </summary>
public sealed class TempoMap
{
    const int Beyond = 200; // rows after the goal, where the last notes ring out
    readonly double[] seconds;

    /// <param name="beat">rows from one strong beat to the next</param>
    /// <param name="speedAt">rows a second while on the given row</param>
    public TempoMap(int rows, int beat, Func<int, double> speedAt)
    {
        (Rows, Beat) = (rows, beat);
        seconds = new double[rows + Beyond];
        for (int row = 0; row + 1 < seconds.Length; row++) seconds[row + 1] = seconds[row] + 1 / speedAt(row);
    }

    public int Rows { get; }
    public int Beat { get; }

    public double SecondsAt(double row)
    {
        int whole = Math.Clamp((int)row, 0, seconds.Length - 2);
        return seconds[whole] + (row - whole) * (seconds[whole + 1] - seconds[whole]);
    }

    public double RowAt(double time)
    {
        int found = Array.BinarySearch(seconds, time);
        int whole = Math.Clamp(found < 0 ? ~found - 1 : found, 0, seconds.Length - 2);
        return whole + (time - seconds[whole]) / (seconds[whole + 1] - seconds[whole]);
    }
}
