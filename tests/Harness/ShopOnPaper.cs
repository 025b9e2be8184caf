/*
 * Plays the store for purchase tests, from lists that the test can read and change. Making one
 * installs it as the store first and initializes purchasing afterwards. Buy records a paid order
 * and then answers as AskOrders does, with the orders held so far. IsSilent and Lost turn answers
 * into null, yet the order stays recorded.
 */
namespace Fivelane.Tests;

/// <summary>A shop whose answers the test decides about.</summary>
sealed class ShopOnPaper : IStore
{
    public List<string> Paid { get; } = [];
    public List<string> Confirmed { get; } = [];
    public bool IsSilent { get; set; }
    public int Wishes { get; private set; }
    public string Asked { get; private set; } = "";

    /// <summary>Answers to wishes that don't arrive.</summary>
    public int Lost { get; set; }

    readonly string kind;
    readonly string[] products;

    /// <param name="more">what it sells besides keys and hearts</param>
    public ShopOnPaper(string kind = "inapp", params string[] more)
    {
        this.kind = kind;
        products = [IAPManager.Product_ID_3_Keys, IAPManager.Product_ID_8_FuHuo, "moon", .. more];
        QelPPurchaseUtils.Store = this;
        IAPManager.InitializePurchasing();
    }

    public static string Order(int status, string order, string product, bool returned = false) =>
        $$"""{"status":{{status}},"orderId":"{{order}}","productId":"{{product}}","returned":{{(returned ? "true" : "false")}}}""";

    /// <summary>
    /// The price follows the place in the list: "moon", the third, costs "3 €".
    /// </summary>
    public void AskProducts(Action<string?> answered) => answered(
        $"[{string.Join(',', products.Select((p, i) => $$"""{"productId":"{{p}}","type":"{{kind}}","price":"{{i + 1}} €"}"""))}]");
    public void AskOrders(Action<string?> answered) => answered(IsSilent ? null : $"[{string.Join(',', Paid)}]");
    public void Confirm(string orderId) => Confirmed.Add(orderId);

    public void Buy(string productId, string orderId, string price, Action<string?> answered)
    {
        Wishes++;
        Asked = price;
        // A repeated wish with the same order id adds no second order.
        if (!Paid.Exists(p => p.Contains(orderId))) Paid.Add(Order(100, orderId, productId));
        // With Lost at 1, the first call answers null although its order is in Paid; the next call
        // gives the list, unless IsSilent.
        if (Lost-- > 0) answered(null);
        else AskOrders(answered);
    }
}
