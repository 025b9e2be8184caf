namespace Fivelane.Game;

public sealed record RedeemRolePresentUI(DisplayBallMono camera, SceneObject models, SceneObject world,
    WorldPicture texture_role, Label label_title) : Widgets;

/// <summary>Celebrates a hero or a world that the player has just got, and goes on by itself or at a touch. It grants nothing.</summary>
public sealed class RedeemPresentViewModule() : View<RedeemRolePresentUI>(ViewNames.RedeemPresentViewModule)
{
    static readonly TimeSpan shownFor = TimeSpan.FromSeconds(3.5);

    Action? goOn;

    /// <param name="goOn">Called once the player has seen it.</param>
    public static void ShowRole(RoleKind role, Action? goOn = null)
    {
        var ui = Open(Modules.Get<RoleFragCollectDataModule>().roleRecords[role].titleTextId, goOn);
        ui.camera.mGroup = ui.models.Transform;
        ui.camera.ChangeBall(role);
        ui.world.SetActive(false);
    }

    /// <inheritdoc cref="ShowRole"/>
    public static void ShowWorld(int level, Action goOn) => Open(LoginDataModule.NameOf(level), goOn).texture_role.Show(level);

    static RedeemRolePresentUI Open(int name, Action? goOn)
    {
        Views.Open(ViewNames.RedeemPresentViewModule);
        var view = Views.GetView<RedeemPresentViewModule>(ViewNames.RedeemPresentViewModule)!;
        view.goOn = goOn;
        view.ui.label_title.Say(() => string.Format(LanguageManager.GetText(Texts.NowYours), LanguageManager.GetText(name)));
        return view.ui;
    }

    public override void OnShow() => TweenTime.Run(ui.Root, shownFor, Close);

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
