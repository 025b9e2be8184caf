namespace Fivelane.Game;

/// <summary>Hears that a product was bought.</summary>
public delegate void PurchaseSuccessCallback(ProductInfo product);

/// <summary>Hears why a product wasn't bought.</summary>
public delegate void PurchaseFailureCallback(int code);

/// <summary>
/// Products that cost money, and what they bring. The shop may tell of an order as often as it likes: whatever the game has already is only
/// confirmed, anything else is handed over. So the game asks for its orders whenever the menu opens and before it buys, and gets them again
/// with each purchase.
/// </summary>
public static partial class IAPManager
{
    // How a purchase ended.
    public const int PAY_SUCESSED = 100, PAY_SUCESSED_RECOVERY = 101, PAY_SUCESSED_NOCONSUME = 102, PAY_FAILED = 200, PAY_FAILED_OTHER = 201;

    const string Trial = "trial";

    static readonly Dictionary<string, StoreProductDetails> sold = [];

    // The purchase in progress. Its order has no id as long as the game asks for earlier ones.
    static ProductInfo? pendingProduct;
    static string pendingOrder = "";
    static PurchaseSuccessCallback? pendingSuccess;
    static PurchaseFailureCallback? pendingFailure;

    static bool isInitialized;

    /// <summary>Something arrived that nobody waits for: it was paid earlier.</summary>
    public static event PurchaseSuccessCallback? successResultCallback;

    static ProductInfoTable Products => Singleton<TableRegistry>.Instance.GetProductInfoTable();

    /// <summary>There is a shop.</summary>
    public static bool IsThere => sold.Count > 0;

    /// <summary>The shop is only tried out, and takes no money.</summary>
    public static bool IsTrial => sold.Values.Any(static p => p.type == Trial);

    public static ProductInfo? getProductInfo(int id) => Products.GetById(id);

    /// <summary>0 for a product that nobody knows.</summary>
    public static int ProductIdToTableId(string? storeProductId) => Products.GetAll().Find(p => p.storeProductId == storeProductId)?.id ?? 0;

    public static ProductInfo Find(string storeProductId) => Products.GetById(ProductIdToTableId(storeProductId))!;

    /// <summary>There is a shop, and it has the product. Otherwise no price shows anywhere.</summary>
    public static bool IsSold(string storeProductId) => sold.ContainsKey(storeProductId);

    /// <summary>It is sold, and the player lacks it.</summary>
    public static bool CanBuy(string storeProductId) => IsSold(storeProductId) && !IsOwned(Find(storeProductId));

    /// <summary>What to write on a button. While the shop is only tried out, the price says so.</summary>
    public static string PriceOf(ProductInfo product) =>
        IsTrial ? string.Format(LanguageManager.GetText(Texts.TrialPrice), AskedFor(product)) : AskedFor(product);

    /// <summary>The price alone, as the shop tells it.</summary>
    public static string AskedFor(ProductInfo product) => PrefsStore.GetValue(product.storeProductId + "_price", product.priceText);

    /// <summary>Looks for a shop, and lets come what was paid there and never arrived. Called whenever the menu opens.</summary>
    public static void InitializePurchasing()
    {
        if (!isInitialized)
        {
            isInitialized = true;
            QelPPurchaseUtils.Init();
            QelPPurchaseUtils.productListReceivedEvent += TakeProducts;
            QelPPurchaseUtils.purchaseSuccessfulEvent += TakeOrder;
            QelPPurchaseUtils.purchaseFailedEvent += static _ => NotifyPurchaseFailure(PAY_FAILED);
            QelPPurchaseUtils.restoreCompleteEvent += GoOnBuying;
            QelPPurchaseUtils.requestNonConsumableProductStatusCompleteEvent += TakeOwned;
        }
        if (sold.Count == 0) SetProductInfos();
        else QelPPurchaseUtils.remedyTransaction();
    }

    /// <summary>Asks what is sold and for how much.</summary>
    public static void SetProductInfos() => QelPPurchaseUtils.requestProducts();

    /// <summary>
    /// Buys a product. One of the two is called once, unless the shop falls silent: then nobody knows whether the order was paid, and what was
    /// comes later.
    /// </summary>
    /// <param name="onFailure">
    /// gets <see cref="PAY_SUCESSED_RECOVERY"/> when the same thing had been paid earlier and came instead, or is the player's by now
    /// </param>
    public static void PurchaseProduct(ProductInfo product, PurchaseSuccessCallback onSuccess, PurchaseFailureCallback onFailure)
    {
        (pendingProduct, pendingOrder, pendingSuccess, pendingFailure) = (product, "", onSuccess, onFailure);
        if (!IsSold(product.storeProductId)) NotifyPurchaseFailure(PAY_FAILED_OTHER);
        else if (IsOwned(product)) NotifyPurchaseFailure(PAY_SUCESSED_RECOVERY);
        else QelPPurchaseUtils.restoreCompletedTransactions("before a purchase");
    }

