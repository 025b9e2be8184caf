/*
 * Turns one frame's move into the ball's new place. UpdateMotion picks the rule by state,
 * SetPosition writes the place and the tile, distance and row share that follow from it into
 * static values, and then the worn role, the snowman and the tiles are told. A faked world changes
 * only what the tiles hear, not Position.
 */
namespace Fivelane.Game;

// Where a step takes the ball, by its state.
public sealed partial class Ball
{
    bool isFakingWorld;
    Vector3 fakeWorldPosition;
    float fakeWorldSpeed;

    /// <summary>Places the ball and works out where on the path that is.</summary>
    public void SetPosition(Vector3 at)
    {
        AudioStageLoader.RecordBeat(currentTile);
        Position = at;
        Transform.Position = at;

        int row = MathUtils.FloorToInt(at.Y), column = MathUtils.FloorToInt(at.X), end = TileBoard.Present.EndRow;
        // An EndRow above 0 caps the row, otherwise it is open. With EndRow 100, y 102.3 gives row
        // 100 and Distance 100, while the double's row stays 102.
        TilePosition = new TileCoord(column, end > 0 ? Math.Min(row, end) : row);
        Distance = end > 0 && row > end ? end : at.Y;
        CloneTilePosition = new TileCoord(m_IsCloneMode ? MathUtils.FloorToInt(TileBoard.ColumnCount - at.X) : column, row);
        RowPercent = at.Y % 1;
    }

    /// <summary>After a death the tiles go on as if the ball rolled on.</summary>
    public void StartFakingWorldAnimations()
    {
        isFakingWorld = true;
        fakeWorldPosition = Position;
        fakeWorldSpeed = MoveVector.Y;
    }

    void UpdateMotion(Vector3 old, Vector3 move)
    {
        var next = Position + move;
        // The && binds first: next falls back for a shot ball, and for an exploding one unless its
        // role has KeepsBodyOnDeath false. With no role it falls back too.
        if (state == BallState.ShootBall || state == BallState.Exploding && m_ballBase is not { KeepsBodyOnDeath: false }) next = old;
        else lastHeight = next.Z;

        if (state == BallState.Stopped)
        {
            AnimateWorldMethon(next);
            return;
        }
        if (state == BallState.EndingJumping) endRemaining -= move.Y;
        var at = state switch
        {
            BallState.Jumping or BallState.EndingJumping => next with { Z = JumpArc(next.Y) + GroundHeight },
            BallState.SecondJumping => next with { Z = JumpArc(next.Y) + SecondHeight },
            BallState.Ending => next with { X = GlideToCentre(move.Y) },
            _ => MoveOnSpecialPath(next, move),
        };
        // MoveOnSpecialPath may have changed state by now, so the role hears the new one; Position
        // must be set before it is passed on.
        SetPosition(at);
        if (m_ballBase is { } role)
        {
            role.OnUpdate(Position, state, currentTile);
            role.UpdateDisplay(Position, move);
            role.UpdateClone(Position, mJumpState, state);
        }
        m_SnowMode.OnBallState(state);
        AnimateWorldMethon(at);
    }

    /// <summary>Tells the tiles which place they react to.</summary>
    void AnimateWorldMethon(Vector3 at)
    {
        if (isFakingWorld) fakeWorldPosition.Y += fakeWorldSpeed * SmoothStep;
        TileAnimator.BallPos = isFakingWorld ? fakeWorldPosition : at;
    }
}
