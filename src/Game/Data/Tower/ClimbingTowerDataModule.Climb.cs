namespace Fivelane.Game;

// How the player gets up the tower, and down again.
public sealed partial class ClimbingTowerDataModule
{
    /// <summary>Bits of a floor's stored state: what it still has to pay, ever.</summary>
    const int HalfReward = 1, TopReward = 2, BothRewards = HalfReward | TopReward;

    /// <summary>What the present floor owes the player, and for how many percent of it: the reward halfway up, that of the top, or both.</summary>
    public static IReadOnlyList<(int Percent, TowerFloorReward Reward)> DueRewards => CurrentState switch
    {
        _ when !HasPendingReward => [],
        TowerState.Reward_50 => [(Halfway, CurrentFloorRewards[0])],
        TowerState.Reward_100 => [(Top, CurrentFloorRewards[1])],
        _ => [(Halfway, CurrentFloorRewards[0]), (Top, CurrentFloorRewards[1])],
    };

    /// <summary>A run of the tower is over. Only one on the present floor counts: results offer other worlds, too.</summary>
    public static void UpdateProgress(int level, int percent)
    {
        if (IsTowerComplete || level != CurrentFloorLevel || percent <= FloorProgress) return;
        FloorProgress = percent;
        int floor = CurrentFloor, left = RewardsLeft(floor);
        int earned = percent >= Top ? left : percent >= Halfway ? left & HalfReward : 0;
        if (earned > 0)
        {
            PrefsStore.SetNumber(RewardKey(floor), left - earned);
            // What an earlier run earned may still be waiting.
            bool isBoth = earned == BothRewards || earned == TopReward && CurrentState == TowerState.Reward_50;
            CurrentState = isBoth ? TowerState.Reward_Double : earned == TopReward ? TowerState.Reward_100 : TowerState.Reward_50;
            MaskChangePending = true;
        }
        else if (percent >= Top && !HasPendingReward) MoveOn();
    }

    /// <summary>
    /// Pays what is due and goes on to the next floor once the top is paid. Only then may a climb begin again that ran out of health: a reward
    /// that was earned is never lost. A tower that this completes stays so.
    /// </summary>
    public static void PayRewards()
    {
        if (!HasPendingReward) return;
        bool isTop = CurrentState != TowerState.Reward_50;
        foreach (var (_, reward) in DueRewards) reward.Grant();
        CurrentState = TowerState.Play;
        if (isTop) MoveOn();
    }

    /// <summary>Back to the first floor. Floors that have paid don't pay again.</summary>
    public static void Reset()
    {
        PayRewards();
        ResetPending = false;
        if (IsTowerComplete) return;
        (CurrentFloor, FloorProgress, CurrentState) = (1, 0, TowerState.Play);
    }

    public static bool IsClimbed(int floor) => CurrentFloor > floor;

    /// <summary>The player has climbed on another machine, or his climb has begun again there.</summary>
    public static void SetClimbed(int floor, bool isClimbed)
    {
        PayRewards();
        int now = isClimbed ? Math.Max(CurrentFloor, floor + 1) : Math.Min(CurrentFloor, floor);
        if (now != CurrentFloor) (CurrentFloor, FloorProgress) = (now, 0);
    }

    /// <summary>One of a floor's rewards, the one halfway or that of its top, was handed over. One that waits to be opened doesn't count.</summary>
    public static bool HasPaid(int floor, int percent) =>
        (RewardsLeft(floor) & BitOf(percent)) == 0 && !(floor == CurrentFloor && DueRewards.Any(r => r.Percent == percent));

    /// <summary>It was on another machine.</summary>
    public static void SetPaid(int floor, int percent, bool isPaid)
    {
        PayRewards();
        int others = RewardsLeft(floor) & ~BitOf(percent);
        PrefsStore.SetNumber(RewardKey(floor), isPaid ? others : others | BitOf(percent));
    }

    static int BitOf(int percent) => percent == Top ? TopReward : HalfReward;

    static void MoveOn() => (CurrentFloor, FloorProgress) = (CurrentFloor + 1, 0);

    static string RewardKey(int floor) => PrefsKey.KEY_CLIMB_TOWER_LEVEL_REWARD_STATE.For(floor);
    static int RewardsLeft(int floor) => PrefsStore.GetNumber(RewardKey(floor), BothRewards);
}
