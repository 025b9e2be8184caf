namespace Fivelane.Game;

// One frame of the run.
public sealed partial class GameManager
{
    /// <summary>Rows ahead of the ball at which hidden tiles appear, and at which marks across the path announce themselves.</summary>
    const int RevealRows = 6, AnnounceRows = 8;

    /// <summary>What is seen under the ball, and under its double.</summary>
    static Tile? currentTile, cloneCurrentTile;

    void UpdateRun()
    {
        InGameSmoothDeltaTime.Add(Time.Delta);
        GameInput.UpdateInputs();
        if (backKeyEnabled && (Input.WentBack || Input.WentDown(Key.Escape))) BackKey.HandleBackKey(leaves: Input.WentBack);
        if (!runActive) return;

        GameHud.UpdateHud();
        if (endRequested) EndGame(false);
        if (!GamePaused)
        {
            UpdatePlay();
            StartByItself();
            if (GameStarted && GameOver) WaitForResult();
            else if (GameStarted) PlayFrame();
            TileAnimator.UpdateAnimation();
            FinishManager.UpdateGoals();
        }
        if (archivingInSituBeforePress) UpdatePlay(); // the revived ball can be placed while all else stands still
    }

    /// <summary>After the frame's updates: the speed for the ball's row, then everything that follows the ball.</summary>
    static void FollowBall()
    {
        if (runActive && !GamePaused && GameStarted && !GameOver)
        {
            if (LevelDesigner.VelocityIsNotMaxed) theBall!.SetVelocity(LevelDesigner.GetVelocity(BallRowNum));
            MusicPlayer.mInstance.FollowBall(BallPosition.Y, theBall!.IsHeld);
        }
        CameraControl.UpdateCamera();
        if (CameraControl.mainCamGroup != null) MidgroundManager.UpdateMidground(CameraControl.GroupPosition.Y);
    }

    static void UpdatePlay()
    {
        if (GameStarted) PlayTime += Time.Delta;
        if (ballHeld) theBall!.UpdateBall();
    }

    static void PlayFrame()
    {
        UpdateRowAndTile();
        if (GamePaused) return; // there is no more of this world to try
        if (PropsShield.IsUseingShield) PropsShield.UpdateProps();
        Singleton<PropManager>.Instance.OnUpdate();
        m_archivingCushion!.OnUpdate();
        CheckTileUnderBall(currentTile, false);
        if (theBall!.m_IsCloneMode && !GameOver) CheckTileUnderBall(cloneCurrentTile, true);
        SaveInSituArchive();
    }

    static void UpdateRowAndTile()
    {
        int row = BallRowNum;
        if (row != lastRowNum && (row > lastRowNum || !LevelDesigner.CurrentRules.RowsCountOnce))
        {
            lastRowNum = row;
            OnNewRow();
            PassMarks();
            CollectObject();
            CheckTrialEnd();
        }
        currentTile = VisibleTile(BallTilePosition);
        FindCloneTile();
    }

    internal static void FindCloneTile() => cloneCurrentTile = theBall is { m_IsCloneMode: true } ? VisibleTile(Ball.CloneTilePosition) : null;

    static Tile? VisibleTile(TileCoord at) =>
        IsValidMapIndex(at.Y, at.X) && TileBoard.TileAt(at.Y, at.X) is { IsHidden: false } tile ? tile : null;

    static void OnNewRow()
    {
        BufferManager.DisplayRow();
        TileBoard.SetCurrentBoard(BallRowNum);
        if (LevelDesigner.ShouldRecolorWorld(BallRowNum)) RepaintWorld();
        SegmentTracker.OnMoveForward();
        if (!Ball.IsLv4OHiddenMode) return;
        int ahead = BallRowNum + RevealRows;
        for (int column = 0; column < TileBoard.ColumnCount; column++)
            if (IsValidMapIndex(ahead, column) && TileBoard.TileAt(ahead, column) is { IsHidden: true } tile) tile.HideRoot(false);
    }

    /// <summary>The world enters a new theme, in one frame.</summary>
    static void RepaintWorld()
    {
        int theme = LevelDesigner.CurrentWorldThemeIndex;
        MaterialManager.StartRecolorTo(theme);
        SwitchPostEffects();
        MaterialManager.EndRecolor(false);
        MidgroundManager.StartGeneratingFor(theme);
    }

