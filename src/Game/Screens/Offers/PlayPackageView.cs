namespace Fivelane.Game;

public sealed record PlayPackageUI(Label btn_text) : Widgets;

/// <summary>Presents a day without limits and its price. Nothing is sold on this platform, so its button has nothing to do.</summary>
public sealed class PlayPackageView() : View<PlayPackageUI>(ViewNames.PlayPackageViewModule)
{
    const int PlayPackage = 1026;

    public override void OnShow()
    {
        PrefsStore.SetValue(PrefsKey.KEY_PLAY_PACKAGE_SHOW_ONCE, "1");
        ui.btn_text.Write(IAPManager.PriceOf(IAPManager.getProductInfo(PlayPackage)!));
    }

    [Click("btn_quit")]
    void OnQuit() => Close();
}
