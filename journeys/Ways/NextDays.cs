namespace Fivelane.Journeys;

/// <summary>What greets somebody who comes back on the days that follow the first.</summary>
static class NextDays
{
    static readonly TimeSpan hour = TimeSpan.FromHours(1), day = TimeSpan.FromDays(1);

    /// <summary>Snow lies on the home page from the next day on.</summary>
    static readonly DateTime lastOfAutumn = new(2026, 12, 14, 12, 0, 0, DateTimeKind.Utc);

    public static readonly Journey Journey = new("next-days",
        Day(hour),
        Greeting(ViewNames.LocalPlumageViewModule, hour),
        Day(day),
        Greeting(ViewNames.LevelSetViewModule, hour),
        Greeting(ViewNames.LevelSetViewModule, day),
        Greeting(ViewNames.ClimbingTowerViewModule, hour),
        Greeting(ViewNames.ClimbingTowerViewModule, day),
        Greeting(ViewNames.RecommendLevelViewModule, hour),
        Day(hour))
    {
        Begins = lastOfAutumn,
    };

    /// <summary>The home page shows, and nothing over it.</summary>
    static Action<Player> Day(TimeSpan absence) => Greeting(ViewNames.LoginViewModule, absence);

    static Action<Player> Greeting(string screen, TimeSpan absence) => p =>
    {
        p.See(screen);
        p.Wait(1);
        p.Look(screen);
        p.Check(Singleton<ViewManager>.Instance.IsInFront(screen));
        p.GoBack();
        p.Wait(0.7);
        p.Look("afterwards");
        p.Absence = absence;
    };
}
