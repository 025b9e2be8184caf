namespace Fivelane.Game;

/// <summary>Fetches the publisher's picture for the home page, decides whether it may be shown, and knows where it leads.</summary>
public sealed class HomePageManager : Singleton<HomePageManager>
{
    const int Download = 100;

    HomePage? page;
    bool canShow, isCounted;

    /// <summary>Puts a picture on the home page; with it comes whether a red dot points to it.</summary>
    public static Action<Texture, bool> SetIcon { get; set; } = static (_, _) => { };

    /// <summary>Asks the server what the publisher shows; without one, nothing.</summary>
    public void PrepareFrom(string address)
    {
        if (address.Length > 0)
            WWWLoader.Load(address, (_, answer) =>
            {
                SetHomePageData(answer.Text, address);
                PrepareHomePageIcon();
            }, null, 0);
    }

    /// <summary>Takes over what the publisher says.</summary>
    /// <param name="from">where they lay</param>
    public void SetHomePageData(string text, string from = "") => (page, canShow, isCounted) = (HomePage.Read(text, from), false, false);

    /// <summary>Gets the picture onto this device, and shows it if it may be seen. Whatever goes wrong costs only the picture.</summary>
    public void PrepareHomePageIcon()
    {
        if (page is null) return;
        if (Picture is not null) CheckHomePageIcon();
        else Fetch(page);
    }

    /// <summary>Called whenever the menu comes up. Only the first time in a launch counts as a show.</summary>
    public void ShowHomePageIcon()
    {
        if (page is null || !canShow || Picture is not { } picture) return;
        if (!isCounted)
        {
            HomePageDataModule.CurrentId = page.Id;
            HomePageDataModule.ShowCount++;
            AnalyticsHelper.LogEventOne(PromoCounterKeys.HomePageShown);
        }
        isCounted = true;
        SetIcon(picture, page.RedDot == "1" && HomePageDataModule.ClickCount < 1);
    }

    /// <summary>The player has clicked the picture.</summary>
    public void Follow()
    {
        if (page is null) return;
        HomePageDataModule.ClickCount++;
        AnalyticsHelper.LogEventOne(PromoCounterKeys.HomePageFollowed);
        TansySDKScript.JumpToStore(page.JumpTo, page.ShowType);
    }

    /// <summary>Null while it isn't here. A network that asks for a login first answers with a page; the next launch asks again.</summary>
    Texture? Picture => FileUtil.ReadAllBytes(page!.LocalPath) is { } bytes ? Texture.Decode(bytes, page.Id) : null;

    void Fetch(HomePage wanted)
    {
        AnalyticsHelper.LogEventOne(PromoCounterKeys.HomePageDownloadStarted);
        DownloadRegistry.Add(DownloadQueueType.AD, new DownloadBatch(Download)
        {
            items = [new DownloadItem(wanted.Icon, wanted.LocalPath)],
            mostBytes = WebLimits.Question.MostBytes,
            onFailure = error => Log.Message($"The picture {wanted.Icon} did not come: {error?.Message}"),
            onSuccess = () =>
            {
                if (wanted != page || Picture is null) return;
                AnalyticsHelper.LogEventOne(PromoCounterKeys.HomePageDownloaded);
                CheckHomePageIcon();
            },
        });
    }

    /// <summary>For whom, when and how often it may be seen.</summary>
    void CheckHomePageIcon()
    {
        bool isFirstStart = Modules.Find<UserStatsDataModule>()?.GetLoginTimes() == 1;
        if (DebugSettings.GetNeituiDisabled() || isFirstStart && !page!.IsForNewPlayers || TansySDKScript.IsInstalled(page!.Packages)) return;
        if (!TimeUtil.IsNowWithin(Time.Now, page.Start, page.Stop)) return;
        if (HomePageDataModule.CurrentId != page.Id) (HomePageDataModule.ShowCount, HomePageDataModule.ClickCount) = (0, 0);
        canShow = !(page.MostShows <= HomePageDataModule.ShowCount) && !(page.MostClicks <= HomePageDataModule.ClickCount);
        if (canShow && Views.IsOpen(ViewNames.LoginViewModule)) ShowHomePageIcon();
    }
}
