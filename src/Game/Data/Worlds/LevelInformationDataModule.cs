namespace Fivelane.Game;

/// <summary>A special level: what is told about it, how far it can be tried, and what opens it.</summary>
public sealed record LevelInformationEntry
{
    public int level { get; init; } = 1;
    public int fragmentsNeeded { get; init; }
    public bool HasAllFragments => PropUtil.Level_Fragment >= fragmentsNeeded;

    /// <summary>Pictures by their paths: on its own screen, and when it has been opened.</summary>
    public string coverTexture { get; init; } = "";
    public string giftTexture { get; init; } = "";

    /// <summary>Shown as they stand.</summary>
    public string title { get; init; } = "";
    public string subtitle { get; init; } = "";
    public Color titleColor { get; init; }
    public Color subtitleColor { get; init; }

    /// <summary>Share of the level that may be played while it is locked.</summary>
    public float trialProgress { get; init; }

    /// <summary>The product that opens the level, and the item that it grants.</summary>
    public int productId { get; init; }
    public int unlockItemId { get; init; }
}

/// <summary>A special level and its place among the others, the lowest first.</summary>
public readonly record struct LevelInformationOrder(int level, int order);

/// <summary>Knows the special levels, which are opened with fragments and can be tried before.</summary>
public sealed class LevelInformationDataModule : DataModule
{
    const int MostFreeClaims = 7, FewBalls = 3;
    const string TrialsKey = "TrialPlaysLeft";

    /// <summary>A video brings so many trials, of which the first begins at once.</summary>
    public const int TrialsForVideo = 3;

    /// <summary>By level number.</summary>
    public static readonly Dictionary<int, LevelInformationEntry> levelInformation = [];

    /// <summary>All special levels in the order in which they are shown.</summary>
    public static LevelInformationOrder[] levelOrder { get; private set; } = [];

    /// <summary>Fragments of each free claim; one a day is possible until the list ends.</summary>
    public static readonly int[] freeFragmentRewards = [4, 5, 6, 7, 8, 9, 10];

    static readonly DayMark lastFreeClaim = new(PrefsKey.KEY_LAST_GET_FREE_LEVEL_FRAG_TIME, TimeUtil.Standard);

    /// <summary>The present world has walls that bring fragments.</summary>
    public static bool fragmentWallsActive { get; private set; }

    /// <summary>The present run came to the end of what may be tried.</summary>
    public static bool trialEnded;

    /// <summary>The present run is a free visit and takes no trial. Like a trial it is used up once the ball rolls.</summary>
    public static bool IsFreeVisit => visited == CurrentWorld.Num;

    /// <summary>The world that the free visit is for, or 0.</summary>
    static int visited;

    /// <summary>The ball has rolled since the run was set up anew. One that is brought back rolls once more.</summary>
    static bool hasRolled;

    /// <summary>Trials that a video has brought. Each stays until the ball rolls.</summary>
    public static int trialPlaysLeft { get => PrefsStore.GetNumber(TrialsKey, 0); set => PrefsStore.SetNumber(TrialsKey, value); }

    /// <summary>Fragments have just been gained; the next screen that shows them counts them up.</summary>
    public static bool fragmentGainPending;
    public static int fragmentsGained;

    /// <summary>The level whose screen is open.</summary>
    public int currentLevel { get; private set; }

