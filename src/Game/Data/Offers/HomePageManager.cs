namespace Fivelane.Game;

/// <summary>Fetches the publisher's picture for the home page, decides whether it may be shown, and knows where it leads.</summary>
public sealed class HomePageManager : Singleton<HomePageManager>
{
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
        if (File.Exists(page.LocalPath)) CheckHomePageIcon();
        else CoroutineManager.CreateCoroutine(CoroutineManagerType.PLUMAGE_VIEWMODULE_CLOSE_TIME, Fetch(page));
    }

    /// <summary>Called whenever the menu comes up. Only the first time in a launch counts as a show.</summary>
    public void ShowHomePageIcon()
    {
        if (page is null || !canShow || !File.Exists(page.LocalPath)) return;
        if (Texture.Decode(File.ReadAllBytes(page.LocalPath), page.Id) is not { } picture)
        {
            Log.Message($"The picture {page.LocalPath} can't be read");
            return;
        }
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

    IEnumerator<Wait> Fetch(HomePage wanted)
    {
        AnalyticsHelper.LogEventOne(PromoCounterKeys.HomePageDownloadStarted);
        var request = WebRequest.Get(wanted.Icon);
        yield return Wait.Until(() => request.IsDone);
        if (request.Error is { } error)
        {
            Log.Message($"The picture {wanted.Icon} did not come: {error}");
            yield break;
        }
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(wanted.LocalPath)!);
            File.WriteAllBytes(wanted.LocalPath, request.Bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The picture {wanted.LocalPath} can't be kept: {e.Message}");
            yield break;
        }
        AnalyticsHelper.LogEventOne(PromoCounterKeys.HomePageDownloaded);
        CheckHomePageIcon();
    }

    /// <summary>For whom, when and how often it may be seen.</summary>
    void CheckHomePageIcon()
    {
        bool isFirstStart = Modules.Find<UserStatsDataModule>()?.GetLoginTimes() == 1;
        if (DebugSettings.GetNeituiDisabled() || isFirstStart && !page!.IsForNewPlayers || TansySDKScript.IsInstalled(page!.Packages)) return;
        if (!TimeUtil.IsNowWithin(Time.Now, page.Start, page.Stop)) return;
        if (HomePageDataModule.CurrentId != page.Id) (HomePageDataModule.ShowCount, HomePageDataModule.ClickCount) = (0, 0);
        canShow = !(page.MostShows <= HomePageDataModule.ShowCount) && !(page.MostClicks <= HomePageDataModule.ClickCount);
        if (canShow && Singleton<ViewManager>.Instance.IsOpen(ViewNames.LoginViewModule)) ShowHomePageIcon();
    }
}
