/*
 * Sends the ball on a new way by setting its state, its jump state or its target fields. Apply
 * calls these handlers through the effects table, and a false result keeps the tile due while the
 * ball is not yet in a fitting state or at a fitting height. The jump state links tiles:
 * PrepareShot sets ShootBasketball, which HitNet then lets through. EnterPipe and LeavePipe belong
 * together, because the second takes back the death lock and the mouse mode that the first turned
 * on.
 */
using V = Fivelane.Game.TileVal;

namespace Fivelane.Game;

// Tiles that take the ball off its way along the path: up, ahead, back, or through a pipe.
static partial class BeanEffects
{
    static bool Enter(Ball ball, BallState state)
    {
        ball.state = state;
        return true;
    }

    static bool ClimbRamp(Ball ball, bool left)
    {
        if (ball.Transform.LocalPosition.Z >= BallRules.GroundHeight) // came here without the ramp before it
        {
            GameManager.KillBall(left ? TileAdditionType.BackwardQueryLv26shangpoLeft : TileAdditionType.BackwardQueryLv26shangpoRight, false);
            return true;
        }
        ball.mTempTime = 0.05f;
        ball.mPauseBall = false;
        // Reads the old state, so it has to stand before state is assigned below: the flag is true
        // only if the ball comes straight from the opposite ramp, in ShangPoRighting for a left
        // one.
        if (left) ball.mShangPoRightScaleBall = ball.state == BallState.ShangPoRighting;
        else ball.mShangPoLeftScaleBall = ball.state == BallState.ShangPoLefting;
        ball.state = left ? BallState.ShangPoLeft : BallState.ShangPoRight;
        Play(ball.SuccessiveJumperSound);
        return true;
    }

    static bool TakeOff(Tile tile, Ball ball)
    {
        ball.state = BallState.StartFlyBall;
        ball.mBackTileRow = Ball.RowNum;
        tile.newAnimTrasFromAnimation.OrNull()?.Object.SetActive(false);
        return true;
    }

    static bool RiseToSecondFloor(Tile tile, Ball ball)
    {
        // A ball that rolls here leaves the tile due, so a jump begun a little later still counts.
        if (!ball.IsJumping) return false;
        ball.state = BallState.SecondFloorJumping;
        ball.mBackTileRow = Ball.RowNum;
        ParticleManager.Detonate(GeoType.Particles_PickupBig);
        tile.SwitchAddition(false);
        return true;
    }

    static bool PrepareShot(Tile tile, Ball ball)
    {
        if (ball.state == BallState.Jumping) return false;
        CameraControl.ShakeCamera(false, 0.25f);
        ball.mJumpState = JumpState.ShootBasketball;
        return true;
    }

    static bool ShootAtHoop(Tile tile, Ball ball)
    {
        // X counts in columns, so a stand in column 2 has its centre at 2.5; with a reach of 0.3
        // the shot would count from 2.2 to 2.8.
        if (MathF.Abs(Ball.Position.X - CentreOf(tile)) <= BallRules.HoopReach)
        {
            ball.m_tempBallPos = Vector3.Zero;
            CameraControl.ShakeCamera(false, 0.3f);
            ball.mChangeBallXPostion = CentreOf(tile);
            return Enter(ball, BallState.ShootBall);
        }
        const string miss = "nani/part1/tx_Miss";
        Below(tile, miss)?.Object.SetActive(true);
        PlayEffect(tile, miss);
        GameManager.FallToDeath(false);
        return true;
    }

    static bool HitNet(Tile tile, Ball ball)
    {
        if (ball.mJumpState is JumpState.BackJump or JumpState.ShootBasketball) return true;
        // A super jump is turned into a back jump, so a further net tile met on the way lets the
        // ball pass by the test above instead of killing it.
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

    static bool LeapAhead(Tile tile, Ball ball)
    {
        if (ball.state == BallState.Jumping || ball.mJumpState == JumpState.SuperJump) return false;
        ball.mIsBackJumping = false;
        tile.Gain(TileTraits.SuperJump);
        PlayEffect(tile, "state01/chufa");
        ball.Jump(tile, false);
        return true;
    }

    static bool BounceBack(Tile tile, Ball ball)
    {
        if (Ball.Position.Z < -0.6f) return false;
        ball.inSuperJump = true;
        ball.EndJump();
        RollBack(ball);
        PlayClip(tile, "state01/level_30_fantanban", "anim1");
        Play(ball.DecelerationSound);
        return true;
    }

    static bool EnterPipe(Tile tile, Ball ball, float height)
    {
        if (Ball.Position.Z != height) return false;
        // An exit on the ground is preferred to one on the second floor; with neither, the tile
        // counts as done and the ball stays unchanged.
        if ((tile.QueryBackTile(V.Bean_604_Level50_PipeOut) ?? tile.QueryBackTile(V.Second_Bean_627_Level50_PipeOut)) is not { } exit) return true;
        GameInput.ChangeMouseXPos(true);
        ball.state = exit.IsSecondFloor ? BallState.ChangeSecondXPos : BallState.ChangeXPos;
        ball.mChangeBallYPostion = 0;
        ball.mChangeBallXPostion = tile.TileIndex;
        // Holds the way to go, not a place: from column 1, row 40 to an exit in column 3, row 46
        // it is (2, 6, 0).
        ball.m_tempBallPos = new Vector3(exit.TileIndex - tile.TileIndex, exit.RowIndex - tile.RowIndex, 0);
        GameManager.Game_Not_Death = true; // nothing can reach the ball in there
        return true;
    }

    static bool LeavePipe(Tile tile, Ball ball)
    {
        // A ball that did not come through the pipe only uses the exit up; the death lock and the
        // mouse mode stay as they are.
        if (ball.state is not (BallState.ChangeSecondXPos or BallState.ChangeXPos)) return true;
        ball.state = tile.IsSecondFloor ? BallState.SecondFloorRolling : BallState.Rolling;
        CameraControl.SecondFloorPos.Z = tile.IsSecondFloor ? Tile.secondFloorOffset.Z : 0;
        if (GameManager.thisScript.OrNull()?.m_mainCamera.OrNull() is { } camera) camera.Transform.LocalPosition = CameraControl.SecondFloorPos;
        tile.Gain(TileTraits.Launch);
        GameInput.ChangeMouseXPos(false);
        GameManager.Game_Not_Death = false;
        tile.newAnimTrasFromAnimation.OrNull()?.Play("anim1");
        PlayEffect(tile, "nani/part1/50_yantong1002/glow06");
        return true;
    }
}