    public LevelInformationDataModule() : base(DataModuleNames.LevelInformationDataModule,
        LocalMessageType.CC_ON_GAMEPLAY_START, LocalMessageType.CC_ENTER_LEVEL, LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE)
    {
        var tables = Singleton<TableRegistry>.Instance;
        var rows = tables.GetLevelExperienceTable().GetAll();
        levelInformation.Clear();
        foreach (var row in rows)
            levelInformation[row.Level] = new LevelInformationEntry
            {
                level = row.Level, fragmentsNeeded = row.FragmentsNeeded, coverTexture = row.CoverTexture, giftTexture = row.GiftTexture,
                title = row.Title, subtitle = row.Subtitle, titleColor = Color.Parse(row.TitleColor), subtitleColor = Color.Parse(row.SubtitleColor),
                trialProgress = row.TrialProgress, productId = row.ProductId,
                unlockItemId = tables.GetProductInfoTable().GetById(row.ProductId)?.itemId ?? 0,
            };
        levelOrder = [.. rows.Select(static r => new LevelInformationOrder(r.Level, r.Order)).OrderBy(static l => l.order)];
    }

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_ON_GAMEPLAY_START) CountTrial();
        else if (e.Id == LocalMessageType.CC_ENTER_LEVEL) (visited, hasRolled) = (IsFreeVisit && !hasRolled ? visited : 0, false);
        else if (e.Payload is int level) currentLevel = level;
    }

    /// <summary>The next run is one.</summary>
    public static void BeginFreeVisit(int level) => (visited, hasRolled) = (level, false);

    static void CountTrial()
    {
        trialEnded = false;
        if (!hasRolled && IsFreeVisit) UnlockDataModule.UseFreeVisit(visited);
        else if (!hasRolled) ConsumeTrialPlay();
        hasRolled = true;
    }

    /// <summary>What is told about the level whose screen is open; null for one that isn't special.</summary>
    public LevelInformationEntry? GetCurrentLevelInformation() => levelInformation.GetValueOrDefault(currentLevel);

    /// <summary>Decides for the world that begins: fragments lie in ordinary worlds as long as a special level is locked.</summary>
    public static bool ShouldCreateFragmentWalls()
    {
        if (ClimbingTowerDataModule.InTowerMode) return false;
        return fragmentWallsActive = HasFragments(CurrentWorld.Num) && levelInformation.Keys.Any(static level => !UnlockDataModule.IsOwned(level));
    }

    /// <summary>Only ordinary worlds have some.</summary>
    public static bool HasFragments(int world) => !levelInformation.ContainsKey(world) && !UnlockDataModule.ExperienceEndProgress.ContainsKey(world);

    /// <summary>The special level that pieces are for: the first one that is still locked.</summary>
    public static LevelInformationEntry? NextToOpen =>
        Array.Find(levelOrder, static l => !UnlockDataModule.IsOwned(l.level)) is { level: > 0 and var level } ? levelInformation[level] : null;

    /// <summary>The item that stands for a special level.</summary>
    public static int ItemOf(int level) => UnlockDataModule.GetUnlockRow(level)?.RewardItemId ?? -1;

    /// <summary>The present run only tries a special level.</summary>
    public static bool IsOnLockedSpecialLevel() => !ClimbingTowerDataModule.InTowerMode && TrialEnd(CurrentWorld.Num) is not null;

    /// <summary>How far a special level may be tried, 0 to 1; null where it is open.</summary>
    public static float? TrialEnd(int level) =>
        levelInformation.TryGetValue(level, out var entry) && !UnlockDataModule.IsOwned(level) ? entry.trialProgress : null;

    public static bool HasTrialPlays() => trialPlaysLeft > 0;

    /// <summary>Nobody watches a video for a trial without balls.</summary>
    public static void GiveBallsForTrial()
    {
        if (PlayerProfiler.HaveNotPurchasedPremium && PropUtil.Get_Ball <= FewBalls) PropUtil.Set_Ball(FewBalls + 1);
    }

    public static void ConsumeTrialPlay()
    {
        if (IsOnLockedSpecialLevel()) trialPlaysLeft--;
    }

    public static int FreeClaims => PrefsStore.GetNumber(PrefsKey.KEY_GET_FREE_LEVEL_FRAG_NUM, 0);

    /// <summary>Once a day.</summary>
    public static bool CanClaimFreeFragments() => FreeClaims < MostFreeClaims && !lastFreeClaim.IsToday;

    /// <summary>Takes those of today.</summary>
    public static void ClaimFreeFragments()
    {
        int taken = FreeClaims;
        PrefsStore.SetNumber(PrefsKey.KEY_GET_FREE_LEVEL_FRAG_NUM, taken + 1);
        lastFreeClaim.SetToday();
        PropUtil.Level_Fragment += freeFragmentRewards[taken];
    }
}
