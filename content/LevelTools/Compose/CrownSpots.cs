namespace Fivelane.Levels;

/// <summary>
/// Most worlds have three crowns, and each asks for some daring. Where crown spots hold lots, most of them blanks and boxes, there must be
/// a spot for every lot: the others lie on the way of whoever takes everything, far from each other.
/// </summary>
static class CrownSpots
{
    const int Crowns = GameManager.CrownsPerWorld, Spot = (int)TileVal.PickupStarGround, Ground = (int)TileVal.Ground;

    /// <summary>Rows at both ends that stay free, and plain ones around a spot.</summary>
    const int Start = 40, End = 20, Around = 3;

    public static int CountIn(LevelWorld world) => RewardDropPlacer.IsIn(world.Number) ? RewardDropPlacer.SlotCount : Crowns;

    /// <summary>Puts the missing ones on a level.</summary>
    public static void Complete(LevelText text, LevelWorld world)
    {
        var line = new Route(PathBoard.Forecast(text), world, 0, text.Rows.Count, Wishes.Everything).Line(0, 2.5f)
            .Where(p => p.Row >= Start && p.Row < text.Rows.Count - End).GroupBy(p => p.Row).ToDictionary(p => p.Key, p => (int)p.Last().X);
        var free = line.Where(p => Enumerable.Range(p.Key - Around, 2 * Around + 1).All(row => text.Rows[row][p.Value] == Ground)).ToDictionary();
        var spots = TileRules.Places(text, static rule => rule.Crown).Select(p => p.Row).ToList();
        while (spots.Count < CountIn(world) && free.Count > 0)
        {
            int row = free.Keys.MaxBy(r => spots.Min(s => Math.Abs(s - r)));
            text.Rows[row][free[row]] = Spot;
            free.Remove(row);
            spots.Add(row);
        }
    }
}
