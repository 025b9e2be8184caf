namespace Fivelane.Levels;

public readonly record struct TrackPoint(float Y, float X, bool Flying);

public readonly record struct Fall(int Row, string Why);

/// <summary>What happened in one run.</summary>
public sealed record Flight(List<TrackPoint> Track, List<Fall> Falls, ISteered Ball);

/// <summary>Plays a level as a person does: sees 19 rows, answers late, moves the pointer at a limited speed, misses a little.</summary>
/// <param name="rows">Rows of the path.</param>
public sealed class Pilot(ISteered ball, int rows, LevelWorld world, Hand hand, Wishes wishes, int seed = 1)
{
    const int Sight = 19, FramesBetweenPlans = 10, FramesPerSecond = 60;

    readonly Random random = new(seed);
    readonly float[] want = new float[(rows + 40) * Route.Steps];
    readonly int[] flight = new int[(rows + 40) * Route.Steps];
    readonly float[] buffer = Route.Buffer(Sight + 2);

    /// <summary>Plays a study of a level.</summary>
    public Pilot(LevelText level, LevelWorld world, Hand hand, Wishes wishes, int seed = 1) : this(new PathBall(level, world), level.Rows.Count, world, hand, wishes, seed) { }

    /// <summary>
    /// Plays to the last row. With places to revive in (a lane position for a row, or less than 0) it goes on after a fall, so
    /// that one run tests the whole level.
    /// </summary>
    public Flight Play(int lastRow, Func<int, float>? revivePlace = null)
    {
        var run = new Flight([], [], ball);
        var seen = new Queue<float>();
        float pointer = 2.5f, aim = 0, timing = 0, push = 0, absent = 0;
        Array.Fill(want, 2.5f);
        for (int frame = 0; ball.Y < lastRow; frame++)
        {
            float speed = world.Speed((int)ball.Y);
            seen.Enqueue(Want(ball.Y) - ball.X);
            float miss = seen.Count > hand.Delay * FramesPerSecond ? seen.Dequeue() : seen.Peek();
            if (frame % FramesBetweenPlans == 0) Replan(speed, miss, frame == 0);

            aim = Drift(aim, hand.Aim);
            timing = Drift(timing, hand.Timing);
            push = Math.Clamp(push + miss * 0.06f, -0.3f, 0.3f);
            float y = ball.Y + speed * timing;
            float slope = (Want(y + 0.25f) - Want(y - 0.25f)) * 2 * speed;
            float wish = Want(y) + slope / 4 + push + aim;
            absent = absent > 0 ? absent - 1 : random.NextSingle() * hand.LapseEvery * FramesPerSecond < 1 ? hand.Lapse * FramesPerSecond : 0;
            if (absent <= 0) pointer += Math.Clamp(wish - pointer, -hand.Speed / FramesPerSecond, hand.Speed / FramesPerSecond);

            ball.Step(pointer);
            run.Track.Add(new TrackPoint(ball.Y, ball.X, ball.LandingRow > 0));
            if (ball.Death is null) continue;
            run.Falls.Add(new Fall((int)ball.Y, ball.Death));
            if (revivePlace is null) break;
            int row = (int)ball.Y + 4;
            while (row < lastRow && revivePlace(row) < 0) row++;
            if (row >= lastRow || !ball.Revive(pointer = revivePlace(row), row + 0.1f)) break;
            (push, aim) = (0, 0);
            seen.Clear();
            for (int k = row * Route.Steps; k < want.Length; k++) (want[k], flight[k]) = (ball.X, 0);
            Replan(speed, 0, true);
        }
        return run;
    }

    /// <summary>Where the ball should be at a distance.</summary>
    float Want(float y)
    {
        float at = Math.Max(0, y * Route.Steps - 0.5f);
        int k = (int)at;
        return want[k] + (want[k + 1] - want[k]) * (at - k);
    }

    /// <summary>Slow random wandering with the given typical size.</summary>
    float Drift(float value, float size)
    {
        const float Keep = 0.96f;
        float normal = MathF.Sqrt(-2 * MathF.Log(1 - random.NextSingle())) * MathF.Cos(2 * MathF.PI * random.NextSingle());
        return value * Keep + size * MathF.Sqrt(1 - Keep * Keep) * normal;
    }

    /// <summary>Decides anew from what is in sight; the decision takes effect after the dead time.</summary>
    void Replan(float speed, float miss, bool atOnce)
    {
        float from = ball.Y + (atOnce ? 0 : hand.Delay * speed);
        if (from >= rows - 1) return;
        int k = (int)(from * Route.Steps), now = (int)(ball.Y * Route.Steps);
        int landing = flight[now] == ball.LandingRow ? flight[k] : ball.LandingRow * Route.Steps + 1 > k ? ball.LandingRow : 0;
        float x = Math.Clamp(atOnce ? ball.X : want[k] - miss * 0.5f, 0.05f, 4.95f);
        var route = new Route(ball.Look(), world, (int)from, (int)ball.Y + Sight, wishes, 3.4f, ball.Y, buffer);
        // Where no line leads on from here, one from a little beside will do.
        float off = 0;
        while (off < 2 && !route.Lives(from, x + off, landing)) off = off > 0 ? -off : 0.05f - off;
        if (off >= 2) return;
        int end = k;
        foreach (var point in route.Line(from, x + off, landing)) (want[point.Step], flight[point.Step], end) = (point.X, point.Landing, point.Step);
        for (int rest = end + 1; rest < Math.Min(want.Length, end + 12 * Route.Steps); rest++) (want[rest], flight[rest]) = (want[end], 0);
    }
}
