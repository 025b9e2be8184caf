/*
 * Moves the ball through bridges, teleports, throws back, basket shots, flights, the second floor
 * and pipes. UpdateMotion calls MoveOnSpecialPath for states without a jump arc or final glide;
 * the method for the state returns the new place, which the caller then stores, and may set the
 * next state. Progress between frames lives in a few shared fields whose meaning depends on the
 * state, so a stage has to leave them clean for the next. Up is towards -z throughout, so a
 * smaller z is higher.
 */
namespace Fivelane.Game;

// Pieces of the path that take the ball out of plain rolling. Tiles put it into these states; each ends by itself.
public sealed partial class Ball
{
    const float BridgeHeight = -1.5f, ClimbSpeed = 4, ShrinkSpeed = 16;
    const float FlightHeight = -2, FlightStart = 4, FlightTurn = 8;

    /// <summary>How much higher the camera stands on the second floor.</summary>
    internal const float SecondFloorCamera = -6;

    /// <summary>
    /// flightWay counts the rows covered in the current stage of take-off, landing or rise. These
    /// share it, so each sets it back to 0 when it ends.
    /// </summary>
    float flightWay, riseProgress, riseFrom;
    bool bobsUp;

    public float mTempTime { get; set; }
    /// <summary>
    /// The x of the basket for a shot, where 0 means none is known; the starting column for a pipe.
    /// </summary>
    public float mChangeBallXPostion { get; set; }
    /// <summary>
    /// The last row of a teleport, but the rows already ridden in a pipe.
    /// </summary>
    public float mChangeBallYPostion { get; set; }
    /// <summary>
    /// The landing point of a shot, with zero for not chosen yet; for a pipe, x is the sideways
    /// shift and y the length in rows.
    /// </summary>
    public Vector3 m_tempBallPos { get; set; }
    public float mBackTileNumber { get; set; }
    public int mBackTileRow { get; set; }

    // Kept for the tiles.
    public int mRevserBallNumber { get; set; }
    public bool mIsBackJumping { get; set; }
    public bool mPauseBall { get; set; }
    public bool mShangPoLeftScaleBall { get; set; }
    public bool mShangPoRightScaleBall { get; set; }

    void ResetSpecialPath()
    {
        mTempTime = StageSeconds;
        mBackTileNumber = mChangeBallXPostion = flightWay = riseProgress = 0;
        mBackTileRow = mRevserBallNumber = -1;
        mIsBackJumping = false;
        m_tempBallPos = Vector3.Zero;
    }

    Vector3 MoveOnSpecialPath(Vector3 next, Vector3 move)
    {
        switch (state)
        {
            case BallState.BrideUp:
                next.Z = Motion.MoveTowards(next.Z, BridgeHeight, ClimbSpeed * Time.Delta);
                // The exact comparison relies on MoveTowards ending on its target and not beside
                // it.
                if (next.Z == BridgeHeight) state = BallState.BrideRolling;
                return next;
            case BallState.BrideRolling: return next with { Z = BridgeHeight };
            case BallState.BrideDown: return RollOn(next);

            case BallState.TeleportingStart: return Vanish(next);
            case BallState.Teleportinging: return StayAway(next);
            case BallState.TeleportingEnd: return Appear(next);

            case BallState.BackJump: return RollBack(next, move);
            case BallState.ShootBall: return DropIntoBasket(move);

            case BallState.StartFlyBall: return TakeOff(next, move);
            case BallState.FlyBalling: return Hover(next, move);
            case BallState.EndFlyBall: return TouchDown(next, move);

            case BallState.SecondFloorJumping: return Rise(next, move);
            case BallState.SecondFloorRolling: return next with { Z = SecondHeight };
            case BallState.SecondFloorFallDown: return Descend(next, move);

            case BallState.ChangeXPos or BallState.ChangeSecondXPos: return RidePipe(next, move);
            // Plain rolling and the other states take the move as it is.
            default: return next;
        }
    }

    Vector3 RollOn(Vector3 at)
    {
        state = BallState.Rolling;
        return at with { Z = GroundHeight };
    }

    // Teleports: the ball shrinks away, goes on unseen far above the path, and grows back where the teleport ends.

