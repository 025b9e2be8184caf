/*
 * Decides what happens to the ball on a trigger tile, by the tile's code. EatBean looks TypeVal up
 * in one static table, runs the effect found there with this tile and the current ball, and keeps
 * the answer in state.isEat. The effects set the ball's state, jump state and speed, and later
 * effects read some of that: PrepareShot marks a shot that HitNet and GuardGoal let through.
 * Hidden mode and the pipe flags stay on until the tile at the other end clears them, so such
 * pairs must be changed together.
 */
using V = Fivelane.Game.TileVal;

namespace Fivelane.Game;

// What trigger tiles do to the ball. An effect that answers false was not due yet; it is tried again in the next frame.
public sealed partial class Tile
{
    /// <summary>
    /// Column 2 has its centre at 2.5, so a ball at x 2.8 scores and one at 2.95 misses.
    /// </summary>
    const float HoopReach = 0.4f;

    /// <summary>
    /// The table is shared by all tiles, so an entry gets its tile as an argument. A code listed
    /// twice would not fail: the later entry would replace the earlier one. BeanLv34Jump1Tile does
    /// nothing to the ball and merely counts as used once the ball is not in the Jumping state.
    /// </summary>
    static readonly Dictionary<V, Func<Tile, Ball, bool>> beanEffects = new()
    {
        // speed and steering
        [V.BeanLv25Accelerate] = (_, ball) => SpeedUp(ball, LevelDesigner.CurrentWorldThemeNumber is 72 or 73 ? 1.6f : 2),
        [V.BeanLv44ShootBall] = (_, ball) => SpeedUp(ball, 2),
        [V.BeanLv25Deceleration] = (_, ball) => SlowDown(ball),
        [V.BeanLv30Cobweb] = (_, ball) => SlowDown(ball),
        [V.BeanSimulationDeceleration] = (_, ball) => SlowDown(ball),
        [V.BeanLv32StartReverse] = (tile, ball) => tile.Reverse(ball),
        [V.BeanLv32EndReverse] = (tile, ball) => tile.Reverse(ball),

        // bridges, ramps and flight
        [V.BeanLv25BrigdeUp] = (_, ball) => Enter(ball, BallState.BrideUp),
        [V.BeanLv25BrigdeDown] = (_, ball) => Enter(ball, BallState.BrideDown),
        [V.BackwardQueryLv26shangpoLeft] = (tile, ball) => tile.ClimbRamp(ball, left: true),
        [V.BackwardQueryLv26shangpoRight] = (tile, ball) => tile.ClimbRamp(ball, left: false),
        [V.BeanLv48Fly] = (tile, ball) => tile.TakeOff(ball),
        [V.BeanDouableJumpTile] = (tile, ball) => tile.RiseToSecondFloor(ball),

        // jumps back and ahead
        [V.BeanLv28BouncePlate] = (_, ball) => PrepareShot(ball),
        [V.BeanLv28BasketballStandsLeft] = (tile, ball) => tile.ShootAtHoop(ball),
        [V.BeanLv28BasketballStandsRight] = (tile, ball) => tile.ShootAtHoop(ball),
        [V.BeanLv28BasketballStandsCenter] = (tile, ball) => tile.ShootAtHoop(ball),
        [V.BeanLv28Net] = (_, ball) => HitNet(ball),
        [V.BeanSimulationNet] = (_, ball) => HitNet(ball),
        [V.BeanLv44_Hand] = (_, ball) => HitNet(ball),
        [V.BeanJump10Tile] = (tile, ball) => tile.LeapAhead(ball),
        [V.BeanBack6Tile] = (tile, ball) => tile.BounceBack(ball),
        [V.BeanLv34Jump1Tile] = (_, ball) => ball.state != BallState.Jumping,

        // doors, nets and what kills in passing
        [V.BeanLv28Button] = (tile, _) => tile.OpenBarrier(),
        [V.EnemySimulationDie] = (_, _) => Done(() => GameManager.FallToDeath(false)),
        [V.SimulationAirKillBall] = (tile, ball) => tile.GuardRing(ball),
        [V.SimulationGoal] = (_, ball) => GuardGoal(ball),
        [V.BeanLv44_Net] = (tile, ball) => ball.IsJumping || tile.PlayEffect("nani/lizi"),

        // changes of the ball
        [V.EnemyBigBean] = (tile, ball) => tile.GiveForce(ball),
        [V.BeanLv34GiftBox] = (tile, ball) => tile.DressAsSnowman(ball),
        [V.BeanLv34FatherChristmaShow] = (_, ball) => Done(() => ball.ShowGift(true)),
        [V.BeanLv34FatherChristmaHide] = (_, ball) => Done(() => ball.ShowGift(false)),
        [V.BeanLv40ShowButton] = (tile, _) => tile.StartHiddenMode(),
        [V.BeanLv40HideButton] = (_, _) => Done(() => Ball.IsLv4OHiddenMode = false),
        [V.EnemyLv46door2] = (_, ball) => Split(ball),
        [V.EnemyLv46door2MergeBall] = (_, ball) => Merge(ball),

        // pipes
        [V.Bean_603_Level50_PipeIn] = (tile, ball) => tile.EnterPipe(ball, Ball.GroundHeight),
        [V.Second_Bean_626_Level50_PipeIn] = (tile, ball) => tile.EnterPipe(ball, Ball.SecondHeight),
        [V.Bean_604_Level50_PipeOut] = (tile, ball) => tile.LeavePipe(ball),
        [V.Second_Bean_627_Level50_PipeOut] = (tile, ball) => tile.LeavePipe(ball),
    };

