/*
 * Looks up the handler for a tile's type and runs it on the ball. Apply is the way in: it answers
 * true when the handler has finished with the tile, and false when the handler wants another try
 * or the type has no handler. Handlers act through the ball, the tile and static switches such as
 * GameInput.m_IsReverse and Ball.breakEnable, which outlast the tile. Sounds, particles and clips
 * go through small helpers that skip a missing node, so a model without that part still has its
 * effect on play.
 */
using V = Fivelane.Game.TileVal;

namespace Fivelane.Game;

/// <summary>
/// What trigger tiles do to the ball. This file has those that change the ball or the path;
/// the other one those that send the ball on a way of its own.
/// </summary>
static partial class BeanEffects
{
    /// <summary>False: it was not due yet, and is tried again in the next frame.</summary>
    delegate bool Effect(Tile tile, Ball ball);

    /// <summary>
    /// Handlers shared by several types read tile.TypeVal again where the types differ. A type
    /// entered twice would not throw, since the indexer lets the later row win. BeanLv34Jump1Tile
    /// does nothing to the ball and only stays due until the ball is not jumping.
    /// </summary>
    static readonly Dictionary<V, Effect> effects = new()
    {
        // speed and steering
        [V.BeanLv25Accelerate] = SpeedUp,
        [V.BeanLv44ShootBall] = SpeedUp,
        [V.BeanLv25Deceleration] = SlowDown,
        [V.BeanLv30Cobweb] = SlowDown,
        [V.BeanSimulationDeceleration] = SlowDown,
        [V.BeanLv32StartReverse] = Reverse,
        [V.BeanLv32EndReverse] = Reverse,

        // bridges, ramps and flight
        [V.BeanLv25BrigdeUp] = static (_, ball) => Enter(ball, BallState.BrideUp),
        [V.BeanLv25BrigdeDown] = static (_, ball) => Enter(ball, BallState.BrideDown),
        [V.BackwardQueryLv26shangpoLeft] = static (_, ball) => ClimbRamp(ball, left: true),
        [V.BackwardQueryLv26shangpoRight] = static (_, ball) => ClimbRamp(ball, left: false),
        [V.BeanLv48Fly] = TakeOff,
        [V.BeanDouableJumpTile] = RiseToSecondFloor,

        // jumps back and ahead
        [V.BeanLv28BouncePlate] = PrepareShot,
        [V.BeanLv28BasketballStandsLeft] = ShootAtHoop,
        [V.BeanLv28BasketballStandsRight] = ShootAtHoop,
        [V.BeanLv28BasketballStandsCenter] = ShootAtHoop,
        [V.BeanLv28Net] = HitNet,
        [V.BeanSimulationNet] = HitNet,
        [V.BeanLv44_Hand] = HitNet,
        [V.BeanJump10Tile] = LeapAhead,
        [V.BeanBack6Tile] = BounceBack,
        [V.BeanLv34Jump1Tile] = static (_, ball) => ball.state != BallState.Jumping,

        // doors, nets and what kills in passing
        [V.BeanLv28Button] = OpenBarrier,
        [V.EnemySimulationDie] = static (_, _) => Done(() => GameManager.FallToDeath(false)),
        [V.SimulationAirKillBall] = GuardRing,
        [V.SimulationGoal] = GuardGoal,
        [V.BeanLv44_Net] = static (tile, ball) => ball.IsJumping || PlayEffect(tile, "nani/lizi"),

        // changes of the ball
        [V.EnemyBigBean] = GiveForce,
        [V.BeanLv34GiftBox] = DressAsSnowman,
        [V.BeanLv34FatherChristmaShow] = static (_, ball) => Done(() => ball.ShowGift(true)),
        [V.BeanLv34FatherChristmaHide] = static (_, ball) => Done(() => ball.ShowGift(false)),
        [V.BeanLv40ShowButton] = StartHiddenMode,
        [V.BeanLv40HideButton] = static (_, _) => Done(() => Ball.IsLv4OHiddenMode = false),
        [V.EnemyLv46door2] = Split,
        [V.EnemyLv46door2MergeBall] = Merge,

        // pipes
        [V.Bean_603_Level50_PipeIn] = static (tile, ball) => EnterPipe(tile, ball, BallRules.GroundHeight),
        [V.Second_Bean_626_Level50_PipeIn] = static (tile, ball) => EnterPipe(tile, ball, BallRules.SecondHeight),
        [V.Bean_604_Level50_PipeOut] = LeavePipe,
        [V.Second_Bean_627_Level50_PipeOut] = LeavePipe,
    };

    /// <summary>True once the tile has done what it does.</summary>
    public static bool Apply(Tile tile, Ball ball) => effects.TryGetValue(tile.TypeVal, out var effect) && effect(tile, ball);

    /// <summary>
    /// Faster or slower is decided by PaceFrom in the level's rules; this differs from SlowDown
    /// only in the sound.
    /// </summary>
    static bool SpeedUp(Tile tile, Ball ball)
    {
        ball.mBallSpeedcoefficient = LevelDesigner.CurrentRules.PaceFrom(tile.TypeVal);
        Play(ball.AccelerateSound);
        return true;
    }

    static bool SlowDown(Tile tile, Ball ball)
    {
        ball.mBallSpeedcoefficient = LevelDesigner.CurrentRules.PaceFrom(tile.TypeVal);
        Play(ball.DecelerationSound);
        return true;
    }

