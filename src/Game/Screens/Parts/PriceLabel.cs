namespace Fivelane.Game;

static class PriceLabel
{
    /// <summary>Shows what a product of the shop costs in money.</summary>
    public static void ShowPrice(this Label label, string storeProductId) => label.Say(() => IAPManager.PriceOf(IAPManager.Find(storeProductId)));
}
