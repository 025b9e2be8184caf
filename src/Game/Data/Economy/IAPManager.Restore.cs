namespace Fivelane.Game;

// Brings back what was bought.
public static partial class IAPManager
{
    static bool isRestoring;
    static ProductInfo? restored;
    static PurchaseSuccessCallback? restoreSuccess;
    static PurchaseFailureCallback? restoreFailure;

    /// <summary>
    /// Whatever was paid and never arrived comes, as with each question. What was bought for good comes back even if it had arrived: it may have
    /// been lost since.
    /// </summary>
    /// <param name="onSuccess">called once, with one of the products</param>
    /// <param name="onFailure">
    /// gets <see cref="PAY_FAILED"/> when nothing was ever bought for good, <see cref="PAY_FAILED_OTHER"/> when nobody answers
    /// </param>
    public static void RestoreProductPurchases(PurchaseSuccessCallback onSuccess, PurchaseFailureCallback onFailure)
    {
        (isRestoring, restored, restoreSuccess, restoreFailure) = (true, null, onSuccess, onFailure);
        var hadForGood = Products.GetAll().Where(static p => PropUtil.IsForGood(p.itemId)).Select(static p => p.storeProductId);
        QelPPurchaseUtils.requestNonConsumableProductStatusWithProductIDs(string.Join(',', hadForGood));
    }

    static void TakeOwned(string storeProductIds)
    {
        if (!isRestoring) return;
        isRestoring = false;
        if (storeProductIds.Length == 0)
        {
            restoreFailure?.Invoke(PAY_FAILED_OTHER);
            return;
        }
        foreach (var owned in Json.Parse(storeProductIds).Items)
        {
            restored = Find(owned.Text);
            if (!PropUtil.Has(restored.itemId)) PaySuccessData(owned.Text);
        }
        if (restored is not null) restoreSuccess?.Invoke(restored);
        else restoreFailure?.Invoke(PAY_FAILED);
    }
}
