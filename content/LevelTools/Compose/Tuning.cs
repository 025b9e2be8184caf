namespace Fivelane.Levels;

/// <summary>
/// Brings a finished level to its place on the ladder: gates become a lane wider or narrower, or their way through moves by a lane. What the
/// level is about stays, and so does the music of its strokes.
/// </summary>
sealed class Tuning
{
    const int Runs = 20, Rounds = 12, MostAtOnce = 24;

    /// <summary>Rows around a checkpoint that stay as they are: a ball that comes back there must find its feet.</summary>
    const int Before = 1, Behind = 12;

    /// <summary>Share by which the falls a minute may miss their place, and falls that are chance.</summary>
    const float Near = 0.08f, Chance = 0.05f;

    /// <summary>Spreads changes over a level.</summary>
    const int Scatter = 7919;

    /// <summary>A state of the level and how it was judged.</summary>
    sealed record Stand(int[][] Rows, Verdict Verdict, Demand Demand, int Faults, int Missed)
    {
        public float Falls => Demand.FallsAMinute!.Value;
        public bool HasTrap => Demand.Trap.Falls > DemandChecks.Trap;
        public float Off => MathF.Abs(Falls - Demand.WantedFalls) + (HasTrap ? 1 : 0);
        public bool IsTooHard => Falls > Demand.WantedFalls;
    }

    readonly LevelWorld world;
    readonly LevelText level;
    readonly int[] checkpoints;

    /// <summary>Rows whose gates were changed in vain.</summary>
    readonly HashSet<int> refused = [];

    /// <summary>Gates to change in a round; fewer after one that was in vain, to find out which of them spoilt it.</summary>
    int atOnce = MostAtOnce;
    Stand best;

    public Tuning(LevelWorld world, LevelText level)
    {
        (this.world, this.level, checkpoints) = (world, level, LevelFolders.CheckpointsOf(world));
        best = Measure();
    }

    /// <param name="tell">Hears how each round turned out.</param>
    public void Run(Action<string> tell)
    {
        MendSwings();
        for (int round = 0; round < Rounds; round++)
        {
            tell($"World {world.Number}: {best.Falls:0.00} falls a minute, {best.Demand.WantedFalls:0.0} wanted, {best.Demand.Swings.Count} swings"
                + (best.HasTrap ? $", a trap in row {best.Demand.Trap.Row}" : ""));
            if (best.Off <= Near * best.Demand.WantedFalls + Chance) return;
            var changed = Change();
            if (changed.Count == 0) return;
            var now = Measure();
            if (now.Off < best.Off && IsAsSound(now)) (best, atOnce) = (now, MostAtOnce);
            else
            {
                level.Restore(best.Rows);
                if (changed.Count == 1) refused.UnionWith(changed);
                atOnce = Math.Max(1, changed.Count / 2);
            }
        }
    }

    bool IsAsSound(Stand now) =>
        now.Faults <= best.Faults && now.Missed <= best.Missed
            && now.Demand.Swings.Count <= Math.Max(best.Demand.Swings.Count, Ladder.SwingsOf(world));

    Stand Measure()
    {
        var verdict = Judge.Try(level, world, Runs, Hand.Beginner);
        var demand = Demand.Of(level, world, verdict);
        return new Stand(level.Copy(), verdict, demand, verdict.Faults.Count + CountFaults(demand), Missed(demand));
    }

    /// <summary>Those that have nothing to do with how hard the level is.</summary>
    static int CountFaults(Demand demand) => DemandChecks.Faults(demand with { FallsAMinute = null, Trap = default, Swings = [] }).Count();

    /// <summary>Strokes that the music lacks.</summary>
    static int Missed(Demand demand) => (int)MathF.Round((1 - demand.OnMusic) * demand.Deeds * demand.Seconds);

    /// <summary>Moves or widens gates that ask for two lanes at once, until no more are left than a world in its place may have.</summary>
    void MendSwings()
    {
        foreach (var swing in best.Demand.Swings.OrderByDescending(s => s.Lanes).ThenBy(s => s.From * Scatter % level.Rows.Count))
        {
            int most = Swing.Find(PathBoard.Forecast(level), world).Count - 1;
            if (most < Ladder.SwingsOf(world)) break;
            var gates = Gates().Where(g => g.From <= swing.To && g.To >= swing.From).ToList();
            IEnumerable<Action<LevelText>> moved = gates.SelectMany(g => g.Moved(level)), wider = gates.SelectMany(g => g.Wider(level));
            _ = (best.IsTooHard ? wider.Concat(moved) : moved.Concat(wider)).Any(change => TryOn(change, most));
        }
        best = Measure();
    }

    /// <summary>Changes gates that lie apart until they should do together; answers their rows.</summary>
    List<int> Change()
    {
        var changed = new List<int>();
        var trial = new GateTrial(level, world, best.Verdict.PlacesToRevive());
        int most = Math.Max(best.Demand.Swings.Count, Ladder.SwingsOf(world));
        bool isToEase = best.HasTrap || best.IsTooHard;
        float missing = MathF.Abs(best.Falls - best.Demand.WantedFalls) * best.Demand.Seconds / 60;
        var gates = Gates().Where(gate => !refused.Contains(gate.From));
        foreach (var gate in isToEase ? gates.OrderByDescending(FallsAt) : gates.OrderBy(gate => gate.From * Scatter % level.Rows.Count))
        {
            if (missing <= 0 || changed.Count == atOnce) break;
            if (changed.Exists(row => Math.Abs(gate.From - row) < 2 * world.Beat)) continue;
            foreach (var change in isToEase ? gate.Wider(level) : gate.Harder(level))
                if (trial.GainOf(change, gate, isToEase) is > 0 and var gain && TryOn(change, most))
                {
                    changed.Add(gate.From);
                    missing -= gain;
                    break;
                }
        }
        return changed;
    }

    IEnumerable<Gate> Gates() => Gate.Find(PathBoard.Forecast(level), IsStruck)
        .Where(gate => !Array.Exists(checkpoints, row => gate.To >= row - Before && gate.From <= row + Behind));

    /// <summary>Whether the music has a stroke there, on a beat or between two.</summary>
    bool IsStruck(int row) =>
        (row - LevelWorld.FirstBeatRow) % world.Beat is var step && (step == 0 || step == world.Beat / 2) && Accents.Of(world).Meets(row);

    int FallsAt(Gate gate) => best.Verdict.Players[0].ByRow[Math.Max(0, gate.From - 1)..(gate.To + 2)].Sum();

    /// <summary>Keeps a change that leaves the level as sound as it was.</summary>
    bool TryOn(Action<LevelText> change, int mostSwings)
    {
        int[][] before = level.Copy();
        change(level);
        if (Swing.Find(PathBoard.Forecast(level), world).Count <= mostSwings && SeemsSound()
            && Judge.Try(level, world).Faults.Count <= best.Verdict.Faults.Count) return true;
        level.Restore(before);
        return false;
    }

    bool SeemsSound()
    {
        var faults = new List<LevelFault>();
        LevelChecks.Check(level, world, faults);
        if (faults.Count > 0) return false;
        var demand = Demand.Of(level, world, best.Verdict);
        return CountFaults(demand) <= best.Faults - best.Verdict.Faults.Count && Missed(demand) <= best.Missed;
    }
}
