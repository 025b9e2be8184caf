namespace Fivelane.Game;

/// <summary>The ball that the player steers. This part is what the tiles ask of it and do to it.</summary>
public sealed partial class Ball : Component
{
    public const float GroundHeight = -0.5f;
    public const float SecondHeight = -6.5f;

    public static Vector3 Position { get; internal set; }

    /// <summary>Column and row that the ball is on.</summary>
    public static TileCoord TilePosition { get; internal set; }

    /// <summary>While set, the ball breaks what can be broken.</summary>
    public static bool breakEnable;
    public static bool IsLv4OHiddenMode;

    public BallState state { get; set; }
    public JumpState mJumpState { get; set; }
    public bool IsJumping => state is BallState.Jumping or BallState.StartFlyBall or BallState.FlyBalling or BallState.EndFlyBall or BallState.SecondJumping;

    public float mBallSpeedcoefficient { get; set; } = 1;
    public float mChangeBallXPostion { get; set; }
    public float mChangeBallYPostion { get; set; }
    public Vector3 m_tempBallPos { get; set; }
    public float mTempTime { get; set; }
    public float mBackTileNumber { get; set; }
    public int mBackTileRow { get; set; }
    public int mRevserBallNumber { get; set; }
    public bool mIsBackJumping { get; set; }
    public bool mPauseBall { get; set; }
    public bool mShangPoLeftScaleBall { get; set; }
    public bool mShangPoRightScaleBall { get; set; }
    public bool inSuperJump { get; set; }
    public SnowManBall m_SnowMode { get; } = new();

    public AudioSource? AccelerateSound, DecelerationSound, SuccessiveJumperSound, TeleportingSound;

    public void Jump(Tile? tile, bool force) { }
    public void EndJump() { }
    public void ShowCloneBall() { }
    public void DestroyCloneBall() { }
    public void ShowCollapsingForce() { }
    public void ShowShockWave() { }
    public void ShowGift(bool show) { }
    public void ShowXunYunEffects(bool show) { }
}
