namespace Fivelane.Game;

/// <summary>
/// The time that waits and gifts go by. While the program runs it passes as time really does, whatever becomes of the calendar; how much of it
/// passed in between the calendar tells at the next start. It never goes back: who sets the calendar back neither loses nor gains anything.
/// </summary>
public static class SteadyClock
{
    /// <summary>The clock and the calendar as they were last noted. Written out, since a run notes them, too, and takes no memory for it.</summary>
    const string LastKey = "SteadyTime", LastCalendarKey = nameof(PrefsKey.KEY_LAST_RECORD_TIME);

    /// <summary>Beyond it the calendar can't have been right, and reckoning with it ends somewhere.</summary>
    const int LastYear = 3000;

    /// <summary>Machines are hours wrong after a start in another system. Nobody sets a clock back so little to gain by it.</summary>
    static readonly TimeSpan correction = TimeSpan.FromDays(1);

    static TimeSource? source;
    static double begun;

    /// <summary>Both as the program started.</summary>
    static DateTime steady, calendar;

    /// <summary>The calendar at the last note.</summary>
    static DateTime noted;

    /// <summary>For lengths of time; universal.</summary>
    public static DateTime Now => Reckon(ref steady);

    /// <summary>For days, which begin at the player's own midnight.</summary>
    public static DateTime Local => Reckon(ref calendar) + TimeUtil.Zone;

    /// <summary>Notes for the next start how clock and calendar stand, and answers whether the calendar was set back since the last note.</summary>
    public static bool Record()
    {
        PrefsStore.SetTime(LastKey, Now);
        bool isBack = noted - Time.UtcNow > correction;
        PrefsStore.SetTime(LastCalendarKey, noted = Time.UtcNow);
        return isBack;
    }

    static DateTime Reckon(ref DateTime start)
    {
        if (!ReferenceEquals(source, Time.Source)) Begin();
        return start.AddSeconds(Time.Real - begun);
    }

    static void Begin()
    {
        (source, begun, calendar) = (Time.Source, Time.Real, Time.UtcNow);
        noted = PrefsStore.GetTime(LastCalendarKey) ?? calendar;
        bool isKnown = PrefsStore.GetTime(LastKey) is { Year: < LastYear } && calendar.Year < LastYear;
        steady = isKnown ? PrefsStore.GetTime(LastKey)!.Value + (calendar > noted ? calendar - noted : TimeSpan.Zero) : calendar;
    }
}
