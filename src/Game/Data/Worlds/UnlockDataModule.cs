namespace Fivelane.Game;

/// <summary>Decides which levels may be entered, and how.</summary>
public sealed partial class UnlockDataModule
{
    /// <summary>Levels that can be tried while they are locked, with the share of their length that may be played.</summary>
    public static readonly Dictionary<int, float> ExperienceEndProgress = new() { [49] = 0.62f };

    /// <summary>How far a locked level may be tried, 0 to 1; null where there is no such limit.</summary>
    public static float? TrialEnd(int level) =>
        ExperienceEndProgress.TryGetValue(level, out float end) && GetLockState(level) != LockState.UNLOCK ? end : null;

    /// <summary>A level without a rule is open; the rules themselves are not read yet.</summary>
    public static LockState GetLockState(int level) => LockState.UNLOCK;
}
