namespace Fivelane.Levels;

/// <summary>Where a level would show more pieces of a model than the world has at hand, others that do the same stand in for them.</summary>
static class StandIns
{
    public static void Place(LevelText text, LevelWorld world)
    {
        var shown = new Queue<(int Row, GeoType Model)>();
        var chosen = new Dictionary<int, int>();
        for (int row = 0; row < text.Rows.Count; row++)
        {
            int built = text.SegmentOf.IndexOf(text.SegmentOf[row]); // a segment is built in the theme of its first row
            while (shown.TryPeek(out var first) && first.Row <= row - PiecesInSight.Rows) shown.Dequeue();
            for (int lane = 0; lane < LevelText.Lanes; lane++)
            {
                ref int code = ref text.Rows[row][lane];
                if (code == 0 || TileRules.Find(code) is not { } rule || world.ModelAt(built, code) == GeoType.Null) continue;
                if (Free(code) <= 0)
                {
                    if (!chosen.TryGetValue(code, out int other) || Free(other) <= 0)
                        other = world.Codes.Where(c => TileRules.Of(c).DoesAs(rule) && Free(c) > 0).OrderByDescending(Free).FirstOrDefault(rule.Floor ? (int)TileVal.Ground : 0);
                    code = chosen[code] = other;
                }
                if (code != 0) shown.Enqueue((row, world.ModelAt(built, code)));
            }

            int Free(int code)
            {
                var model = world.ModelAt(built, code);
                return PoolPlans.Of(world.Number, model) - shown.Count(s => s.Model == model);
            }
        }
    }
}
