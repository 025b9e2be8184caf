namespace Fivelane.Levels;

/// <summary>
/// Plays a phrase faster than it is written: its strokes, one a beat or so, move together onto the next notes of the music that leave a hand
/// time to follow. So every family has its own quick passages, and they fall on the notes of whichever world plays them.
/// </summary>
sealed class Hurry(LevelWorld world, float wanted)
{
    /// <summary>Rows of plain road that stay between two strokes: three leave about 0.4 s to begin a swipe in, two leave 0.3 s.</summary>
    static readonly int[] between = [3, 2];

    const int LongestStroke = 2, FewestStrokes = 3, MostBeats = 4;

    /// <summary>Whether the world's beat alone is too slow for what is wanted.</summary>
    bool IsCalledFor(int row) => wanted > world.Speed(row) / world.Beat * 0.9f;

    /// <summary>Ways to play the phrase faster at a place in the music; none where it has nothing that could be moved together.</summary>
    public IEnumerable<List<int[]>> Play(List<int[]> codes, float music) =>
        IsCalledFor((int)music) ? between.Select(rest => Play(codes, music, rest)).OfType<List<int[]>>() : [];

    List<int[]>? Play(List<int[]> codes, float music, int rest)
    {
        if (Strokes(codes) is not { Count: >= FewestStrokes } strokes) return null;
        var accents = Accents.Of(world);
        // Strokes come round again while there is room: three in two beats, four in three or six in four, whatever the notes allow.
        var starts = new List<int>();
        for (int at = 0; at < MostBeats * world.Beat; at++)
        {
            if (at > 0 && !accents.Meets(music + at)) continue;
            starts.Add(at);
            at += strokes[(starts.Count - 1) % strokes.Count].Count + rest - 1;
        }
        int EndOf(int count) => starts[count - 1] + strokes[(count - 1) % strokes.Count].Count + rest;
        int Beats(int count) => (EndOf(count) + world.Beat - 1) / world.Beat;
        int[] counts = [.. Enumerable.Range(1, starts.Count).Where(n => n >= FewestStrokes && Beats(n) <= MostBeats)];
        if (counts.Length == 0) return null;
        int best = counts.MaxBy(n => (n / (float)Beats(n), n));
        if (best <= Beats(best)) return null;

        var rows = Enumerable.Range(0, Beats(best) * world.Beat)
            .Select(_ => Enumerable.Repeat((int)TileVal.Ground, LevelText.Lanes).ToArray()).ToList();
        for (int i = 0; i < best; i++)
            for (int r = 0; r < strokes[i % strokes.Count].Count; r++) rows[starts[i] + r] = [.. strokes[i % strokes.Count][r]];
        KeepGems(rows, starts[Math.Min(best, strokes.Count) - 1]);
        return rows;
    }

    /// <summary>Gems come once, before a row, and only where a way on lies no more than a lane beside each: there is no time to go further.</summary>
    static void KeepGems(List<int[]> rows, int last)
    {
        bool LeadsOn(int row, int lane)
        {
            int next = rows.FindIndex(row + 1, r => !r.All(IsPlain));
            return next >= 0
                && Enumerable.Range(lane - 1, 3).Any(to =>
                    to is >= 0 and < LevelText.Lanes && rows[next][to] != 0 && TileRules.Of(rows[next][to]) is { Floor: true, Kill: Kill.None });
        }
        bool isNear = Enumerable.Range(0, last)
            .All(row => Enumerable.Range(0, LevelText.Lanes).All(lane => rows[row][lane] != (int)TileVal.Pickup || LeadsOn(row, lane)));
        for (int at = isNear ? last : 0; at < rows.Count; at++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (rows[at][lane] == (int)TileVal.Pickup) rows[at][lane] = (int)TileVal.Ground;
    }

    /// <summary>
    /// Rows in which something stands, as far as they follow each other; nothing where a piece throws or holds the ball, since its rows are counted.
    /// </summary>
    static List<List<int[]>>? Strokes(List<int[]> codes)
    {
        var strokes = new List<List<int[]>>();
        bool goesOn = false;
        foreach (int[] row in codes)
        {
            if (row.Any(code => TileRules.Find(code) is { } rule && (rule.Jump > 0 || rule.Toy != Toy.None || rule.IsUpstairs))) return null;
            bool isPlain = row.All(IsPlain);
            if (!isPlain && !goesOn) strokes.Add([]);
            if (!isPlain) strokes[^1].Add(row);
            goesOn = !isPlain;
        }
        return strokes.Exists(s => s.Count > LongestStroke) ? null : strokes;
    }

    static bool IsPlain(int code) => (TileVal)code is TileVal.Ground or TileVal.Pickup;
}
