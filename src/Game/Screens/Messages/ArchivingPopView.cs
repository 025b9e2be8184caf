namespace Fivelane.Game;

public sealed record ArchivingPopUI(Label label_btn_title) : Widgets;

/// <summary>Offers hearts without end for two hours. There is no shop to buy them in, so the price is all that the button says.</summary>
public sealed class ArchivingPopView() : View<ArchivingPopUI>(ViewNames.ArchivingPopViewModule)
{
    const int Product = 16;

    /// <summary>Shown since the present world was entered; the checkpoint revive then counts nothing.</summary>
    public static bool popupShown { get; private set; }

    protected override LocalMessageType[] Events => [LocalMessageType.CC_ENTER_LEVEL];

    public override void HandleEvent(UiEvent e) => popupShown = false;

    public override void OnShow()
    {
        popupShown = true;
        var product = Singleton<TableRegistry>.Instance.GetProductInfoTable().GetById(Product);
        ui.label_btn_title.Write(product is null ? "" : Prefs.GetText(product.storeProductId + "_price", product.priceText));
    }

    [Click("close")]
    void OnClickClose() => Close();
}
