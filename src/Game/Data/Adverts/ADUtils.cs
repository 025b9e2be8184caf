namespace Fivelane.Game;

/// <summary>Shows adverts for the places of the game that ask for them, and has their rewards granted (see <see cref="AdRewards"/>).</summary>
public static class ADUtils
{
    const string ConsentKey = "UserConsent";

    /// <summary>Given by the launch.</summary>
    public static IAdverts Adverts { get; set; } = new NoAdverts();

    /// <summary>Adverts may use the player's data only with consent. Nothing is collected on this platform.</summary>
    public static bool isGDPR { get; set; }

    public static bool MustAskForConsent => isGDPR && !PrefsGate.HasKey(ConsentKey);

    /// <summary>Remembers whether adverts may suit the player: 1 for yes, 2 for no.</summary>
    public static void SetUserConsent(bool accept) => PrefsGate.SetInt(ConsentKey, accept ? 1 : 2);

    /// <summary>Depends on the kind alone, whatever the place.</summary>
    public static bool adCanShow(AD_SENCE place, AD_TYPE type) => Adverts.IsReady(type);

    /// <summary>Shows an advert. For a video that isn't there a message stands in, after which it counts as missed.</summary>
    public static void showAd(AD_SENCE place, AD_TYPE type)
    {
        bool isVideo = type == AD_TYPE.TYPE_AD_VIDEO;
        if (!isVideo && PlayerProfiler.HavePurchasedPremium) return;
        if (place is AD_SENCE.SENCE_FREE_SHIELD or AD_SENCE.SENCE_GAME or AD_SENCE.SCENCE_RESULT_SHIED or AD_SENCE.SCENCE_RESULT_SHIED_2)
            EventCenter.Send(LocalMessageType.CC_SHOW_NORMAL_DUN_AD);
        if (Adverts.IsReady(type)) Adverts.Show(type, result => { if (isVideo) RewardedVideoCallBack(place, result == AdResult.Watched); });
        else if (isVideo) UITools.ShowYesDialog(LanguageManager.GetText(Texts.NoVideo), LanguageManager.GetText(Texts.GotIt), () => RewardedVideoCallBack(place, false), tall: false);
    }

    /// <summary>A video has ended. It is paid to the place that it was shown for, whoever asked since.</summary>
    static void RewardedVideoCallBack(AD_SENCE place, bool success)
    {
        AdRewards.Grant(place, success);
        EventCenter.Send(success ? LocalMessageType.CC_AD_VIDEO_SUCCESS : LocalMessageType.CC_AD_VIDEO_FAIL, (int)place);
    }
}
