namespace Fivelane.Game;

/// <summary>
/// The world of the day: which one it is, how often it was played since, and whether its gift is still to be had. A world that was never
/// played comes first; otherwise those that were begun take turns, then those that are not on the device yet.
/// </summary>
public sealed class RecommendLevelDataModule() : DataModule(DataModuleNames.RecommendLevelDataModule)
{
    /// <summary>Runs that earn the gift. A finish counts as all of them.</summary>
    public const int RunsForGift = 10;

    const int Finished = 100;
    const int None = 0, Started = 1, New = 2;

    /// <summary>The world may be entered once, whatever locks it.</summary>
    public static bool recommendedLevelFree;

    public static int CurrentLevel => PrefsStore.GetNumber(PrefsKey.KEY_CURRENT_RECOMMEND_LEVEL, 0);
    public static int Runs => PrefsStore.GetNumber(PrefsKey.KEY_CURRENT_RECOMMEND_LEVEL_NUM, 0);
    public static bool IsGiftEarned => Runs >= RunsForGift;

    /// <summary>The world was shown today, and its gift wasn't taken.</summary>
    public static bool IsGiftPending => WasShown && PrefsStore.GetNumber(PrefsKey.KEY_GETED_RECOMMEND_LEVEL_GIFT, 0) == 0;

    static bool WasShown => PrefsStore.GetNumber(PrefsKey.KEY_SHOWED_RECOMMEND_LEVEL_UI, 0) == 1;

    /// <summary>Whether the start of the game shows a world; if so, it is chosen by now. The tower and newer worlds come first.</summary>
    public static bool ShouldShowAtStart()
    {
        if (PlayerProfiler.m_Is_New_User) return false;
        bool towerComesFirst = ClimbingTowerDataModule.IsTowerComplete ? ClimbingTowerDataModule.WasShownToday
            : PrefsStore.GetNumber(PrefsKey.KEY_SHOW_CLIMB_TOWER_DAYS, 2) > 0;
        return !towerComesFirst && !WasShown && ChooseRecommendedLevel();
    }

    /// <summary>
    /// False when there is nothing left to recommend. A locked world can be entered once and no ten times, so it comes only after all that are open.
    /// </summary>
    public static bool ChooseRecommendedLevel()
    {
        var worlds = Singleton<TableRegistry>.Instance.GetLevelAttributeTable().GetAll().Where(static r => r.LevelType != LevelType.LEVEL_HIDE_LIST);
        return worlds.GroupBy(static r => UnlockDataModule.IsOpen(r.LevelNumber)).OrderByDescending(static g => g.Key).Any(Choose);
    }

    static bool Choose(IEnumerable<LevelAttributeRow> rows)
    {
        var (started, fresh) = (new List<LevelAttributeRow>(), new List<LevelAttributeRow>());
        var worlds = Modules.Get<LoginDataModule>();
        foreach (var row in rows)
        {
            int percent = WorldProgressStore.GetBestProgress(row.LevelNumber - 1);
            bool isHere = worlds.IsLevelPerfect(row.LevelNumber);
            if (isHere && percent == 0)
            {
                SetCurrentRecommendedLevel(row.LevelNumber);
                return true;
            }
            if (isHere && percent < Finished) started.Add(row);
            if (!isHere && percent == 0) fresh.Add(row);
        }
        if (NextInTurn(started, fresh) is not { } next) return false;
        PrefsStore.SetNumber(PrefsKey.KEY_PRIORITY_RECOMMENDED_LEVEL_ID, next.id);
        SetCurrentRecommendedLevel(next.LevelNumber);
        return true;
    }

    public static void SetCurrentRecommendedLevel(int level)
    {
        PrefsStore.SetNumber(PrefsKey.KEY_CURRENT_RECOMMEND_LEVEL, level);
        recommendedLevelFree = true;
    }

    /// <summary>A run of the present world is over.</summary>
    public static void CountRecommendedPlay()
    {
        if (!WasShown || CurrentLevel != CurrentWorld.Num || IsGiftEarned) return;
        PrefsStore.SetNumber(PrefsKey.KEY_CURRENT_RECOMMEND_LEVEL_NUM, WorldProgressStore.GetLastProgress() == Finished ? RunsForGift : Runs + 1);
    }

    /// <summary>
    /// Its box is opened by the screen that follows, which looks at how many were taken; from the fourth on they are drawn by lot. One that was
    /// earned before midnight leaves that of the new day.
    /// </summary>
    public static void TakeGift()
    {
        const int Fixed = 3;
        if (IsGiftEarned) PrefsStore.SetNumber(PrefsKey.KEY_GETED_RECOMMEND_LEVEL_GIFT, 1);
        int taken = PrefsStore.GetNumber(PrefsKey.KEY_RECOMMEND_LEVEL_REWARD_NUM, 0);
        if (taken <= Fixed) PrefsStore.SetNumber(PrefsKey.KEY_RECOMMEND_LEVEL_REWARD_NUM, taken + 1);
    }

    /// <summary>Goes on in the list that the last choice came from; at its end the other one begins.</summary>
    static LevelAttributeRow? NextInTurn(List<LevelAttributeRow> started, List<LevelAttributeRow> fresh)
    {
        int which = PrefsStore.GetNumber(PrefsKey.KEY_PRIORITY_RECOMMENDED_LEVEL, None);
        int last = PrefsStore.GetNumber(PrefsKey.KEY_PRIORITY_RECOMMENDED_LEVEL_ID, 0);
        var (own, other, otherNumber) = which == New ? (fresh, started, Started) : (started, fresh, New);
        if (which != None && own.Find(r => r.id > last) is { } next) return next;
        if (which == None && own.Count > 0) (other, otherNumber) = (own, Started);
        if (other.Count == 0) return own.FirstOrDefault();
        PrefsStore.SetNumber(PrefsKey.KEY_PRIORITY_RECOMMENDED_LEVEL, otherNumber);
        return other[0];
    }
}
