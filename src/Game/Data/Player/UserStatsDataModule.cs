namespace Fivelane.Game;

/// <summary>Small facts about the player: launches, the day of the last login, and runs in each level.</summary>
public sealed class UserStatsDataModule() : DataModule(DataModuleNames.PlayerDataModule, LocalMessageType.CC_REFRESH_TIME)
{
    const string AppVersion = "AppVersion", LoginTimes = "LoginTimes", Sessions = "MMIFSESSPLAY";

    static readonly DayMark lastLogin = new("GetLastLoginTime", TimeUtil.Standard);

    /// <summary>What begins anew every day, and with which value.</summary>
    static readonly (PrefsKey Key, string Value)[] dailyValues =
    [
        (PrefsKey.KEY_SHOWED_PURCHASE_NORMAL_HEART_GUIDANCE, "0"),
        (PrefsKey.KEY_SHOWED_RECOMMEND_LEVEL_UI, "0"),
        (PrefsKey.KEY_CURRENT_RECOMMEND_LEVEL, "0"),
        (PrefsKey.KEY_CURRENT_RECOMMEND_LEVEL_NUM, "0"),
        (PrefsKey.KEY_GETED_RECOMMEND_LEVEL_GIFT, "0"),
        (PrefsKey.KEY_LEVEL_INFORMATION_UP, "0"),
        (PrefsKey.KEY_ARCHIVE_RECURRECTION_COUNTS_ONE_DAY, "4"),
        (PrefsKey.KEY_ARCHIVE_RECURRECTION_VIDEO_INTERVAL, "1"),
        (PrefsKey.KEY_ENTER_LEVEL_NUM_PER_DAY, "0"),
        (PrefsKey.KEY_PLAY_PACKAGE_SHOW_ONCE, "0"),
        (PrefsKey.KEY_SHOW_SHOP_RED_POINT_PER_DAY, "1"),
    ];

    bool sameDayAsLastLogin = true;

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_REFRESH_TIME) RefreshLoginDay();
    }

    /// <summary>The player was here earlier today.</summary>
    public bool IsSameDay() => sameDayAsLastLogin;

    /// <summary>
    /// Looks whether a day has begun since the last look. If so, what is daily begins anew along with it: either both are stored or neither.
    /// </summary>
    public void RefreshLoginDay()
    {
        sameDayAsLastLogin = lastLogin.IsToday;
        if (sameDayAsLastLogin) return;
        lastLogin.SetToday();
        ResetDailyValues();
    }

    static void ResetDailyValues()
    {
        foreach (var (key, value) in dailyValues) PrefsStore.SetValue(key, value);
    }

    public string GetAppVersion() => PrefsGate.GetString(AppVersion);
    public void SetAppVersion(string version) => PrefsGate.SetString(AppVersion, version);
    public int GetLoginTimes() => PrefsGate.GetInt(LoginTimes);
    public void SetLoginTimes(int count) => PrefsGate.SetInt(LoginTimes, count);

    /// <summary>The game has never been loaded on this device.</summary>
    public bool IsFirstPlay() => PrefsGate.GetInt(Sessions) == 0;
    public static void CountSession() => PrefsGate.SetInt(Sessions, PrefsGate.GetInt(Sessions) + 1);

    /// <summary>The player has been in a world, or could have gone there when it opened.</summary>
    public static bool HasEntered(int world) => PrefsGate.GetInt($"HAS_ENTER_{world}") == 1;
    public static void SetEntered(int world) => PrefsGate.SetInt($"HAS_ENTER_{world}", 1);

    /// <summary>Runs in a level before it was first completed.</summary>
    public int GetGamesByWorld(int level) => PrefsGate.GetInt($"NumberOfGamesByWorld{level}");
    public void SetGamesByWorld(int level, int count) => PrefsGate.SetInt($"NumberOfGamesByWorld{level}", count);
    public bool IsWorldOver(int level) => PrefsGate.GetInt($"IsWorldOverByWorld{level}") != 0;
    public void SetWorldOver(int level, bool over) => PrefsGate.SetInt($"IsWorldOverByWorld{level}", over ? 1 : 0);

    /// <summary>Going on from checkpoints was paid for once and for all.</summary>
    public bool IsBuyOff(int level) => PrefsGate.GetInt($"IsBuyOffGamesByWorld{level}") != 0;
    public void SetBuyOff(int level, bool bought) => PrefsGate.SetInt($"IsBuyOffGamesByWorld{level}", bought ? 1 : 0);
}
