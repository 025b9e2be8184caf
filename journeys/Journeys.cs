namespace Fivelane.Journeys;

static class Journeys
{
    public static readonly Journey[] All =
    [
        FirstMinutes.Journey,
        Hurry.Journey,
        Evening.Journey,
        Locks.Journey,
        NextDays.Journey,
        GhostNights.Journey,
        Others.Journey,
        Finishing.Journey,
        LastBall.Journey,
        Tower.Journey,
        Buying.Journey,
        FirstWorlds.Journey,
        Surprises.Journey,
        OneMore.Journey,
        AgainAndAgain.Clicking,
        AgainAndAgain.Pressing,
        PowerCuts.Journey,
        PaidInTheDark.Journey,
    ];

    public static Journey Named(string name) => Array.Find(All, j => j.Name == name) ?? Gallery.Visit(name);
}
