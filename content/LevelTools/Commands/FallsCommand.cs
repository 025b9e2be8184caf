namespace Fivelane.Levels;

/// <summary>Says where simulated players of each skill fall in a finished level, and of what.</summary>
static class FallsCommand
{
    const int Runs = 30, Places = 12;

    public static void Run(LevelWorld world)
    {
        var level = LevelFolders.Read(world);
        var revive = Judge.Try(level, world).PlacesToRevive();
        foreach (var hand in Hand.Players)
        {
            var falls = Enumerable.Range(1, Runs)
                .SelectMany(run => new Pilot(level, world, hand, Judge.Casual, run).Play(level.Rows.Count - 1, revive).Falls).ToList();
            Console.WriteLine($"A {hand.Name} falls {falls.Count / (float)Runs:0.0} times a run, most often in row "
                + string.Join(", ", falls.GroupBy(f => f).OrderByDescending(g => g.Count()).Take(Places)
                    .Select(g => $"{g.Key.Row} ({g.Key.Why}, {g.Count()} in {Runs} runs)")));
        }
    }
}
