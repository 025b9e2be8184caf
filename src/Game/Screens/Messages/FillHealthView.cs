namespace Fivelane.Game;

public sealed record FillHealthUI(Label price) : Widgets;

/// <summary>Sells keys to a climber who has too few of them to fill his hearts.</summary>
public sealed class FillHealthView() : View<FillHealthUI>(ViewNames.FillHealthViewModule)
{
    const int Keys = 6, FullHealth = 5, KeysForHearts = 2;

    static ProductInfo Product => IAPManager.getProductInfo(Keys)!;

    public override void OnShow() => ui.price.Write(IAPManager.PriceOf(Product));

    [Click("btn_item")]
    void OnClickBuy()
    {
        IAPManager.PurchaseProduct(Product, _ => FillHearts(), static _ => Reports.Send("driftmoor_games_neigou", "scenes=57&action=4&purchaseTime=0&purchasetoken=0&signature=0"));
        Reports.Send("driftmoor_games_neigou", "scenes=57&action=2&purchaseTime=0&purchasetoken=0&signature=0");
    }

    /// <summary>Two of the keys that were just bought.</summary>
    void FillHearts()
    {
        PropUtil.health = FullHealth;
        PropUtil.addProp(PropUtil.ID_KEY, -KeysForHearts);
        Close();
    }

    [Click("close")]
    void OnClickClose() => Close();
}
