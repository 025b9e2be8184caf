namespace Fivelane.Game;

public sealed record ArchivingPopUI(Label label_btn_title) : Widgets;

/// <summary>Sells hearts without end for two hours.</summary>
public sealed class ArchivingPopView() : View<ArchivingPopUI>(ViewNames.ArchivingPopViewModule), IBackKeyScreen
{
    const string Hearts = IAPManager.Product_ID_Infinite_Revive_Two_Hours;

    /// <summary>Shown since the present world was entered; the checkpoint revive then counts nothing.</summary>
    public static bool popupShown { get; private set; }

    protected override LocalMessageType[] Events => [LocalMessageType.CC_ENTER_LEVEL];

    public override void HandleEvent(UiEvent e) => popupShown = false;

    public override void OnShow()
    {
        popupShown = true;
        ui.label_btn_title.ShowPrice(Hearts);
    }

    /// <summary>Back to the offer that it is about.</summary>
    public void OnBackKey()
    {
        Close();
        if (!Views.IsOpen(ViewNames.ArchivePointResurrectionViewModule)) Views.Open(ViewNames.ArchivePointResurrectionViewModule);
    }

    [Click("btn")]
    void OnClickBuy() => PurchaseView.Offer(Hearts, Close, SalePlace.Checkpoint);

    [Click("close")]
    void OnClickClose() => Close();
}
