namespace Fivelane.Game;

public sealed record PromptUI(PositionTween finger, Label label_tips) : Widgets;

/// <summary>Shows a new player how to steer until the first press; another tip each time.</summary>
public sealed class PromptViewModule() : View<PromptUI>(ViewNames.PromptViewModule, isKept: true)
{
    static readonly (int First, int Second)[] tips = [(285, 286), (293, 294)];

    int openings;

    public override void OnShow()
    {
        RestartFingerTween();
        var (first, second) = tips[openings++ % tips.Length];
        ui.label_tips.Say(() => $"{LanguageManager.GetText(first)}\n{LanguageManager.GetText(second)}");
    }

    public override void OnHide() => ui.finger.Enabled = false;

    public void RestartFingerTween()
    {
        ui.finger.ResetToStart();
        ui.finger.PlayForward();
    }
}
