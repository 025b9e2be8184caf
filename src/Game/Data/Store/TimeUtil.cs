using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// The calendar as timed offers use it, in local time. Stored times are always written the same way, whatever the player's
/// language is at the moment.
/// </summary>
public static class TimeUtil
{
    /// <summary>The form of all stored times.</summary>
    public const string Standard = "yyyy-MM-dd HH:mm:ss";

    public static DateTime Now() => Time.Now;

    public static string Format(DateTime time, string pattern = Standard) => time.ToString(pattern, CultureInfo.InvariantCulture);

    /// <summary>Throws when the text does not fit the pattern exactly.</summary>
    public static DateTime Parse(string text, string pattern = Standard) => DateTime.ParseExact(text, pattern, CultureInfo.InvariantCulture);

    public static bool TryParse(string text, out DateTime time) =>
        DateTime.TryParseExact(text, Standard, CultureInfo.InvariantCulture, DateTimeStyles.None, out time);

    public static long TicksBetween(long from, long to) => to - from;

    /// <summary>Whether a is on b's day or a later one.</summary>
    public static bool IsSameDayOrLater(DateTime a, DateTime b) => a.Date >= b.Date;

    /// <summary>Both ends count as inside. Always asks the clock; the first argument plays no part.</summary>
    public static bool IsNowWithin(DateTime now, DateTime start, DateTime end) => Time.Now is var real && real >= start && real <= end;

    /// <summary>More than 24 hours since the time stored under the key, or none stored that can be read.</summary>
    public static bool IsDayPassedSince(string key)
    {
        string text = Prefs.GetText(key);
        if (text == "") return true;
        if (TryParse(text, out var then)) return TicksBetween(then.Ticks, Time.Now.Ticks) > TimeSpan.TicksPerDay;
        Log.Warning($"The time stored under \"{key}\" can't be read: \"{text}\"");
        return true;
    }

    /// <summary>Shorter than the hours; also true when to lies before from.</summary>
    public static bool IsWithinHours(DateTime from, DateTime to, int hours)
    {
        double span = (to - from).TotalHours;
        Log.Message("间隔时间 : " + span.ToString(CultureInfo.InvariantCulture));
        return span < hours;
    }
}
