namespace Fivelane.Levels;

/// <summary>
/// A short piece of path that asks one thing, written like music: five lines for the five lanes, the left lane on top, time to
/// the right, a bar for each beat. The first place of a bar is the beat row; the last one is the elastic row that beats of 5
/// leave out and beats of 7 play twice.
/// </summary>
/// <param name="Ask">What the phrase asks of the player.</param>
public sealed record Phrase(string Name, string Family, int Difficulty, bool Mirrors, int[] Beats, string Ask, string[][] Bars)
{
    // Signs of gems and crowns, and what is left of them in a level that does not use them.
    const string Gems = "oO'", Crowns = "*X\"", Bare = "-^-";

    /// <summary>Signs with a side, each beside its mirror image.</summary>
    const string Pairs = "()[]<>{}qp";

    /// <summary>Signs that may stand in the row that longer beats add.</summary>
    const string Plain = "-.:sz";

    public int BarCount => Bars.Length;

    /// <summary>The phrase's rows for a beat length, first row first, five signs each.</summary>
    public List<string> Rows(int beat, bool mirrored, bool gems, bool crowns)
    {
        var rows = new List<string>();
        foreach (string[] bar in Bars)
        {
            int length = bar[0].Length;
            for (int i = 0; i < beat; i++)
            {
                var row = new char[LevelText.Lanes];
                for (int lane = 0; lane < row.Length; lane++)
                {
                    char sign = bar[mirrored ? LevelText.Lanes - 1 - lane : lane][Math.Min(i, length - 1)];
                    if (i >= length && !Plain.Contains(sign)) sign = sign == 'F' ? '.' : '-';
                    row[lane] = Turn(Bared(sign, gems, crowns), mirrored);
                }
                rows.Add(new string(row));
            }
        }
        return rows;
    }

    static char Bared(char sign, bool gems, bool crowns)
    {
        if (!gems && Gems.IndexOf(sign) is >= 0 and var gem) return Bare[gem];
        if (!crowns && Crowns.IndexOf(sign) is >= 0 and var crown) return Bare[crown];
        return sign;
    }

    static char Turn(char sign, bool mirrored) => mirrored && Pairs.IndexOf(sign) is >= 0 and var side ? Pairs[side ^ 1] : sign;
}
