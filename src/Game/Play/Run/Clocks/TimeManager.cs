using System.Globalization;

namespace Fivelane.Game;

/// <summary>One countdown for the whole game, and texts for times.</summary>
public static class TimeManager
{
    const float Minute = 60, Hour = 3600, TenHours = 36000;

    static bool countdownRunning;
    static double countdownStart;
    static float countdownSeconds;

    /// <summary>Begins a countdown in place of the last one.</summary>
    public static void StartCountdown(float seconds) => (countdownStart, countdownSeconds, countdownRunning) = (Time.Real, seconds, true);

    /// <summary>Seconds left.</summary>
    public static float GetCountdown()
    {
        if (!countdownRunning) return 0;
        float left = (float)(countdownStart + countdownSeconds - Time.Real);
        countdownRunning = left > 0;
        return MathF.Max(left, 0);
    }

    public static float GetCountdown(out string text, bool full)
    {
        float left = GetCountdown();
        text = full ? ToCountdownStringFull(left) : ToCountdownString(left);
        return left;
    }

    public static string GetCountdownAsString(bool full)
    {
        GetCountdown(out string text, full);
        return text;
    }

    /// <summary>True until somebody has read that it is over.</summary>
    public static bool InCountdown() => countdownRunning;

    /// <summary>Tenths, seconds, minutes and seconds, minutes, or hours, whatever suits the time.</summary>
    public static string ToCountdownString(float t) => t switch
    {
        <= 0 => "0",
        < 10 => Round(t, 1),
        < Minute => Round(t, 0),
        < Hour => ClockText(t),
        < TenHours => Whole(MathUtils.CeilDivide(t, Minute)),
        _ => Round(MathUtils.CeilDivide(t, Hour), 1),
    };

    public static string ToCountdownStringFull(float t)
    {
        string text = ToCountdownString(t);
        return t switch
        {
            <= 0 => "0 seconds!",
            < Minute => $"{text} {LanguageManager.GetText(Texts.Seconds)}",
            < TenHours => $"{text} {LanguageManager.GetText(Texts.Minutes)}",
            _ => text + " hours",
        };
    }

    /// <summary>From the first date to the second.</summary>
    public static TimeSpan DateDiff2(long fromTicks, long toTicks) => new(toTicks - fromTicks);

    /// <summary>How far two times lie apart, from the largest unit that counts down to the seconds.</summary>
    public static string DateDiff(TimeSpan a, TimeSpan b)
    {
        var d = (a - b).Duration();
        if (d.Days > 0) return $"{d.Days}:{d.Hours}:{d.Minutes}:{d.Seconds}";
        if (d.Hours > 0) return $"{d.Hours}:{d.Minutes}:{d.Seconds}";
        return d.Minutes > 0 ? $"{d.Minutes}:{d.Seconds}" : Whole(d.Seconds);
    }

    internal static string Round(float value, int digits) =>
        Math.Round((decimal)value, digits, MidpointRounding.AwayFromZero).ToString(digits > 0 ? "0.0" : "0", CultureInfo.InvariantCulture);

    static string Whole(int value) => value.ToString(CultureInfo.InvariantCulture);

    static string ClockText(float t)
    {
        int minutes = MathUtils.FloorDivide(t, Minute);
        return $"{minutes}:{MathUtils.FloorToInt(t - Minute * minutes):00}";
    }
}
