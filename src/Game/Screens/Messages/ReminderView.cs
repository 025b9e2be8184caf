namespace Fivelane.Game;

public sealed record ReminderUI : Widgets;

/// <summary>Asks whether the game may remind the player, and shows him how that would look. Whoever only closes it has not agreed.</summary>
public sealed class ReminderView() : View<ReminderUI>(ViewNames.ReminderViewModule)
{
    [Click("btn_yes")]
    void OnClickYes() => Answer(true);

    [Click("btn_no")]
    void OnClickNo() => Answer(false);

    void Answer(bool isGranted)
    {
        ReminderPermission.Set(isGranted);
        Close();
    }
}
