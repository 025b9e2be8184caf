namespace Fivelane.Game;

public sealed record PlayPackageUI(Label btn_text) : Widgets;

/// <summary>Sells a day without limits.</summary>
public sealed class PlayPackageView() : View<PlayPackageUI>(ViewNames.PlayPackageViewModule)
{
    const string Day = IAPManager.Product_ID_PALY_PACKAGE;

    public override void OnShow()
    {
        PrefsStore.SetValue(PrefsKey.KEY_PLAY_PACKAGE_SHOW_ONCE, "1");
        ui.btn_text.ShowPrice(Day);
    }

    [Click("btn_buy")]
    void OnBuyButton() => PurchaseView.Offer(Day, Close, SalePlace.DayWithoutLimits);

    [Click("btn_quit")]
    void OnQuit() => Close();
}
