using System.Diagnostics;

namespace Fivelane.Levels;

/// <summary>Holds finished levels to what they promise: a line of figures for each, a game that the pilot plays to its end, and what is wrong.</summary>
static class ProveCommand
{
    /// <summary>Simulated players of each skill: enough to compare worlds by.</summary>
    const int Runs = 20;

    /// <summary>Answers how many levels don't hold.</summary>
    public static int Run(IEnumerable<LevelWorld> worlds)
    {
        var proofs = new List<(LevelWorld World, List<string> Faults)>();
        Console.WriteLine(Demand.Head);
        foreach (var world in worlds)
        {
            var level = LevelFolders.Read(world);
            var verdict = Judge.Try(level, world, Runs);
            var demand = Demand.Of(level, world, verdict);
            Console.WriteLine(demand);
            proofs.Add((world, [.. verdict.Faults, .. DemandChecks.Faults(demand)]));
        }
        int failed = 0;
        foreach (var (world, faults) in proofs)
        {
            foreach (string fault in faults) Console.WriteLine($"World {world.Number}: {fault}");
            if (!IsWon(world) || faults.Count > 0) failed++;
        }
        Console.WriteLine($"{proofs.Count - failed} of {proofs.Count} levels hold");
        return failed;
    }

    /// <summary>Each world gets a program of its own: what the game shows after many runs would lie in the way of the next.</summary>
    static bool IsWon(LevelWorld world)
    {
        using var game = Process.Start("dotnet", [typeof(ProveCommand).Assembly.Location, "play", $"{world.Number}"]);
        game.WaitForExit();
        return game.ExitCode == 0;
    }
}
