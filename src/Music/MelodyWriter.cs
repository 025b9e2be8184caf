using System.Text;

namespace Fivelane.Music;

/// <summary>
/// Writes melodies of eight bars, each two beats long. All grow from one motto of five notes: the motto, an answer, the motto moved, a
/// half close; then the first two bars again, as a listener wants to meet what was just learnt, and a way home to the tonic.
/// </summary>
sealed class MelodyWriter
{
    const int Attempts = 60;

    // One for each world that is composed: a tune should be known by its first five notes.
    static readonly string[] mottos =
    [
        "53658", "15432", "88765", "35421", "58675", "13568", "64531", "51232", "85768", "55643", "31586", "87856", "24315", "56785",
        "18765", "33251", "86535", "54346", "12351", "68753", "53135", "78568", "36543", "85213", "55865", "42356", "13254", "67583",
        "76531", "45687", "83565", "21354", "57865", "41356", "83576", "23587", "65143", "71685", "52768", "34651", "86253", "15365",
        "58531", "47685", "62358", "73586", "35124",
    ];

    // Ways to share a beat among three, two and one notes.
    static readonly Dictionary<int, string[][]> rhythms = new()
    {
        [5] = [["x--xx", "x-xx-", "x-x-x"], ["x--x-", "x---x", "x-x--"], ["x----"]],
        [6] = [["x--x-x", "x-xx--", "x-x-x-", "x-x--x"], ["x--x--", "x-x---", "x---x-", "x----x"], ["x-----"]],
        [7] = [["x--x-x-", "x-xx---", "x--x--x", "x-x--x-"], ["x--x---", "x----x-", "x-----x", "x-x----"], ["x------"]],
    };

    readonly RandomSource random;
    readonly string motto;
    readonly string[] rhythm;
    readonly int register;

    public MelodyWriter(MusicKey key, int beat, int seed, RandomSource random)
    {
        this.random = random;
        motto = mottos[seed % mottos.Length];
        string[][] cells = rhythms.GetValueOrDefault(beat, rhythms[6]);
        rhythm = [cells[0][seed % cells[0].Length], cells[1][(seed / 2 + 1) % cells[1].Length], cells[2][0]];
        register = (62 - key.Tonic) * 7 / 12; // a melody in a low key goes up, one in a high key down
    }

    /// <param name="kind">"hook", or a version of it: "song" lies higher and broader, "climb" rises bar by bar, "dream" keeps only long
    /// notes, "call" leaves the answers out</param>
    public string Write(string kind, Chord[] chords)
    {
        var bars = new List<string>();
        var ends = new int[8];
        for (int bar = 0; bar < 8; bar++)
        {
            int last = bar == 0 ? motto[0] - '1' + register : ends[bar - 1];
            bool motif = bar is 0 or 2 or 4, hurries = motif || bar == 6; // towards the end it gets lively
            if (bar is 4 or 5 && SameChords(chords, bar) && kind != "climb")
            {
                bars.Add(bars[bar - 4]);
                ends[bar] = ends[bar - 4];
                continue;
            }
            int centre = register + kind switch { "song" => 6 + bar % 4 / 2, "climb" => 2 + bar % 4 * 2, "dream" => 3, _ => bar is 5 or 6 ? 6 : 4 };
            int first = kind == "dream" ? 1 : hurries && (kind != "song" || bar != 2) ? 3 : 2, second = kind == "dream" || !hurries ? 1 : 2;
            string[] patterns = [rhythm[3 - first], rhythm[3 - second]];
            int[] notes = BestOf(motif ? motto : "", patterns, chords.AsSpan(2 * bar, 2), last, centre, homeward: bar == 7);
            ends[bar] = notes[^1];
            bars.Add(kind == "call" && !motif ? Rests(patterns) : Spell(patterns, notes));
        }
        return string.Join('|', bars);
    }

    static bool SameChords(Chord[] chords, int bar) =>
        chords[2 * bar].Root == chords[2 * bar - 8].Root && chords[2 * bar + 1].Root == chords[2 * bar - 7].Root;

    static string Rests(string[] patterns) => string.Join('|', patterns.Select(static p => new string('.', p.Length)));

    static string Spell(string[] patterns, int[] notes)
    {
        var text = new StringBuilder();
        int next = 0;
        foreach (char c in string.Join('|', patterns)) text.Append(c == 'x' ? ScoreLine.SignOf(notes[next++]) : c);
        return text.ToString();
    }

    int[] BestOf(string motto, string[] patterns, ReadOnlySpan<Chord> chords, int last, int centre, bool homeward)
    {
        int[] best = [];
        double least = double.MaxValue;
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            int[] notes = Try(motto, patterns, chords, last, centre);
            if (homeward && chords[1].Has(0)) notes[^1] = (int)Math.Round(notes[^1] / 7.0) * 7;
            double cost = Judge(notes, motto, last, centre);
            if (cost < least) (least, best) = (cost, notes);
        }
        return best;
    }

    /// <summary>A bar's notes: the motto set somewhere, or a walk from the last note; either way bent to the chords.</summary>
    int[] Try(string motto, string[] patterns, ReadOnlySpan<Chord> chords, int last, int centre)
    {
        var notes = new List<int>();
        int shift = centre - 4 + random.Below(5) - 2, step = last;
        for (int half = 0; half < 2; half++)
            for (int i = 0; i < patterns[half].Length; i++)
            {
                if (patterns[half][i] != 'x') continue;
                step = motto != "" ? motto[notes.Count] - '1' + shift : step + random.Pick<int>([-3, -2, -1, -1, 1, 1, 2, 4]);
                bool rests = i == 0 || half == 1 && !patterns[half].AsSpan(i + 1).Contains('x');
                notes.Add(step = Fit(step, chords[half], rests));
            }
        return [.. notes];
    }

    /// <summary>What a singer would object to: standing still, wide leaps that go on, straying from the middle, losing the motto's shape.</summary>
    static double Judge(int[] notes, string motto, int last, int centre)
    {
        double cost = 0;
        int before = 0;
        for (int i = 0; i < notes.Length; i++)
        {
            int move = notes[i] - (i == 0 ? last : notes[i - 1]);
            if (move == 0) cost += i == 0 ? 1 : 3;
            if (Math.Abs(move) > 1) cost += 0.7 + Math.Max(0, Math.Abs(move) - 4);
            if (Math.Abs(before) > 2 && Math.Sign(move) == Math.Sign(before)) cost += 2;
            if (motto != "" && i > 0) cost += Math.Abs(move - (motto[i] - motto[i - 1]));
            cost += Math.Max(0, Math.Abs(notes[i] - centre) - 3);
            before = move;
        }
        return cost;
    }

    /// <summary>The nearest step that sounds right over a chord: one of its notes where the ear rests, else any that does not rub.</summary>
    static int Fit(int step, Chord chord, bool rests)
    {
        step = Math.Clamp(step, -3, 14);
        for (int away = 0; away < 4; away++)
            foreach (int near in (ReadOnlySpan<int>)[step - away, step + away])
                if (near is >= -3 and <= 14 && (rests ? chord.Has(near) : !chord.Rubs(near))) return near;
        return step;
    }
}
