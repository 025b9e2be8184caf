namespace Fivelane.Game;

public sealed record PurchaseInfiniteBallUI(SceneObject btn, Label label_btn_title) : Widgets;

/// <summary>Some balls for a video, or balls without end for money. Whoever gets balls while it is open needs it no more.</summary>
public sealed class PurchaseInfiniteBallView() : View<PurchaseInfiniteBallUI>(ViewNames.PurchaseInfiniteBallViewModule)
{
    const string Balls = IAPManager.Product_ID_New_Infinite_Ball;

    protected override LocalMessageType[] Events =>
        [LocalMessageType.CC_LIVE_PURCHASE, LocalMessageType.CC_LIVE_PERRECHARGE, LocalMessageType.CC_AD_VIDEO_SUCCESS];

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        if (e.Id != LocalMessageType.CC_AD_VIDEO_SUCCESS) Close();
        else if (e.Payload is (int)AD_SENCE.SENCE_FREE_BALL)
        {
            Close();
            EventCenter.Send(LocalMessageType.CC_LIVE_PERVIDEO);
        }
    }

    public override void OnShow()
    {
        ui.btn.SetActive(IAPManager.CanBuy(Balls));
        ui.label_btn_title.ShowPrice(Balls);
    }

    [Click("btn")]
    void OnClickBuy() => PurchaseView.Offer(Balls);

    [Click("close")]
    void OnClickClose() => Close();
}