    Vector3 Vanish(Vector3 next)
    {
        mTempTime -= Time.Delta;
        ResizeBody(new Vector3(0.1f), ShrinkSpeed);
        if (mTempTime > 0) return next;
        // Reloaded for Appear, which counts down the same field. The lift below is applied once
        // and lasts, because every next starts from Position.
        mTempTime = StageSeconds;
        state = BallState.Teleportinging;
        return next with { Z = next.Z - HiddenHeight };
    }

    Vector3 StayAway(Vector3 next)
    {
        ScaleBody(Vector3.One);
        // With the end at row 40, a ball on row 41 has missed it.
        if (mChangeBallYPostion < RowNum) // it missed the end
        {
            // Set before KillBall, so that a state given by the death isn't overwritten.
            state = BallState.Rolling;
            GameManager.KillBall(TileAdditionType.BackwardQueryLv26shunyiStart, false);
            if (!GameManager.GameOver) return RollOn(next); // a shield saved it: it must not go on unseen
        }
        return next;
    }

    Vector3 Appear(Vector3 next)
    {
        mTempTime -= Time.Delta;
        ResizeBody(Vector3.One, ShrinkSpeed);
        if (mTempTime > 0) return next;
        mTempTime = StageSeconds;
        // Otherwise the steering would pull the ball back towards the lane aimed at before the
        // teleport.
        targetX = next.X;
        ScaleBody(Vector3.One);
        return RollOn(next);
    }

    Vector3 RollBack(Vector3 next, Vector3 move)
    {
        // move.Y still points ahead: it is added to the count here and taken off Position below.
        // The step that reaches the limit goes back as well.
        mBackTileNumber += move.Y;
        if (mBackTileNumber >= LevelDesigner.CurrentRules.RowsThrownBack)
        {
            mBackTileNumber = 0;
            m_tempBallPos = Vector3.Zero;
            state = BallState.Rolling;
        }
        return new Vector3(next.X, Position.Y - move.Y, Motion.MoveTowards(Position.Z, GroundHeight, ClimbSpeed * Time.Delta));
    }

    Vector3 DropIntoBasket(Vector3 move)
    {
        if (mChangeBallXPostion == 0) return Position;
        // Chosen once, half a row ahead, and kept; worked out each frame it would move along with
        // the ball.
        if (m_tempBallPos == Vector3.Zero) m_tempBallPos = new Vector3(mChangeBallXPostion, Position.Y + 0.5f, GroundHeight);
        var at = Motion.MoveTowards(new Vector3(mChangeBallXPostion, Position.Y, Position.Z + move.Z), m_tempBallPos, ClimbSpeed * Time.Delta);
        // Still above the ground, since z grows downwards.
        if (at.Z < GroundHeight) return at;
        m_tempBallPos = Vector3.Zero;
        mChangeBallXPostion = 0;
        inSuperJump = true;
        EndJump();
        state = BallState.Rolling;
        return at;
    }

    // Flight: the camera tilts, the ball climbs, hovers over the rows and comes down again.

    Vector3 TakeOff(Vector3 next, Vector3 move)
    {
        // No rows covered yet means the first frame, so the effects and the role's jump start here
        // once the ball moves.
        if (flightWay == 0)
        {
            GameManager.OpenOrCloseBallFlyTx(false);
            SetActive(BallFlyGroup, true);
            ballFly.Show();
            m_ballBase?.OnJump(currentTile, true);
        }
        flightWay += move.Y;
        // One row of the four gives 0.25, which is 0.5 above the ground.
        float share = flightWay / FlightStart;
        ShowFlight(share, share);
        if (share < 1) return next with { Z = share * FlightHeight + GroundHeight };
        flightWay = 0;
        state = BallState.FlyBalling;
        return next with { Z = FlightHeight + GroundHeight };
    }

    Vector3 Hover(Vector3 next, Vector3 move)
    {
        const float Low = -2.4f, High = -2.5f;
        BallFlyGroup.OrNull()?.Rotate(new Vector3(0, FlightTurn, 0));
        // A move of 0.1 rows bobs by 0.005, so the 0.1 between Low and High takes about twenty
        // frames. Beyond Low the ball turns upwards, at High down again.
        float bob = MathF.Abs(move.Y / 20), z = next.Z + (bobsUp ? -bob : bob);
        if (z > Low) bobsUp = true;
        else if (z <= High) bobsUp = false;
        if (RowNum >= mBackTileRow + BallRules.FlightRows)
        {
            mBackTileRow = 0;
            state = BallState.EndFlyBall;
        }
        return next with { Z = z };
    }

