namespace Fivelane.Levels;

/// <summary>Takes away strokes that leave no time to follow them: where two phrases meet, one can come too soon after the other.</summary>
static class Relief
{
    const int Rounds = 5, LongestStroke = 3;

    public static void Give(LevelText text, LevelWorld world)
    {
        for (int round = 0; round < Rounds; round++)
        {
            var lazy = new LazyPlayer(text, world);
            var strokes = lazy.Deeds.Where(d => !d.Leap && d.Window < DemandChecks.LeastTime).Select(d => StrokeAt(text, (int)d.HitRow)).Where(s => s.Count is > 0 and <= LongestStroke).ToList();
            if (strokes.Count == 0) return;
            foreach (int row in strokes.SelectMany(s => s))
                for (int lane = 0; lane < LevelText.Lanes; lane++)
                    if (!IsPlain(text.Rows[row][lane]) && TileRules.Find(text.Rows[row][lane]) is not { Crown: true }) text.Rows[row][lane] = (int)TileVal.Ground;
        }
    }

    /// <summary>The rows around a place in which something stands; none where a piece throws or holds the ball, since the road behind it counts on that.</summary>
    static List<int> StrokeAt(LevelText text, int row)
    {
        bool IsBusy(int at) => at >= 0 && at < text.Rows.Count && !text.Rows[at].All(IsPlain);
        if (!IsBusy(row)) row--; // an arm reaches over from the row before
        int from = row, to = row;
        while (IsBusy(from - 1)) from--;
        while (IsBusy(to + 1)) to++;
        List<int> rows = IsBusy(row) ? [.. Enumerable.Range(from, to - from + 1)] : [];
        return rows.Exists(r => text.Rows[r].Any(code => TileRules.Find(code) is { Jump: > 0 } or { Toy: not Toy.None } or { IsUpstairs: true })) ? [] : rows;
    }

    static bool IsPlain(int code) => (TileVal)code is TileVal.Ground or TileVal.Pickup;
}
