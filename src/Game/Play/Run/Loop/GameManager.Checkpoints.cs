namespace Fivelane.Game;

// Brings a dead ball back: at the last checkpoint, or where it was last safe.
public sealed partial class GameManager
{
    /// <summary>Rows that are built behind the ball.</summary>
    const int RowsBehindRestore = 3;

    /// <summary>Part of the world from which on the ball can come back on the spot, in percent.</summary>
    const int FirstInSituPercentage = 10;

    static ArchivingCushion? m_archivingCushion;

    /// <summary>The revived ball waits for its press.</summary>
    static bool archivingInSituBeforePress, archivingPointBeforePress;

    /// <summary>The ball has come back, and waits for a press in the middle of its way.</summary>
    public static bool WaitsOnTheWay => archivingPointBeforePress || archivingInSituBeforePress;

    public static ArchivingController? m_archivingController { get; private set; }

    /// <summary>The kind of revive that is wanted or was had; set by the screens that offer it.</summary>
    public static EArchivingType archivingType;

    /// <summary>This run has come back before.</summary>
    public static bool m_isArchiving { get; private set; }

    /// <summary>Returns to checkpoints in this run.</summary>
    public static int m_Archiving_Time { get; private set; }

    /// <summary>For whoever works on the game: returns are not counted.</summary>
    public static bool Not_Archiving;

    /// <summary>What the revive starts from.</summary>
    static RunPoint? RestorePoint => archivingType switch
    {
        EArchivingType.ArchivingPoint => m_archivingController?.m_currentArchivingData?.Run,
        EArchivingType.InSitu => m_archivingController?.m_archivingInSituData?.Run,
        _ => null,
    };

    /// <summary>Ends the run and builds it anew from the point that <see cref="archivingType"/> names.</summary>
    public static void ArchivingEndGame()
    {
        if (RestorePoint is not { } point)
        {
            Log.Warning($"GMMN: WARNING: There is nothing to come back to by {archivingType}; the run starts over");
            EndGame(false);
            return;
        }
        PutAway();
        TileBoard.mOutTileDanger.Clear();
        debugBallKilled = runActive = false;
        restartInScene = true;
        thisScript!.SetUpRun(point);
    }

    /// <summary>Takes marks and things to collect off the path.</summary>
    public static void DestroyArchivingObjects()
    {
        m_archivingController?.DestroyArchivingObjects();
        CollectObjectLoader.Instance.Clear();
    }

    /// <summary>Checkpoints and walls of a run that goes on: what was passed stays so.</summary>
    static void KeepMarks()
    {
        bool atCheckpoint = archivingType == EArchivingType.ArchivingPoint;
        if (ClimbingTowerDataModule.InTowerMode) climbingTowerManager?.HidePassedWalls();
        else
        {
            if (LevelInformationDataModule.fragmentWallsActive) levelFragManager?.HidePassedWalls();
            if (atCheckpoint) m_Archiving_Time++;
            m_archivingController!.CreateArchivingObjects();
        }
        m_isArchiving = true;
        m_archivingController!.CloseArchiving();
        if (atCheckpoint) ArchivingInSituData.ClearStates();
    }

    void GoOnFrom(RunPoint point)
    {
        Finds = point.Finds;
        archivingPointBeforePress = archivingType == EArchivingType.ArchivingPoint;
        if (!archivingPointBeforePress) WakeOnTheSpot(point);
    }

    /// <summary>The world around the ball stands as it did and waits with it.</summary>
    void WakeOnTheSpot(RunPoint point)
    {
        TileAnimator.restoreAnimInSitu = true;
        m_archivingController!.m_archivingInSituData!.RestoreClips();
        var place = new TileCoord(point.Place);
        var under = IsValidMapIndex(place.Y, place.X) ? TileBoard.TileAt(place.Y, place.X) : null;
        ArchivingInSituData.EatBean(under is { type: TileType.Bean } ? ArchivingInSituData.GetBallState(under.TypeVal) : EBallState.None);
        archivingInSituBeforePress = true;
        theBall!.ShowReviveEffect(true);
        StartTask(PauseSoon());
    }

    static IEnumerator<Wait> PauseSoon()
    {
        yield return Wait.NextFrame;
        PauseGame();
    }

    static void ShowRecord(RunPoint point)
    {
        GameHud.DisplayProgress((int)(point.Progress * 100), point.Progress);
        MusicPlayer.mInstance.SetCurrentTime(point.Time);
    }

    /// <summary>The press that a revived ball waited for.</summary>
    static void ReleaseRestoredBall()
    {
        if (!WaitsOnTheWay) return;
        if (archivingInSituBeforePress) UnpauseGame();
        archivingPointBeforePress = archivingInSituBeforePress = false;
        theBall!.ShowInvincibleEffect(true);
    }

    /// <summary>Halts the run before that press, as if the ball rolled already: what has brought it back may be paid for.</summary>
    internal static void HaltRestoredBall()
    {
        ReleaseRestoredBall();
        thisScript!.StartGameplay();
        TryPauseGame();
    }

    /// <summary>Track and progress go on where they were, and the ball is safe for a while.</summary>
    static void ResumeFromRecord()
    {
        if (!m_isArchiving || RestorePoint is not { } point) return;
        ShowRecord(point);
        m_archivingCushion!.OnStart(m_archivingCushionDuration);
    }

    /// <summary>Notes every safe tile that the ball rolls over.</summary>
    static void SaveInSituArchive()
    {
        if (GameOver || m_archivingController is not { } checkpoints) return;
        if (checkpoints.m_currentArchivingData is null && FinishManager.ProgressPercentage < FirstInSituPercentage) return;
        if (currentTile is not { CanKillBall: false } tile || theBall!.state is not (BallState.Rolling or BallState.SecondFloorRolling)) return;
        checkpoints.NoteSafeTile(tile, theBall.state == BallState.Rolling ? EFloor.One : EFloor.Two);
    }
}
