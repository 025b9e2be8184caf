namespace Fivelane.Game;

// The frame's step: sideways after the player's pointer, ahead with the world's speed.
public sealed partial class Ball
{
    enum HorizMove { MoveLeft, MoveRight, Straight }

    const float SideGain = 4, SideMargin = 0.2f;

    /// <summary>Depth at which a dead ball is out of sight and stops for good.</summary>
    const float LastDepth = 24, Frozen = 30;

    HorizMove currentHorizMove = HorizMove.Straight;
    float targetX, lateralGain = SideGain;
    float lastHeight;

    /// <summary>How eagerly the ball goes to its target, 1 being usual.</summary>
    public void setSlideSpeed(float factor) => lateralGain = SideGain * factor;

    /// <summary>Where the player wants the ball across the lanes; may lie beside the path.</summary>
    public void SetTargetHorizontalWorldXPos(float x)
    {
        targetX = x;
        currentHorizMove = x > Position.X ? HorizMove.MoveRight : x < Position.X ? HorizMove.MoveLeft : HorizMove.Straight;
        UpdateHorizontalSpeed();
    }

    /// <summary>Once a frame while the run isn't paused.</summary>
    public void UpdateBall()
    {
        if (!GameManager.GameOver) lastHeight = 0;
        else if (lastHeight > LastDepth)
        {
            lastHeight = Frozen;
            return;
        }

        MoveVector = MoveVector with { Y = Velocity };
        if (currentHorizMove != HorizMove.Straight)
        {
            bool arrived = currentHorizMove == HorizMove.MoveRight ? Position.X > targetX - SideMargin : Position.X < targetX + SideMargin;
            if (arrived) StopHorizontal();
            else UpdateHorizontalSpeed();
        }
        if (IsDead) UpdateDeadBall();
        UpdateSquash();
        if (OffsetGroup != null) TransformUtils.SetZ(OffsetGroup, 0, true);

        var old = Position;
        var move = ChangeBallSpeed(MoveVector * SmoothStep);
        gift.Follow(old + move, this);
        if (state is BallState.Waiting or BallState.SecondFloorWaiting) Wait(move.X);
        else UpdateMotion(old, move);
        UpdateCollapsingForce();
    }

    /// <summary>Before the first press the ball only goes sideways.</summary>
    void Wait(float sideways)
    {
        var at = Position + new Vector3(sideways, 0, 0);
        m_ballBase?.OnWaitingUpdate();
        SetPosition(at);
        m_ballBase?.OnUpdate(Position, state, currentTile);
        m_ballBase?.UpdateDisplay(Position, new Vector3(sideways, 0, 0));
        m_SnowMode.OnBallState(state);
        AnimateWorldMethon(at);
    }

    /// <summary>The speed shrinks with the way that is left: the ball eases in and never overshoots.</summary>
    void UpdateHorizontalSpeed()
    {
        float speed = MathF.Abs(targetX - Position.X) * lateralGain;
        MoveVector = MoveVector with { X = currentHorizMove switch { HorizMove.MoveLeft => -speed, HorizMove.MoveRight => speed, _ => 0 } };
    }

    void StopHorizontal()
    {
        currentHorizMove = HorizMove.Straight;
        MoveVector = MoveVector with { X = 0 };
    }
}
