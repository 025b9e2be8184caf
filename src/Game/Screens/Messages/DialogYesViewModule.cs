namespace Fivelane.Game;

public sealed record DialogYesUI(Label getfreeleabel, Button yesButton, Label yesLabel, Sprite bg) : Widgets;

/// <summary>Tells something, with one button below. Callers go through <see cref="UITools.ShowYesDialog"/>.</summary>
public sealed class DialogYesViewModule() : View<DialogYesUI>(ViewNames.DialogYesViewModule, isKept: true), IMessageScreen, IBackKeyScreen
{
    const int MostText = 500, Breadth = 600;

    Action? onPress;

    public void SetMessage(string text) => ui.getfreeleabel.Write(text);
    public void SetYesText(string text) => ui.yesLabel.Write(text);

    public void SetLayout(bool tall)
    {
        (ui.getfreeleabel.Width, ui.getfreeleabel.Height) = (Breadth, tall ? MostText : 145);
        // As wide as its longest line: lines begin at the side where the language does.
        if (tall) ui.getfreeleabel.Width = Math.Min(Breadth, (int)ui.getfreeleabel.TextSize.X + 2);
        int height = tall ? (int)Math.Clamp(ui.getfreeleabel.TextSize.Y, 145, MostText) + 250 : 290;
        ui.bg.Height = height;
        (ui.getfreeleabel.Pivot, ui.getfreeleabel.Transform.LocalPosition) = tall
            ? (Pivot.TopLeft, new Vector3(-ui.getfreeleabel.Width / 2f, height / 2 - 50, 0))
            : (Pivot.Centre, new Vector3(0, 57, 0));
        ui.yesButton.Transform.LocalPosition = new Vector3(0, tall ? 95 - height / 2 : -67, 0);
    }

    /// <summary>While the game loads nobody is asked to read, unless something depends on the answer.</summary>
    public void SetYesCallback(Action? onYes)
    {
        onPress = onYes;
        if (onYes is null && Views.IsOpen(ViewNames.LoadingViewModule)) Close();
    }

    /// <summary>There is one answer, and somebody may wait for it.</summary>
    public void OnBackKey() => OnYesClick();

    [Click("yesButton")]
    void OnYesClick()
    {
        Close();
        onPress?.Invoke();
    }
}
