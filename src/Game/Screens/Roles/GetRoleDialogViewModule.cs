namespace Fivelane.Game;

public sealed record GetRoleDialogUI(Label progress, Label skill, Label surplus, Sprite[] night_,
    SceneObject btn_confirm, SceneObject btn_confirm2) : Widgets;

/// <summary>The hero of the ghost nights: a reward for whoever has finished or bought them all.</summary>
public sealed class GetRoleDialogViewModule() : View<GetRoleDialogUI>(ViewNames.GetRoleDialogViewModule)
{
    const RoleKind Prize = RoleKind.NanguaBall;

    static readonly Color open = Color.Bytes(0xff, 0xc8, 0x4e);

    public override void OnShow()
    {
        RoleWords.Show(Prize, ui.progress, ui.skill);
        int all = LevelSetDataModule.Nights.Length, count = LevelSetDataModule.GetUnlockedCount();
        ui.surplus.Say(Texts.NightsFinishedOrBought, count, all);
        for (int i = 0; i < count; i++) ui.night_[i].Color = open;
        ui.btn_confirm.SetActive(count == all);
        ui.btn_confirm2.SetActive(count < all);
    }

    [Click("btn_confirm")]
    void OnConfirm()
    {
        PropUtil.AddBall(BallDataModule.ItemOf(Prize));
        BallDataModule.SelectRole(Prize);
        RedeemPresentViewModule.ShowRole(Prize);
        Close();
    }

    [Click("btn_confirm2")]
    void OnClose() => Close();
}
