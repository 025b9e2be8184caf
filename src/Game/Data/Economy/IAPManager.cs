namespace Fivelane.Game;

/// <summary>Hears that a product was bought.</summary>
public delegate void PurchaseSuccessCallback(ProductInfo product);

/// <summary>Hears why a product wasn't bought.</summary>
public delegate void PurchaseFailureCallback(int code);

/// <summary>
/// Products that cost money, and what they grant. Nothing is sold on this platform: a purchase asked for is refused at once, and nothing
/// outside the game can have one granted. A store that sells must check each receipt, and grant each order once.
/// </summary>
public static class IAPManager
{
    const int NothingIsSold = 201;
    const string PlayPackage = "com.bramblecove.palypack";

    static ProductInfoTable Products => Singleton<TableRegistry>.Instance.GetProductInfoTable();

    public static ProductInfo? getProductInfo(int id) => Products.GetById(id);

    /// <summary>The price as the store tells it; until it does, that of the table.</summary>
    public static string PriceOf(ProductInfo product) => PrefsStore.GetValue(product.storeProductId + "_price", product.priceText);

    public static void PurchaseProduct(ProductInfo product, PurchaseSuccessCallback onSuccess, PurchaseFailureCallback onFailure)
    {
        UITools.ShowYesDialog(LanguageManager.GetText(Texts.PurchaseFailed), LanguageManager.GetText(Texts.GotIt), null, tall: false);
        onFailure(NothingIsSold);
    }

    /// <summary>Grants what was bought, and answers the product; null for one that isn't known.</summary>
    internal static ProductInfo? Grant(string storeProductId)
    {
        var rows = Products.GetAll().FindAll(p => p.storeProductId == storeProductId);
        foreach (var row in rows)
            if (row.giftId < 0) PropUtil.addProp(row.itemId, row.itemCount);
            else GrantGift(row.giftId);
        if (storeProductId == PlayPackage) PlayPackageDataModule.Begin();
        return rows.FirstOrDefault();
    }

    static void GrantGift(int giftId)
    {
        foreach (var (item, amount) in Singleton<TableRegistry>.Instance.GetGiftTable().GetById(giftId)?.Grants ?? []) PropUtil.addProp(item, amount);
    }
}
