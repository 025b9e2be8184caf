namespace Fivelane.Game;

public sealed record FragPopupUI(Label label_title, FragPopupMono bar) : Widgets;

/// <summary>Tells how many pieces of heroes the last run has brought, and leads on to the heroes.</summary>
public sealed class FragPopupView() : View<FragPopupUI>(ViewNames.FragPopUpViewModule)
{
    static readonly DayMark lastShow = new("PIECES_SHOWN");

    int fragmentCount;

    static RoleFragCollectDataModule Roles => Modules.Get<RoleFragCollectDataModule>();

    /// <summary>
    /// For the results of a run: the first pieces of a day are worth a look at the heroes, with the next result if this one has pieces of a world to
    /// tell of. Later ones wait in the list of the result.
    /// </summary>
    public static void OpenIfDue()
    {
        bool hasFound = Roles.PendingFragments > 0 && Views.GetView<FragPopupView>(ViewNames.FragPopUpViewModule) is { fragmentCount: > 0 };
        if (!hasFound || !Roles.NeedsFragments || lastShow.IsToday || Roles.openSource == RoleFragOpenSource.OutOfTest) return;
        lastShow.SetToday();
        Roles.ReceiveFragments();
        Views.Open(ViewNames.FragPopUpViewModule);
    }

    protected override LocalMessageType[] Events => [LocalMessageType.CC_LEVEL_ADD_FRAG_NUM_CURRENT];

    public override void HandleEvent(UiEvent e)
    {
        if (e.Payload is int and > 0 and var found) fragmentCount = found;
    }

    public override void OnShow()
    {
        ui.label_title.Say(Texts.HeroPiecesCount, fragmentCount);
        ui.bar.Show(WorldProgressStore.GetBestProgress(), fragmentCount);
    }

    /// <summary>The sale comes first; it leads to the heroes, too.</summary>
    public override void OnHide()
    {
        if (!Views.IsOpen(ViewNames.SpringSaleViewModule))
        {
            EventCenter.Send(LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, new RoleFragOpenRequest(RoleFragOpenSource.FragPopupUI));
            Views.Open(ViewNames.RoleFragCollectViewModule);
        }
        base.OnHide();
    }

    [Click("sprite_btn")]
    void OnButtonClick() => Close();
}
