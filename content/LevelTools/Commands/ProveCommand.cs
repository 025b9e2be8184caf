namespace Fivelane.Levels;

/// <summary>Holds finished levels to what they promise: a line of figures for each, a game that the pilot plays to its end, and what is wrong.</summary>
static class ProveCommand
{
    /// <summary>Simulated players of each skill: enough to compare worlds by.</summary>
    const int Runs = 20;

    /// <summary>Answers how many levels don't hold.</summary>
    public static int Run(IEnumerable<LevelWorld> worlds)
    {
        // All figures come first: once the real game has begun, the tiles are its own.
        var proofs = new List<(LevelWorld World, LevelText Level, List<string> Faults)>();
        Console.WriteLine(Demand.Head);
        foreach (var world in worlds)
        {
            var level = LevelFolders.Read(world);
            var verdict = Judge.Try(level, world, Runs);
            var demand = Demand.Of(level, world, verdict);
            Console.WriteLine(demand);
            proofs.Add((world, level, [.. verdict.Faults, .. DemandChecks.Faults(demand)]));
        }
        int failed = 0;
        foreach (var (world, level, faults) in proofs)
        {
            foreach (string fault in faults) Console.WriteLine($"World {world.Number}: {fault}");
            if (PlayCommand.Run(level, world) > 0 || faults.Count > 0) failed++;
        }
        Console.WriteLine($"{proofs.Count - failed} of {proofs.Count} levels hold");
        return failed;
    }
}
