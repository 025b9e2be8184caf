namespace Fivelane.Journeys;

/// <summary>
/// Somebody who only wants to roll: from the first picture into a world, and ten times from a fall to the next run. He passes whatever is offered, as
/// soon as he has seen it: click by click, or by keeping the same place pressed. Tells how many clicks and seconds that takes.
/// </summary>
static class AgainAndAgain
{
    /// <summary>Seconds from seeing a thing to pressing it, for which a click lasts, and after which one who gets no answer presses again.</summary>
    const double Reaction = 0.4, Touch = 0.07, Patience = 0.5, MostPatience = 5;

    /// <summary>Nobody has to press more often after a fall, nor to wait longer for ten runs.</summary>
    const int MostPresses = 3;
    const double Longest = 25;

    /// <summary>How far each run goes, in percent: as a beginner falls, now near the start, now behind a checkpoint.</summary>
    static readonly int[] falls = [3, 12, 27, 8, 34, 18, 46, 6, 22, 39];

    /// <summary>What can't be passed in the usual place.</summary>
    static readonly string[] otherWays = ["btn_yes", "close", "noButton"];

    public static readonly Journey Clicking = new("again-and-again", static p => FallAndRoll(p, Click));

    public static readonly Journey Pressing = new("on-and-on", static p =>
    {
        var (presses, seconds) = FallAndRoll(p, KeepPressing);
        p.Check(presses.Max() <= MostPresses);
        p.Check(seconds <= Longest);
    });

    static bool Rolls => GameManager.GameStarted && !GameManager.GameOver;
    static bool CanRoll =>
        Ball.Present != null && GameInput.m_isListen && !GameManager.GameStarted && !GameManager.PausedStart && !GameInput.IsScreenInTheWay();
    static SceneObject? Way => Eyes.FindPass() ?? otherWays.Select(Eyes.Find).FirstOrDefault(static b => b is not null);

    static (int[] Presses, double Seconds) FallAndRoll(Player p, Action<Player, SceneObject> press)
    {
        p.See(ViewNames.LoadingViewModule);
        double first = Time.Real;
        p.See(ViewNames.LoginViewModule);
        p.Wait(Reaction);
        p.Choose("btn_world");
        p.SetRolling();
        Console.WriteLine($"First ball: {Time.Real - first:0.0} s from the first picture");
        int[] presses = new int[falls.Length];
        double all = 0;
        for (int i = 0; i < falls.Length; i++)
        {
            p.PlayTo(falls[i]);
            while (!GameManager.GameOver) p.Wait(0.01);
            double fell = Time.Real;
            List<string> seen = [];
            for (; !Rolls; presses[i]++)
            {
                p.WaitFor(static () => Rolls || CanRoll || Way is not null, "a way to the next run");
                p.Wait(Reaction);
                if (Way is { } way)
                {
                    seen.Add(way.Name);
                    press(p, way);
                }
                else p.SetRolling();
            }
            double took = Time.Real - fell;
            all += took;
            Console.WriteLine($"{falls[i],3} %: {presses[i]} clicks, {took:0.00} s  {string.Join(", ", seen)}");
        }
        Console.WriteLine($"{falls.Length} falls: {presses.Sum()} clicks, {all:0.0} s, {all / falls.Length:0.00} s each");
        return (presses, all);
    }

    static void Click(Player p, SceneObject way)
    {
        p.KeepPressing(way, Touch, static () => false);
        for (double end = Time.Real + Patience; Time.Real < end && !Rolls && ReferenceEquals(Way, way);) p.Wait(0.01);
    }

    /// <summary>Until the ball rolls, or something else comes that wants an answer of its own.</summary>
    static void KeepPressing(Player p, SceneObject way)
    {
        if (ReferenceEquals(way, Eyes.FindPass())) p.KeepPressing(way, MostPatience, static () => Rolls || Eyes.FindPass() is null && Way is not null);
        else Click(p, way);
    }
}
