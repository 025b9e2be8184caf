namespace Fivelane.Game;

public sealed record FillHealthUI(SceneObject btn_item, Label price) : Widgets;

/// <summary>Brings keys to a climber who has too few of them to fill his hearts: for a video just as many as that takes, for money more.</summary>
public sealed class FillHealthView() : View<FillHealthUI>(ViewNames.FillHealthViewModule)
{
    const string Keys = IAPManager.Product_ID_3_Keys, Purchase = "driftmoor_games_neigou";

    protected override LocalMessageType[] Events => [LocalMessageType.CC_AD_VIDEO_SUCCESS];

    /// <summary>The shop has granted the keys by now.</summary>
    public override void HandleEvent(UiEvent e)
    {
        if (IsOpen && e.Payload is (int)AD_SENCE.SCENE_ADD_KEYS) FillHearts();
    }

    public override void OnShow()
    {
        ui.btn_item.SetActive(IAPManager.IsSold(Keys));
        ui.price.Write(IAPManager.PriceOf(IAPManager.Find(Keys)));
    }

    [Click("btn_item")]
    void OnClickBuy()
    {
        PurchaseView.Offer(Keys, FillHearts, static () => Reports.Send(Purchase, "scenes=57&action=4&purchaseTime=0&purchasetoken=0&signature=0"));
        Reports.Send(Purchase, "scenes=57&action=2&purchaseTime=0&purchasetoken=0&signature=0");
    }

    void FillHearts()
    {
        Views.GetView<ClimbingTowerView>(ViewNames.ClimbingTowerViewModule)!.FillHearts();
        Close();
    }

    [Click("close")]
    void OnClickClose() => Close();
}
