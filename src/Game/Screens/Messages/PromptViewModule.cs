namespace Fivelane.Game;

public sealed record PromptUI(SceneObject words, Label label_tips, Label label_how, SceneObject mouse, PositionTween glide, SceneObject touch,
    PositionTween finger) : Widgets;

/// <summary>Shows a new player how a run begins, until the first press; whoever has done it a few times sees the ball alone.</summary>
public sealed class PromptViewModule() : View<PromptUI>(ViewNames.PromptViewModule, isKept: true), ISignScreen
{
    public override void OnShow()
    {
        bool byFinger = NativeUtils.Device.IsPlayedByFinger;
        ui.words.SetActive(!PlayerProfiler.KnowsHowToStart);
        ui.mouse.SetActive(!byFinger);
        ui.touch.SetActive(byFinger);
        ui.label_tips.Say(Texts.TipSteer);
        ui.label_how.Say(byFinger ? Texts.SlideToSteer : Texts.TipKeys);
        RestartFingerTween();
    }

    public override void OnHide() => ui.finger.Enabled = ui.glide.Enabled = false;

    public void RestartFingerTween()
    {
        foreach (var tween in (ReadOnlySpan<PositionTween>)[ui.finger, ui.glide])
        {
            tween.ResetToStart();
            tween.PlayForward();
        }
    }
}
