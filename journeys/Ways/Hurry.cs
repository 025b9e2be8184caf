namespace Fivelane.Journeys;

/// <summary>A newcomer who wants to see the ball roll.</summary>
static class Hurry
{
    /// <summary>Seconds from the first picture on.</summary>
    const double Longest = 6;

    public static readonly Journey Journey = new("hurry", RollAtOnce) { InRealTime = true };

    static void RollAtOnce(Player p)
    {
        p.See(ViewNames.LoadingViewModule);
        double first = Time.Real, before = p.Waited;
        p.See(ViewNames.LoginViewModule);
        p.Wait(0.5); // what has just come doesn't answer yet
        p.Choose("LogeSprite");
        p.Choose("LevelButton");
        p.SetRolling();
        double waited = p.Waited - before;
        Console.WriteLine($"The ball rolls after {Time.Real - first:0.0} s, of which the game took {waited:0.0}");
        p.Check(waited <= Longest);
    }
}
