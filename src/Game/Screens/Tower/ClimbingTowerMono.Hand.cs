namespace Fivelane.Game;

// The hand taps, a ring spreads where it did, and it taps again. It shows only where a press would start a run.
public sealed partial class ClimbingTowerMono
{
    /// <summary>Of the whole hand from floor to floor, and of its finger.</summary>
    PositionTween parentTP = null!, handTP = null!;

    /// <summary>Of the ring.</summary>
    ScaleTween pointVirtualTS = null!;

    static bool CanPlay => !ClimbingTowerDataModule.IsTowerComplete && !ClimbingTowerDataModule.HasPendingReward && PropUtil.health > 0;

    /// <param name="fromBelow">It comes from the floor that was climbed last.</param>
    public void PlayHandAni(bool fromBelow)
    {
        parentTP.Object.SetActive(CanPlay);
        if (!CanPlay) return;
        int floor = ClimbingTowerDataModule.CurrentFloor;
        var places = ClimbingTowerDataModule.HandPositions;
        parentTP.Enabled = handTP.Enabled = false;
        handTP.ResetToStart();
        ShowRing(false);
        if (fromBelow && floor > 1)
        {
            (parentTP.From, parentTP.To) = (places[floor - 2], places[floor - 1]);
            Replay(parentTP);
        }
        else
        {
            parentTP.Transform.LocalPosition = places[floor - 1];
            Tap();
        }
    }

    public void StopHandAni() => parentTP.Object.SetActive(false);

    protected override void OnCreate()
    {
        var parts = UITools.BuildChildMap(Object);
        parentTP = parts["hand"].GetComponent<PositionTween>()!;
        handTP = parts["finger"].GetComponent<PositionTween>()!;
        pointVirtualTS = parts["ring"].GetComponent<ScaleTween>()!;
        parentTP.SetFinished(Tap);
        handTP.SetFinished(() => ShowRing(true));
        pointVirtualTS.SetFinished(Tap);
    }

    void Tap()
    {
        ShowRing(false);
        Replay(handTP);
    }

    void ShowRing(bool isShown)
    {
        pointVirtualTS.Object.SetActive(isShown);
        if (isShown) Replay(pointVirtualTS);
    }

    static void Replay(Tween tween)
    {
        tween.ResetToStart();
        tween.PlayForward();
    }
}
