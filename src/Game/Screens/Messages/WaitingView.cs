namespace Fivelane.Game;

public sealed record ProcessingUI(RotationTween rotate, SceneObject way_out) : Widgets;

/// <summary>
/// Covers everything while an answer from outside is awaited. Whoever opened it closes it; the player may go back soon, and after a while it
/// gives up by itself.
/// </summary>
public sealed class WaitingView() : View<ProcessingUI>(ViewNames.ProcessingViewModule, isKept: true), IWaitingScreen, IBackKeyScreen
{
    /// <summary>Seconds until the player may go back, and until nobody waits any more. Whatever else lets him wait goes by the same.</summary>
    public const float SecondsToWayOut = 2.5f, Patience = 20;

    const CoroutineManagerType TimeOut = CoroutineManagerType.WAIT_FOR_PROCESS_LOADING;

    Action? left;

    public override void OnShow()
    {
        left = null;
        ui.way_out.SetActive(false);
        ui.rotate.ResetToStart();
        ui.rotate.PlayForward();
        CoroutineManager.DestroyCoroutine(TimeOut);
        CoroutineManager.CreateCoroutine(TimeOut, GiveUp());
    }

    public override void OnHide()
    {
        ui.rotate.Enabled = false;
        CoroutineManager.DestroyCoroutine(TimeOut);
    }

    public void Await(Action left) => this.left = left;

    public void OnBackKey()
    {
        if (ui.way_out.ActiveSelf) Leave();
    }

    [Click("btn_leave")]
    void Leave()
    {
        Close();
        left?.Invoke();
    }

    /// <summary>By the real clock: a run that is paused below it stands still.</summary>
    IEnumerator<Wait> GiveUp()
    {
        yield return Wait.RealSeconds(SecondsToWayOut);
        ui.way_out.SetActive(true);
        yield return Wait.RealSeconds(Patience - SecondsToWayOut);
        Leave();
    }
}
