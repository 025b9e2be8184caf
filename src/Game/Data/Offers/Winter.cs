namespace Fivelane.Game;

/// <summary>The weeks around the turn of the year, in which snow lies on the home page.</summary>
public static class Winter
{
    /// <summary>The server's word, which counts for more than the calendar; null as long as there is none.</summary>
    public static bool? Said { get; set; }

    public static bool IsHere => Said ?? Has(Time.Now);

    /// <summary>From 15 December to 6 January.</summary>
    public static bool Has(DateTime day) => day is { Month: 12, Day: >= 15 } or { Month: 1, Day: <= 6 };
}
