/*
 * Checks how Advertisements reacts to what an advert service reports: when it loads again, whom it
 * calls back and which consent it hands on. ObedientAdverts plays the service, counting loads and
 * raising an event only when a test calls Tell. Begin has to come first, since it puts that
 * service in place and has Advertisements make its first load. Time passes only through game.Run,
 * which makes the waits between loads countable.
 */
namespace Fivelane.Tests;

public class AdvertisementsTests
{
    [Fact]
    public void A_service_that_fails_is_asked_again_ten_times_and_anew_after_a_success() => Device.Once(static game =>
    {
        var (service, ads) = Begin(game);
        for (int i = 0; i < 12; i++)
        {
            service.Tell(AdvertEvent.InterstitialLoadFailed);
            game.Run(29);
            // A retry is due between 29 and 31 seconds after a failure. With i = 3 there are 4
            // loads here and a fifth after the next two seconds; from i = 10 on the count stays at
            // 11.
            Assert.Equal(1 + Math.Min(i, 10), service.Loads);
            game.Run(2);
        }
        Assert.Equal(11, service.Loads); // the first load, and ten more
        // One success gives back the used-up tries, so the failure after it is followed by a
        // twelfth load.
        service.Tell(AdvertEvent.InterstitialShowSucceeded);
        service.Tell(AdvertEvent.InterstitialLoadFailed);
        game.Run(31);
        Assert.Equal(12, service.Loads);
    });

    [Fact]
    public void Whoever_showed_an_advert_hears_once_how_it_ended_however_often_it_was_readied() => Device.Once(static game =>
    {
        var (service, ads) = Begin(game);
        // Begin has initialised it already. Were the second call to listen to the service again,
        // each ending would be told twice.
        ads.Initialize();
        string told = "";
        ads.ShowRewardedVideo(watched => told += watched ? "watched " : "missed ");
        service.Tell(AdvertEvent.Rewarded);
        service.Tell(AdvertEvent.RewardedClosed);
        ads.ShowRewardedVideo(watched => told += watched ? "watched " : "missed ");
        // A failed show counts as missed and uses up the callback, so the closing event behind it
        // tells nothing more.
        service.Tell(AdvertEvent.RewardedShowFailed);
        service.Tell(AdvertEvent.RewardedClosed);
        ads.ShowInterstitial(() => told += "first ");
        // The second request takes the place of the first, whose callback is then not heard at
        // all.
        ads.ShowInterstitial(() => told += "closed ");
        int loads = service.Loads;
        service.Tell(AdvertEvent.InterstitialClosed);
        // The second closing loads another advert, hence loads + 2, but finds no callback left to
        // run.
        service.Tell(AdvertEvent.InterstitialClosed);
        Assert.Equal(("watched missed closed ", loads + 2), (told, service.Loads));
        ads.ShowInterstitial(() => told = "on its way");
        // An interstitial that fails to show still runs its callback, so whoever waits for it can
        // go on.
        service.Tell(AdvertEvent.InterstitialShowFailed);
        Assert.Equal("on its way", told);
        // With nothing ready, ShowInterstitial returns false and neither callback is run, not even
        // to report a miss.
        service.IsInterstitialReady = service.IsRewardedVideoAvailable = false;
        ads.ShowRewardedVideo(_ => told = "never");
        Assert.False(ads.ShowInterstitial(() => told = "never"));
        Assert.NotEqual("never", told);
    });

    /// <summary>
    /// The player's answer decides whenever there is one. Without it, consent is given just where
    /// nobody has to be asked.
    /// </summary>
    [Theory]
    [InlineData(null, false, true)]
    [InlineData(null, true, false)]
    [InlineData(true, true, true)]
    [InlineData(false, false, false)]
    public void Adverts_suit_the_player_only_as_he_allows(bool? answer, bool mustAsk, bool allowed) =>
        Device.Once((answer, mustAsk, allowed), static (game, v) =>
    {
        var (service, _) = Begin(game);
        if (v.answer is { } answer) Advertisements.SetUserConsent(answer);
        // Begin may have set a consent already; clearing it makes sure that the value checked
        // comes from PassConsentOn.
        service.Consent = null;
        Advertisements.PassConsentOn(v.mustAsk);
        Assert.Equal(v.allowed, service.Consent);
    });

    /// <summary>
    /// The service must be assigned before Initialize, or the first load would not be counted on
    /// it. The path is opened before that, as Instance is relied on from there.
    /// </summary>
    static (ObedientAdverts, Advertisements) Begin(TestGame game)
    {
        game.OpenPath();
        var service = new ObedientAdverts();
        Advertisements.Service = service;
        Advertisements.Instance!.Initialize();
        return (service, Advertisements.Instance);
    }

    /// <summary>Says what it is told to.</summary>
    sealed class ObedientAdverts : IAdvertService
    {
        public event Action<AdvertNotice>? Happened;

        public int Loads { get; private set; }
        public bool? Consent { get; set; }
        /// <summary>
        /// Both kinds start out ready so that a show goes through unless a test says otherwise.
        /// </summary>
        public bool IsInterstitialReady { get; set; } = true;
        public bool IsRewardedVideoAvailable { get; set; } = true;

        public void Tell(AdvertEvent happened) => Happened?.Invoke(new AdvertNotice(happened));
        public void LoadInterstitial() => Loads++;
        public void SetConsent(bool given) => Consent = given;

        public void Initialise(string appKey, params ReadOnlySpan<AdvertKind> kinds) { }
        /// <summary>
        /// Showing has no outcome of its own: how an advert ends is decided by the Tell that
        /// follows.
        /// </summary>
        public void ShowInterstitial(string placement) { }
        public void ShowRewardedVideo(string placement) { }
        public void LoadBanner(BannerSize size, ServiceBannerPosition position, string placement) { }
        public void DisplayBanner() { }
        public void DestroyBanner() { }
        public void SetMetaData(string key, string value) { }
        public void ApplicationPaused(bool paused) { }
    }
}
