using System.Globalization;

namespace Fivelane.Game;

/// <summary>How many videos were watched for one offer within a day, which begins anew a day after the last one that counted.</summary>
public sealed class VideoWindow(PrefsKey key, string limitSetting, int limit)
{
    const char Comma = ',';

    /// <summary>No more today.</summary>
    public bool IsFull => Read() is { IsRunning: true } now && now.Count >= Limit;

    int Limit => int.TryParse(CloudSettingKeys.GetSetting(limitSetting, ""), CultureInfo.InvariantCulture, out int set) ? set : limit;

    /// <summary>One more was watched; beyond the limit nothing is counted.</summary>
    public void CountOne()
    {
        var (isRunning, count) = Read();
        if (!isRunning) Write(1);
        else if (count < Limit) Write(count + 1);
    }

    (bool IsRunning, int Count) Read()
    {
        if (PrefsStore.GetValue(key, "").Split(Comma) is not [var last, var counted]
            || !long.TryParse(last, CultureInfo.InvariantCulture, out long ticks) || ticks == 0
                || !int.TryParse(counted, CultureInfo.InvariantCulture, out int count)) return default;
        long passed = SteadyClock.Now.Ticks - ticks;
        if (passed < 0) Write(count); // by a calendar that has been set right since
        return (passed <= TimeSpan.TicksPerDay, count);
    }

    void Write(int count) => PrefsStore.SetValue(key, string.Create(CultureInfo.InvariantCulture, $"{SteadyClock.Now.Ticks}{Comma}{count}"));
}
