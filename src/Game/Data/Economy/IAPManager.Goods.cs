namespace Fivelane.Game;

// What products bring, and what goes with their money.
public static partial class IAPManager
{
    /// <summary>The player has all that the product would bring, however he came to it.</summary>
    static bool IsOwned(ProductInfo product) => product.itemId switch
    {
        _ when product.storeProductId == Product_ID_PALY_PACKAGE => Modules.Find<PlayPackageDataModule>()?.IsActive() == true,
        PropUtil.ID_GHOST_NIGHTS => LevelSetDataModule.ForSale.Count == 0,
        var item => PropUtil.Has(item) || UnlockDataModule.LevelOf(item) is { } world && UnlockDataModule.IsOwned(world),
    };

    /// <summary>Grants all that the table has for a product of the shop.</summary>
    public static void PaySuccessData(string storeProductId)
    {
        foreach (var row in Products.GetAll().FindAll(p => p.storeProductId == storeProductId))
            if (row.giftId < 0) PropUtil.addProp(row.itemId, row.itemCount);
            else addGiftPropNum(row.giftId);
        if (storeProductId == Product_ID_PALY_PACKAGE) PlayPackageDataModule.Begin();
    }

    /// <returns>what the player has now</returns>
    public static IReadOnlyList<ItemGrant> addGiftPropNum(int giftId)
    {
        var things = ThingsOf(giftId);
        foreach (var (item, amount) in things) PropUtil.addProp(item, amount);
        return things;
    }

    /// <summary>The money for a product was given back.</summary>
    static void TakeBack(string storeProductId)
    {
        if (storeProductId == Product_ID_PALY_PACKAGE) PlayPackageDataModule.End();
        foreach (var (item, amount) in GoodsOf(storeProductId)) PropUtil.TakeBack(item, amount);
    }

    /// <summary>One order brought its goods on two machines. What is had once can't have doubled.</summary>
    public static void TakeBackDoubled(string storeProductId)
    {
        foreach (var (item, amount) in GoodsOf(storeProductId))
            if (!PropUtil.IsForGood(item) && !PropUtil.IsForATime(item)) PropUtil.TakeBack(item, amount);
    }

    static IEnumerable<ItemGrant> GoodsOf(string storeProductId) =>
        Products.GetAll().Where(p => p.storeProductId == storeProductId)
            .SelectMany(static row => row.giftId < 0 ? [new(row.itemId, row.itemCount)] : ThingsOf(row.giftId));

    static IReadOnlyList<ItemGrant> ThingsOf(int giftId) => Singleton<TableRegistry>.Instance.GetGiftTable().GetById(giftId)?.Grants ?? [];
}
