namespace Fivelane.Journeys;

/// <summary>Somebody who fell wants to roll again, at once.</summary>
static class OneMore
{
    /// <summary>Seconds: the player sees how the ball ends, and the new path takes its place.</summary>
    const double Longest = 2.5;

    const int Falls = 3;

    public static readonly Journey Journey = new("one-more", FallAndRollAgain) { InRealTime = true };

    static void FallAndRollAgain(Player p)
    {
        p.Enter(1);
        p.LetItDie();
        for (int i = 1; i < Falls; i++)
        {
            double before = p.Waited;
            p.See(ViewNames.ResultNormalViewModule);
            double seen = p.Waited;
            p.Choose("btn_play");
            double pressed = p.Waited;
            p.SetRolling();
            Console.WriteLine($"From the fall to its result {seen - before:0.00} s, until that can be left {pressed - seen:0.00}, "
                + $"from there to the next start {p.Waited - pressed:0.00}");
            p.Check(p.Waited - before <= Longest);
            p.LetItDie();
        }
    }
}
