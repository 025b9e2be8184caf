namespace Fivelane.Levels;

/// <summary>Says how hard a level is and what is wrong with it.</summary>
static class Report
{
    /// <summary>Players of each skill that try a level.</summary>
    const int Runs = 100;

    /// <summary>Judges the level and prints what was found. Returns the verdict; its faults include those of the text.</summary>
    public static Verdict Print(LevelText level, LevelWorld world)
    {
        var verdict = Judge.Try(level, world, Runs);
        var faults = new List<LevelFault>();
        LevelChecks.Check(level, world, faults);
        verdict.Faults.AddRange(faults.Select(f => f.Line > 0 ? $"line {f.Line}: {f.Message}" : f.Message));
        foreach (string fault in verdict.Faults) Console.WriteLine($"  FAULT {fault}");

        Console.WriteLine($"  spare time: worst {verdict.SpareTime(0):0.00} s, worst twentieth {verdict.SpareTime(0.05f):0.00}, worst quarter {verdict.SpareTime(0.25f):0.00}, "
            + $"half {verdict.SpareTime(0.5f):0.00}; narrowest {verdict.Spare.Select(s => s.Width).DefaultIfEmpty().Min():0.0} lanes");
        Console.WriteLine($"  gems {verdict.Elegant.Ball.Gems}, crowns {verdict.Daring.Ball.Crowns}; falls a run: {string.Join(", ", verdict.Players.Select(p => $"{p.Hand.Name} {p.Falls:0.0}"))}");
        PrintBeats(level, world);
        Console.WriteLine($"  most in sight at once: {string.Join(", ", PiecesInSight.Count(level, world).Select(p => $"{p.Key} {p.Value.Count}"))}");
        return verdict;
    }

    static void PrintBeats(LevelText level, LevelWorld world)
    {
        int[] places = [.. TileRules.Places(level, rule => rule.Jump > 0 || rule.Kill != Kill.None).Select(p => (p.Row - LevelWorld.FirstBeatRow + world.Beat) % world.Beat)];
        if (places.Length > 0)
            Console.WriteLine($"  pads and hazards on the beat {places.Count(p => p == 0) * 100 / places.Length} %, on the half beat {places.Count(p => p == 3) * 100 / places.Length} %");
    }
}
