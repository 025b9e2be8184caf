namespace Fivelane.Game;

/// <summary>The climbing tower: floors that are each a world, played with a health of its own. It can't be entered yet.</summary>
public static class ClimbingTowerDataModule
{
    /// <summary>The present run belongs to the tower.</summary>
    public static bool InTowerMode { get; set; }

    /// <summary>The reward halfway up the floor is gone.</summary>
    public static bool HalfRewardTaken => false;

    /// <summary>The tower is due to be offered at the start of the game.</summary>
    public static bool ShouldAutoShow() => false;
    public static void ShowFloorToastOnce() { }

    /// <summary>A reward of the tower is earned and not yet paid.</summary>
    public static bool HasPendingReward() => false;

    /// <summary>There is no floor left to climb.</summary>
    public static bool IsTowerCompleted() => PrefsStore.GetValue(PrefsKey.KEY_CLIMBING_TOWER_CURRENT_LEVEL, "1") == "7";
}
