using System.Threading;
using System.Threading.Tasks;

namespace Fivelane.Levels;

/// <summary>Plays a level in every way that matters and says whether it is fair.</summary>
public static class Judge
{
    /// <summary>What every row of the elegant line must leave: lanes of width, and seconds for a slow hand.</summary>
    public const float LeastWidth = 0.5f, LeastTime = 0.12f;

    /// <summary>Looks for lines, plays the elegant and the daring one, and lets the given number of players of each skill try.</summary>
    public static Verdict Try(LevelText level, LevelWorld world, int runs = 0)
    {
        int rows = level.Rows.Count;
        var verdict = new Verdict(
            new Pilot(level, world, Hand.Steady, Wishes.Gems).Play(rows - 1),
            new Pilot(level, world, Hand.Steady, Wishes.Everything).Play(rows - 1));
        CheckRoom(verdict, level, world);
        CheckRun(verdict.Faults, "elegant", verdict.Elegant, level, rule => rule.Gem);
        CheckRun(verdict.Faults, "daring", verdict.Daring, level, rule => rule.Gem || rule.Crown);
        if (runs > 0 && verdict.Spare.Count > 0) LetPlay(verdict, level, world, runs);
        return verdict;
    }

    static void CheckRoom(Verdict verdict, LevelText level, LevelWorld world)
    {
        var route = new Route(PathBoard.Forecast(level), world, 0, level.Rows.Count, Wishes.Gems);
        foreach (var point in route.Line(LevelWorld.FirstBeatRow, 2.5f, 0))
            if (point.Step % Route.Steps == 0) verdict.Spare.Add(new Room(point.Row, point.X, route.SpareTime(point), route.SpareWidth(point)));
        int reached = verdict.Spare.Count == 0 ? 0 : verdict.Spare[^1].Row;
        if (reached < level.Rows.Count - 2) verdict.Faults.Add($"no comfortable line beyond row {reached}");
        foreach (var room in verdict.Spare)
            if (room.Width < LeastWidth || room.Time < LeastTime) verdict.Faults.Add($"row {room.Row}: only {room.Time:0.00} s and {room.Width:0.00} lanes to spare");
    }

    static void CheckRun(List<string> faults, string name, Flight flight, LevelText level, Func<TileRule, bool> wanted)
    {
        foreach (var (row, why) in flight.Falls) faults.Add($"{name} line: {why} at row {row}");
        var taken = flight.Ball.Pickups.Select(t => (t.Row, t.Lane)).ToHashSet();
        string missed = string.Join(' ', TileRules.Places(level, wanted).Where(p => !taken.Contains(p)).Select(p => $"{p.Row}/{p.Lane}"));
        if (missed != "") faults.Add($"{name} line: misses what lies at row/lane {missed}");
    }

    /// <summary>Lets many players of three skills play; after a fall they go on a few rows later, so every row gets its share.</summary>
    static void LetPlay(Verdict verdict, LevelText level, LevelWorld world, int runs)
    {
        var places = verdict.Spare.ToDictionary(s => s.Row, s => s.Width >= 1 && s.Time > 0.5f ? s.X : -1);
        foreach (var hand in Hand.Players)
        {
            int[] byRow = new int[level.Rows.Count + 1];
            Parallel.For(0, runs, run =>
            {
                var flight = new Pilot(level, world, hand, new Wishes(12, 0), run + 1).Play(level.Rows.Count - 1, row => places.GetValueOrDefault(row, -1));
                foreach (var fall in flight.Falls) Interlocked.Increment(ref byRow[Math.Min(fall.Row, byRow.Length - 1)]);
            });
            verdict.Players.Add(new Crowd(hand, byRow.Sum() / (float)runs, byRow));
        }
    }
}
