namespace Fivelane.Game;

/// <summary>What an advert service tells.</summary>
public enum AdvertEvent
{
    BannerLoaded, BannerLoadFailed, BannerClicked, BannerScreenPresented, BannerScreenDismissed, BannerLeftApplication,
    InterstitialReady, InterstitialLoadFailed, InterstitialShowSucceeded, InterstitialShowFailed, InterstitialOpened, InterstitialClicked,
    InterstitialClosed,
    RewardedOpened, RewardedClosed, RewardedAvailable, RewardedUnavailable, RewardedShowFailed, Rewarded, RewardedClicked,
}

/// <summary>One thing that an advert service tells, with its own words for the advert, what went wrong, and the place.</summary>
public readonly record struct AdvertNotice(AdvertEvent Event, string Ad = "", string Error = "", string Placement = "");
