using System.Text;

namespace Fivelane.Music;

/// <summary>
/// One sign of a line: where it starts and how long it lasts, in rows. The first sign of a beat carries the accent, its fourth row a lighter one.
/// </summary>
readonly record struct Mark(double Row, double Rows, char Sign, bool IsOnBeat, bool IsOnHalf);

/// <summary>
/// Lines of signs, cut by bars into beat groups. A sign is a row: six rows hold two beats of triplets, five a long and a short step, seven
/// a long one and two short ones. So the second step falls on the fourth row in every world, where the path has it too. Lines of
/// eight signs for seven rows keep their steps: the fourth sign is a quick one before the second step.
/// </summary>
static class ScoreLine
{
    const string Ladder = "xyz123456789abcdef"; // three steps below the tonic, then up from it

    // Where a line written for six signs finds its places among eight or five.
    static readonly int[] sixAmongEight = [0, 2, 3, 4, 6, 7], sixAmongFive = [0, 1, 2, 3, 4, -1];

    // The rows of eight signs among seven rows.
    static readonly double[] eightAmongSeven = [0, 1, 2, 2.5, 3, 4, 5, 6, 7];

    /// <summary>The step of the scale that a sign means, 0 being the tonic.</summary>
    public static int StepOf(char sign) => Ladder.IndexOf(sign) is >= 0 and var at ? at - 3 : throw new FormatException($"'{sign}' is no note");

    public static int SignsFor(int beat) => beat == 7 ? 8 : beat;

    public static int SignsABeat(string line) => line.IndexOf('|') is var at and > 0 ? at : line.Length;

    /// <summary>The version of a line that is written for the beat; failing that, one with its signs moved to the nearest places.</summary>
    public static string Fit(IEnumerable<string> versions, int beat)
    {
        int signs = SignsFor(beat);
        string? fit = versions.FirstOrDefault(v => SignsABeat(v) % beat == 0)
            ?? versions.FirstOrDefault(v => SignsABeat(v) is var n && (n % signs == 0 || signs % n == 0));
        if (fit is not null) return fit;
        string six = versions.FirstOrDefault(static v => SignsABeat(v) % 6 == 0)
            ?? throw new FormatException($"no version for {beat} rows: {versions.First()}");
        return string.Join('|', six.Split('|').Select(cell => Move(cell, signs)));
    }

    static string Move(string cell, int signs)
    {
        int[] places = signs == 8 ? sixAmongEight : sixAmongFive;
        var moved = new StringBuilder();
        for (int i = 0; i < cell.Length; i++)
        {
            int place = places[i % 6];
            if (place < 0) continue;
            char filler = cell[i] == '.' || moved.Length > 0 && moved[^1] == '.' ? '.' : '-';
            moved.Append(filler, i / 6 * signs + place - moved.Length).Append(cell[i]);
        }
        return moved.Append(moved[^1] == '.' ? '.' : '-', cell.Length / 6 * signs - moved.Length).ToString();
    }

    /// <summary>The row of a place in a beat, the place being a share of its signs.</summary>
    public static double RowAt(double share, int beat)
    {
        if (beat != 7) return share * beat;
        int whole = Math.Min((int)(share * 8), 7);
        return eightAmongSeven[whole] + (share * 8 - whole) * (eightAmongSeven[whole + 1] - eightAmongSeven[whole]);
    }

    /// <summary>Three, three and two signs become three, two and two rows: a fourth sign with nothing behind it is the second step itself.</summary>
    static string Lean(string cell) => cell[3] is not ('.' or '-') && cell[4] is ('.' or '-')
        ? $"{cell[..3]}{(cell[2] == '.' ? '.' : '-')}{cell[3]}{cell[5..]}" : cell;

    /// <summary>Reads a line's signs; '-' holds, '.' is silent.</summary>
    public static List<Mark> Marks(string line, int beat, out int rows)
    {
        var marks = new List<Mark>();
        string[] cells = line.Split('|');
        rows = cells.Length * beat;
        bool holds = false;
        for (int c = 0; c < cells.Length; c++)
        {
            if (beat == 7 && cells[c].Length == 8) cells[c] = Lean(cells[c]);
            for (int i = 0; i < cells[c].Length; i++)
            {
                int signs = cells[c].Length;
                double row = Row(i, signs), length = Row(i + 1, signs) - row;
                char sign = cells[c][i];
                if (sign == '-' && holds) marks[^1] = marks[^1] with { Rows = marks[^1].Rows + length };
                else if (holds = sign is not ('.' or '-')) marks.Add(new Mark(c * beat + row, length, sign, i == 0, row == 3));
            }
        }
        return marks;

        double Row(int sign, int signs) => signs % beat == 0 ? (double)sign * beat / signs : RowAt((double)sign / signs, beat);
    }
}
