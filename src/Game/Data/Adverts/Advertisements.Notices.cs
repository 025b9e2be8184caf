namespace Fivelane.Game;

// What the service tells, what follows from it, and how it is noted.
public sealed partial class Advertisements
{
    readonly record struct Handler(string? Note, Action<Advertisements>? Effect = null);

    static readonly Dictionary<AdvertEvent, Handler> handlers = new()
    {
        [AdvertEvent.BannerLoaded] = new(" BannerAdLoadedEvent : ", static a => a.DisplayBanner()),
        [AdvertEvent.BannerLoadFailed] = new(" BannerAdLoadFailedEvent : ", static a => a.bannerOnScreen = false),
        [AdvertEvent.BannerClicked] = new(" BannerAdClickedEvent : "),
        [AdvertEvent.BannerScreenPresented] = new(" BannerAdScreenPresentedEvent : "),
        [AdvertEvent.BannerScreenDismissed] = new(" BannerAdScreenDismissedEvent : "),
        [AdvertEvent.BannerLeftApplication] = new(" BannerAdLeftApplicationEvent : "),
        [AdvertEvent.InterstitialReady] = new(" InterstitialAdReadyEvent : "),
        [AdvertEvent.InterstitialLoadFailed] = new(null, static a => a.RetryPicture()),
        [AdvertEvent.InterstitialShowSucceeded] = new(" Interstitial Showed : ", static a => a.interstitialRetries = 0),
        [AdvertEvent.InterstitialShowFailed] = new(" Interstitial Failed To Show ",
            static a =>
            {
                a.StartTask(a.ReloadInterstitialLater(INTERSTITIAL_RELOAD_DELAY));
                a.EndPicture();
            }),
        [AdvertEvent.InterstitialOpened] = new(" InterstitialAdOpenedEvent : "),
        [AdvertEvent.InterstitialClicked] = new(" InterstitialAdClickedEvent : "),
        [AdvertEvent.InterstitialClosed] = new(null, static a =>
        {
            a.LoadInterstitial();
            a.EndPicture();
        }),
        [AdvertEvent.RewardedOpened] = new(" RewardedVideoAdOpenedEvent "),
        [AdvertEvent.RewardedClosed] = new(" RewardedVideoAdClosedEvent ", static a => a.EndVideo(watched: false)),
        [AdvertEvent.RewardedAvailable] = new(" RewardedVideoAvailableEvent : ADInfo : "),
        [AdvertEvent.RewardedUnavailable] = new(" RewardedVideoUnvailableEvent"),
        [AdvertEvent.RewardedShowFailed] = new(" RewardedVideoAdShowFailedEvent Error : ", static a => a.EndVideo(watched: false)),
        [AdvertEvent.Rewarded] = new(" RewardedVideoAdRewardedEvent ", static a => a.EndVideo(watched: true)),
        [AdvertEvent.RewardedClicked] = new("ReardedVideoOnAdClickedEvent With Placement "),
    };

    /// <summary>Whoever has shown an advert waits for its end, so an end without a reward is told as one.</summary>
    void Hear(AdvertNotice notice)
    {
        var (note, effect) = handlers[notice.Event];
        if (debug && note is not null) Log.Message($"{Object.Name}{note}{notice.Error}{notice.Placement}{notice.Ad}");
        effect?.Invoke(this);
    }
}
