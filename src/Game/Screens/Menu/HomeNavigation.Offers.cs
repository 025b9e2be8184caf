namespace Fivelane.Game;

/// <summary>What the home page offers: a world to be tried for a video, or all ghost nights at once for money.</summary>
public sealed partial class HomeNavigation
{
    /// <summary>A video on the home page opens it for a visit.</summary>
    public const int WorldToTry = 50;

    const float LookForVideos = 5;
    const string Nights = IAPManager.Product_ID_Ghost_Nights;

    /// <summary>One offer at a time, or none, in the place of the first card. A newcomer has a world to begin with.</summary>
    public void ShowOffer()
    {
        bool canTry = WorldMap.GetLastEnteredWorld() > 0 && !UnlockDataModule.IsOpen(WorldToTry)
            && (HasKeys || ADUtils.adCanShow(AD_SENCE.SCENE_LOGO_VIEW, AD_TYPE.TYPE_AD_VIDEO));
        if (canTry && !ui.btn_try.Object.ActiveSelf) ui.picture_try.Show(WorldToTry);
        ui.video_try.SetActive(!HasKeys);
        ui.key_try.SetActive(HasKeys);
        ui.btn_try.Object.SetActive(canTry);
        ui.btn_unlock.Object.SetActive(!canTry && IAPManager.IsSold(Nights) && LevelSetDataModule.CanSellAll());
        ui.price_unlock.ShowPrice(Nights);
        ui.LevelLogoGrid[0].Object.SetActive(!ui.btn_try.Object.ActiveSelf && !ui.btn_unlock.Object.ActiveSelf);
    }

    /// <summary>They open that world for good.</summary>
    static bool HasKeys => UnlockDataModule.GetUnlockRow(WorldToTry) is { KeyCost: > 0 and var cost } && PropUtil.Get_YaoShi >= cost;

    /// <summary>Videos come and go, and worlds open and close.</summary>
    IEnumerator<Wait> RefreshTryButtonTask()
    {
        for (; ; )
        {
            ShowOffer();
            OfferToGoOn();
            yield return Wait.Seconds(LookForVideos);
        }
    }

    /// <summary>Does what the sign on the card says, whatever came since.</summary>
    void OnClickTry()
    {
        if (ui.key_try.ActiveSelf) GameTools.EnterGame(WorldToTry);
        else ADUtils.showAd(AD_SENCE.SCENE_LOGO_VIEW, AD_TYPE.TYPE_AD_VIDEO);
    }

    static void OnClickUnlock() => PurchaseView.Offer(Nights, OnUnlockPurchased);

    static void OnUnlockPurchased() => GameTools.RequestWorldEntry(LevelSetDataModule.FirstNight);
}
