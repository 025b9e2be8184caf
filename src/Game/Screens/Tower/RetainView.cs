namespace Fivelane.Game;

public sealed record ClimbTowerRetainUI(SceneObject hearts, Label health_num, Label title, SceneObject play, SceneObject think_again) : Widgets;

/// <summary>Asks once more before the player leaves an offer: a second chance in the tower, or a day without limits.</summary>
public sealed class RetainView() : View<ClimbTowerRetainUI>(ViewNames.ClimbTowerViewModule)
{
    static readonly string[] left =
        [ViewNames.InSituResurrectionViewModule, ViewNames.ClimbTowerViewModule, ViewNames.PurchaseSuperHeartViewModule];

    RetainType offer;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_OPEN_RETAIN_VIEW];

    public override void HandleEvent(UiEvent e)
    {
        offer = (RetainType)e.Payload!;
        Views.Open(GetName());
    }

    public override void OnShow()
    {
        bool inTower = offer == RetainType.ClimbTower;
        ui.hearts.SetActive(inTower);
        ui.play.SetActive(inTower);
        if (!inTower) ui.think_again.Transform.LocalPosition = ui.think_again.Transform.LocalPosition with { X = 0 }; // it stands alone
        ui.health_num.Write($"{PropUtil.health + 1}/{ClimbingTowerDataModule.FullHealth}");
        if (inTower) ui.title.Say(static () => $"{LanguageManager.GetText(Texts.LeaveTheFloor)}\n{LanguageManager.GetText(Texts.LeavingCosts)}");
        else ui.title.Say(Texts.LeaveTheOffer);
    }

    [Click("think_again", "close")]
    void OnCloseClicked() => Close();

    /// <summary>The run ends with its result; without a heart the tower has something to say, too.</summary>
    [Click("play")]
    void OnPlayClicked()
    {
        foreach (string screen in left) Views.Close(screen);
        Views.Open(ViewNames.ResultNormalViewModule);
        if (PropUtil.health == 0) Views.Open(ViewNames.ClimbingTowerViewModule);
    }
}
