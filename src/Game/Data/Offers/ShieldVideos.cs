namespace Fivelane.Game;

/// <summary>Shields for videos: so many a day, whatever screen offers them.</summary>
public static class ShieldVideos
{
    const int ADay = 5;
    const string Day = "yyyy-MM-dd";

    /// <summary>Asking on a new day begins its count.</summary>
    public static bool AnyLeftToday
    {
        get
        {
            string today = TimeUtil.Format(Time.Now, Day);
            if (PrefsStore.GetValue(PrefsKey.key_show_shield_ad, "") == today) return Left > 0;
            PrefsStore.SetValue(PrefsKey.key_show_shield_ad, today);
            Left = int.TryParse(CloudSettingKeys.GetSetting(CloudSettingNames.ResultShieldAdTime, ""), out int count) ? count : ADay;
            return true;
        }
    }

    static int Left
    {
        get => PrefsGate.GetInt(nameof(PrefsKey.key_show_shield_ad_count));
        set => PrefsGate.SetInt(nameof(PrefsKey.key_show_shield_ad_count), value);
    }

    public static void CountOne() => Left = Math.Max(0, Left - 1);
}
