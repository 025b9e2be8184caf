namespace Fivelane.Game;

public sealed record ToastUI(Label label_content, AlphaTween sprite_label_bg) : Widgets;

/// <summary>A short text that fades in, stays a while and fades away. Callers go through <see cref="UITools.ShowToast"/>.</summary>
public sealed class ToastViewModule() : View<ToastUI>(ViewNames.ToastViewModule), IToastScreen
{
    const CoroutineManagerType Timer = CoroutineManagerType.WAIT_FOR_CLOSE_TOAST;

    public void Fill(string text, float seconds)
    {
        ui.label_content.Write(text);
        CoroutineManager.DestroyCoroutine(Timer); // that of an earlier text
        CoroutineManager.CreateCoroutine(Timer, FadeAfter(seconds));
    }

    public override void OnShow()
    {
        ui.sprite_label_bg.ClearFinished();
        ui.sprite_label_bg.PlayForward();
    }

    public override void OnHide()
    {
        CoroutineManager.DestroyCoroutine(Timer);
        base.OnHide();
    }

    IEnumerator<Wait> FadeAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        ui.sprite_label_bg.SetFinished(Close);
        ui.sprite_label_bg.PlayReverse();
    }
}
