namespace Fivelane.Game;

public sealed record ProcessingUI(RotationTween rotate) : Widgets;

/// <summary>Covers everything while an answer from outside is awaited. Whoever opened it closes it; after a while it gives up by itself.</summary>
public sealed class WaitingView() : View<ProcessingUI>(ViewNames.ProcessingViewModule, isKept: true)
{
    const float Patience = 20;
    const CoroutineManagerType TimeOut = CoroutineManagerType.WAIT_FOR_PROCESS_LOADING;

    public override void OnShow()
    {
        ui.rotate.ResetToStart();
        ui.rotate.PlayForward();
        CoroutineManager.CreateCoroutine(TimeOut, GiveUp());
    }

    public override void OnHide()
    {
        ui.rotate.Enabled = false;
        CoroutineManager.DestroyCoroutine(TimeOut);
    }

    IEnumerator<Wait> GiveUp()
    {
        yield return Wait.Seconds(Patience);
        Close();
    }
}
