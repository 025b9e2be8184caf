namespace Fivelane.Game;

/// <summary>Which of two ways a dead ball comes back.</summary>
public enum EArchivingType { None, InSitu, ArchivingPoint }

/// <summary>The checkpoints of a world: a mark stands across the path at each, and the last one passed can bring the ball back.</summary>
public sealed class ArchivingController
{
    /// <summary>One mark for each checkpoint, kept from run to run.</summary>
    static readonly List<PathMark> m_objects = [];

    readonly ArchivingInSituData inSituData = new();
    /// <summary>This run's own: the run notes its state in them.</summary>
    readonly List<ArchivingData>? m_archivingDatas;
    int m_currentArchivingIndex = -1;

    public ArchivingController(int levelNumber, params ReadOnlySpan<int> ignoreLevelNumbers)
    {
        bool hasNone = ignoreLevelNumbers.Contains(levelNumber) || ClimbingTowerDataModule.InTowerMode;
        m_archivingDatas = hasNone
            ? [] : ArchivingManager.GetArchivingDatasByLevelNumber(levelNumber)?.ConvertAll(static d => new ArchivingData(d.m_position));
        SetNextArchivingData();
    }

    /// <summary>The one ahead; null behind the last.</summary>
    public ArchivingData? m_nextArchivingData { get; private set; }

    /// <summary>The last one passed, with the state of the run at that moment.</summary>
    public ArchivingData? m_currentArchivingData { get; private set; }

    /// <summary>Follows the ball, for a revive where it died; null until the ball has been somewhere safe.</summary>
    public ArchivingInSituData? m_archivingInSituData { get; internal set; }

    /// <summary>The ball is on a safe tile.</summary>
    public void NoteSafeTile(Tile tile, EFloor floor) => (m_archivingInSituData ??= inSituData).Refresh(tile, floor);

    public ArchivingData? GetNextArchiving() =>
        m_archivingDatas is { } all && m_currentArchivingIndex + 1 < all.Count ? all[m_currentArchivingIndex + 1] : null;

    public void SetNextArchivingData() => m_nextArchivingData = GetNextArchiving();

    public void CreateArchivingObjects()
    {
        Log.Message("CreateArchivingObjects");
        ReturnObjects();
        foreach (var checkpoint in m_archivingDatas ?? []) m_objects.Add(PathMark.Take(PoolKind.ArchiveWall, checkpoint.m_position.Y + 1));
    }

    public void DestroyArchivingObjects()
    {
        Log.Message("DestroyArchivingObjects");
        ReturnObjects();
    }

    /// <summary>The next checkpoint lies in the row of a place.</summary>
    public bool IsArchiving(Vector3 place) => m_nextArchivingData is { } next && PathMark.IsAt(next.m_position.Y, place);

    /// <summary>The ball is coming.</summary>
    public void ReachBefore()
    {
        if (m_nextArchivingData is null) return;
        Log.Message("ReachBefore");
        Mark(m_currentArchivingIndex + 1)?.Announce();
    }

    /// <summary>The ball is there: the run can go on from here.</summary>
    public void Reach()
    {
        if (m_nextArchivingData is { } checkpoint)
        {
            checkpoint.Reach();
            m_currentArchivingData = checkpoint;
        }
        m_currentArchivingIndex++;
        Mark(m_currentArchivingIndex)?.Pass();
        SetNextArchivingData();
    }

    /// <summary>Nobody wants to see the mark again that the ball comes back to.</summary>
    public void CloseArchiving() => Mark(m_currentArchivingIndex)?.Hide();

    static PathMark? Mark(int index) => (uint)index < (uint)m_objects.Count ? m_objects[index] : null;

    static void ReturnObjects()
    {
        foreach (var mark in m_objects) mark.Return();
        m_objects.Clear();
    }
}
