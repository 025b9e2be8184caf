namespace Fivelane.Game;

// The frame's step: sideways after the player's pointer, ahead with the world's speed.
public sealed partial class Ball
{
    /// <summary>Part of the way to its target that the ball goes in a second.</summary>
    public const float SideGain = 4;

    /// <summary>
    /// Part of the pointer's own way that the ball goes at once, and the lanes a second up to which it does:
    /// careful steering is answered without delay, a wild swipe is softened.
    /// </summary>
    public const float DragShare = 0.6f, FastestDrag = 6;

    /// <summary>Depth at which a dead ball is out of sight and stops for good.</summary>
    const float LastDepth = 24, Frozen = 30;

    bool isSteered;
    float targetX, lateralGain = SideGain;

    /// <summary>Way of the target since the last step.</summary>
    float drag;
    float lastHeight;

    /// <summary>How eagerly the ball goes to its target, 1 being usual.</summary>
    public void setSlideSpeed(float factor) => lateralGain = SideGain * factor;

    /// <summary>Where the player wants the ball across the lanes; may lie beside the path.</summary>
    public void SetTargetHorizontalWorldXPos(float x)
    {
        if (isSteered) drag += x - targetX;
        targetX = x;
        isSteered = true;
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
        if (isSteered) UpdateHorizontalSpeed();
        if (IsDead) UpdateDeadBall();
        UpdateSquash();
        if (OffsetGroup != null) TransformUtils.SetZ(OffsetGroup, 0, true);

        var old = Position;
        var move = ChangeBallSpeed(MoveVector * SmoothStep);
        gift.Follow(old + move, this);
        if (IsWaiting) Wait(move.X);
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

    /// <summary>The ball eases in and never overshoots.</summary>
    void UpdateHorizontalSpeed()
    {
        float pace = SmoothStep > 0 ? drag / SmoothStep : 0;
        drag = 0;
        MoveVector = MoveVector with { X = SideSpeed(targetX - Position.X, pace, lateralGain) };
    }

    /// <summary>Lanes a second with so much way left to a target that itself moves with such a pace.</summary>
    public static float SideSpeed(float way, float pace, float gain = SideGain) =>
        way * gain + Math.Clamp(pace, -FastestDrag, FastestDrag) * DragShare;

    void StopHorizontal()
    {
        isSteered = false;
        drag = 0;
        MoveVector = MoveVector with { X = 0 };
    }
}
