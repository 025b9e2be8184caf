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

    public const int Longest = 20;
    const char Universal = 'Z';

    public static DateTime Now() => Time.Now;

    public static string Format(DateTime time, string pattern = Standard) => time.ToString(pattern, CultureInfo.InvariantCulture);

    /// <summary>Throws when the text does not fit the pattern exactly.</summary>
    public static DateTime Parse(string text, string pattern = Standard) => DateTime.ParseExact(text, pattern, CultureInfo.InvariantCulture);

    public static bool TryParse(string text, out DateTime time, string pattern = Standard) =>
        DateTime.TryParseExact(text, pattern, CultureInfo.InvariantCulture, DateTimeStyles.None, out time);

    /// <summary>How far the player's clocks are ahead of universal time.</summary>
    public static TimeSpan Zone => TimeSpan.FromMinutes(Math.Round((Time.Now - Time.UtcNow).TotalMinutes));

    /// <summary>A moment as the waits store it: in universal time, since the player may travel, and marked as such.</summary>
    public static string ToText(DateTime moment) => WriteMoment(moment, stackalloc char[Longest]).ToString();

    /// <summary>Takes no memory but the room, which must hold <see cref="Longest"/> letters.</summary>
    public static ReadOnlySpan<char> WriteMoment(DateTime moment, Span<char> room)
    {
        moment.TryFormat(room, out int length, Standard, CultureInfo.InvariantCulture);
        room[length] = Universal;
        return room[..(length + 1)];
    }

    /// <summary>Also reads local times and counts of ticks, as they were stored before; null for anything else.</summary>
    public static DateTime? ReadMoment(string text)
    {
        if (TryParse(text.TrimEnd(Universal), out var moment)) return IsLikely(moment) ? text.EndsWith(Universal) ? moment : moment - Zone : null;
        return long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out long ticks) && ticks <= DateTime.MaxValue.Ticks
            && new DateTime(ticks) is var counted && IsLikely(counted)
            ? counted : null;

        static bool IsLikely(DateTime time) => time.Year is > 1900 and < 9000; // one can reckon with it
    }

    public static long TicksBetween(long from, long to) => to - from;

    /// <summary>Whether a is on b's day or a later one.</summary>
    public static bool IsSameDayOrLater(DateTime a, DateTime b) => a.Date >= b.Date;

    /// <summary>Both ends count as inside. Always asks the clock; the first argument plays no part.</summary>
    public static bool IsNowWithin(DateTime now, DateTime start, DateTime end) => Time.Now is var real && real >= start && real <= end;

    /// <summary>More than 24 hours since the time stored under the key, or none stored that can be read.</summary>
    public static bool IsDayPassedSince(string key) => !new Period(key, TimeSpan.FromDays(1)).IsRunning;

    /// <summary>Shorter than the hours; also true when to lies before from.</summary>
    public static bool IsWithinHours(DateTime from, DateTime to, int hours)
    {
        double span = (to - from).TotalHours;
        Log.Message("间隔时间 : " + span.ToString(CultureInfo.InvariantCulture));
        return span < hours;
    }
}
