namespace Fivelane.Levels;

/// <summary>
/// Brings a finished level to its place on the ladder: gates become a lane wider or narrower, or their way through moves by a lane. What the
/// level is about stays, and so does the music of its strokes.
/// </summary>
sealed class Tuning
{
    const int Runs = 20, Rounds = 12, MostAtOnce = 6;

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
            if (now.Off < best.Off && IsAsSound(now)) best = now;
            else
            {
                Restore();
                refused.UnionWith(changed);
            }
        }
    }

    bool IsAsSound(Stand now) =>
        now.Faults <= best.Faults && now.Missed <= best.Missed && now.Demand.Swings.Count <= Math.Max(best.Demand.Swings.Count, Ladder.SwingsOf(world));

    Stand Measure()
    {
        var verdict = Judge.Try(level, world, Runs, Hand.Beginner);
        var demand = Demand.Of(level, world, verdict);
        return new Stand([.. level.Rows.Select(row => row.ToArray())], verdict, demand, verdict.Faults.Count + CountFaults(demand), Missed(demand));
    }

    /// <summary>Those that have nothing to do with how hard the level is.</summary>
    static int CountFaults(Demand demand) => DemandChecks.Faults(demand with { FallsAMinute = null, Trap = default, Swings = [] }).Count();

    /// <summary>Strokes that the music lacks.</summary>
    static int Missed(Demand demand) => (int)MathF.Round((1 - demand.OnMusic) * demand.Deeds * demand.Seconds);

    void Restore()
    {
        for (int row = 0; row < level.Rows.Count; row++) best.Rows[row].CopyTo(level.Rows[row], 0);
    }

    /// <summary>Moves or widens gates that ask for two lanes at once, until no more are left than a world in its place may have.</summary>
    void MendSwings()
    {
        foreach (var swing in best.Demand.Swings.OrderByDescending(s => s.Lanes).ThenBy(s => s.From * Scatter % level.Rows.Count))
        {
            int most = Swing.Find(PathBoard.Forecast(level), world).Count - 1;
            if (most < Ladder.SwingsOf(world)) break;
            var gates = Gates().Where(g => g.From <= swing.To && g.To >= swing.From).ToList();
            IEnumerable<Action<LevelText>> moved = gates.SelectMany(g => g.Moved(level)), wider = gates.SelectMany(g => g.Wider(level));
            _ = (best.IsTooHard ? wider.Concat(moved) : moved.Concat(wider)).Any(change => TryOn(change, most, isToPlay: true));
        }
        best = Measure();
    }

    /// <summary>Changes some gates that lie apart; answers their rows.</summary>
    List<int> Change()
    {
        var changed = new List<int>();
        int wanted = best.HasTrap && !best.IsTooHard ? 1 : Math.Clamp((int)(best.Off / best.Demand.WantedFalls * 20), 1, MostAtOnce);
        int most = Math.Max(best.Demand.Swings.Count, Ladder.SwingsOf(world));
        var way = new LazyPlayer(level, world).Track.Where(at => at.Rests).GroupBy(at => (int)at.Row)
            .ToDictionary(at => at.Key, at => at.First().Place / Terrain.PerLane);
        bool isToEase = best.HasTrap || best.IsTooHard;
        var gates = Gates().Where(gate => !refused.Contains(gate.From));
        foreach (var gate in isToEase ? gates.OrderByDescending(FallsAt) : gates.OrderBy(gate => gate.From * Scatter % level.Rows.Count))
        {
            if (changed.Count == wanted) break;
            if (changed.Exists(row => Math.Abs(gate.From - row) < 2 * world.Beat)) continue;
            var ways = isToEase ? gate.Wider(level) : gate.Without(way.GetValueOrDefault(gate.From, -1), level);
            if (ways.Any(change => TryOn(change, most))) changed.Add(gate.From);
        }
        return changed;
    }

    IEnumerable<Gate> Gates() => Gate.Find(PathBoard.Forecast(level))
        .Where(gate => !Array.Exists(checkpoints, row => gate.To >= row - Before && gate.From <= row + Behind));

    int FallsAt(Gate gate) => best.Verdict.Players[0].ByRow[Math.Max(0, gate.From - 1)..(gate.To + 2)].Sum();

    /// <summary>Keeps a change that leaves the level as sound as it was, as far as can be seen without playing it, or by playing it too.</summary>
    bool TryOn(Action<LevelText> change, int mostSwings, bool isToPlay = false)
    {
        int[][] before = [.. level.Rows.Select(row => row.ToArray())];
        change(level);
        if (Swing.Find(PathBoard.Forecast(level), world).Count <= mostSwings && SeemsSound()
            && (!isToPlay || Judge.Try(level, world).Faults.Count <= best.Verdict.Faults.Count)) return true;
        for (int row = 0; row < before.Length; row++) before[row].CopyTo(level.Rows[row], 0);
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
