namespace Fivelane.Game;

/// <summary>States of the ball that a revive on the spot brings back.</summary>
public enum EBallState { None, reverse }

/// <summary>What a revive on the spot restores.</summary>
public static partial class ArchivingInSituData
{
    /// <summary>Clips of tiles at least so many rows ahead start anew.</summary>
    public const int restoreAnimDistance = 6;

    static readonly List<EBallState> stateList = [];

    public static void AddState(EBallState state)
    {
        if (!stateList.Contains(state)) stateList.Add(state);
    }

    public static void RemoveState(EBallState state) => stateList.Remove(state);
}
