namespace Fivelane.Game;

/// <summary>
/// The game's one door to its advert service: keeps a picture loaded, shows pictures and videos, and tells whoever asked how they ended.
/// </summary>
public sealed partial class Advertisements : Component
{
    const float INTERSTITIAL_RELOAD_DELAY = 30;
    const string NO_ADS_KEY = "noads";

    static Advertisements? m_Instance;

    /// <summary>How many failed loads since the last picture was shown are tried again.</summary>
    public int maxInterstitialRetries = 10;

    /// <summary>Notes what the service tells.</summary>
    public bool debug;

    int interstitialRetries;
    Action<bool>? rewardedCallback;
    Action? interstitialClosedCallback;
    IAdvertService? initialised;

    /// <summary>Given by the launch.</summary>
    public static IAdvertService Service { get; set; } = new NoAdverts();

    /// <summary>What the service knows the game and its places by.</summary>
    public static AdvertNames Names { get; set; } = new();

    /// <summary>Null before the first scene stands.</summary>
    public static Advertisements? Instance => m_Instance.OrNull();

    public bool IsInterstitialAvailable => Service.IsInterstitialReady;
    public bool IsRewardVideoAvailable => Service.IsRewardedVideoAvailable;

    protected override void OnCreate() => m_Instance = this;
    protected override void OnAppPause(bool paused) => Service.ApplicationPaused(paused);

    /// <summary>Readies the service and a first picture. Called again, as after a change of consent, it listens to the service only once.</summary>
    public void Initialize()
    {
        if (initialised is not null) initialised.Happened -= Hear;
        initialised = Service;
        Service.Happened += Hear;
        Service.Initialise(Names.AppKey, AdvertKind.Banner, AdvertKind.Interstitial, AdvertKind.RewardedVideo);
        LoadInterstitial();
    }

    public void LoadInterstitial() => Service.LoadInterstitial();

    /// <summary>Shows a picture if one is ready.</summary>
    /// <returns>False when nothing happens, and nobody is told.</returns>
    public bool ShowInterstitial(Action onClosed)
    {
        if (!IsInterstitialAvailable) return false;
        interstitialClosedCallback = onClosed;
        Service.ShowInterstitial(Names.Interstitial);
        return true;
    }

    /// <summary>Shows a video if one is there; otherwise nothing happens, and nobody is told.</summary>
    /// <param name="onDone">hears whether the video was seen to its end</param>
    public void ShowRewardedVideo(Action<bool> onDone)
    {
        if (!IsRewardVideoAvailable) return;
        rewardedCallback = onDone;
        Service.ShowRewardedVideo(Names.Rewarded);
    }

    /// <summary>Remembers whether the player wants no banners any more.</summary>
    public void RemoveAds(bool remove)
    {
        if (remove) HideBanner();
        PrefsGate.SetInt(NO_ADS_KEY, remove ? 1 : 0);
    }

    /// <summary>Asks for another picture after a while. Whoever calls this starts the task.</summary>
    public IEnumerator<Wait> ReloadInterstitialLater(float seconds)
    {
        yield return Wait.Seconds(seconds);
        LoadInterstitial();
    }

    void EndVideo(bool watched)
    {
        var told = rewardedCallback;
        rewardedCallback = null;
        told?.Invoke(watched);
    }

    /// <summary>Closed or never shown: whoever waits for it goes on.</summary>
    void EndPicture()
    {
        var told = interstitialClosedCallback;
        interstitialClosedCallback = null;
        told?.Invoke();
    }

    void RetryPicture()
    {
        if (interstitialRetries >= maxInterstitialRetries) return;
        interstitialRetries++;
        StartTask(ReloadInterstitialLater(INTERSTITIAL_RELOAD_DELAY));
    }
}

/// <summary>What an advert service knows the game and its places by.</summary>
public sealed record AdvertNames(string AppKey = "", string Banner = "banner", string Interstitial = "between runs", string Rewarded = "reward");
