namespace Fivelane.Levels;

/// <summary>Finds out how often a section of a level plays the same four beats, mirrored or not: more than twice is noticed.</summary>
static class Repeats
{
    const int Beats = 4;

    public static int Most(LevelText level, LevelWorld world)
    {
        int[] starts =
        [
            .. LevelFolders.PlanOf(world).Where(line => line.StartsWith('[')).Select(line => int.Parse(line.Trim(']').Split(' ')[^1])),
            level.Rows.Count
        ];
        return starts.Zip(starts.Skip(1), (from, until) => MostIn(level, world.Beat, from, until)).Max();
    }

    static int MostIn(LevelText level, int beat, int from, int until)
    {
        var found = new Dictionary<string, (int Times, int End)>();
        int first = LevelWorld.FirstBeatRow + (Math.Max(0, from - LevelWorld.FirstBeatRow) + beat - 1) / beat * beat;
        for (int row = first; row + Beats * beat <= until; row += beat)
        {
            string shape = Shape(level, row, Beats * beat);
            // Rests are alike.
            if (!Enumerable.Range(0, Beats).All(b => shape.AsSpan(b * beat * LevelText.Lanes, beat * LevelText.Lanes).IndexOfAnyExcept('-') >= 0))
                continue;
            var (times, end) = found.GetValueOrDefault(shape);
            if (row >= end) found[shape] = (times + 1, row + Beats * beat);
        }
        return found.Values.Select(f => f.Times).DefaultIfEmpty().Max();
    }

    /// <summary>What the rows ask for, whatever asks for it, and the same for their mirror image.</summary>
    static string Shape(LevelText level, int row, int rows)
    {
        string Read(bool mirrored) =>
            string.Concat(level.Rows.Skip(row).Take(rows).Select(codes => string.Concat((mirrored ? codes.Reverse() : codes).Select(Sign))));
        string left = Read(false), right = Read(true);
        return string.CompareOrdinal(left, right) <= 0 ? left : right;
    }

    static char Sign(int code) => TileRules.Find(code) switch
    {
        null => '.',
        { Toy: not Toy.None } or { Jump: > 0 } => '^',
        { Floor: false } => '.',
        // Plates and other things to roll over differ from plain floor.
        { Kill: Kill.None } rule when !rule.Beside.Any() => (TileVal)code is TileVal.Ground or TileVal.Pickup ? '-' : '+',
        _ => 'x',
    };
}
