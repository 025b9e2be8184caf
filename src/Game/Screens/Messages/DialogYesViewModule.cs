namespace Fivelane.Game;

public sealed record DialogYesUI(Label getfreeleabel, Button yesButton, Label yesLabel, Sprite bg) : Widgets;

/// <summary>Tells something, with one button below. Callers go through <see cref="UITools.ShowYesDialog"/>.</summary>
public sealed class DialogYesViewModule() : View<DialogYesUI>(ViewNames.DialogYesViewModule, isKept: true), IMessageScreen
{
    const int TextWidth = 600;

    Action? onPress;

    public void Fill(string message, string button, Action? onPress, bool tall)
    {
        this.onPress = onPress;
        ui.getfreeleabel.Write(message);
        ui.yesLabel.Write(button);

        ui.bg.Height = tall ? 750 : 290;
        ui.getfreeleabel.Height = tall ? 500 : 145;
        (ui.getfreeleabel.Pivot, ui.getfreeleabel.Transform.LocalPosition) = tall ? (Pivot.TopLeft, new Vector3(-TextWidth / 2, 325, 0)) : (Pivot.Centre, new Vector3(0, 57, 0));
        ui.yesButton.Transform.LocalPosition = new Vector3(0, tall ? -280 : -67, 0);

        // While the game loads nobody is asked to read, unless something depends on the answer.
        if (onPress is null && Views.IsOpen(ViewNames.LoadingViewModule)) Close();
    }

    [Click("yesButton")]
    void OnYesClick()
    {
        Close();
        onPress?.Invoke();
    }
}
