namespace Fivelane.Game;

public sealed record DialogAllScreenTips(Transform Leaderboard) : Widgets;

/// <summary>Covers the screen and points to the ranking of a world.</summary>
public sealed class DialogAllScreenTipsViewModule() : View<DialogAllScreenTips>(ViewNames.DialogAllScreenTipsViewModule)
{
    /// <summary>The sign lies on the button that it is about, once it has popped up.</summary>
    public override void OnShow()
    {
        if (Views.GetViewRoot(ViewNames.LoginViewModule).OrNull() is not { } menu) return;
        var button = UITools.BuildChildMap(menu)[nameof(LoginUI.WorldRankingButton)].Transform;
        ui.Leaderboard.LocalPosition = ui.Root.Transform.PointToLocal(button.Position) with { Z = 0 };
    }

    /// <summary>A hand points there.</summary>
    [Click("Leaderboard")]
    void OnClickRanking()
    {
        Close();
        Views.Open(ViewNames.SingleLeaderboardViewModule);
    }

    [Click("Button_OK")]
    void OnClickOk() => Close();
}
