namespace Fivelane.Game;

public sealed record FragPopupUI(Label label_title, SceneObject track, FragPopupMono bar, SceneObject explain) : Widgets;

/// <summary>Hands out the pieces of heroes that were earned, and leads on to the heroes.</summary>
public sealed class FragPopupView() : View<FragPopupUI>(ViewNames.FragPopUpViewModule)
{
    static readonly DayMark lastShow = new("PIECES_SHOWN");

    /// <summary>Pieces that the last run has brought.</summary>
    int ofLastRun;

    /// <summary>Some were earned since the program was started.</summary>
    bool anyEarned;

    static RoleFragCollectDataModule Roles => Modules.Get<RoleFragCollectDataModule>();

    /// <summary>
    /// For the results of a run: the first pieces of a day are worth a look at the heroes, with the next result if this one has pieces of a world to
    /// tell of. Later ones wait in the list of the result.
    /// </summary>
    public static void OpenIfDue()
    {
        bool hasFound = Roles.PendingFragments > 0 && Views.GetView<FragPopupView>(ViewNames.FragPopUpViewModule) is { anyEarned: true };
        if (!hasFound || !Roles.NeedsFragments || lastShow.IsToday || Roles.openSource == RoleFragOpenSource.OutOfTest) return;
        lastShow.SetToday();
        Views.Open(ViewNames.FragPopUpViewModule);
    }

    protected override LocalMessageType[] Events => [LocalMessageType.CC_LEVEL_ADD_FRAG_NUM_CURRENT];

    public override void HandleEvent(UiEvent e)
    {
        ofLastRun = e.Payload is int found ? found : 0;
        anyEarned |= ofLastRun > 0;
    }

    public override void OnShow()
    {
        int all = Roles.PendingFragments;
        Roles.ReceiveFragments();
        ui.label_title.Say(Texts.HeroPiecesCount, all);
        // The milestones of a world say nothing of pieces that come from others.
        ui.track.SetActive(all == ofLastRun);
        ui.explain.SetActive(all != ofLastRun);
        ui.bar.Show(WorldProgressStore.GetBestProgress(), ofLastRun);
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
