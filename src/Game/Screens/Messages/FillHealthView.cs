namespace Fivelane.Game;

public sealed record FillHealthUI(SceneObject btn_item, Label price) : Widgets;

/// <summary>Brings keys to a climber who has too few of them to fill his hearts: for a video just as many as that takes, for money more.</summary>
public sealed class FillHealthView() : View<FillHealthUI>(ViewNames.FillHealthViewModule)
{
    const string Keys = IAPManager.Product_ID_3_Keys;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_AD_VIDEO_SUCCESS];

    /// <summary>The shop has granted the keys by now.</summary>
    public override void HandleEvent(UiEvent e)
    {
        if (IsOpen && e.Payload is (int)AD_SENCE.SCENE_ADD_KEYS) FillHearts();
    }

    public override void OnShow()
    {
        ui.btn_item.SetActive(IAPManager.IsSold(Keys));
        ui.price.ShowPrice(Keys);
    }

    [Click("btn_item")]
    void OnClickBuy() => PurchaseView.Offer(Keys, FillHearts, SalePlace.TowerHearts);

    void FillHearts()
    {
        Views.GetView<ClimbingTowerViewModule>(ViewNames.ClimbingTowerViewModule)!.FillHearts();
        Close();
    }

    [Click("close")]
    void OnClickClose() => Close();
}
