namespace Fivelane.Game;

/// <summary>
/// Takes and gives lives, which are the balls in the player's inventory, and keeps the clock that refills them once they are
/// gone. It goes on wherever the player is, also while the game is closed.
/// </summary>
public static class LivesManager
{
    public const int MaximumLives = 9999999;

    /// <summary>What a new player starts with; settings that arrive later don't change it.</summary>
    public static readonly int StartingLives;

    static readonly PersistantBool isRecharging = new("RIS", "Is Recharging");
    static readonly PersistantDate rechargeStart = new("RTI", "Recharge Start Time");

    // Written out, so that the starting lives are taken at the first use of this class and not at some earlier moment.
    static LivesManager() => StartingLives = FirstLives.Count;

    /// <summary>May be below 0.</summary>
    public static int LivesLeft => PropUtil.Get_Ball;
    public static string LivesLeftAsString => LivesLeft.ToString();
    public static bool OutOfLives => PlayerProfiler.HaveNotPurchasedPremium && LivesLeft < 1;
    public static bool HasALife => !OutOfLives;

    /// <summary>Once on, it stays on: what counts is how long ago the last recharge began.</summary>
    public static bool LivesAreRechargingNow => isRecharging.Get();
    public static bool HasRechargeLives => PrefsGate.HasKey("LMHASRECLIVE");

    public static void TakeLife() => PropUtil.Set_Ball(LivesLeft - 1);
    public static void RechargeLives(int count) => PropUtil.Set_Ball(LivesLeft + count);

    public static void StartLivesRecharging()
    {
        rechargeStart.Set(SteadyClock.Now);
        isRecharging.Set(true);
    }

    /// <summary>Whether a recharge of the given length is over. Asking before one was started starts it.</summary>
    public static bool LivesHaveRecharged(out float secondsLeft, float rechargeSeconds)
    {
        if (!LivesAreRechargingNow)
        {
            StartLivesRecharging();
            secondsLeft = rechargeSeconds;
            return false;
        }
        secondsLeft = rechargeSeconds - SecondsRecharged;
        return secondsLeft <= 0;
    }

    public static bool LivesHaveRecharged(float rechargeSeconds) => LivesHaveRecharged(out _, rechargeSeconds);

    /// <summary>Whether the wait is over, asked without any effect.</summary>
    public static bool HasCompletedRecharge(float rechargeSeconds) =>
        LivesAreRechargingNow && SecondsRecharged >= rechargeSeconds;

    static float SecondsRecharged
    {
        get
        {
            var passed = rechargeStart.TimeSince(SteadyClock.Now);
            if (passed < TimeSpan.Zero) StartLivesRecharging(); // nobody waits longer than the full time
            return (float)Math.Max(0, passed.TotalSeconds);
        }
    }
}
