namespace Fivelane.Game;

/// <summary>Shows adverts for the places of the game that ask for them, and has their rewards granted (see <see cref="AdRewards"/>).</summary>
public static class ADUtils
{
    /// <summary>A newcomer's first run, and every tenth with the one after it, are followed by no picture.</summary>
    const int RunsCounted = 10, FirstRunWithPicture = 2;

    static double lastInterstitialTime;
    static bool isPictureDue;
    static Action? goOn;

    /// <summary>Seconds from one picture between runs to the next.</summary>
    public static float AdsInterval { get; set; } = 600;

    /// <summary>Whether the player has to be asked before adverts may suit him.</summary>
    public static bool isGDPR { get; set; }

    public static bool MustAskForConsent => isGDPR && !Advertisements.UserConsentWasSet;

    /// <summary>A picture waits for the player to leave the result.</summary>
    public static bool IsPictureDue => isPictureDue && adCanShow(AD_SENCE.SENCE_IMAGE, AD_TYPE.TYPE_AD_IMAGE);

    /// <summary>The world that the player leaves a result for, 0 for the menu. No picture names it: he would begin it whatever he answers.</summary>
    public static int WorldAhead { get; private set; }

    /// <summary>Readies the service at the start.</summary>
    public static void InitializeAds()
    {
        PrefsStore.SetTime(PrefsKey.KEY_LAST_INTERSTITIAL_SHOW_TIME, Time.Now);
        EEAChecker.Check(LearnRegion);
        Advertisements.PassConsentOn(mustAsk: isGDPR || EEAChecker.IsAsking);
        Advertisements.Instance?.Initialize();
    }

    static void LearnRegion(bool mustAsk)
    {
        isGDPR = mustAsk;
        Advertisements.PassConsentOn(mustAsk);
    }

    /// <summary>Depends on the kind alone, whatever the place.</summary>
    public static bool adCanShow(AD_SENCE place, AD_TYPE type) => type switch
    {
        _ when DebugSettings.GetMediationDisabled() => false,
        AD_TYPE.TYPE_AD_VIDEO => Advertisements.Instance is { IsRewardVideoAvailable: true },
        AD_TYPE.TYPE_AD_IMAGE => !DebugSettings.DisableInterstitial && Advertisements.Instance is { IsInterstitialAvailable: true },
        _ => false,
    };

    /// <summary>Shows an advert. For a video that isn't there a message stands in, after which it counts as missed.</summary>
    /// <returns>False for a picture that isn't there, or not for this player: nothing follows it.</returns>
    public static bool showAd(AD_SENCE place, AD_TYPE type)
    {
        if (type == AD_TYPE.TYPE_AD_IMAGE && PlayerProfiler.HavePurchasedPremium) return false;
        if (place is AD_SENCE.SENCE_FREE_SHIELD or AD_SENCE.SENCE_GAME or AD_SENCE.SCENCE_RESULT_SHIED or AD_SENCE.SCENCE_RESULT_SHIED_2)
            EventCenter.Send(LocalMessageType.CC_SHOW_NORMAL_DUN_AD);
        if (type == AD_TYPE.TYPE_AD_VIDEO) Reports.VideoAsked(place);
        if (type == AD_TYPE.TYPE_AD_IMAGE) return Advertisements.Instance?.ShowInterstitial(() => OnInterstitialFinished(place)) ?? false;
        if (adCanShow(place, type)) Advertisements.Instance!.ShowRewardedVideo(watched => RewardedVideoCallBack(place, watched));
        else UITools.ShowMessage(Texts.NoVideo, () => RewardedVideoCallBack(place, false));
        return true;
    }

    /// <summary>Counts a run that has ended, and decides whether a picture follows. It waits until the player leaves the result.</summary>
    public static void ShowInterstitial()
    {
        if (PlayerProfiler.HavePurchasedPremium) return;
        int runs = (PrefsStore.GetNumber(PrefsKey.KEY_DEATH_NUM, 0) + 1) % RunsCounted;
        PrefsStore.SetNumber(PrefsKey.KEY_DEATH_NUM, runs);
        isPictureDue = runs >= FirstRunWithPicture && Time.Real - lastInterstitialTime > AdsInterval;
    }

    /// <summary>The player leaves a result, for the menu or another world: shows the picture that is due, and then goes on.</summary>
    public static void LeaveResult(Action then, int worldAhead = 0)
    {
        WorldAhead = worldAhead;
        bool isDue = IsPictureDue;
        (isPictureDue, goOn) = (false, then);
        if (!isDue || !showAd(AD_SENCE.SENCE_IMAGE, AD_TYPE.TYPE_AD_IMAGE)) GoOn();
        else PrefsStore.SetFlag(PrefsKey.KEY_NEW_USER_FIRST_ROUND);
    }

    /// <summary>Whoever leads the player elsewhere out of an advert takes the way from him that he was on.</summary>
    public static void LeaveAdvertForElsewhere() => goOn = null;

    static void OnInterstitialFinished(AD_SENCE place)
    {
        lastInterstitialTime = Time.Real;
        if (place == AD_SENCE.SCENE_TIME_INTERVAL_IMAGE || PrefsStore.GetValue(PrefsKey.KEY_LAST_INTERSTITIAL_SHOW_TIME, "").Length == 0)
            PrefsStore.SetTime(PrefsKey.KEY_LAST_INTERSTITIAL_SHOW_TIME, Time.Now);
        AdRewards.Grant(place, watched: true);
        GoOn();
    }

    static void GoOn()
    {
        var next = goOn;
        (goOn, WorldAhead) = (null, 0);
        next?.Invoke();
    }

    /// <summary>A video has ended. It is paid to the place that it was shown for, whoever asked since.</summary>
    static void RewardedVideoCallBack(AD_SENCE place, bool success)
    {
        AdRewards.Grant(place, success);
        EventCenter.Send(success ? LocalMessageType.CC_AD_VIDEO_SUCCESS : LocalMessageType.CC_AD_VIDEO_FAIL, (int)place);
    }
}
