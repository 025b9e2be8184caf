using System.Globalization;

namespace Fivelane.Game;

public enum LevelSetType { HalloWeen }

/// <summary>How a night of the set stands. From <see cref="Time_1min"/> on it is locked, and the state names the rule that opens it.</summary>
public enum LevelSetState { Can_Enable, Enable, Time_1min, Pre_Level_Percent30, Pre_Level_Percent10, Pre_Level_Percent20 }

/// <summary>Which night shows when the set opens.</summary>
public enum ELevelSetOpenType { First, LastComeIn, CanEnable, Next, Special }

/// <summary>A night of the set.</summary>
/// <param name="index">its place, from 0</param>
/// <param name="productID">what it costs stands in the table of products</param>
public sealed record LevelSetEntry(int levelNum, LevelSetState initialState, int index, int productID);

/// <summary>
/// The ghost nights: six worlds that open one after the other, by waiting a minute or by progress in the one before, or for diamonds at once.
/// </summary>
public sealed class LevelSetDataModule()
    : DataModule(DataModuleNames.LevelSetDataModule, LocalMessageType.CC_REFRESH_PROP_BY_DIAMOND, LocalMessageType.CC_PROP_REFRESH,
    LocalMessageType.CC_REFRESH_COMEONWORLD)
{
    /// <summary>The world that the others follow.</summary>
    public const int FirstNight = 53;

    /// <summary>The product that stands for all nights that are still locked.</summary>
    public const int AllNights = 7;

    /// <summary>That of the night whose turn it is.</summary>
    public static readonly Period Waiting = new(PrefsKey.KEY_LEVEL_SET_UNLOCK_TIME, TimeSpan.FromMinutes(1));

    /// <summary>The nights that came with the product, and how they stood before.</summary>
    const string OpenedByProduct = "NightsOfProduct";

    static readonly Dictionary<LevelSetType, LevelSetEntry[]> levelSets = new()
    {
        [LevelSetType.HalloWeen] =
        [
            new(FirstNight, LevelSetState.Enable, 0, 1),
            new(52, LevelSetState.Pre_Level_Percent30, 1, 2),
            new(31, LevelSetState.Time_1min, 2, 3),
            new(12, LevelSetState.Pre_Level_Percent20, 3, 4),
            new(11, LevelSetState.Time_1min, 4, 5),
            new(30, LevelSetState.Pre_Level_Percent10, 5, 6),
        ],
    };

    public static LevelSetEntry[] Nights => levelSets[LevelSetType.HalloWeen];

    /// <summary>The player went into a world from its set, and wants to come back there.</summary>
    public static bool EnteredFromLevelSet
    {
        get => CurrentWorld.Origin.By == WayIn.Nights;
        set
        {
            if (value != EnteredFromLevelSet) CurrentWorld.Origin = CurrentWorld.Origin with { By = value ? WayIn.Nights : WayIn.Page };
        }
    }

    public static ELevelSetOpenType OpenType
    {
        get => CurrentWorld.Origin.Night;
        set => CurrentWorld.Origin = CurrentWorld.Origin with { Night = value };
    }

    /// <summary>The night for <see cref="ELevelSetOpenType.Special"/>.</summary>
    public static int SpecialIndex { get; set; }

    public override void HandleEvent(UiEvent e)
    {
        if (e.Payload is not int number) return;
        if (e.Id == LocalMessageType.CC_REFRESH_PROP_BY_DIAMOND) Unlock(number == AllNights ? Nights : Nights.Where(n => n.productID == number));
        else if (e.Id == LocalMessageType.CC_PROP_REFRESH)
        {
            if (number == PropUtil.ID_GHOST_NIGHTS) TakeProduct(PropUtil.getPropCount(number) > 0);
        }
        else if (Array.Find(Nights, n => n.levelNum == number) is { } entered)
        {
            if (!IsRuleLocked(entered)) SetEntryState(number, LevelSetState.Enable); // one that was ready is open once it is played
            if (Views.IsOpen(ViewNames.LevelSetViewModule)) SaveLastComeIn(entered.index);
        }
    }

    /// <summary>All sets with their levels, in the order in which these open.</summary>
    public static IReadOnlyDictionary<LevelSetType, LevelSetEntry[]> GetLevelSets() => levelSets;

    /// <summary>Shows that level when the set opens; false for one that is in none.</summary>
    public static bool SelectLevel(int level)
    {
        if (Array.Find(Nights, n => n.levelNum == level) is not { } night) return false;
        (OpenType, SpecialIndex) = (ELevelSetOpenType.Special, night.index);
        return true;
    }

    public static bool IsLevelInSet(int level) => Nights.Any(n => n.levelNum == level);

    /// <summary>A night that playing or waiting has opened; it is the player's for good once he finishes or buys it.</summary>
    public static bool IsOpenNight(int level)
    {
        if (!IsLevelInSet(level)) return false;
        Refresh(); // the last run may have opened it
        return GetEntryState(level) < LevelSetState.Time_1min;
    }

    /// <summary>Looks anew which nights are open. Only the first locked one can open by its rule, and then the next one may do so too.</summary>
    public static void Refresh()
    {
        foreach (var night in Nights)
            if (IsUnlocked(night)) SetEntryState(night.levelNum, LevelSetState.Enable);
            else if (Progress(night) == 100) Unlock([night]);
            else if (GetFirstRuleLockedEntry() == night && IsRuleMet(night)) SetEntryState(night.levelNum, LevelSetState.Can_Enable);
    }

    public static LevelSetState GetEntryState(int level) =>
        (LevelSetState)PrefsStore.GetNumber(StateKey(level),
        (int)(Array.Find(Nights, n => n.levelNum == level)?.initialState ?? LevelSetState.Can_Enable));
    public static void SetEntryState(int level, LevelSetState state) => PrefsStore.SetNumber(StateKey(level), (int)state);

    public static LevelSetEntry? GetFirstRuleLockedEntry() => Array.Find(Nights, IsRuleLocked);
    public static LevelSetEntry? GetFirstCanEnableEntry() => Array.Find(Nights, static n => GetEntryState(n.levelNum) == LevelSetState.Can_Enable);
    public static LevelSetEntry? GetFirstNotUnlockedEntry() => Array.Find(Nights, static n => !IsUnlocked(n));
    public static LevelSetEntry? GetFirstUnfinishedEntry() => Array.Find(Nights, static n => Progress(n) != 100);

    /// <summary>Then their hero is the player's reward.</summary>
    public static bool AreAllUnlocked() => Nights.All(CountsForHero);
    public static int GetUnlockedCount() => Nights.Count(CountsForHero);

    /// <summary>It was finished or bought. The first night is never sold: it comes with all others.</summary>
    public static bool CountsForHero(LevelSetEntry night) =>
        Progress(night) == 100 || (night.levelNum == FirstNight ? Nights.Skip(1).All(IsUnlocked) : IsUnlocked(night));

    /// <summary>Only nights that nothing has opened yet are sold, and all at once while there are several.</summary>
    public static IReadOnlyList<LevelSetEntry> ForSale
    {
        get
        {
            Refresh();
            return [.. Nights.Where(static n => IsRuleLocked(n) && !IsUnlocked(n))];
        }
    }

    public static bool CanSellAll() => ForSale.Count > 1;
    public static int GetUnlockAllPrice() => ForSale.Sum(PriceOf);
    public static int PriceOf(LevelSetEntry night) =>
        Singleton<TableRegistry>.Instance.GetTokensProductTable().GetById(night.productID)?.diamondCost ?? 0;

    /// <summary>How far the world before must be played to open a night.</summary>
    public static int PercentFor(LevelSetState rule) => rule switch
    {
        LevelSetState.Pre_Level_Percent30 => 30,
        LevelSetState.Pre_Level_Percent20 => 20,
        LevelSetState.Pre_Level_Percent10 => 10,
        _ => 0,
    };

    public static int GetLastComeInIndex() =>
        PrefsStore.GetValue(PrefsKey.KEY_LEVEL_SET_LAST_COME_IN_INFO, "").Split('_') is [_, var index]
            && int.TryParse(index, CultureInfo.InvariantCulture, out int i) ? i : 0;

    public static void SaveLastComeIn(int index) =>
        PrefsStore.SetValue(PrefsKey.KEY_LEVEL_SET_LAST_COME_IN_INFO, $"{LevelSetType.HalloWeen}_{index}");

    static bool IsRuleMet(LevelSetEntry night) =>
        GetEntryState(night.levelNum) is var rule && rule == LevelSetState.Time_1min ? HasWaited(night)
        : Progress(Nights[night.index - 1]) >= PercentFor(rule);

    /// <summary>The minute begins when the night's turn comes.</summary>
    static bool HasWaited(LevelSetEntry night)
    {
        bool isKnown = PrefsStore.GetNumber(PrefsKey.KEY_LATEST_TIME_UNLOCK_LEVEL, 0) == night.levelNum;
        if (isKnown && Waiting.Start is not null) return !Waiting.IsRunning;
        PrefsStore.SetNumber(PrefsKey.KEY_LATEST_TIME_UNLOCK_LEVEL, night.levelNum);
        Waiting.Begin();
        return false;
    }

    /// <summary>Bought, or its money given back: then each night stands as it did before, apart from what was reached there since.</summary>
    static void TakeProduct(bool isBought)
    {
        if (isBought && !AreAllUnlocked())
        {
            var opened = Nights.Where(static n => !IsUnlocked(n)).Select(static n => $"{n.levelNum}_{(int)GetEntryState(n.levelNum)}");
            PrefsStore.SetValue(OpenedByProduct, string.Join(',', opened));
            Unlock(Nights);
        }
        if (isBought) return;
        foreach (string night in PrefsStore.GetValue(OpenedByProduct, "").Split(','))
            if (night.Split('_') is [var level, var state])
            {
                UnlockDataModule.SetLockState(int.Parse(level, CultureInfo.InvariantCulture), LockState.LOCK);
                SetEntryState(int.Parse(level, CultureInfo.InvariantCulture), Enum.Parse<LevelSetState>(state));
            }
        PrefsStore.SetValue(OpenedByProduct, "");
        Refresh();
    }

    /// <summary>For good; a free visit that was still due would only hide that.</summary>
    static void Unlock(IEnumerable<LevelSetEntry> nights)
    {
        foreach (var night in nights)
        {
            SetEntryState(night.levelNum, LevelSetState.Enable);
            UnlockDataModule.SetLockState(night.levelNum, LockState.UNLOCK);
            PrefsStore.SetFlag(PrefsKey.KEY_LEVEL_SET_FREE_ENTER_.For(night.levelNum), false);
        }
    }

    static bool IsRuleLocked(LevelSetEntry night) => GetEntryState(night.levelNum) >= LevelSetState.Time_1min;
    static bool IsUnlocked(LevelSetEntry night) => UnlockDataModule.IsOwned(night.levelNum);
    static int Progress(LevelSetEntry night) => WorldProgressStore.GetBestProgress(night.levelNum - 1);
    static string StateKey(int level) => PrefsKey.KEY_LEVEL_IN_SET_STATE_.For(level);
}
