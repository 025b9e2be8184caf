namespace Fivelane.Game;

// Hearts for money, where there is a shop.
public sealed partial class ArchiveReviveView
{
    static readonly string[] packs = [IAPManager.Product_ID_8_FuHuo, IAPManager.Product_ID_35_FuHuo, IAPManager.Product_ID_99_FuHuo];

    void ShowPackPrices()
    {
        for (int i = 0; i < packs.Length; i++) ui.price_[i].ShowPrice(packs[i]);
    }

    [Click("btn_item_1")]
    void OnBuySmallPack() => OnBuyPack(packs[0]);

    [Click("btn_item_2")]
    void OnBuyPack() => OnBuyPack(packs[1]);

    [Click("btn_item_3")]
    void OnBuyLargePack() => OnBuyPack(packs[2]);

    void OnBuyPack(string pack) => PurchaseView.Offer(pack, () => OnPackPurchased(IAPManager.Find(pack)), SalePlace.RevivePacks);

    /// <summary>Who has hearts again wants to go on.</summary>
    void OnPackPurchased(ProductInfo pack)
    {
        if (!IsOpen) return;
        SetUpButtons();
        if (buttonType != ButtonType.HAVEPROP) return;
        LockButtons(true);
        ui.label_change.Show(pack.itemCount, OnPlayWithItems);
    }
}
