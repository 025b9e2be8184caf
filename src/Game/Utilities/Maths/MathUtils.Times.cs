using System.Globalization;

namespace Fivelane.Game;

public static partial class MathUtils
{
    static readonly TimeUnit[] timeUnits =
    [
        new("second", 60, 2), new("minute", 60), new("hour", 24), new("day", 7), new("week", 52),
        new("year", 10), new("decade", 10), new("century", 10), new("millenium", 10), new("eternity", int.MaxValue),
    ];

    static readonly ReciprocalValue shared = new(30);

    public static float SharedValue => shared.Value;
    public static void SetSharedValue(float v) => shared.Set(v);

    /// <summary>So many seconds in the largest unit that fits.</summary>
    public static bool DescribeAmount(float amount, out string description)
    {
        int unit = 0;
        for (; unit < timeUnits.Length - 1 && amount >= timeUnits[unit].Factor; unit++) amount /= timeUnits[unit].Factor;
        description = timeUnits[unit].Format(amount);
        return true;
    }

    /// <summary>
    /// The seconds or minutes of the time since then, as a clock shows them: after 125 seconds that is 5 or 2. A text must
    /// read like 2026-01-31T18:30:00; without a time the answer is false and -1.
    /// </summary>
    public static bool ElapsedSince(string? stamp, bool inMinutes, out int elapsed)
    {
        bool known = DateTime.TryParseExact(stamp, "s", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time);
        return ElapsedSince(known ? time : null, inMinutes, out elapsed);
    }

    public static bool ElapsedSince(DateTime? stamp, bool inMinutes, out int elapsed)
    {
        var passed = Time.UtcNow - stamp;
        elapsed = (inMinutes ? passed?.Minutes : passed?.Seconds) ?? -1;
        return passed is not null;
    }

    public static bool SecondsSince(string? stamp, out int seconds) => ElapsedSince(stamp, false, out seconds);
    public static bool MinutesSince(DateTime? stamp, out int minutes) => ElapsedSince(stamp, true, out minutes);

    public static int SecondsSince(string? stamp) => ElapsedSince(stamp, false, out int seconds) ? seconds : -1;
    public static int SecondsSince(DateTime? stamp) => ElapsedSince(stamp, false, out int seconds) ? seconds : -1;
    public static int MinutesSince(string? stamp) => ElapsedSince(stamp, true, out int minutes) ? minutes : -1;
    public static int MinutesSince(DateTime? stamp) => ElapsedSince(stamp, true, out int minutes) ? minutes : -1;
}
