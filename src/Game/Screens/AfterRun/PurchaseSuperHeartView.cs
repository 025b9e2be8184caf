namespace Fivelane.Game;

public sealed record PurchaseSuperHeartUI(Label performance, Label explain_1, Label explain_2, Label explain_3, Label num_1,
    SceneObject privilege, Label price) : Widgets;

/// <summary>Stands in for the revive on the spot while the player has too few super hearts: a video brings some, and the run goes on.</summary>
public sealed class PurchaseSuperHeartView() : View<PurchaseSuperHeartUI>(ViewNames.PurchaseSuperHeartViewModule), IBackKeyScreen
{
    const int UsualHearts = 2, HeartsOnSale = 4;
    const string Privilege = IAPManager.Product_ID_Revive_Privilege_14_Days;

    static bool IsSale => RevivePrivilegeDataModule.IsNewVersionWindow;

    /// <summary>During the sale a video brings twice as many, also if the sale ends before the video.</summary>
    int heartsForVideo = UsualHearts;

    protected override LocalMessageType[] Events =>
    [
        LocalMessageType.CC_REFRESH_TIME, LocalMessageType.CC_CHANGE_TIME_FORWARD, LocalMessageType.CC_REFRESH_OFFERS,
        LocalMessageType.CC_PROP_REFRESH,
    ];

    /// <summary>Free revives that were paid earlier may have come: nobody needs hearts then.</summary>
    public override void HandleEvent(UiEvent e)
    {
        if (!Views.IsInFront(ViewNames.PurchaseSuperHeartViewModule)) return;
        if (RevivePrivilegeDataModule.CanUsePrivilegeRevive) GoBackWith(0);
        else ShowOffer();
    }

    public override void OnShow()
    {
        ui.performance.Write(FinishManager.ProgressPercentage + "%");
        ui.price.ShowPrice(Privilege);
        ShowOffer();
    }

    public void OnBackKey() => OnClose();

    void ShowOffer()
    {
        ui.explain_1.Say(Texts.SuperHeartsMissing, RevivePrivilegeDataModule.SuperHeartReviveCost - PropUtil.Super_Heart);
        ui.privilege.SetActive(IAPManager.CanBuy(Privilege));
        heartsForVideo = IsSale ? HeartsOnSale : UsualHearts;
        ui.num_1.Write("+" + heartsForVideo);
        ui.explain_2.Say(IsSale ? Texts.HeartsOnSale : Texts.HeartsForAVideo);
        ui.explain_3.Object.SetActive(IsSale && !RevivePrivilegeDataModule.IsPrivilegeActive());
        if (!IsSale) return;
        var left = RevivePrivilegeDataModule.NewVersion.Left + TimeSpan.FromHours(1); // a begun hour counts
        ui.explain_3.Say(Texts.OfferTimeLeft, left.Days, left.Hours);
    }

    /// <summary>Hearts that come after the screen has closed are kept for another fall.</summary>
    [Reward(AD_SENCE.SCENE_ADD_SUPERHEART)]
    void OnVideoRewarded()
    {
        int won = heartsForVideo;
        PropUtil.Super_Heart += won;
        PrefsStore.SetNumber(PrefsKey.KEY_SHOWED_USE_SUPER_HEART, PropUtil.Super_Heart);
        if (IsOpen) GoBackWith(won);
    }

    /// <summary>Two weeks in which a run has free revives.</summary>
    [Click("btn_item")]
    void OnClickBuy() => PurchaseView.Offer(Privilege, () => GoBackWith(0), SalePlace.RevivePrivilege);

    /// <summary>To the offer that there were too few hearts for.</summary>
    void GoBackWith(int hearts)
    {
        Close();
        EventCenter.Send(LocalMessageType.CC_CLOSE_PURCHASE_SUPER_HEART_UI, hearts);
    }

    [Click("close")]
    void OnClose()
    {
        if (ClimbingTowerDataModule.InTowerMode)
        {
            EventCenter.Send(LocalMessageType.CC_OPEN_RETAIN_VIEW, RetainType.ClimbTower);
            return;
        }
        Close();
        if (SecondChances.Checkpoint is not null) Views.Open(ViewNames.ArchivePointResurrectionViewModule);
        else SecondChances.ShowResult();
    }
}
