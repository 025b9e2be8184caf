namespace Fivelane.Game;

public sealed record PromptUI(SceneObject words, SteerHint steer, Label label_how, SceneObject tip, Label label_tips) : Widgets;

/// <summary>Shows a new player how a run begins, until the first press, and a tip; another one each time.</summary>
public sealed class PromptViewModule() : View<PromptUI>(ViewNames.PromptViewModule, isKept: true), ISignScreen
{
    static readonly (int First, int Second)[] tips = [(Texts.TipSteer, Texts.TipSteerMore), (Texts.TipLookAhead, Texts.TipDanger)];

    /// <summary>Above the ball there is nothing to see yet where a run begins. Later danger may wait there, and the words lie below.</summary>
    const float AboveBall = 112, BelowBall = -470;

    int openings;

    public override void OnShow()
    {
        bool isBelow = GameManager.WaitsOnTheWay;
        ui.words.SetActive(!PlayerProfiler.KnowsHowToStart);
        ui.words.Transform.LocalPosition = new Vector3(0, isBelow ? BelowBall : AboveBall, 0);
        ui.label_how.Say(NativeUtils.Device.IsPlayedByFinger ? Texts.SlideToSteer : Texts.TipKeys);
        var (first, second) = tips[openings++ % tips.Length];
        ui.label_tips.Say(() => $"{LanguageManager.GetText(first)}\n{LanguageManager.GetText(second)}");
        ShowTip(!isBelow || !ui.words.ActiveSelf);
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
