namespace Fivelane.Game;

/// <summary>Hears how a payment ended, by its id.</summary>
public delegate void PayCallback(int id);

/// <summary>Takes diamonds for things, at the caller's price or at that of a table.</summary>
public sealed class LevelUnlimitedService
{
    readonly Dictionary<int, TokensProductRecord> products = [];

    /// <summary>By level number: the id and the price of going on from its checkpoints without end.</summary>
    public Dictionary<int, IntPair> LevelPrices { get; } = [];

    public void LoadTables()
    {
        var tables = Singleton<TableRegistry>.Instance;
        foreach (var row in tables.GetTokensProductTable().GetAll()) products.TryAdd(row.id, row);
        foreach (var row in tables.GetLevelUnlimitedTable().GetAll()) LevelPrices.TryAdd(row.levelNumber, new IntPair(row.id, row.diamondCost));
    }

    /// <summary>Takes the price or leaves everything as it is, and calls back before it returns.</summary>
    public void PayDiamonds(int id, int price, PayCallback? onSuccess, PayCallback? onFail) => Pay(id, price, onSuccess, onFail, isProduct: true);

    void Pay(int id, int price, PayCallback? onSuccess, PayCallback? onFail, bool isProduct)
    {
        Modules.Find<BuyDiamondDataModule>()?.SetRequiredDiamonds(price);
        int balance = PropUtil.Get_Diamond - price;
        if (balance < 0)
        {
            onFail?.Invoke(id);
            return;
        }
        PropUtil.Set_Diamond(balance);
        CountSpent(price);
        if (isProduct) EventCenter.Send(LocalMessageType.CC_REFRESH_PROP_BY_DIAMOND, id);
        onSuccess?.Invoke(id);
    }

    /// <summary>An unknown product takes nothing and calls nobody.</summary>
    public void PayProduct(int productId, PayCallback? onSuccess, PayCallback? onFail)
    {
        if (products.TryGetValue(productId, out var product)) PayDiamonds(productId, product.diamondCost, onSuccess, onFail);
        else EngineLog.Error("Levelid error");
    }

    /// <summary>Pays for going on without end in a level. Nobody else hears of it, who would take the level's number for a product's.</summary>
    public void PayLevelPrice(int levelNumber, PayCallback? onSuccess, PayCallback? onFail)
    {
        if (LevelPrices.TryGetValue(levelNumber, out var price)) Pay(levelNumber, price.Second, onSuccess, onFail, isProduct: false);
        else EngineLog.Error("Levelid error");
    }

    /// <summary>An unreadable count begins anew: the payment has been made.</summary>
    static void CountSpent(int price) =>
        PrefsStore.SetNumber(PrefsKey.KEY_DIAMOND_CONSUME, PrefsStore.GetNumber(PrefsKey.KEY_DIAMOND_CONSUME, 0) + price);
}
