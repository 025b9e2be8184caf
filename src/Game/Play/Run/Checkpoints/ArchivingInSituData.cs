namespace Fivelane.Game;

/// <summary>States of the ball that a revive on the spot brings back.</summary>
public enum EBallState { None, reverse }

/// <summary>The last safe tile under the ball, with the state of the run there. A ball that dies can come back to it.</summary>
public sealed class ArchivingInSituData
{
    /// <summary>Rows around the ball whose clips are kept; the first lies behind it.</summary>
    public const int saveRowNum = 7;

    static readonly List<EBallState> stateList = [];

    readonly float[,] m_animationTime = new float[saveRowNum, TileBoard.ColumnCount];

    public RunPoint Run { get; private set; }

    /// <summary>Notes the run as it is, with the ball safe on a tile. The same tile is noted once.</summary>
    public void Refresh(Tile tile, EFloor floor)
    {
        var place = tile.GetPosition();
        if (place == Run.Place) return;
        Run = RunPoint.Note(place, Ball.RowNum, floor);
        for (int i = 0; i < saveRowNum; i++)
            for (int column = 0; column < TileBoard.ColumnCount; column++)
                m_animationTime[i, column] = PlayerAt(i, column) is { } player ? TimeOf(player) : 0;
    }

    /// <summary>Sets the clips of the rebuilt tiles to where they were.</summary>
    public void RestoreClips()
    {
        for (int i = 0; i < saveRowNum; i++)
            for (int column = 0; column < TileBoard.ColumnCount; column++)
            {
                if (m_animationTime[i, column] == 0 || PlayerAt(i, column) is not { } player) continue;
                player.Stop();
                foreach (var clip in player.States) clip.Time = m_animationTime[i, column];
            }
    }

    public static void ClearStates() => stateList.Clear();

    public static void AddState(EBallState state)
    {
        if (!stateList.Contains(state)) stateList.Add(state);
    }

    public static void RemoveState(EBallState state) => stateList.Remove(state);

    /// <summary>The state that a tile gives to the ball.</summary>
    public static EBallState GetBallState(TileVal tile) => tile == TileVal.BeanLv32StartReverse ? EBallState.reverse : EBallState.None;

    /// <summary>Gives the new ball the states of the old one, but for one that the tile under it will give by itself.</summary>
    public static void EatBean(EBallState except)
    {
        if (except == EBallState.reverse || !stateList.Contains(EBallState.reverse)) return;
        GameInput.m_IsReverse = !GameInput.m_IsReverse;
        Ball.Present!.ShowXunYunEffects(GameInput.m_IsReverse);
    }

    ClipPlayer? PlayerAt(int savedRow, int column)
    {
        int row = MathUtils.FloorToInt(Run.Place.Y) - 1 + savedRow;
        return GameManager.IsValidMapIndex(row, column) ? TileBoard.Present.TileAt(row, column)?.newAnimTrasFromAnimation.OrNull() : null;
    }

    /// <summary>Only the clip that was played last has a time of its own.</summary>
    static float TimeOf(ClipPlayer player)
    {
        var clips = player.States;
        for (int i = 0; i < clips.Count; i++) // asked all along a run, where walking the list itself would allocate
            if (clips[i].Time > 0) return (float)clips[i].Time;
        return 0;
    }
}
