namespace Fivelane.Game;

/// <summary>The sale of three worlds at once.</summary>
public sealed class StarcallerSaleDataModule() : DataModule(DataModuleNames.StarcallerSaleDataModule)
{
    static readonly int[] items = [7, 2001, 2002];

    /// <summary>There is nothing left to buy.</summary>
    public static bool AllSaleItemsOwned() => items.All(id => PropUtil.getPropCount(id) > 0);

    /// <summary>The sale never opens by itself.</summary>
    public static bool ShouldShowOnStart() => false;
}
