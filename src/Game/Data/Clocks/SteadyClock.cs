namespace Fivelane.Game;

/// <summary>
/// The time that waits and gifts go by. While the program runs it passes as time really does, whatever becomes of the calendar; how much of it
/// passed in between the calendar tells at the next start. It never goes back: who sets the calendar back neither loses nor gains anything.
/// </summary>
public static class SteadyClock
{
    /// <summary>
    /// The clock and the calendar as they were last noted, and the furthest that the calendar ever stood. Written out, since a run notes them, too,
    /// and takes no memory for it.
    /// </summary>
    const string LastKey = "SteadyTime", LastCalendarKey = nameof(PrefsKey.KEY_LAST_RECORD_TIME), FurthestKey = "FurthestCalendar";

    /// <summary>Beyond it the calendar can't have been right, and reckoning with it ends somewhere.</summary>
    const int LastYear = 3000;

    static TimeSource? source;
    static double begun;

    /// <summary>Both as the program started.</summary>
    static DateTime steady, local;

    /// <summary>The calendar at the last note, and its furthest.</summary>
    static DateTime noted, furthest;

    /// <summary>For lengths of time; universal.</summary>
    public static DateTime Now => Reckon(ref steady);

    /// <summary>For days, which begin at the player's own midnight, and each of which comes only when the one before has passed.</summary>
    public static DateTime Local => Reckon(ref local) + TimeUtil.Zone;

    /// <summary>Notes for the next start how clock and calendar stand, and answers whether the calendar was set back since the last note.</summary>
    public static bool Record()
    {
        PrefsStore.SetTime(LastKey, Now);
        bool isBack = Time.UtcNow < noted;
        PrefsStore.SetTime(LastCalendarKey, noted = Time.UtcNow);
        PrefsStore.SetTime(FurthestKey, furthest = Later(furthest, noted));
        return isBack;
    }

    static DateTime Reckon(ref DateTime start)
    {
        if (!ReferenceEquals(source, Time.Source)) Begin();
        return start.AddSeconds(Time.Real - begun);
    }

    static void Begin()
    {
        var calendar = Time.UtcNow;
        (source, begun) = (Time.Source, Time.Real);
        noted = PrefsStore.GetTime(LastCalendarKey) ?? calendar;
        furthest = Later(noted, PrefsStore.GetTime(FurthestKey) ?? noted);
        // where it stood before, no time has passed, however often it went back and forth
        var since = calendar >= furthest ? furthest : noted;
        bool isKnown = PrefsStore.GetTime(LastKey) is { Year: < LastYear } && calendar.Year < LastYear;
        steady = isKnown ? PrefsStore.GetTime(LastKey)!.Value + (Later(calendar, since) - since) : calendar;
        local = calendar - TimeSpan.FromDays(Math.Round((calendar - steady).TotalDays)); // midnight stays that of the calendar
    }

    static DateTime Later(DateTime a, DateTime b) => a > b ? a : b;
}