    /// <summary>The ball is on this trigger tile and has not set it off yet.</summary>
    public void EatBean()
    {
        // Without an entry or a living ball, isEat keeps its value. It does so too when the effect
        // throws, since the assignment comes last.
        if (beanEffects.TryGetValue(TypeVal, out var effect) && GameManager.theBall is { } ball && ball.Exists()) state.isEat = effect(this, ball);
    }

    float ColumnCentre => TileIndex + 0.5f;

    static bool Done(Action act)
    {
        act();
        return true;
    }

    static bool Enter(Ball ball, BallState state)
    {
        ball.state = state;
        return true;
    }

    static bool SpeedUp(Ball ball, float factor)
    {
        // The factor replaces the old one instead of multiplying it: two plates of 2 still give 2,
        // and a slow-down after them gives 0.5, not 1.
        ball.mBallSpeedcoefficient = factor;
        Play(ball.AccelerateSound);
        return true;
    }

    static bool SlowDown(Ball ball)
    {
        ball.mBallSpeedcoefficient = 0.5f;
        Play(ball.DecelerationSound);
        return true;
    }

    /// <summary>Two plates in one row turn the steering once.</summary>
    bool Reverse(Ball ball)
    {
        // Each plate has its own isEat, so the row of the last turn is kept on the ball. In row 40
        // the first plate flips the steering and stores 40; the second finds 40 and goes on to the
        // effect and the saved state.
        if (ball.mRevserBallNumber != GameManager.BallRowNum)
        {
            GameInput.m_IsReverse = !GameInput.m_IsReverse;
            ball.ShowXunYunEffects(GameInput.m_IsReverse);
        }
        ball.mRevserBallNumber = GameManager.BallRowNum;
        const string effect = "state01/tx_chenkpoint_after/lizi";
        // Slides the effect to the ball before it plays, with x 2.5 as the zero point: a ball at 4
        // puts it at 1.5, one at 1 puts it at -1.5.
        if (Below(effect) is { } node) node.LocalPosition = new Vector3(Ball.Position.X - 2.5f, 0, 0);
        PlayEffect(effect);
        if (TypeVal == V.BeanLv32StartReverse) ArchivingInSituData.AddState(EBallState.reverse);
        else ArchivingInSituData.RemoveState(EBallState.reverse);
        return true;
    }

    bool ClimbRamp(Ball ball, bool left)
    {
        // Z falls as the ball rises, so this holds for a ball at ground level or lower.
        if (ball.Transform.LocalPosition.Z >= Ball.GroundHeight) // came here without the ramp before it
        {
            GameManager.KillBall(left ? TileAdditionType.BackwardQueryLv26shangpoLeft : TileAdditionType.BackwardQueryLv26shangpoRight, false);
            return true;
        }
        ball.mTempTime = 0.05f;
        ball.mPauseBall = false;
        // Has to be read before the state is overwritten below, as it records whether the ball was
        // in the opposite ramp's state on arrival.
        if (left) ball.mShangPoRightScaleBall = ball.state == BallState.ShangPoRighting;
        else ball.mShangPoLeftScaleBall = ball.state == BallState.ShangPoLefting;
        ball.state = left ? BallState.ShangPoLeft : BallState.ShangPoRight;
        Play(ball.SuccessiveJumperSound);
        return true;
    }

