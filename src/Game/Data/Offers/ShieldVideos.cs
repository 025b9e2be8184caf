namespace Fivelane.Game;

/// <summary>Shields for videos: so many a day, whatever screen offers them.</summary>
public static class ShieldVideos
{
    const int ADay = 5;

    static readonly DayCount today = new(PrefsKey.key_show_shield_ad, PrefsKey.key_show_shield_ad_count,
        int.TryParse(CloudSettingKeys.GetSetting(CloudSettingNames.ResultShieldAdTime, ""), out int count) ? count : ADay);

    public static bool HasShieldAdQuota => today.AnyLeft;
    public static void CountOne() => today.CountOne();
}
