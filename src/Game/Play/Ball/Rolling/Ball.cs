namespace Fivelane.Game;

/// <summary>
/// The ball that the player steers. It rolls by itself; tiles, props and the worn role change how. Its place belongs to the whole game,
/// so that everybody can ask for it: x lies across the lanes, y along the path, one unit a row, and up is towards -z.
/// </summary>
public sealed partial class Ball : Component
{
    public const float GroundHeight = BallRules.GroundHeight, SecondHeight = BallRules.SecondHeight;

    /// <summary>The ball of the run; there is none before the first.</summary>
    public static Ball? Present { get; internal set; }

    public static Vector3 Position { get; internal set; }

    /// <summary>Speed: x sideways, y ahead, z down.</summary>
    public static Vector3 MoveVector { get; private set; }

    /// <summary>Rows a second.</summary>
    public static float Velocity { get; private set; }

    /// <summary>Column and row that the ball is on.</summary>
    public static TileCoord TilePosition { get; internal set; }

    /// <summary>Column and row of the ball's double, which runs mirrored.</summary>
    public static TileCoord CloneTilePosition { get; private set; }

    public static int TileNum => TilePosition.X;
    public static int RowNum => TilePosition.Y;

    /// <summary>Way along the path; ends with the path.</summary>
    public static float Distance { get; private set; }

    /// <summary>How much of its row the ball has crossed, 0 to 1.</summary>
    public static float RowPercent { get; private set; }

    /// <summary>The camera no longer follows.</summary>
    public static bool IsNotTrackable { get; private set; }
    public static bool IsTrackable => !IsNotTrackable;

    public BallState state { get; set; }
    public JumpState mJumpState { get; set; }

    public bool IsDead { get; private set; }
    public bool IsAlive => !IsDead;
    public bool IsDestroyed { get; private set; }
    public bool IsNotDestroyed => !IsDestroyed;
    public bool IsImmortal { get; private set; }
    public bool IsNotImmortal => !IsImmortal;
    public bool IsNotRotating { get; private set; }
    public bool IsRotating => !IsNotRotating;

    /// <summary>For the first press.</summary>
    public bool IsWaiting => state is BallState.Waiting or BallState.SecondFloorWaiting;
    public bool IsJumping =>
        state is BallState.Jumping or BallState.StartFlyBall or BallState.FlyBalling or BallState.EndFlyBall or BallState.SecondJumping;
    public bool IsNotJumping => !IsJumping;
    public bool IsRolling => state == BallState.Rolling;
    public bool IsLanding => state == BallState.Landing;
    public bool IsNotLanding => !IsLanding;
    public bool IsFalling => state == BallState.Falling;
    public bool isMoving => state is BallState.Rolling or BallState.Jumping or BallState.Landing;

    /// <summary>The worn role's behaviour; it brings the body that is seen.</summary>
    public BallBase? m_ballBase { get; private set; }
    public SnowManBall m_SnowMode { get; } = new();

    /// <summary>Mean of the last frames: a single long one must not make the ball jump.</summary>
    static float SmoothStep => GameManager.InGameSmoothDeltaTime.Average;

    /// <summary>For a run that has no ball yet.</summary>
    public static void ResetStoredPosition()
    {
        Position = Vector3.Zero;
        TilePosition = TileCoord.Zero;
        RowPercent = Distance = Velocity = 0;
    }

    /// <summary>From the designer's curve, row by row.</summary>
    public void SetVelocity(float rowsPerSecond) => Velocity = rowsPerSecond;

    internal static void PlaySound(AudioSource? sound)
    {
        if (sound != null && GameSounds.AreOn) sound.Play();
    }
}