    Vector3 TouchDown(Vector3 next, Vector3 move)
    {
        flightWay += move.Y;
        float share = flightWay / BallRules.FlightEndRows;
        // The take-off backwards: tilt, veil and height all shrink from full to nothing.
        ShowFlight(1 - share, 1 - share);
        if (share < 1) return next with { Z = (1 - share) * FlightHeight + GroundHeight };
        flightWay = 0;
        GameManager.OpenOrCloseBallFlyTx(true);
        SetActive(BallFlyGroup, false);
        ballFly.Hide();
        return RollOn(next);
    }

    void ShowFlight(float tilt, float veil)
    {
        BallFlyGroup.OrNull()?.Rotate(new Vector3(0, FlightTurn, 0));
        GameManager.BallFlyTxAlpha(veil);
        CameraControl.TiltForFlight(tilt);
    }

    // The second floor lies six rows' height above the path; the camera goes along.

    Vector3 Rise(Vector3 next, Vector3 move)
    {
        if (riseProgress == 0)
        {
            inSuperJump = false;
            m_ballBase?.OnJump(currentTile, true);
            riseFrom = next.Z;
        }
        flightWay += move.Y;
        riseProgress = flightWay / BallRules.RiseRows;
        SuperJumpPowerupGroup.OrNull()?.Rotate(new Vector3(0, PowerTurn, 0));
        if (riseProgress < 1)
        {
            CameraControl.SetFloorHeight(riseProgress * SecondFloorCamera);
            float missing = 1 - riseProgress;
            // Fast at first, then slowing: half the rows bring 1 - 0.25 = 0.75 of the climb, while
            // the camera, going evenly, is at -3.
            return next with { Z = riseFrom + (SecondHeight - riseFrom) * (1 - missing * missing) };
        }
        state = BallState.SecondFloorRolling;
        flightWay = riseProgress = 0;
        CameraControl.SetFloorHeight(SecondFloorCamera);
        ShowWings(false);
        shootBall.Hide();
        return next with { Z = SecondHeight };
    }

    Vector3 Descend(Vector3 next, Vector3 move)
    {
        float z = next.Z + BallRules.DescentPerRow * move.Y;
        // The camera comes down in proportion to the ball: at half of SecondHeight it stands at
        // -3. Reaching the ground sets it to exactly 0.
        CameraControl.SetFloorHeight(z < GroundHeight ? z * SecondFloorCamera / SecondHeight : 0);
        return z < GroundHeight ? next with { Z = z } : RollOn(next);
    }

    /// <summary>Carries the ball unseen from the pipe's mouth to its exit, which may lie on the other floor.</summary>
    Vector3 RidePipe(Vector3 next, Vector3 move)
    {
        bool toSecondFloor = state == BallState.ChangeSecondXPos;
        float floor = toSecondFloor ? SecondFloorCamera : 0;
        mChangeBallYPostion += move.Y;
        float share = mChangeBallYPostion / m_tempBallPos.Y;
        if (mChangeBallYPostion <= m_tempBallPos.Y)
        {
            // A camera already at the exit's floor stays put; otherwise it goes evenly from one
            // floor to the other.
            if (CameraControl.FloorHeight != floor) CameraControl.SetFloorHeight((toSecondFloor ? share : 1 - share) * SecondFloorCamera);
            // From column 1 with a shift of 2 over 8 rows, row 4 gives 0.5 * 2 + 1 + 0.5 = 2.5,
            // the middle of column 2.
            return new Vector3(share * m_tempBallPos.X + mChangeBallXPostion + 0.5f, next.Y, -HiddenHeight);
        }
        CameraControl.SetFloorHeight(floor);
        GameManager.Game_Not_Death = false;
        return toSecondFloor ? next : next with { Z = GroundHeight };
    }

    void ResizeBody(Vector3 to, float speed)
    {
        if (GeoGroup != null) GeoGroup.LocalScale = Motion.MoveTowards(GeoGroup.LocalScale, to, speed * Time.Delta);
    }
}
