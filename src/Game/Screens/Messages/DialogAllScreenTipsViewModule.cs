namespace Fivelane.Game;

public sealed record DialogAllScreenTips(Transform Leaderboard) : Widgets;

/// <summary>Covers the screen and points to the ranking of a world.</summary>
public sealed class DialogAllScreenTipsViewModule() : View<DialogAllScreenTips>(ViewNames.DialogAllScreenTipsViewModule)
{
    /// <summary>Where the button of the ranking stands, by the way in which the world's page was opened.</summary>
    static readonly Dictionary<SelectType, Vector3> places = new() { [SelectType.ListIn] = new(-80, -80, 0), [SelectType.DefaultIn] = new(-80, -188, 0) };

    public override void OnShow()
    {
        var opened = Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)?.GetSelectType ?? SelectType.DefaultIn;
        if (places.TryGetValue(opened, out var place)) ui.Leaderboard.LocalPosition = place;
    }

    [Click("Button_OK")]
    void OnClickOk() => Close();
}
