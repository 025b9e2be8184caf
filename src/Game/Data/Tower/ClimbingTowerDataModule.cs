namespace Fivelane.Game;

/// <summary>
/// The climbing tower: six floors that each play a world, with a health of their own. Halfway up and at its top each floor pays once, however
/// often it is climbed; without health the climb begins again at the first floor. All of it is stored at once and read anew each time.
/// </summary>
public sealed partial class ClimbingTowerDataModule : DataModule
{
    public const int FullHealth = 5, KeysForHearts = 2;

    /// <summary>Beyond it the tower is climbed.</summary>
    const int TopFloor = 6;

    /// <summary>Percent of a floor that pay.</summary>
    public const int Halfway = 50, Top = 100;

    static Dictionary<int, TowerFloor>? floors;

    public ClimbingTowerDataModule() : base(DataModuleNames.ClimbingTowerDataModule)
    {
        if (PrefsStore.GetNumber(PrefsKey.KEY_INIT_HEALTH, 0) != 0) return;
        PropUtil.health = FullHealth;
        PrefsStore.SetNumber(PrefsKey.KEY_INIT_HEALTH, 1);
    }

    /// <summary>The present run belongs to the tower.</summary>
    public static bool InTowerMode
    {
        get => CurrentWorld.Origin.By == WayIn.Tower;
        set
        {
            if (value != InTowerMode) CurrentWorld.Origin = new(value ? WayIn.Tower : WayIn.Page);
        }
    }

    /// <summary>Where the hand on the board points, floor by floor.</summary>
    public static IReadOnlyList<Vector3> HandPositions { get; } =
        [new(200, -290, 0), new(-80, -290, 0), new(-80, 30, 0), new(200, 30, 0), new(200, 350, 0), new(-80, 350, 0)];

    /// <summary>From 1 up. Rows of the table that follow each other with the same world are one floor.</summary>
    public static IReadOnlyDictionary<int, TowerFloor> Floors => floors ??= ReadFloors();

    /// <summary>1 to 6, or 7 once the tower is climbed; other values are not taken.</summary>
    public static int CurrentFloor
    {
        get => PrefsStore.GetNumber(PrefsKey.KEY_CLIMBING_TOWER_CURRENT_LEVEL, 1);
        set
        {
            if (value is >= 1 and <= TopFloor + 1) PrefsStore.SetNumber(PrefsKey.KEY_CLIMBING_TOWER_CURRENT_LEVEL, value);
        }
    }

    public static TowerState CurrentState
    {
        get => (TowerState)PrefsStore.GetNumber(PrefsKey.KEY_CLIMBING_TOWER_CURRENT_STATE, (int)TowerState.Play);
        set
        {
            if (Enum.IsDefined(value)) PrefsStore.SetNumber(PrefsKey.KEY_CLIMBING_TOWER_CURRENT_STATE, (int)value);
        }
    }

    /// <summary>The best percentage on the floor since it was entered.</summary>
    public static int FloorProgress
    {
        get => PrefsStore.GetNumber(PrefsKey.KEY_CLIMBING_TOWER_CURRENT_LEVEL_PROGRESS, 0);
        set => PrefsStore.SetNumber(PrefsKey.KEY_CLIMBING_TOWER_CURRENT_LEVEL_PROGRESS, value);
    }

    /// <summary>How far the floor is filled on the board: 0, 50 or 100.</summary>
    public static int ProgressStep => FloorProgress >= Top ? Top : FloorProgress >= Halfway ? Halfway : 0;

    /// <summary>There is no floor left to climb.</summary>
    public static bool IsTowerComplete => CurrentFloor > TopFloor;

    /// <summary>A reward is earned and not yet paid.</summary>
    public static bool HasPendingReward => !IsTowerComplete && CurrentState != TowerState.Play;

    /// <summary>The world of the present floor; there must be one.</summary>
    public static int CurrentFloorLevel => Floors[CurrentFloor].level;
    public static IReadOnlyList<TowerFloorReward> CurrentFloorRewards => Floors[CurrentFloor].rewards;

    /// <summary>The reward halfway up the floor was earned in this climb or an earlier one.</summary>
    public static bool HalfRewardTaken => (RewardsLeft(CurrentFloor) & HalfReward) == 0;

    /// <summary>The board is to show how the floor fills before the reward opens.</summary>
    public static bool MaskChangePending
    {
        get => PrefsStore.GetNumber(PrefsKey.KEY_CLIMB_TOWER_MASK_CHANGE, 0) == 1;
        set => PrefsStore.SetNumber(PrefsKey.KEY_CLIMB_TOWER_MASK_CHANGE, value ? 1 : 0);
    }

    /// <summary>The health is used up, and the climb is to begin again. Every floor then greets the player anew.</summary>
    public static bool ResetPending
    {
        get => PrefsStore.GetNumber(PrefsKey.KEY_RESET_CLIMB_TOWER_DATA, 0) == 1;
        set
        {
            if (value) ArmFloorToasts();
            PrefsStore.SetNumber(PrefsKey.KEY_RESET_CLIMB_TOWER_DATA, value ? 1 : 0);
        }
    }

    static Dictionary<int, TowerFloor> ReadFloors()
    {
        var found = new Dictionary<int, TowerFloor>();
        List<TowerFloorReward> rewards = [];
        int level = 0;
        foreach (var row in Singleton<TableRegistry>.Instance.GetActivityRewardTable().GetAll())
        {
            if (row.StageNumber != level) found[found.Count + 1] = new TowerFloor(level = row.StageNumber, rewards = []);
            rewards.Add(new(row.RewardAmount1, row.RewardAmount2, row.RewardAmount3, row.RewardAmount4, row.RewardAmount5, row.ExtraReward == 1));
        }
        return found;
    }
}