    /// <summary>Whoever bought waits no more. Nothing is paid from now on; what may have been paid already comes later.</summary>
    public static void GiveUpPurchase()
    {
        QelPPurchaseUtils.stopBuying();
        Forget();
    }

    static void GoOnBuying(string orders)
    {
        if (pendingProduct is null || pendingOrder.Length > 0) return;
        if (orders.Length == 0)
        {
            NotifyPurchaseFailure(PAY_FAILED_OTHER);
            return;
        }
        pendingOrder = Guid.NewGuid().ToString("N");
        QelPPurchaseUtils.buyProduct(pendingProduct.storeProductId, pendingOrder, AskedFor(pendingProduct));
    }

    static void TakeProducts(IReadOnlyList<StoreProductDetails> products)
    {
        sold.Clear();
        foreach (var product in products.Where(static p => ProductIdToTableId(p.productId) > 0))
        {
            sold[product.productId] = product;
            PrefsStore.SetValue(product.productId + "_price", product.price);
        }
        EventCenter.Send(LocalMessageType.CC_REFRESH_OFFERS);
        QelPPurchaseUtils.remedyTransaction(); // something may have been paid when the game last ended
    }

    /// <summary>An order for something that only a later version knows waits for that.</summary>
    static void TakeOrder(PurchaseResult order)
    {
        if (order.orderId.Length == 0 || ProductIdToTableId(order.productId) == 0) return;
        bool isAwaited = order.orderId == pendingOrder, isNew = !OrderBook.Holds(order.orderId);
        if (isNew && order.isKept == true)
        {
            FetchKept(order);
            return;
        }
        if (order.isKept == false) OrderBook.Untold.Add(order.orderId);
        if (isNew)
        {
            OrderBook.Add(order.orderId);
            if (order.isReturned) TakeBack(order.productId);
            else if (isAwaited) OnProductPurchased(order.productId);
            else TakeEarlier(order.productId);
            CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_GOODS_ON_DISK);
            CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_GOODS_ON_DISK, TellOfGoods());
        }
        QelPPurchaseUtils.finishTransaction(order.orderId);
    }

    /// <summary>
    /// Else another machine would get them, too. The disk has them by then: if the game ended before, the server would know of goods that nobody has.
    /// </summary>
    static IEnumerator<Wait> TellOfGoods()
    {
        yield return Wait.Seconds(1);
        UserServerClient.PostDataForService(isNeedResponse: false);
    }

    /// <summary>The goods come with everything that is the player's, as he may have used them meanwhile.</summary>
    static void FetchKept(PurchaseResult order)
    {
        if (OrderBook.Lacking.Contains(order)) return; // told again before the answer came
        OrderBook.Lacking.Add(order);
        if (OrderBook.Lacking.Count == 1) MainThread.Post(FetchAllKept); // once all orders have been told
    }

    static void FetchAllKept() => UserServerClient.RequestSync(static isBack =>
    {
        PurchaseResult[] asked = [.. OrderBook.Lacking];
        OrderBook.Lacking.Clear();
        foreach (var order in isBack ? asked : []) // what doesn't come along was lost with the last moments alone
            if (!OrderBook.Holds(order.orderId)) TakeOrder(order with { isKept = false });
            else if (!order.isReturned) successResultCallback?.Invoke(Find(order.productId));
    });

    static void TakeEarlier(string storeProductId)
    {
        PaySuccessData(storeProductId);
        if (isRestoring) restored = Find(storeProductId);
        else if (pendingProduct?.storeProductId == storeProductId && pendingOrder.Length == 0) NotifyPurchaseFailure(PAY_SUCESSED_RECOVERY);
        else successResultCallback?.Invoke(Find(storeProductId));
    }

    /// <summary>Hands over what was bought, and tells whoever waits for it.</summary>
    public static void OnProductPurchased(string storeProductId)
    {
        PaySuccessData(storeProductId);
        if (getProductInfo(ProductIdToTableId(storeProductId)) is { } product) NotifyPurchaseSuccess(product);
    }

    public static void NotifyPurchaseSuccess(ProductInfo product)
    {
        var told = pendingSuccess;
        Forget();
        told?.Invoke(product);
    }

    public static void NotifyPurchaseFailure(int code)
    {
        var told = pendingFailure;
        Forget();
        told?.Invoke(code);
    }

    static void Forget() => (pendingProduct, pendingOrder, pendingSuccess, pendingFailure) = (null, "", null, null);
}
