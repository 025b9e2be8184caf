using System.Globalization;

namespace Fivelane.Game;

/// <summary>How many videos were watched for one offer within a day, which begins anew a day after the last one that counted.</summary>
public sealed class VideoWindow(PrefsKey key, string limitSetting, int limit)
{
    const char Comma = ',';

    /// <summary>No more today.</summary>
    public bool IsFull => Read() is var (last, count) && IsToday(last) && count >= Limit;

    int Limit => int.TryParse(CloudSettingKeys.GetSetting(limitSetting, ""), CultureInfo.InvariantCulture, out int set) ? set : limit;

    /// <summary>One more was watched; beyond the limit nothing is counted.</summary>
    public void CountOne()
    {
        var (last, count) = Read();
        if (!IsToday(last)) Write(1);
        else if (count < Limit) Write(count + 1);
    }

    static bool IsToday(long last) => last != 0 && TimeUtil.TicksBetween(last, Time.Now.Ticks) <= TimeSpan.TicksPerDay;

    (long Last, int Count) Read() =>
        PrefsStore.GetValue(key, "").Split(Comma) is [var last, var count]
        && long.TryParse(last, CultureInfo.InvariantCulture, out long ticks) && int.TryParse(count, CultureInfo.InvariantCulture, out int number) ? (ticks, number) : default;

    void Write(int count) => PrefsStore.SetValue(key, string.Create(CultureInfo.InvariantCulture, $"{Time.Now.Ticks}{Comma}{count}"));
}
