namespace Fivelane.Game;

/// <summary>
/// How often something has happened today and, where a setting limits that too, since the game was started; it may do so only so often.
/// </summary>
public sealed class DayCount(PrefsKey day, PrefsKey count, int mostADay, string? launchSetting = null)
{
    readonly DayMark lastDay = new(day);
    int mostALaunch = launchSetting is null ? int.MaxValue : 1, thisLaunch;

    /// <summary>It may happen again. The first question on another day begins its count.</summary>
    public bool AnyLeft
    {
        get
        {
            if (lastDay.IsToday) return PrefsStore.GetNumber(count, 0) < mostADay && thisLaunch < mostALaunch;
            PrefsStore.SetNumber(count, 0);
            lastDay.SetToday();
            return true;
        }
    }

    public bool AnyToday => lastDay.IsToday && PrefsStore.GetNumber(count, 0) > 0;

    /// <summary>Begins the count of a launch.</summary>
    public void Begin() => (thisLaunch, mostALaunch) = (0, int.TryParse(CloudSettingKeys.GetSetting(launchSetting!, ""), out int most) ? most : 1);

    public void CountOne()
    {
        thisLaunch++;
        PrefsStore.SetNumber(count, PrefsStore.GetNumber(count, 0) + 1);
    }
}