    bool TakeOff(Ball ball)
    {
        ball.state = BallState.StartFlyBall;
        ball.mBackTileRow = GameManager.BallRowNum;
        newAnimTrasFromAnimation.OrNull()?.Object.SetActive(false);
        return true;
    }

    bool RiseToSecondFloor(Ball ball)
    {
        // A rolling ball leaves the tile due, so a jump that starts while it is still here counts.
        if (!ball.IsJumping) return false;
        ball.state = BallState.SecondFloorJumping;
        ball.mBackTileRow = GameManager.BallRowNum;
        ParticleManager.Detonate(GeoType.Particles_PickupBig);
        SwitchAddition(false);
        return true;
    }

    static bool PrepareShot(Ball ball)
    {
        if (ball.state == BallState.Jumping) return false;
        CameraControl.ShakeCamera(false, 0.25f);
        ball.mJumpState = JumpState.ShootBasketball;
        return true;
    }

    bool ShootAtHoop(Ball ball)
    {
        if (MathF.Abs(Ball.Position.X - ColumnCentre) <= HoopReach)
        {
            ball.m_tempBallPos = Vector3.Zero;
            CameraControl.ShakeCamera(false, 0.3f);
            ball.mChangeBallXPostion = ColumnCentre;
            return Enter(ball, BallState.ShootBall);
        }
        const string miss = "nani/part1/tx_Miss";
        Below(miss)?.Object.SetActive(true);
        PlayEffect(miss);
        // The miss uses the tile up as well, so this death is not asked for again in the next
        // frame.
        GameManager.FallToDeath(false);
        return true;
    }

    static bool HitNet(Ball ball)
    {
        // The order of the cases matters. A shot or a ball already thrown back passes, a super
        // jump is thrown back, and all else dies. RollBack sets BackJump, so a second net met on
        // the way back lets the ball through.
        if (ball.mJumpState is JumpState.BackJump or JumpState.ShootBasketball) return true;
        if (ball.mJumpState == JumpState.SuperJump) RollBack(ball);
        else GameManager.KillBall(TileAdditionType.TallTree, false);
        return true;
    }

    static void RollBack(Ball ball)
    {
        ball.mBackTileNumber = 0;
        ball.state = BallState.BackJump;
        ball.mJumpState = JumpState.BackJump;
    }

    bool LeapAhead(Ball ball)
    {
        if (ball.state == BallState.Jumping || ball.mJumpState == JumpState.SuperJump) return false;
        ball.mIsBackJumping = false;
        // Marked before the jump starts, so that Jump is handed a tile that already has the trait.
        state.Traits |= TileTraits.SuperJump;
        PlayEffect("state01/chufa");
        ball.Jump(this, false);
        return true;
    }

    bool BounceBack(Ball ball)
    {
        // Waits while the ball is more than 0.6 above zero: at Z -1 it is too high, at -0.5 it is
        // thrown back.
        if (Ball.Position.Z < -0.6f) return false;
        ball.inSuperJump = true;
        ball.EndJump();
        // Comes after EndJump so that the state and jump state set here are the ones that stay.
        RollBack(ball);
        PlayClip("state01/level_30_fantanban", "anim1");
        Play(ball.DecelerationSound);
        return true;
    }

    bool OpenBarrier()
    {
        if (LevelDesigner.CurrentWorldThemeNumber is 50 or 51) QueryBackTile(V.EnemyLv32Door, "anim2");
        else QueryBackTile(V.EnemyLv28Wall2, "anim1");
        return true;
    }

    /// <summary>Kills a ball that jumps past the ring beside this tile instead of through it.</summary>
    bool GuardRing(Ball ball)
    {
        if (!ball.IsJumping) return true;
        // A missing neighbour gives null and matches neither code, so the ring then counts as
        // being on the right.
        bool ringIsLeft = NeighbourAt(RowIndex, TileIndex - 1)?.TypeVal is V.EnemyLv42Circle or V.EnemyLv44Scoreboard;
        // The half of the tile next to the ring kills, centre included. With the ring on the left
        // of column 2, a ball at 2.3 dies and one at 2.7 passes.
        if (ringIsLeft ? Ball.Position.X <= ColumnCentre : Ball.Position.X >= ColumnCentre) GameManager.KillBall(TileAdditionType.EnemyLv42Door, false);
        return true;
    }

