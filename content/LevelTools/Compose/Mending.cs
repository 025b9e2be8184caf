namespace Fivelane.Levels;

/// <summary>
/// Mends what shows only when phrases stand together: strokes that leave no time to follow them, because one comes too soon after the other,
/// and more holes than the world has floor to lay around them.
/// </summary>
static class Mending
{
    const int Rounds = 5, LongestStroke = 3, MostHoles = 60;

    public static void Apply(LevelText text, LevelWorld world)
    {
        for (int round = 0; round < Rounds && OpenHastyStrokes(text, world); round++) { }
        for (int filled = 0; filled < MostHoles && FillHole(text, world); filled++) { }
        StandIns.Place(text, world);
    }

    static bool OpenHastyStrokes(LevelText text, LevelWorld world)
    {
        var hasty = new LazyPlayer(text, world).Deeds.Where(d => !d.Leap && d.Window < DemandChecks.LeastTime);
        var strokes = hasty.Select(d => StrokeAt(text, (int)d.HitRow)).Where(s => s.Count is > 0 and <= LongestStroke).ToList();
        foreach (int row in strokes.SelectMany(s => s))
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (!IsPlain(text.Rows[row][lane]) && TileRules.Find(text.Rows[row][lane]) is not { Crown: true })
                    text.Rows[row][lane] = (int)TileVal.Ground;
        return strokes.Count > 0;
    }

    /// <summary>
    /// The rows around a place in which something stands; none where a piece throws or holds the ball, since the road behind it counts on that.
    /// </summary>
    static List<int> StrokeAt(LevelText text, int row)
    {
        bool IsBusy(int at) => at >= 0 && at < text.Rows.Count && !text.Rows[at].All(IsPlain);
        if (!IsBusy(row)) row--; // an arm reaches over from the row before
        int from = row, to = row;
        while (IsBusy(from - 1)) from--;
        while (IsBusy(to + 1)) to++;
        List<int> rows = IsBusy(row) ? [.. Enumerable.Range(from, to - from + 1)] : [];
        return rows.Exists(r => text.Rows[r].Any(code => TileRules.Find(code) is { Jump: > 0 } or { Toy: not Toy.None } or { IsUpstairs: true }))
            ? [] : rows;
    }

    static bool IsPlain(int code) => (TileVal)code is TileVal.Ground or TileVal.Pickup;

    /// <summary>
    /// Each single hole takes four tiles with a corner cut off. Where those run out, what blocks the rest of its row stands in one hole, too.
    /// </summary>
    static bool FillHole(LevelText text, LevelWorld world)
    {
        if (!PiecesInSight.Count(text, world).TryGetValue(GeoType.TileX1, out var most) || most.Count <= PoolPlans.Of(world.Number, GeoType.TileX1))
            return false;
        for (int row = Math.Max(1, most.Row); row < Math.Min(most.Row + PiecesInSight.Rows, text.Rows.Count - 1); row++)
            for (int lane = 1; lane < LevelText.Lanes - 1; lane++)
                if (text.Rows[row][lane] == 0 && text.Rows[row - 1][lane] != 0
                    && text.Rows[row + 1][lane] != 0 && Array.Find(text.Rows[row], Blocks) is > 0 and var block)
                {
                    text.Rows[row][lane] = block;
                    return true;
                }
        return false;
    }

    static bool Blocks(int code) =>
        TileRules.Find(code) is { Floor: true, Toy: Toy.None, Kill: Kill.Roll or Kill.All or Kill.Tree } rule && !rule.Beside.Any();
}
