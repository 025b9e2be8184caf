namespace Fivelane.Game;

/// <summary>
/// A rack of spare balls around turning holders, from which a run could take its ball. Its nodes named "part" come in groups: a holder,
/// then its six balls. No scene has one at present.
/// </summary>
public sealed class BallHolder : Component
{
    const int GroupSize = 7, BallsInReach = 6;
    const float TurnSpeed = 30;

    Transform[] spinners = [], ballSlots = [];
    int ballCount;
    bool isSetUp;

    /// <summary>Shows so many balls.</summary>
    public void Initialize(int count)
    {
        if (!isSetUp)
        {
            var parts = TransformUtils.FindAll("part", Transform, false) ?? [];
            spinners = [.. parts.Where((_, i) => i % GroupSize == 0)];
            ballSlots = [.. parts.Where((_, i) => i % GroupSize != 0)];
            isSetUp = true;
        }
        ballCount = count;
        for (int i = 0; i < ballSlots.Length; i++) TransformUtils.SetVisibility(ballSlots[i], i < count);
        foreach (var spinner in spinners) spinner.LocalAngles = Vector3.Zero;
    }

    public void UpdateHolder()
    {
        for (int i = 0; i < spinners.Length; i++) spinners[i].Rotate(new Vector3(0, (i + 1) * TurnSpeed * Time.Smooth, 0));
    }

    /// <summary>Takes the nearest ball of the first holder away.</summary>
    public void TakeBall()
    {
        if (!isSetUp)
        {
            EngineLog.Error("BLHD: ERROR: Attempt to TakeBall() from BallHolder BEFORE Initialize() was called");
            return;
        }
        Transform? nearest = null;
        foreach (var ball in ballSlots.AsSpan(0, Math.Min(Math.Min(BallsInReach, ballCount), ballSlots.Length)))
            if (nearest is null || ball.Position.Y < nearest.Position.Y) nearest = ball;
        TransformUtils.Hide(nearest);
    }
}
