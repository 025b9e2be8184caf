namespace Fivelane.Game;

/// <summary>Kinds of adverts that a service is asked to get ready.</summary>
public enum AdvertKind { Banner, Interstitial, RewardedVideo }

/// <summary>
/// Whoever brings adverts. The game talks to it through <c>Advertisements</c> alone. What becomes of an advert is told by
/// <see cref="Happened"/>, on the main thread: a video's reward before its end.
/// </summary>
public interface IAdvertService
{
    event Action<AdvertNotice>? Happened;

    void Initialise(string appKey, params ReadOnlySpan<AdvertKind> kinds);

    /// <summary>Answered by a notice: ready, or failed.</summary>
    void LoadInterstitial();
    bool IsInterstitialReady { get; }
    void ShowInterstitial(string placement);

    bool IsRewardedVideoAvailable { get; }
    void ShowRewardedVideo(string placement);

    /// <summary>Answered by a notice: loaded, or failed.</summary>
    void LoadBanner(BannerSize size, ServiceBannerPosition position, string placement);
    void DisplayBanner();
    void DestroyBanner();

    /// <summary>Whether adverts may suit the player.</summary>
    void SetConsent(bool given);
    void SetMetaData(string key, string value);

    void ApplicationPaused(bool paused);
}

/// <summary>A service without adverts.</summary>
public sealed class NoAdverts : IAdvertService
{
    public event Action<AdvertNotice>? Happened { add { } remove { } }

    public bool IsInterstitialReady => false;
    public bool IsRewardedVideoAvailable => false;

    public void Initialise(string appKey, params ReadOnlySpan<AdvertKind> kinds) { }
    public void LoadInterstitial() { }
    public void ShowInterstitial(string placement) { }
    public void ShowRewardedVideo(string placement) { }
    public void LoadBanner(BannerSize size, ServiceBannerPosition position, string placement) { }
    public void DisplayBanner() { }
    public void DestroyBanner() { }
    public void SetConsent(bool given) { }
    public void SetMetaData(string key, string value) { }
    public void ApplicationPaused(bool paused) { }
}
