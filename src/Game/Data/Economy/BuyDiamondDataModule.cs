namespace Fivelane.Game;

/// <summary>What the screens around a payment in diamonds tell each other.</summary>
public sealed class BuyDiamondDataModule() : DataModule(DataModuleNames.BuyDiamondDataModule)
{
    int requiredDiamonds;

    /// <summary>Goes on once the player has seen that the payment worked; the screen that tells it clears it.</summary>
    public Action? onSuccessClosed;

    /// <summary>Price of the payment last asked for, whether it could be paid or not.</summary>
    public int GetRequiredDiamonds() => requiredDiamonds;
    public void SetRequiredDiamonds(int count) => requiredDiamonds = count;

    public ProductInfo? GetProduct(int id) => Singleton<TableRegistry>.Instance.GetProductInfoTable().GetById(id);
}
