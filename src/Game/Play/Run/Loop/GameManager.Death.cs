namespace Fivelane.Game;

// What kills the ball, what saves it, and how a run is over.
public sealed partial class GameManager
{
    static readonly GeoKey ballKey = new(PrefabType.General, GeoType.Ball), portalKey = new(PrefabType.General, GeoType.Portal);

    static bool ballHeld;
    static Transform? portalGeo;
    static PortalAnim? portalAnim;

    /// <summary>
    /// Something on the path hits the ball. The snowman, the bought shield and the role's own shield may take the hit, in this order.
    /// </summary>
    public static void KillBall(TileAdditionType addition, bool isClone)
    {
        if (GameOver || Not_Death || Game_Not_Death || theBall is not { IsImmortal: false } ball) return;
        if (ball.state == BallState.SecondFloorJumping || m_archivingCushion is { IsOpen: true }) return;

        var props = Singleton<PropManager>.Instance;
        if (!props.IsUsing(PropNames.PropSnowManShield) && ball.m_SnowMode.snowMode == SnowMode.SnowManMode)
        {
            ball.m_SnowMode.LoseSnowMan();
            props.SwitchPropState(PropNames.PropSnowManShield, PropState.Using);
        }
        if (TakesHit(PropNames.PropSnowManShield)) return;
        if (PropsShield.IsUseingShield)
        {
            PropsShield.TriggerShield();
            return;
        }
        if (!props.IsUsing(PropNames.PropPassiveShield) && ball.m_ballBase is { HasPassiveShield: true })
            props.SwitchPropState(PropNames.PropPassiveShield, PropState.Using);
        if (ball.m_ballBase is not null && TakesHit(PropNames.PropPassiveShield)) return;

        ball.Destroy(addition);
        TriggerGameOver(isClone);
    }

    /// <summary>Nothing holds the ball up; its role may float.</summary>
    public static void FallToDeath(bool isClone)
    {
        if (GameOver || Not_Death || Game_Not_Death || theBall is not { IsImmortal: false } ball) return;
        if (m_archivingCushion is { IsOpen: true } && archivingType != EArchivingType.None) return;

        var props = Singleton<PropManager>.Instance;
        if (!props.IsUsing(PropNames.PropPassiveFloating) && ball.m_ballBase is { HasPassiveFloating: true })
            props.SwitchPropState(PropNames.PropPassiveFloating, PropState.Using);
        if (ball.m_ballBase is not null && TakesHit(PropNames.PropPassiveFloating)) return;

        ball.Fall();
        TriggerGameOver(isClone);
    }

    /// <summary>The world's end was built: so many rows, the last before <paramref name="row"/>.</summary>
    public static void SetWorldEnd(int endLength, int row)
    {
        WorldEndLength = endLength;
        PlacePortal(true, row - 1);
    }

    /// <summary>The ball crossed the finish line: the world is won, whatever happens on the way out.</summary>
    public static void StartEndingWorld()
    {
        if (Stats is { } stats && !stats.IsWorldOver(WorldNum)) stats.SetWorldOver(WorldNum, true);
        theBall!.StartWorldEnd(WorldEndLength);
        GameHud.OnGameplayEnd();
    }

    /// <summary>The ball has left through the portal.</summary>
    public static void OnWorldEnd()
    {
        GameOver = true;
        OnGameplayEnd();
        ShowRunResult();
    }

    /// <summary>An armed prop takes any number of hits while it lasts.</summary>
    static bool TakesHit(string prop)
    {
        var props = Singleton<PropManager>.Instance;
        if (!props.IsUsing(prop)) return false;
        if (!props.IsTrigger(prop)) props.SwitchPropState(prop, PropState.TriggerEnter);
        return true;
    }

    static void TriggerGameOver(bool isClone)
    {
        GameHud.OnGameplayEnd();
        if (!isClone) TakeLife(); // what a run of the tower brings depends on it
        FinishManager.OnDeath();
        PlayerProfiler.OnDeath(SegmentTracker.CurrentSegmentType, SegmentTracker.CurrentSegmentCount, BallRowNum);
        OnGameplayEnd();
        GameOver = clearWorldPending = true;
        MusicPlayer.mInstance.Stop();
    }

    static void TakeLife()
    {
        if (ClimbingTowerDataModule.InTowerMode)
        {
            PropUtil.health--;
            return;
        }
        bool hadOne = LivesManager.HasALife;
        LivesManager.TakeLife();
        if (hadOne && LivesManager.OutOfLives) LivesManager.StartLivesRecharging(); // who was out of them before goes on waiting
    }

    /// <summary>Seconds after which a press means the result; sooner it was still meant for the ball.</summary>
    const float LeastDelay = 0.35f;

    /// <summary>Lets the player see what happened before the result comes; a press shows it at once.</summary>
    static void WaitForResult()
    {
        if (resultShown) return;
        gameOverTimer += Time.Delta;
        if (gameOverTimer > GameOverDelay || gameOverTimer > LeastDelay && Input.PressBegan) ShowRunResult();
    }

    static void ShowRunResult()
    {
        gameOverTimer = 0;
        resultShown = true;
        if (VideoSharingManager.IsRecording) VideoSharingManager.StopRecording();
        PropsShield.resetShield();
        EnterLevelNum++;
        GameHud.ShowHud();
        ResultFlow.ShowNextScreen();
    }

    static void OnGameplayEnd()
    {
        if (VideoSharingManager.IsRecording) VideoSharingManager.SetMetaData(SharedVideo.Describe());
        PrefsGate.Save();
        PlayerProfiler.OnGameplayEnd();
        AudioStageLoader.WriteRecording();
    }

    static void PlacePortal(bool isEnd, float row)
    {
        if (portalGeo == null)
        {
            portalGeo = BufferManager.GetGeo(portalKey);
            if (portalGeo == null) return;
            portalGeo.SetParent(null);
            portalAnim = portalGeo.GetComponent<PortalAnim>();
        }
        portalGeo.Position = new Vector3(PathCentre, row, 0);
        portalAnim?.Initialize(isEnd, boardReady);
        if (!isEnd && LivesManager.HasALife) portalAnim?.TryActivate();
    }

    static void ReturnBall()
    {
        if (theBall == null) return;
        BufferManager.GiveGeo(theBall.Transform, ballKey, resetLocal: true);
        ballHeld = false;
    }

    static void ReturnPortal()
    {
        if (portalGeo == null) return;
        BufferManager.GiveGeo(portalGeo, portalKey, resetLocal: true);
        portalGeo = null;
        portalAnim = null;
    }
}
