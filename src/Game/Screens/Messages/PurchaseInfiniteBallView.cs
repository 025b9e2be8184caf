namespace Fivelane.Game;

public sealed record PurchaseInfiniteBallUI(Label label_btn_title) : Widgets;

/// <summary>Sells balls without end. Whoever gets balls while it is open needs none.</summary>
public sealed class PurchaseInfiniteBallView() : View<PurchaseInfiniteBallUI>(ViewNames.PurchaseInfiniteBallViewModule)
{
    const int UnlimitedBalls = 14;

    static ProductInfo Product => IAPManager.getProductInfo(UnlimitedBalls)!;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_LIVE_PURCHASE, LocalMessageType.CC_LIVE_PERRECHARGE];

    public override void HandleEvent(UiEvent e)
    {
        if (IsOpen) Close();
    }

    public override void OnShow() => ui.label_btn_title.Write(IAPManager.PriceOf(Product));

    [Click("btn")]
    void OnClickBuy() => IAPManager.PurchaseProduct(Product, static _ => { }, static _ => { });

    [Click("close")]
    void OnClickClose() => Close();
}
