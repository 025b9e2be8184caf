namespace Fivelane.Game;

/// <summary>Decides which levels may be entered, and how.</summary>
public sealed partial class UnlockDataModule
{
    /// <summary>Levels that can be tried while they are locked, with the share of their length that may be played.</summary>
    public static readonly Dictionary<int, float> ExperienceEndProgress = new() { [49] = 0.62f };

    /// <summary>A level without a rule is open; the rules themselves are not read yet.</summary>
    public static LockState GetLockState(int level) => LockState.UNLOCK;
}
