using SkiaSharp;

namespace Fivelane.Pictures;

/// <summary>
/// Finds the moment that shows best what a world is about: its dangers and its own things right ahead of a ball that nothing covers.
/// </summary>
static class Portrait
{
    const int FirstRow = 14, LastRow = 420, RowsToChange = 12;

    /// <summary>Rows ahead in which things are large enough to be recognised on a card, and that a burst takes to fade.</summary>
    const int Nearest = 2, Farthest = 9, BurstRows = 6;

    public static SKImage Of(int world)
    {
        SKImage? best = null;
        float most = -1;
        int taken = 0, clearFrom = 0;
        Visit.Play(world, visit =>
        {
            int row = visit.Row;
            if (Taken != taken) (taken, clearFrom) = (Taken, row + BurstRows);
            if (row is < FirstRow or > LastRow || row < clearFrom || Ball.Present!.state != BallState.Rolling || !IsInFirstTheme(world, row)) return;
            if (Worth(row) is var worth && worth > most) (best, most) = (visit.Take(), worth);
        });
        return best ?? throw new InvalidOperationException($"World {world} has no moment for a picture");
    }

    /// <summary>The menus paint a world in the colours that it begins with.</summary>
    static bool IsInFirstTheme(int world, int row)
    {
        var changes = LevelDesigner.GetThemeChanges(world);
        return ThemeAt(row - RowsToChange) == changes[0].themeIndex && ThemeAt(row + RowsToChange) == changes[0].themeIndex;
        int ThemeAt(int at) => changes.Last(c => c.row <= Math.Max(at, changes[0].row)).themeIndex;
    }

    static int Taken => GameManager.GemsThisGame + GameManager.CrownsThisGame;

    /// <summary>Kinds of things count more than many of a kind, and dangers more than others. Open lanes let the world around be seen.</summary>
    static float Worth(int row)
    {
        var kinds = new HashSet<TileVal>();
        float worth = 0;
        for (int ahead = Nearest; ahead <= Farthest; ahead++)
            for (int lane = 0; lane < TileBoard.ColumnCount; lane++)
                if (Visit.TileAt(row + ahead, lane) is not { } tile) worth += 0.12f;
                else if (tile.CanKillBall) worth += kinds.Add(tile.TypeVal) ? 3 : 0.3f;
                else if (tile.pickupType is PickupType.Star or PickupType.StarFloater or PickupType.StarSlider or PickupType.AirCrown) worth += 2;
                else if (tile.AdditionPrefabID != GeoKey.Null) worth += kinds.Add(tile.TypeVal) ? 1.5f : 0.1f;
        return worth;
    }
}