    static void SwitchPostEffects()
    {
        bool able = DeviceQualityChecker.QualityIsNotPour;
        CameraControl.TurnOffPostEffects();
        if (able && LevelDesigner.FilmGrainEffect) CameraControl.TurnOnFilmGrainPostEffects();
        if (able && LevelDesigner.GreenMonitorEffect) CameraControl.TurnOnGreenMonitorPostEffects();
        if (able && LevelDesigner.ColorMonitorEffect) CameraControl.TurnOnColorMonitorPostEffects();
        if (able && LevelDesigner.RetroEffect) CameraControl.TurnOnRetroPostEffects();
    }

    /// <summary>Checkpoints and walls announce themselves eight rows ahead and count when the ball is there.</summary>
    static void PassMarks()
    {
        var here = BallPosition;
        var ahead = here with { Y = here.Y + AnnounceRows };
        if (m_archivingController is { } checkpoints)
        {
            if (checkpoints.IsArchiving(ahead)) checkpoints.ReachBefore();
            if (checkpoints.IsArchiving(here)) checkpoints.Reach();
        }
        if (LevelInformationDataModule.fragmentWallsActive && levelFragManager is { } walls)
        {
            if (walls.IsAtWall(ahead)) walls.ReachWallBefore();
            if (walls.IsAtWall(here)) walls.ReachWall();
        }
        if (ClimbingTowerDataModule.InTowerMode && climbingTowerManager is { } tower)
        {
            if (tower.IsAtWall(ahead)) tower.ReachWallBefore();
            if (tower.IsAtWall(here)) tower.ReachWall();
        }
    }

    static void CollectObject()
    {
        if (CollectObjectLoader.Instance.FindNear(BallPosition) is >= 0 and int found) CollectObjectLoader.Instance.Eat(found);
    }

    /// <summary>A level that is only tried out ends before its end, unless it has become the player's on the way.</summary>
    static void CheckTrialEnd()
    {
        if (trialEnd <= FinishManager.ProgressPercent && (trialEnd = FindTrialEnd()) is not null)
            EventCenter.Send(LocalMessageType.CC_EXPERIENED_LEVEL_END);
    }

    static float? FindTrialEnd() => LevelInformationDataModule.TrialEnd(WorldNum) ?? UnlockDataModule.TrialEnd(WorldNum);

    /// <summary>Does the tile kill the ball, does it do something to it, does it carry it?</summary>
    static void CheckTileUnderBall(Tile? tile, bool isClone)
    {
        if (tile is { CanKillBall: true, IsHidden: false } && tile.ShouldKillBall(theBall!.IsJumping, BallPosition, out var addition))
        {
            debugBallKilled = true;
            KillBall(addition, isClone);
            if (GameOver) return; // one death is enough: what blew up in the air must not fall as well
        }
        if (tile is { type: TileType.LaserTrigger, isTrigger: false })
        {
            tile.HidenMatchTriggerLaser();
            tile.SwitchAddition(false);
            tile.PlaySound();
        }
        else if (tile is { type: TileType.Bean, isEat: false }) tile.EatBean();
        else if (tile is { type: TileType.BackwardQuery, isQuery: false }) tile.QueryEnd();
        if (GameOver) return;

        if (tile is null && CheckOffPathDanger()) return;
        if (theBall!.CanFall(tile) && !Not_Death && !Game_Not_Death) FallToDeath(isClone);
    }

    /// <summary>Something that stands beside the path kills a ball that leaves it there.</summary>
    static bool CheckOffPathDanger()
    {
        const float Left = 0.5f, Right = 4.5f, First = 0.5f, Last = 5.5f;
        var ball = BallPosition;
        foreach (var danger in TileBoard.mOutTileDanger)
        {
            if (ball.Y < danger.Y + First || ball.Y > danger.Y + Last) continue;
            bool beside = Motion.Approximately(danger.X, Left) && ball.X <= 0
                || Motion.Approximately(danger.X, Right) && ball.X >= TileBoard.ColumnCount;
            if (!beside) continue;
            KillBall(TileAdditionType.TallTree, false);
            return true;
        }
        return false;
    }

    /// <summary>A finger came down.</summary>
    public static void OnPress()
    {
        if (isDialogShow) return;
        if (GameStarted)
        {
            if (!GameOver) GameHud.CheckButtons();
            return;
        }
        if (PausedStart || UiInput.IsOverWidget) return;
        ReleaseRestoredBall();
        thisScript!.StartGameplay();
    }

    /// <summary>Where the player steers to, across the lanes.</summary>
    public static void OnInput(float x)
    {
        if (GameStarted && !GameOver) theBall!.SetTargetHorizontalWorldXPos(x);
    }
}
