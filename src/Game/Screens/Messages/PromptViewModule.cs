namespace Fivelane.Game;

public sealed record PromptUI(SceneObject words, SteerHint steer, Label label_how, SceneObject tip, Label label_tips) : Widgets;

/// <summary>Shows a new player how a run begins, until the first press, and a tip; another one each time.</summary>
public sealed class PromptViewModule() : View<PromptUI>(ViewNames.PromptViewModule, isKept: true), ISignScreen
{
    static readonly (int First, int Second)[] tips = [(Texts.TipSteer, Texts.TipSteerMore), (Texts.TipLookAhead, Texts.TipDanger)];

    int openings;

    public override void OnShow()
    {
        ui.words.SetActive(!PlayerProfiler.KnowsHowToStart);
        ui.label_how.Say(NativeUtils.Device.IsPlayedByFinger ? Texts.SlideToSteer : Texts.TipKeys);
        var (first, second) = tips[openings++ % tips.Length];
        ui.label_tips.Say(() => $"{LanguageManager.GetText(first)}\n{LanguageManager.GetText(second)}");
        ShowTip(true);
        RestartFingerTween();
    }

    /// <summary>The tip makes way for what opens where it lies.</summary>
    public void ShowTip(bool shown)
    {
        if (IsOpen) ui.tip.SetActive(shown);
    }

    public override void OnHide() => ui.steer.Stop();

    public void RestartFingerTween() => ui.steer.Play();
}
