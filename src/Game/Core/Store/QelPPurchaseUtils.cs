namespace Fivelane.Game;

/// <summary>An order whose price was paid.</summary>
/// <param name="isReturned">the money was given back: the goods have to go, too</param>
/// <param name="isKept">whether the server has the goods among all that is the player's; null if it keeps no such things</param>
public sealed record PurchaseResult(string orderId, string productId, bool isReturned, bool? isKept = null);

/// <summary>A product as the shop describes it, all in texts that are ready to be shown.</summary>
public sealed record StoreProductDetails(
    string productId, string type,
    string price, string priceAmountMicros, string priceCurrencyCode,
    string title, string description);

/// <summary>
/// Speaks with the shop. Its answers arrive as messages in JSON, and whoever wants to know hears of them as events.
/// There is one, and it outlives all scenes.
/// </summary>
public sealed class QelPPurchaseUtils : Component
{
    const string Receiver = "PurchaseUtil";

    /// <summary>Seconds for which an order is said, and between two times.</summary>
    const double Patience = 20, Pause = 1;

    static QelPPurchaseUtils? receiver;
    static SceneTask? buying;

    /// <summary>Given by the launch.</summary>
    public static IStore Store { get; set; } = new NoStore();

    public static event Action<IReadOnlyList<StoreProductDetails>>? productListReceivedEvent;
    public static event Action<PurchaseResult>? purchaseSuccessfulEvent;

    /// <summary>Gets a text for the player.</summary>
    public static event Action<string>? purchaseFailedEvent;

    /// <summary>Gets all orders that were ever paid, as they came; an empty text when nobody answered.</summary>
    public static event Action<string>? restoreCompleteEvent;

    /// <summary>Gets a list of the products that are owned, out of those asked about; an empty text when nobody answered.</summary>
    public static event Action<string>? requestNonConsumableProductStatusCompleteEvent;

    public static void Init() => new SceneObject(Receiver).AddComponent<QelPPurchaseUtils>();

    public static void requestProducts() => Store.AskProducts(static products => receiver?.onGetProductInfos(products ?? ""));

    /// <summary>
    /// Says an order until an answer comes; it costs once. Whatever else was paid comes along. Should there be no answer for long,
    /// nobody knows whether it was paid, and nobody hears anything.
    /// </summary>
    public static void buyProduct(string productId, string orderId, string price) => buying = receiver?.StartTask(Insist(productId, orderId, price));

    /// <summary>An order that was not answered yet is not said again.</summary>
    public static void stopBuying() => buying?.Stop();

    /// <summary>Lets all that was ever paid arrive once more.</summary>
    public static void remedyTransaction() => Store.AskOrders(static orders => Hear(orders));

    /// <summary>Lets all that was ever paid arrive once more, and says so at the end.</summary>
    public static void restoreCompletedTransactions(string reason)
    {
        Log.Message($"restoreCompletedTransactions = {reason}");
        Store.AskOrders(static orders =>
        {
            Hear(orders);
            receiver?.onRestoreProductsWithResult(orders ?? "");
        });
    }

    /// <summary>Which of the products, which stand between commas, are owned for good.</summary>
    public static void requestNonConsumableProductStatusWithProductIDs(string productIds) => Store.AskOrders(orders =>
    {
        string[] asked = productIds.Split(',');
        var owned = new List<string>();
        foreach (var order in Hear(orders))
            if (order["returned"].Text == "true") owned.Remove(order["productId"].Text);
            else if (asked.Contains(order["productId"].Text)) owned.Add(order["productId"].Text);
        string answer = orders is null ? "" : Json.NewList(owned.Distinct().Select(static id => (Json)id)).ToString();
        receiver?.onRequestNonConsumableProductStatusWithResult(answer);
    });

    /// <summary>The goods of an order are there; the shop need not worry about it.</summary>
    public static void finishTransaction(string orderId) => Store.Confirm(orderId);

    protected override void OnCreate()
    {
        receiver = this;
        Object.Name = Receiver;
        Object.SurviveSceneLoads();
    }

    /// <summary>How an order went: an object with "status", and "orderId" and "productId" for one that was paid.</summary>
    public void onPayCallBack(string message)
    {
        Log.Message($"onPayCallBack:{message}");
        if (Read(message) is not { } order) return;
        switch (order["status"].Whole)
        {
            case >= 100 and <= 103:
                purchaseSuccessfulEvent?.Invoke(new(
                    order["orderId"].Text,
                    order["productId"].Text,
                    order["returned"].Text == "true",
                    order["kept"].HasValue ? order["kept"].Text == "true" : null));
                break;
            case 200 or 201 or 202 or 203 or 205 or 206 or 400:
                purchaseFailedEvent?.Invoke(LanguageManager.GetText(Texts.PurchaseFailed));
                break;
        }
    }

    /// <summary>What is sold: a list of objects.</summary>
    public void onGetProductInfos(string message)
    {
        Log.Message($"onGetProductInfos:{message}");
        if (message.Length == 0 || Read(message) is not { Kind: JsonKind.List } products) return;
        productListReceivedEvent?.Invoke([.. products.Items.Select(ReadProduct)]);
    }

    static StoreProductDetails ReadProduct(Json p) => new(
        p["productId"].Text, p["type"].Text,
        p["price"].Text, p["price_amount_micros"].Text, p["price_currency_code"].Text,
        p["title"].Text, p["description"].Text);

    public void onRestoreProductsWithResult(string message)
    {
        Log.Message($"store_pay onRestoreProductsWithResult  msg received@@@@@@   json:{message}");
        restoreCompleteEvent?.Invoke(message);
    }

    public void onRequestNonConsumableProductStatusWithResult(string message)
    {
        Log.Message($"store_pay onRequestNonConsumableProductStatusWithResult  msg received@@@@@@   json:{message}");
        requestNonConsumableProductStatusCompleteEvent?.Invoke(message);
    }

    static IEnumerator<Wait> Insist(string productId, string orderId, string price)
    {
        for (double end = Time.Real + Patience; Time.Real < end;)
        {
            bool isOver = false, isAnswered = false;
            Store.Buy(productId, orderId, price, orders =>
            {
                (isOver, isAnswered) = (true, orders is not null);
                Hear(orders); // even when nobody waits for it any more
            });
            if (!isOver) yield return Wait.Until(() => isOver);
            if (isAnswered) yield break;
            yield return Wait.RealSeconds(Pause);
        }
    }

    /// <summary>Takes a list of orders one by one. What goes wrong with one, such as a screen that should tell of it, keeps no other back.</summary>
    static IEnumerable<Json> Hear(string? orders)
    {
        if (orders is null || Read(orders) is not { Kind: JsonKind.List } list) return [];
        foreach (var order in list.Items) Guard.Run(() => receiver?.onPayCallBack(order.ToString()));
        return list.Items;
    }

    static Json? Read(string message)
    {
        try { return Json.Parse(message); }
        catch (FormatException e)
        {
            Log.Message(e.Message);
            return null;
        }
    }
}
