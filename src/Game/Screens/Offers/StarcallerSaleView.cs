namespace Fivelane.Game;

public sealed record StarcallerSaleUI(WorldCard[] world_, SceneObject[] done_, SceneObject label_sale_time, DiamondPrice btn_purchase) : Widgets;

/// <summary>Sells three worlds together, for as long as the sale runs. One that the player has is ticked, and costs nothing more.</summary>
public sealed class StarcallerSaleView() : View<StarcallerSaleUI>(ViewNames.StarcallerSaleViewModule)
{
    const int Product = 1025, FirstWorld = 46, LastWorld = 48;

    public override void OnShow()
    {
        if (!StarcallerSaleDataModule.IsOn)
        {
            Close();
            return;
        }
        for (int i = 0; i < ui.world_.Length; i++)
        {
            ui.world_[i].Show(FirstWorld + i);
            ui.done_[i].SetActive(!StarcallerSaleDataModule.Missing.Contains(FirstWorld + i));
        }
        TweenTime.Run(ui.label_sale_time, StarcallerSaleDataModule.Sale, Close);
        ui.btn_purchase.Sell(
            static () => StarcallerSaleDataModule.Price,
            static (price, paid, tooFew) => Singleton<LevelUnlimitedService>.Instance.PayDiamonds(Product, price, paid, tooFew), OnBought);
    }

    void OnBought()
    {
        StarcallerSaleDataModule.HandOver();
        Close();
        GameTools.GoToPage(LastWorld);
    }

    [Click("close")]
    void OnClose() => Close();
}
