namespace Fivelane.Levels;

/// <summary>
/// Holds finished levels to what they promise: a row of figures for each, a game that the pilot plays to its end, and what is wrong.
/// </summary>
static class ProveCommand
{
    /// <summary>Simulated players of each skill: enough to compare worlds by.</summary>
    const int Runs = 20;

    /// <summary>Falls a minute by which a ghost night may seem easier than the one before it: so far chance goes.</summary>
    const float Chance = 0.2f;

    /// <summary>Answers how many levels don't hold.</summary>
    public static int Run(IEnumerable<LevelWorld> worlds)
    {
        var proofs = new List<(Demand Demand, List<string> Faults)>();
        Console.WriteLine(Demand.Head + "  in the game");
        foreach (var world in worlds)
        {
            using var game = PlayCommand.Start(world);
            var level = LevelFolders.Read(world);
            var verdict = Judge.Try(level, world, Runs);
            var demand = Demand.Of(level, world, verdict);
            string told = game.StandardOutput.ReadToEnd().Trim();
            game.WaitForExit();
            Console.WriteLine($"{demand}  {told.Split('\n')[^1]}");
            proofs.Add((demand, [.. verdict.Faults, .. DemandChecks.Faults(demand)]));
            if (game.ExitCode != 0) proofs[^1].Faults.Add($"the game says: {told}");
        }
        CheckNights(proofs);
        foreach (var (demand, faults) in proofs)
            foreach (string fault in faults) Console.WriteLine($"World {demand.World.Number}: {fault}");
        int failed = proofs.Count(p => p.Faults.Count > 0);
        Console.WriteLine($"{proofs.Count - failed} of {proofs.Count} levels hold");
        return failed;
    }

    /// <summary>Each ghost night is harder than the one before.</summary>
    static void CheckNights(List<(Demand Demand, List<string> Faults)> proofs)
    {
        var nights = Ladder.Nights.Select(number => proofs.Find(p => p.Demand.World.Number == number)).Where(p => p.Demand is not null).ToList();
        foreach (var (before, night) in nights.Zip(nights.Skip(1)))
            if (night.Demand.FallsAMinute < before.Demand.FallsAMinute - Chance)
                night.Faults.Add($"beginners fall less than in the night before it, world {before.Demand.World.Number}");
    }
}
