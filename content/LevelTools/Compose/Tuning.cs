namespace Fivelane.Levels;

/// <summary>
/// Brings a finished level to its place on the ladder: gates become a lane wider or narrower, or their way through moves by a lane. What the
/// level is about stays, and so does the music of its strokes.
/// </summary>
sealed class Tuning(LevelWorld world, LevelText level, Action<string> tell)
{
    const int Runs = 20, Rounds = 14;

    /// <summary>Rows behind a checkpoint in which a ball that comes back finds its feet.</summary>
    const int QuietRows = 12;

    /// <summary>Share by which the falls may miss their place; some are chance.</summary>
    const float Near = 0.15f;

    readonly int[] checkpoints = LevelFolders.CheckpointsOf(world);
    int changes, faults, missed;
    int[] ofBeginner = [];

    public LevelText Run()
    {
        var before = Measure();
        (faults, missed) = (Faults(), MissedStrokes(before));
        MendSwings(isTooEasy: before.FallsAMinute < before.WantedFalls);
        for (int round = 0; round < Rounds; round++)
        {
            var now = Measure();
            float off = now.FallsAMinute!.Value / now.WantedFalls - 1;
            tell($"World {world.Number}: {now.FallsAMinute:0.00} falls a minute, {now.WantedFalls:0.0} wanted, {changes} gates changed, {Swings()} swings");
            bool hasTrap = now.Trap.Falls > DemandChecks.Trap;
            if (MathF.Abs(off) <= Near && !hasTrap) break;
            int wanted = Math.Clamp((int)(MathF.Abs(off) * 20), 1, 6);
            var gates = Gate.Find(PathBoard.Forecast(level));
            if (hasTrap || off > 0) Change(gates.OrderByDescending(FallsAt), gate => gate.Wider(level), hasTrap && off < Near ? 1 : wanted);
            else Change(gates.OrderBy(gate => gate.Open.Length).ThenBy(gate => gate.From * 7919 % 97), gate => gate.Narrower(level), wanted);
        }
        return level;
    }

    static int MissedStrokes(Demand demand) => (int)MathF.Round((1 - demand.OnMusic) * demand.Deeds * demand.Seconds);

    Demand Measure()
    {
        var verdict = Judge.Try(level, world, Runs, Hand.Beginner);
        ofBeginner = verdict.Players[0].ByRow;
        return Demand.Of(level, world, verdict);
    }

    int FallsAt(Gate gate) => ofBeginner[Math.Max(0, gate.From - 1)..(gate.To + 2)].Sum();

    int Swings() => Swing.Find(PathBoard.Forecast(level), world).Count;

    /// <summary>Moves or widens gates that ask for two lanes at once.</summary>
    void MendSwings(bool isTooEasy)
    {
        var refused = new HashSet<int>();
        while (Swing.Find(PathBoard.Forecast(level), world).Where(s => !refused.Contains(s.To)).Cast<Swing?>().FirstOrDefault() is { } swing)
        {
            var gates = Gate.Find(PathBoard.Forecast(level)).Where(g => g.From <= swing.To && g.To >= swing.From).ToList();
            int most = Swings() - 1;
            IEnumerable<Action<LevelText>> moved = gates.SelectMany(g => g.Moved(level)), wider = gates.SelectMany(g => g.Wider(level));
            if (!(isTooEasy ? moved.Concat(wider) : wider.Concat(moved)).Any(change => TryOn(change, most))) refused.Add(swing.To);
        }
    }

    void Change(IEnumerable<Gate> gates, Func<Gate, IEnumerable<Action<LevelText>>> ways, int wanted)
    {
        int last = -99, most = Swings();
        foreach (var gate in gates)
        {
            if (wanted == 0) return;
            if (Math.Abs(gate.From - last) < 2 * world.Beat || Array.Exists(checkpoints, row => gate.From >= row - 1 && gate.From <= row + QuietRows) || !ways(gate).Any(change => TryOn(change, most))) continue;
            (last, wanted) = (gate.From, wanted - 1);
        }
    }

    /// <summary>Keeps a change that leaves the level as sound as it was.</summary>
    bool TryOn(Action<LevelText> change, int mostSwings)
    {
        int[][] before = [.. level.Rows.Select(row => row.ToArray())];
        change(level);
        if (Swings() <= mostSwings && Faults() <= faults)
        {
            changes++;
            return true;
        }
        for (int row = 0; row < before.Length; row++) before[row].CopyTo(level.Rows[row], 0);
        return false;
    }

    int Faults()
    {
        var inText = new List<LevelFault>();
        LevelChecks.Check(level, world, inText);
        if (inText.Count > 0) return int.MaxValue;
        var verdict = Judge.Try(level, world);
        var demand = Demand.Of(level, world, verdict);
        return verdict.Faults.Count + DemandChecks.Faults(demand).Count() + Math.Max(0, MissedStrokes(demand) - missed);
    }
}
