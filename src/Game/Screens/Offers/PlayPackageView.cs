namespace Fivelane.Game;

public sealed record PlayPackageUI(Label btn_text) : Widgets;

/// <summary>Sells a day without limits.</summary>
public sealed class PlayPackageView() : View<PlayPackageUI>(ViewNames.PlayPackageViewModule), IBackKeyScreen
{
    const string Day = IAPManager.Product_ID_PALY_PACKAGE;

    public override void OnShow()
    {
        PrefsStore.SetFlag(PrefsKey.KEY_PLAY_PACKAGE_SHOW_ONCE);
        ui.btn_text.ShowPrice(Day);
    }

    /// <summary>Whoever is in a run is asked once more.</summary>
    public void OnBackKey()
    {
        if (GameTools.IsInMenu) Close();
        else EventCenter.Send(LocalMessageType.CC_OPEN_RETAIN_VIEW, RetainType.PlayPackage);
    }

    [Click("btn_buy")]
    void OnBuyButton() => PurchaseView.Offer(Day, Close, SalePlace.DayWithoutLimits);

    [Click("btn_quit")]
    void OnQuit() => Close();
}
