namespace Fivelane.Game;

/// <summary>Decides which levels may be entered, and how. Most of it follows from rules; only what was earned or paid is stored.</summary>
public sealed class UnlockDataModule()
    : DataModule(DataModuleNames.UnlockDataModule, LocalMessageType.CC_OPEN_UNLOCK_VIEW, LocalMessageType.CC_PROP_REFRESH)
{
    /// <summary>Runs of one day that open a level which asks for them.</summary>
    public const int RunsToOpen = 6;

    /// <summary>How long a watched video, or the wait in its place, opens a level.</summary>
    public const int MinutesForVideo = 10;

    /// <summary>Levels that can be tried while they are locked, with the share of their length that may be played.</summary>
    public static readonly Dictionary<int, float> ExperienceEndProgress = new() { [49] = 0.62f };

    /// <summary>The level that the question how to open it is about, and its page on the map.</summary>
    int pendingLevel, pendingNodeIndex;

    public int GetPendingLevel() => pendingLevel;
    public int GetPendingNodeIndex() => pendingNodeIndex;

    /// <summary>Seconds that the player waits for a video, and then for the level itself.</summary>
    public int GetWaitSeconds() => 10;
    public int GetCountdownSeconds() => 120;

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_PROP_REFRESH && e.Payload is int item) FollowItem(item);
        if (e.Id != LocalMessageType.CC_OPEN_UNLOCK_VIEW) return;
        if (e.Payload is not int level)
        {
            EngineLog.Error("打开解锁页面需要传递当前关卡的参数");
            return;
        }
        (pendingLevel, pendingNodeIndex) = (level, LoginDataModule.PlaceOf(level));
        Views.Open(ViewNames.UnlockViewModule);
    }

    public static PropUnlockRow? GetUnlockRow(int level) => Singleton<TableRegistry>.Instance.GetPropUnlockTable().GetById(level);

    /// <summary>Stores a state for a level; one without a rule is open and stays so.</summary>
    public static void SetLockState(int level, LockState state)
    {
        if (GetUnlockRow(level) is { } row) PrefsGate.SetInt(row.StateKey, (int)state);
    }

    /// <summary>Opens a level for some minutes, as a watched video does. One that was paid for while it ran stays open for good.</summary>
    public static void OpenForVideo(int level)
    {
        if (IsOwned(level)) return;
        VideoTime(level).Begin();
        SetLockState(level, LockState.VIDEO_TEMPORARY_UNLOCK);
    }

    /// <summary>The level is the player's for good: earned, paid for or never locked. Another question than whether he may enter it now.</summary>
    public static bool IsOwned(int level) => LockOf(level) == LockState.UNLOCK;

    /// <summary>What the level costs at the moment, in diamonds and for good; nothing once it is the player's, or a night that has opened.</summary>
    public static int PriceOf(int level) =>
        LevelSetDataModule.IsLevelInSet(level) ? LevelSetDataModule.ForSale.Where(n => n.levelNum == level).Sum(LevelSetDataModule.PriceOf)
        : IsOwned(level) ? 0 : GetUnlockRow(level)?.DiamondCost ?? 0;

    /// <summary>What happens when the player enters the level now.</summary>
    public static LockState GetLockState(int level)
    {
        bool isFree = RecommendLevelDataModule.recommendedLevelFree && level == RecommendLevelDataModule.CurrentLevel
            || PrefsStore.GetFlag(PrefsKey.KEY_LEVEL_SET_FREE_ENTER_.For(level))
            || LevelSetDataModule.IsOpenNight(level) && !IsOwned(level);
        return isFree && !CanDebug ? LockState.FREE_PLAY_ONCE : LockOf(level);
    }

    /// <summary>The level was entered for once, whatever locks it. Nights that have opened stay so.</summary>
    public static void UseFreeVisit(int level)
    {
        string free = PrefsKey.KEY_LEVEL_SET_FREE_ENTER_.For(level);
        if (PrefsStore.GetFlag(free)) PrefsStore.SetFlag(free, false);
        if (level == RecommendLevelDataModule.CurrentLevel) RecommendLevelDataModule.recommendedLevelFree = false;
    }

    static bool CanDebug => DebugSettings.LevelUnlock && !DebugSettings.ReleaseMode;

    /// <summary>What locks the level, whoever may enter it for once. One without a rule is open, and what was finished stays so.</summary>
    static LockState LockOf(int level)
    {
        if (CanDebug || GetUnlockRow(level) is not { } row || WorldProgressStore.IsCompleted(level - 1)) return LockState.UNLOCK;

        var stored = (LockState)PrefsGate.GetInt(row.StateKey, (int)LockState.LOCK);
        Log.Message($"CurrentLevelIsLock currentLevel = {level} == lock_state == {(int)stored}");
        if (stored == LockState.UNLOCK) return stored;
        if (stored != LockState.VIDEO_TEMPORARY_UNLOCK) return ByRule(row);
        return VideoTime(level).IsRunning ? stored : Expire(level);
    }

    /// <summary>The level can be entered now without another screen in between.</summary>
    public static bool IsOpen(int level) => GetLockState(level) switch
    {
        LockState.UNLOCK or LockState.FREE_PLAY_ONCE or LockState.VIDEO_TEMPORARY_UNLOCK or LockState.REWARD_TEMPORARY_UNLOCK => true,
        LockState.ACCUMULATE_BUY => PrefsStore.GetNumber(PrefsKey.KEY_ENTER_LEVEL_NUM_PER_DAY, 0) >= RunsToOpen,
        _ => false,
    };

    /// <summary>
    /// How long a level stays open that opened through progress, where it does not do so for good. It begins with the first run there.
    /// </summary>
    public static Period RewardTime(int level) => new(PrefsKey.KEY_UNLOCK_REWARD_TIME_Level_.For(level), TimeSpan.FromHours(6), KeepsEnd: true);

    /// <summary>How far a locked level may be tried, 0 to 1; null where there is no such limit.</summary>
    public static float? TrialEnd(int level) =>
        ExperienceEndProgress.TryGetValue(level, out float end) && !IsOwned(level) ? end : null;

    /// <summary>The present run only tries its level.</summary>
    public static bool IsExperienceRun() => TrialEnd(CurrentWorld.Num) is not null;

    /// <summary>Between two counts of ticks.</summary>
    public static double ElapsedSeconds(long from, long to) => (to - from) / (double)TimeSpan.TicksPerSecond;

    static LockState ByRule(PropUnlockRow row) => row.UnlockType switch
    {
        1 when !IsReached(row) => LockState.UNFIFISH_lEVEL_LOCK,
        1 when CloudSettingKeys.UnlockRuleSwitch == "0" => LockState.UNLOCK,
        1 => RewardTime(row.Level) is var time && (time.Start is null || time.IsRunning) ? LockState.REWARD_TEMPORARY_UNLOCK : Expire(row.Level),
        3 when WorldQueries.FindWorld(LoginDataModule.AllWorlds, row.Level)?.m_levelType == LevelType.LEVEL_REWARD =>
            IsReached(row) ? LockState.UNLOCK : LockState.UNFIFISH_lEVEL_LOCK,
        4 => LockState.TICKETS,
        5 => LockState.ACCUMULATE_BUY,
        6 => LockState.VIDEO_BUY,
        7 => LockState.VIDEO_TOKENS,
        _ => LockState.LOCK,
    };

    static bool IsReached(PropUnlockRow row) => WorldProgressStore.GetBestProgress(row.RequiredLevel - 1) >= row.RequiredPercent;

    static Period VideoTime(int level) => new(PrefsKey.KEY_UNLOCK_TIME_Level_.For(level), TimeSpan.FromMinutes(MinutesForVideo));

    static LockState Expire(int level)
    {
        SetLockState(level, LockState.LOCK);
        return LockState.LOCK;
    }

    /// <summary>
    /// The world that an item opens; null for other things. A special level's item is what its product grants; for others the rule names it.
    /// </summary>
    public static int? LevelOf(int item) => LevelInformationDataModule.levelInformation.Values.FirstOrDefault(l => l.unlockItemId == item)?.level
        ?? Singleton<TableRegistry>.Instance.GetPropUnlockTable().GetAll().FirstOrDefault(r => r.RewardItemId == item)?.Level;

    /// <summary>The item came, or its money was given back.</summary>
    static void FollowItem(int item)
    {
        if (LevelOf(item) is { } level) SetLockState(level, PropUtil.getPropCount(item) > 0 ? LockState.UNLOCK : LockState.LOCK);
    }
}
