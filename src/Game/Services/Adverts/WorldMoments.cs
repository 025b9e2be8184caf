namespace Fivelane.Game;

/// <summary>
/// Stands for an advert service where there is none: it shows the game's own worlds. A video is a moment of one that the player hasn't finished,
/// a picture between two runs one that he could play at once. It needs no network. There are no banners.
/// </summary>
public sealed class WorldMoments : IAdvertService
{
    /// <summary>Whoever watches video after video has seen the worlds; after some time there are new ones.</summary>
    const int VideosAtOnce = 12;
    const double SecondsToNextVideos = 1800;

    int videos;
    double firstVideo;

    public event Action<AdvertNotice>? Happened;

    /// <summary>Whether there are adverts; tests and testers may take them away.</summary>
    public static bool AreReady { get; set; } = true;

    public bool IsRewardedVideoAvailable => AreReady && (videos < VideosAtOnce || Time.Real - firstVideo > SecondsToNextVideos);
    public bool IsInterstitialReady => AreReady && UnfinishedWorlds.ToPlay(ADUtils.WorldAhead) > 0;

    public void Initialise(string appKey, params ReadOnlySpan<AdvertKind> kinds) { }
    public void SetConsent(bool given) { }
    public void SetMetaData(string key, string value) { }
    public void ApplicationPaused(bool paused) { }

    public void LoadInterstitial() => Tell(AdvertEvent.InterstitialReady);
    public void LoadBanner(BannerSize size, ServiceBannerPosition position, string placement) => Tell(AdvertEvent.BannerLoadFailed);
    public void DisplayBanner() { }
    public void DestroyBanner() { }

    public void ShowInterstitial(string placement)
    {
        if (Views.GetView<WorldAdvertView>(ViewNames.WorldAdvertViewModule) is not { } picture)
        {
            Tell(AdvertEvent.InterstitialShowFailed);
            return;
        }
        picture.Left = () => Tell(AdvertEvent.InterstitialClosed);
        Views.Open(ViewNames.WorldAdvertViewModule);
        Tell(AdvertEvent.InterstitialOpened);
        Tell(AdvertEvent.InterstitialShowSucceeded);
    }

    public void ShowRewardedVideo(string placement)
    {
        if (Views.GetView<VideoView>(ViewNames.VideoViewModule) is not { } video)
        {
            Tell(AdvertEvent.RewardedShowFailed);
            return;
        }
        video.Ended = watched =>
        {
            if (watched)
            {
                CountVideo();
                Tell(AdvertEvent.Rewarded, placement);
            }
            Tell(AdvertEvent.RewardedClosed);
        };
        Views.Open(ViewNames.VideoViewModule);
        Tell(AdvertEvent.RewardedOpened);
    }

    void CountVideo()
    {
        if (Time.Real - firstVideo > SecondsToNextVideos) (videos, firstVideo) = (0, Time.Real);
        videos++;
    }

    void Tell(AdvertEvent happened, string placement = "") => Happened?.Invoke(new AdvertNotice(happened, Placement: placement));
}