    static bool GuardGoal(Ball ball)
    {
        // Takes the part of Y behind the point, times ten. Y 12.05 gives 0.5 and waits; Y 12.1
        // gives 1 and kills, so the first 0.07 of a row is free. A shot ball gets false each time
        // and never sets this off.
        if (10 * Ball.Position.Y % 10 < 0.7f || ball.mJumpState == JumpState.ShootBasketball) return false;
        GameManager.KillBall(TileAdditionType.EnemyLv42Door, false);
        return true;
    }

    bool GiveForce(Ball ball)
    {
        // From now on Hits no longer lets hazards with the Breakable rule kill a rolling ball.
        Ball.breakEnable = true;
        ball.ShowCollapsingForce();
        ParticleManager.Detonate(GeoType.Particles_PickupBig);
        SwitchAddition(false);
        if (AudioPlayer != null) PlaySound();
        return true;
    }

    bool DressAsSnowman(Ball ball)
    {
        if (ball.state == BallState.Jumping) return false;
        ball.m_SnowMode.EnterSnowManMode();
        newAnimTrasFromAnimation.OrNull()?.Object.SetActive(false);
        Play(AudioPlayer);
        return true;
    }

    bool StartHiddenMode()
    {
        PlayEffect("state01/tx_button");
        PlayClip("state01/level40_anniu", "anim1");
        Ball.IsLv4OHiddenMode = true;
        return true;
    }

    static bool Split(Ball ball)
    {
        ball.ShowCloneBall();
        CameraControl.SwitchCameraState(CameraState.OpenDoubleBall);
        return true;
    }

    static bool Merge(Ball ball)
    {
        ball.DestroyCloneBall();
        CameraControl.SwitchCameraState(CameraState.CloseDoubleBall);
        return true;
    }

    bool EnterPipe(Ball ball, float height)
    {
        // An exact comparison: the ball must lie at the very height its floor has. One in the air
        // is not taken in, and the pipe stays due.
        if (Ball.Position.Z != height) return false;
        // The exit on the ground is looked for first, then the upper one. With neither, the tile
        // is used up and the ball rolls on unchanged.
        if ((QueryBackTile(V.Bean_604_Level50_PipeOut) ?? QueryBackTile(V.Second_Bean_627_Level50_PipeOut)) is not { } exit) return true;
        GameInput.ChangeMouseXPos(true);
        ball.state = exit.IsSecondFloor ? BallState.ChangeSecondXPos : BallState.ChangeXPos;
        ball.mChangeBallYPostion = 0;
        ball.mChangeBallXPostion = TileIndex;
        // The way to the exit in columns and rows: from column 1, row 4 to column 3, row 9 it is
        // (2, 5, 0).
        ball.m_tempBallPos = new Vector3(exit.TileIndex - TileIndex, exit.RowIndex - RowIndex, 0);
        GameManager.Game_Not_Death = true; // nothing can reach the ball in there
        return true;
    }

    bool LeavePipe(Ball ball)
    {
        // A ball that did not come through the pipe must not have its state, camera or input reset
        // here.
        if (ball.state is not (BallState.ChangeSecondXPos or BallState.ChangeXPos)) return true;
        ball.state = IsSecondFloor ? BallState.SecondFloorRolling : BallState.Rolling;
        CameraControl.SecondFloorPos.Z = IsSecondFloor ? secondFloorOffset.Z : 0;
        if (GameManager.thisScript.OrNull()?.m_mainCamera.OrNull() is { } camera) camera.Transform.LocalPosition = CameraControl.SecondFloorPos;
        state.Traits |= TileTraits.Launch;
        GameInput.ChangeMouseXPos(false);
        GameManager.Game_Not_Death = false;
        newAnimTrasFromAnimation.OrNull()?.Play("anim1");
        PlayEffect("nani/part1/50_yantong1002/glow06");
        return true;
    }

    static void Play(AudioSource? sound)
    {
        if (IsSoundOn) sound.OrNull()?.Play();
    }

    Transform? Below(string path) => AdditionTransform.OrNull()?.Find(path);

    /// <summary>
    /// The answer is true even when the node or its particles are missing, so a table entry can end
    /// with this call and the tile still counts as used.
    /// </summary>
    bool PlayEffect(string path)
    {
        Below(path)?.GetComponent<ParticleSystem>()?.Play();
        return true;
    }

    void PlayClip(string path, string clip) => Below(path)?.GetComponent<ClipPlayer>()?.Play(clip);
}
