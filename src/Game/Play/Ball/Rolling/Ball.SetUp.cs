/*
 * Builds the ball for a run, starts it at the first press and rebuilds it when the player changes
 * roles. Initialize leaves a ball that waits, and StartRolling turns the wait into rolling. The
 * CC_CHANGE_BALL event leads through HandleEvent and ChangeBall back into Initialize, with the
 * start place kept in startX and startY.
 */
namespace Fivelane.Game;

public sealed partial class Ball : IEventHandler
{
    /// <summary>
    /// Seconds that a teleport's shrinking and its growing take each; mTempTime counts them down.
    /// </summary>
    const float StageSeconds = 0.1f;

    float startX, startY;

    protected override void OnEnable() => Singleton<EventCenter>.Instance.AddListener(LocalMessageType.CC_CHANGE_BALL, this);
    protected override void OnDisable() => Singleton<EventCenter>.Instance.RemoveListener(LocalMessageType.CC_CHANGE_BALL, this);

    /// <summary>The player has put another role on.</summary>
    public void HandleEvent(UiEvent e)
    {
        if (Ball.Present == this) ChangeBall();
    }

    /// <summary>
    /// Makes the ball anew at a place, waiting for the first press. Height 0 means the ground;
    /// a ball with a height of its own waits on the second floor.
    /// </summary>
    public void Initialize(float x, float y, float height)
    {
        gift.Reset();
        IsLv4OHiddenMode = false;
        (startX, startY) = (x, y);

        ReadQuality();
        m_ballBase?.Dispose();
        fragments.Clear();
        m_ballBase = RoleFactory.CreateRunRole(qualityLevel, this);
        m_ballBase?.Init();
        m_ballBase?.ResetBank();
        // The three nodes come from the role just made, so the sequence is built anew for each
        // role and only after it.
        body = new FrameAnim.Sequence([QuadGroup, GeoLowPoly, GeoHighPoly]);
        m_SnowMode.ResetSnowMan();
        m_SnowMode.SetUpSnowMan(this);
        // Searches on the first call only. It finds ground, which the next line needs.
        FindParts();
        ground?.Wear(m_ballBase?.displayObject.GetComponent<RoleTrail>());

        IsNotRotating = IsDead = IsDestroyed = IsImmortal = isFakingWorld = IsNotTrackable = isEndingWorld = false;
        inSuperJump = inSuccessiveJump = false;
        StopSquash();
        Velocity = LevelDesigner.VelocityMin;
        // Drops the steering target too, so the ball keeps its lane until
        // SetTargetHorizontalWorldXPos is called again.
        StopHorizontal();
        MoveVector = new Vector3(0, Velocity, 0);
        targetX = GameManager.WorldCenter;
        TilePosition = TileCoord.Zero;
        SetPosition(new Vector3(x, y, height == 0 ? GroundHeight : height));
        state = height == 0 ? BallState.Waiting : BallState.SecondFloorWaiting;

        ResetParts();
        heat = 0;
        breakEnable = false;
        breakNum = -1;
        successiveJumpIndex = 0;
        // An InSitu run keeps its speed coefficient and mChangeBallYPostion; others begin with a
        // coefficient of 1.
        if (GameManager.archivingType != EArchivingType.InSitu)
        {
            coefficientNum = -1;
            mBallSpeedcoefficient = 1;
            mChangeBallYPostion = 0;
        }
        ResetSpecialPath();
        GameInput.m_IsReverse = false;
        mJumpState = JumpState.Normal;
        GameManager.Game_Not_Death = false;
        DestroyCloneBall();
    }

    /// <summary>The first press.</summary>
    public void StartRolling()
    {
        var rolling = state switch
        {
            BallState.Waiting => BallState.Rolling,
            BallState.SecondFloorWaiting => BallState.SecondFloorRolling,
            _ => state,
        };
        // In other states a press changes nothing, so a second one doesn't start the role again.
        if (rolling == state) return;
        state = rolling;
        if (OffsetGroup != null) TransformUtils.SetX(OffsetGroup, 0, true);
        body?.Show((int)qualityLevel);
        m_ballBase?.OnStartRolling();
    }

    /// <summary>The player wears another role: the ball is made anew where it started.</summary>
    public void ChangeBall()
    {
        BallDataModule.ChooseRunRole(CurrentWorld.Num);
        Initialize(startX, startY, 0);
        PropsShield.ShowArmed();
    }
}
