namespace Fivelane.Game;

/// <summary>A block of a mark: it flies off the finish line, and flips where it stands on a record's.</summary>
sealed class GoalShard
{
    const float FlySpeed = 5, DropSpeed = -0.1f, DropEase = 0.5f, DelayScale = 1.5f, EvenHeadStart = 0.1f;
    const float FlipShare = 0.5f, HopShare = 0.25f, HopHeight = 0.125f;

    readonly Transform shard;
    readonly FrameAnim.Sequence stateFrames;
    readonly Vector3 restPosition, restAngles;

    /// <summary>Pictures come in pairs, whole and broken.</summary>
    readonly int frameBase;
    readonly bool flies, isEvenSlot;
    readonly float slot;

    Vector3 velocity;
    float spinDirection, spinStart, fallDelay;

    public GoalShard(Transform block, int index, bool isHighscore)
    {
        shard = block;
        (restPosition, restAngles) = (block.LocalPosition, block.LocalAngles);
        frameBase = isHighscore ? 2 : 0;
        flies = !isHighscore;
        isEvenSlot = index % 2 == 0;
        slot = (restPosition.X + 0.5f) / -TileBoard.ColumnCount;
        stateFrames = new([.. block.Find("state")?.Children ?? []]);
    }

    /// <summary>The ball breaks through, so far beside the middle of the mark.</summary>
    public void Shatter(float ballOffset, bool jumping)
    {
        float offset = slot + (ballOffset + 2.5f) / -TileBoard.ColumnCount;
        spinDirection = jumping ? -1 : 1;
        spinStart = MathF.Abs(offset);
        velocity = new Vector3(offset * 0.1f, 1, 0);
        fallDelay = (Easing.Sine(spinStart, true, false) - (isEvenSlot ? EvenHeadStart : 0)) * DelayScale;
        stateFrames.Show(frameBase);
    }

    public void Move(float step, float time, float share)
    {
        if (flies) Fly(step, time);
        else Flip(share);
    }

    /// <summary>Whole, and back in its place.</summary>
    public void Restore()
    {
        (shard.LocalPosition, shard.LocalAngles) = (restPosition, restAngles);
        stateFrames.Show(frameBase + 1);
    }

    void Fly(float step, float time)
    {
        var at = shard.Position + velocity * (FlySpeed * step);
        if (time > fallDelay) at.Z += Easing.Sine(MathF.Min(1, (time - fallDelay) / DropEase), true, false) * DropSpeed;
        shard.Position = at;
    }

    void Flip(float share)
    {
        float turn = Math.Clamp((share - spinStart) / FlipShare, 0, 1), hop = Math.Clamp((share - spinStart) / HopShare, 0, 1);
        shard.LocalAngles = new Vector3(turn * 360 * spinDirection, 0, 0);
        shard.LocalPosition = restPosition + new Vector3(0, HopHeight * (1 - MathF.Cos(MathF.Tau * hop)) / 2, 0);
    }
}
