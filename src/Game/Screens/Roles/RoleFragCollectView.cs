namespace Fivelane.Game;

public sealed record RoleFragCollectUI(DisplayBallMono camera, SceneObject models, SceneObject hold, Label label_title, Label label_sub_title,
    Label label_tries, Relief btn_unlock, Label label_unlock_text, Relief btn_item_ad, Label label_claim,
    SceneObject sprite_ad_red_dot, Label label_red_dot_num, Label label_tips, ScrollView role_scroll, CentreOnChild grid) : Widgets;

/// <summary>
/// The heroes that the ball can be: turned about in the player's hand, put on, tried, and made of pieces. It opens on the one that it was
/// asked for, else on the one that is worn.
/// </summary>
public sealed partial class RoleFragCollectView() : View<RoleFragCollectUI>(ViewNames.RoleFragCollectViewModule)
{
    const float DegreesPerUnit = 0.6f;

    static RoleFragCollectDataModule Data => Modules.Get<RoleFragCollectDataModule>();
    RoleFragCollectMono Progress => ui.Root.GetComponent<RoleFragCollectMono>()!;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_ON_GAMEPLAY_START, LocalMessageType.CC_CHANGE_BALL];

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        if (e.Id == LocalMessageType.CC_CHANGE_BALL) ShowWorn();
        else Close(); // the ball rolls: no time for clothes
    }

    public override void OnShow()
    {
        ui.camera.mGroup = ui.models.Transform;
        var hold = EventSlots.Get(ui.hold);
        (hold.Drag, hold.DragEnd) = ((_, way) => ui.camera.Turn(way.X * DegreesPerUnit), _ => ui.camera.LetGo());
        // Whoever comes for new pieces sees them being counted.
        if (Data.openSource is not (RoleFragOpenSource.FragPopupUI or RoleFragOpenSource.ShoppingUI or RoleFragOpenSource.ResultReceiveRoleFrag))
            EventCenter.Send(LocalMessageType.CC_LAST_MAX_ROLE_FRAG);
        ShowSelectedRole(StartRole());
        LayoutCells();
        StartAdButtonRefresh();
    }

    public override void OnHide()
    {
        StopAdButtonRefresh();
        if (Data.openSource == RoleFragOpenSource.OutOfTest) Data.openSource = RoleFragOpenSource.None;
        cells.Clear();
        base.OnHide();
        ResourceLoader.UnloadPaths(Widgets.PathOf(typeof(Main3DScrollItem)));
    }

    static RoleKind StartRole() => Data.openSource switch
    {
        RoleFragOpenSource.ResultUI or RoleFragOpenSource.OutOfTest or RoleFragOpenSource.ShoppingUI => Data.RequestedRole,
        // The plain ball has no pieces to count.
        RoleFragOpenSource.FragPopupUI or RoleFragOpenSource.ResultReceiveRoleFrag
            when Data.CurrentUserBall == RoleKind.DefaultBall => CheapestToGet(),
        _ => Data.CurrentUserBall,
    };

    static RoleKind CheapestToGet() =>
        BallDataModule.GetRolesByFragmentCost().Select(r => (RoleKind)r.BallId)
            .FirstOrDefault(r => BallDataModule.GetOwnership(r) != RoleOwnership.OWN, Data.CurrentUserBall);

    void ShowSelectedRole(RoleKind role)
    {
        Data.SetCurrentRole(role);
        ui.camera.ChangeBall(role);
        RoleWords.Show(role, ui.label_title, ui.label_sub_title);
        Progress.RefreshProgressNum();
        RefreshUnlockButton();
    }

    /// <summary>What the button below the hero does: put it on, or make it of pieces.</summary>
    void RefreshUnlockButton()
    {
        var role = Data.CurrentRole;
        bool canWear = CanWear(role), canUnlock = !canWear && Data.HasEnoughFragments(role);
        ui.btn_unlock.IsSunken = canWear ? Data.IsCurrentRoleWorn : !canUnlock;
        ui.label_unlock_text.Say(canWear ? Data.IsCurrentRoleWorn ? Texts.Picked : Texts.Pick : canUnlock ? Texts.Unlock : Texts.Locked);
        ui.label_unlock_text.Icon = canWear || canUnlock ? "" : "lock";
        // A full bar can't be spent before the hero was tried: the screen says so.
        bool mustTry = BallDataModule.GetOwnership(role) == RoleOwnership.CAN_TEST && Data.HasEnoughFragments(role);
        int tries = mustTry ? BallDataModule.TrialsLeft(role) : 0;
        ui.label_tries.Object.SetActive(tries > 0);
        ui.label_tries.Say(Texts.TriesFirst, tries);
    }

    static bool CanWear(RoleKind role) => BallDataModule.GetOwnership(role) is RoleOwnership.OWN or RoleOwnership.CAN_TEST;

    [Click("btn_unlock")]
    void OnChoose()
    {
        var role = Data.CurrentRole;
        if (CanWear(role)) OnUseClick(role);
        else if (Data.HasEnoughFragments(role)) OnUnlockClick(role);
        // It may be tried once more for a video.
        else if (BallDataModule.GetOwnership(role) == RoleOwnership.NOT_TEST_MERGE) BallDataModule.SelectRole(role);
    }

    void OnUnlockClick(RoleKind role)
    {
        Data.SetFragmentCount(Data.FragmentCount - Data.roleRecords[role].requiredFragments);
        PropUtil.AddBall(BallDataModule.ItemOf(role));
        OnUseClick(role);
        Progress.RefreshProgress();
        RedeemPresentViewModule.ShowRole(role);
    }

    /// <summary>The ball that waits for its start changes at once; after a run the next one comes with the new role.</summary>
    void OnUseClick(RoleKind role)
    {
        if (Data.openSource is RoleFragOpenSource.MainUI or RoleFragOpenSource.OutOfTest or RoleFragOpenSource.ShoppingUI)
            BallDataModule.SelectRole(role);
        else
        {
            BallDataModule.WornRole = role;
            ShowWorn();
        }
    }

    void ShowWorn()
    {
        foreach (var role in cells.Keys) RefreshCell(role);
        RefreshUnlockButton();
    }

    [Click("close")]
    void OnCloseClick() => Close();
}
