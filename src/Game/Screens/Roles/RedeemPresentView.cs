namespace Fivelane.Game;

public sealed record RedeemRolePresentUI(DisplayBallMono camera, SceneObject models, SceneObject world, WorldPicture texture_role, Label label_title) : Widgets;

/// <summary>Celebrates a hero or a world that the player has just got, and goes on by itself or at a touch. It grants nothing.</summary>
public sealed class RedeemPresentView() : View<RedeemRolePresentUI>(ViewNames.RedeemPresentViewModule), IPresentScreen
{
    const int NowYours = 311;
    static readonly TimeSpan shownFor = TimeSpan.FromSeconds(3.5);

    static RoleFragCollectDataModule Roles => Singleton<DataModuleRegistry>.Instance.Get<RoleFragCollectDataModule>(DataModuleNames.RoleFragCollectDataModule)!;

    Action? goOn;

    public override void OnShow()
    {
        ui.camera.mGroup = ui.models.Transform;
        ui.world.SetActive(false);
        ui.camera.ChangeBall(Roles.CurrentRole);
        ui.label_title.Say(NowYours, LanguageManager.GetText(Roles.roleRecords[Roles.CurrentRole].titleTextId));
        TweenTime.Run(ui.Root, Time.Now, shownFor, Close);
    }

    public void ShowWorld(int level, Action goOn)
    {
        this.goOn = goOn;
        ui.models.SetActive(false);
        ui.world.SetActive(true);
        ui.texture_role.Show(level);
        ui.label_title.Say(NowYours, LanguageManager.GetText(LoginDataModule.NameOf(level)));
    }

    /// <summary>However it closes, what waits for it goes on.</summary>
    public override void OnHide()
    {
        base.OnHide();
        var next = goOn;
        goOn = null;
        next?.Invoke();
    }

    [Click("seen")]
    void OnSeen() => Close();
}