    /// <summary>Two plates in one row turn the steering once.</summary>
    static bool Reverse(Tile tile, Ball ball)
    {
        // mRevserBallNumber keeps the row of the last plate. With plates in columns 1 and 3 of row
        // 12, the first turns the steering and stores 12; the second finds 12 and only plays its
        // effect and updates the archived state.
        if (ball.mRevserBallNumber != Ball.RowNum)
        {
            GameInput.m_IsReverse = !GameInput.m_IsReverse;
            ball.ShowXunYunEffects(GameInput.m_IsReverse);
        }
        ball.mRevserBallNumber = Ball.RowNum;
        const string effect = "state01/tx_chenkpoint_after/lizi";
        // Moves the effect to where the ball crossed the row, as an offset from the middle of the
        // path.
        if (Below(tile, effect) is { } node) node.LocalPosition = new Vector3(Ball.Position.X - TileBoard.PathCentre, 0, 0);
        PlayEffect(tile, effect);
        if (tile.TypeVal == V.BeanLv32StartReverse) ArchivingInSituData.AddState(EBallState.reverse);
        else ArchivingInSituData.RemoveState(EBallState.reverse);
        return true;
    }

    static bool OpenBarrier(Tile tile, Ball ball)
    {
        var (barrier, clip) = LevelDesigner.CurrentRules.Barrier;
        tile.QueryBackTile(barrier, clip);
        return true;
    }

    /// <summary>Kills a ball that jumps past the ring beside this tile instead of through it.</summary>
    static bool GuardRing(Tile tile, Ball ball)
    {
        if (!ball.IsJumping) return true;
        // Without a ring on the left, or without a neighbour there, the ring is taken to be on the
        // right. The half next to the ring kills, centre included: with a ring in column 2, a jump
        // over tile 3 dies at X 3.2 or 3.5 and passes at 3.8.
        bool ringIsLeft = tile.NeighbourAt(tile.RowIndex, tile.TileIndex - 1)?.TypeVal is V.EnemyLv42Circle or V.EnemyLv44Scoreboard;
        if (ringIsLeft ? Ball.Position.X <= CentreOf(tile) : Ball.Position.X >= CentreOf(tile))
            GameManager.KillBall(TileAdditionType.EnemyLv42Door, false);
        return true;
    }

    static bool GuardGoal(Tile tile, Ball ball)
    {
        // 10 * Y % 10 is ten times the part of the row already covered, so the check waits out the
        // first 7 percent: at Y 12.05 it gives 0.5 and waits, at 12.1 it gives 1 and kills. A ball
        // on a basketball shot is never killed here.
        if (10 * Ball.Position.Y % 10 < 0.7f || ball.mJumpState == JumpState.ShootBasketball) return false;
        GameManager.KillBall(TileAdditionType.EnemyLv42Door, false);
        return true;
    }

    static bool GiveForce(Tile tile, Ball ball)
    {
        Ball.breakEnable = true;
        ball.ShowCollapsingForce();
        ParticleManager.Detonate(GeoType.Particles_PickupBig);
        tile.SwitchAddition(false);
        if (tile.AudioPlayer != null) tile.PlaySound();
        return true;
    }

    static bool DressAsSnowman(Tile tile, Ball ball)
    {
        if (ball.state == BallState.Jumping) return false;
        ball.m_SnowMode.EnterSnowManMode();
        tile.newAnimTrasFromAnimation.OrNull()?.Object.SetActive(false);
        Play(tile.AudioPlayer);
        return true;
    }

    static bool StartHiddenMode(Tile tile, Ball ball)
    {
        PlayEffect(tile, "state01/tx_button");
        PlayClip(tile, "state01/level40_anniu", "anim1");
        Ball.IsLv4OHiddenMode = true;
        return true;
    }

    /// <summary>
    /// The clone ball and the camera state change together here and are taken back together in
    /// Merge.
    /// </summary>
    static bool Split(Tile tile, Ball ball)
    {
        ball.ShowCloneBall();
        CameraControl.SwitchCameraState(CameraState.OpenDoubleBall);
        return true;
    }

    static bool Merge(Tile tile, Ball ball)
    {
        ball.DestroyCloneBall();
        CameraControl.SwitchCameraState(CameraState.CloseDoubleBall);
        return true;
    }

    /// <summary>
    /// Lets a call without a result serve as an effect that is finished at once.
    /// </summary>
    static bool Done(Action act)
    {
        act();
        return true;
    }

    /// <summary>The middle of the tile's lane.</summary>
    static float CentreOf(Tile tile) => tile.TileIndex + 0.5f;

    static void Play(AudioSource? sound)
    {
        if (GameSounds.AreOn) sound.OrNull()?.Play();
    }

    static Transform? Below(Tile tile, string path) => tile.AdditionTransform.OrNull()?.Find(path);

    /// <summary>
    /// Returns true even when nothing was found to play, so that a row of the table can end in it.
    /// </summary>
    static bool PlayEffect(Tile tile, string path)
    {
        Below(tile, path)?.GetComponent<ParticleSystem>()?.Play();
        return true;
    }

    static void PlayClip(Tile tile, string path, string clip) => Below(tile, path)?.GetComponent<ClipPlayer>()?.Play(clip);
}
