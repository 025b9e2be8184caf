namespace Fivelane.Game;

public sealed record ToastUI(Label label_content, Sprite picture, SceneObject needle, AlphaTween sprite_label_bg) : Widgets;

/// <summary>A short text that fades in, stays a while and fades away. Callers go through <see cref="UITools.ShowToast"/>.</summary>
public sealed class ToastViewModule() : View<ToastUI>(ViewNames.ToastViewModule), IToastScreen, ISignScreen
{
    const CoroutineManagerType Timer = CoroutineManagerType.WAIT_FOR_CLOSE_TOAST;

    const int Width = 480, WholeWidth = 600;

    public void SetText(string text) => ui.label_content.Write(text);

    public void SetPicture(string drawing)
    {
        bool isSeen = drawing.Length > 0;
        ui.picture.Object.SetActive(isSeen);
        ui.picture.SpriteName = drawing;
        ui.needle.SetActive(drawing == "clock_face");
        ui.label_content.Width = isSeen ? Width : WholeWidth;
        ui.label_content.Transform.LocalPosition = new Vector3(isSeen ? 44 : 0, 0, 0);
    }

    public void StartCloseTimer(float seconds)
    {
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
