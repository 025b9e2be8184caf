namespace Fivelane.Game;

// What tiles switch on for a stretch of the path: another speed, a mirrored double, force that breaks things, and the squeeze of leaps.
public sealed partial class Ball
{
    static readonly Vector3 squashed = new(1.2f, 1, 0.5f), stretched = new(0.8f, 1, 1.2f);

    /// <summary>The steps of a squeeze: the size to reach and how fast.</summary>
    static readonly (Vector3 Size, float Speed)[] squashStages = [(squashed, 16), (stretched, 4), (Vector3.One, 4)];

    /// <summary>The row at which the other speed ends; -1 while none is fixed.</summary>
    public static int coefficientNum = -1;

    /// <summary>While set, the ball breaks what can be broken, up to the row <see cref="breakNum"/>.</summary>
    public static bool breakEnable;
    public static int breakNum = -1;

    /// <summary>Hidden tiles appear as the ball comes near.</summary>
    public static bool IsLv4OHiddenMode;

    int squashStage = -1;

    /// <summary>Factor on every movement; 1 is usual.</summary>
    public float mBallSpeedcoefficient { get; set; } = 1;

    /// <summary>A tile keeps the ball from rolling at the speed of its row.</summary>
    public bool IsHeld => state == BallState.BackJump || mBallSpeedcoefficient != 1;

    /// <summary>A double runs mirrored about the middle of the path and can die for the ball.</summary>
    public bool m_IsCloneMode { get; private set; }

    public void ShowCloneBall()
    {
        m_IsCloneMode = true;
        GameManager.FindCloneTile();
        m_ballBase?.ShowClone(SuperJumpPowerupGroup.OrNull()?.Object, BallFlyGroup.OrNull()?.Object);
    }

    public void DestroyCloneBall()
    {
        m_IsCloneMode = false;
        m_ballBase?.DestroyClone();
    }

    /// <summary>Stretches or shortens a frame's movement and ends the other speed at its row.</summary>
    Vector3 ChangeBallSpeed(Vector3 move)
    {
        float factor = mBallSpeedcoefficient;
        if (Motion.Approximately(factor, 1)) return move;
        if (coefficientNum == -1) coefficientNum = RowNum + LevelDesigner.CurrentRules.RowsAtOtherSpeed(factor > 1);
        if (RowNum >= coefficientNum && !GameManager.GameOver)
        {
            coefficientNum = -1;
            mBallSpeedcoefficient = 1;
        }
        return move * factor;
    }

    void UpdateCollapsingForce()
    {
        if (!breakEnable) return;
        if (breakNum == -1) breakNum = RowNum + BallRules.ForceRows;
        if (RowNum != breakNum) return;
        breakNum = -1;
        breakEnable = false;
        HideCollapsingForce();
    }

    void StartSquash()
    {
        squashStage = 0;
        ScaleBody(Vector3.One);
    }

    void StopSquash() => squashStage = -1;

    void UpdateSquash()
    {
        if (squashStage < 0 || GeoGroup == null) return;
        var (size, speed) = squashStages[squashStage];
        ResizeBody(size, speed);
        if (GeoGroup.LocalScale == size && ++squashStage == squashStages.Length) StopSquash();
    }
}
