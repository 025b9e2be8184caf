namespace Fivelane.Game;

/// <summary>Notes when the program was started.</summary>
public static class DateFormatHelper
{
    public static readonly string TimerKey = "InsterTimerK";

    public static string FormatStandard(DateTime time) => TimeUtil.Format(time);

    /// <summary>Stores the start in universal time, unlike all other stored times.</summary>
    public static void StampStartTime() => PrefsGate.SetString(TimerKey, FormatStandard(Time.UtcNow));
}
