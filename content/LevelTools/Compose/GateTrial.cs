using System.Threading;
using System.Threading.Tasks;

namespace Fivelane.Levels;

/// <summary>
/// Lets beginners play the rows around one gate again and again: what a change to it does would be lost among the falls of whole runs.
/// </summary>
/// <param name="places">Where across the path a ball can begin in a row, or less than 0.</param>
sealed class GateTrial(LevelText level, LevelWorld world, Func<int, float> places)
{
    /// <summary>Beginners for a first look, and for a sure one.</summary>
    const int Few = 24, Many = 96;

    /// <summary>Rows before and behind the gate that belong to a trial; the ball needs some to get there.</summary>
    const int Before = 11, Least = 6, Behind = 9;

    /// <summary>Share of the beginners who may fall at a gate, and by which a change must alter it.</summary>
    const float Fair = 0.25f, LeastGain = 0.05f;

    /// <summary>The share of beginners who fall at a gate as it is, by the gate's row and their number.</summary>
    readonly Dictionary<(int, int), float> known = [];

    /// <summary>By how much a change lets more of them fall, or fewer; 0 where that is chance, or too much to be fair.</summary>
    public float GainOf(Action<LevelText> change, Gate gate, bool isToEase)
    {
        float gain = 0;
        foreach (int runs in (ReadOnlySpan<int>)[Few, Many])
        {
            if (!known.TryGetValue((gate.From, runs), out float before)) before = known[(gate.From, runs)] = FallsAt(gate, runs);
            int[][] rows = level.Copy();
            change(level);
            float after = FallsAt(gate, runs);
            level.Restore(rows);
            gain = isToEase ? before - after : after - before;
            if (gain < LeastGain || after > Fair) return 0;
        }
        return gain;
    }

    float FallsAt(Gate gate, int runs)
    {
        int first = Math.Max(LevelWorld.FirstBeatRow, gate.From - Before), last = Math.Min(gate.To + Behind, level.Rows.Count - 1);
        while (places(first) < 0)
            if (++first > gate.From - Least) return 0; // nobody can begin here
        int falls = 0;
        Parallel.For(0, runs, run =>
        {
            var ball = new PathBall(level, world);
            ball.Revive(places(first), first + 0.1f);
            var flight = new Pilot(ball, level.Rows.Count, world, Hand.Beginner, Judge.Casual, run + 1).Play(last);
            if (flight.Falls.Count > 0) Interlocked.Increment(ref falls);
        });
        return falls / (float)runs;
    }
}
