namespace Fivelane.Game;

/// <summary>Fetches the publisher's picture for the home page and decides whether it may be shown. The page has no place for it yet.</summary>
public sealed class HomePageManager : Singleton<HomePageManager>
{
    HomePage? page;
    bool canShow;

    /// <summary>Asks the server what the publisher shows; without one, nothing.</summary>
    public void PrepareFrom(string address)
    {
        if (address.Length > 0) WWWLoader.Load(address, (_, answer) => Prepare(answer.Text), null, 0);
    }

    /// <summary>Takes over what the publisher says, and gets its picture ready. Whatever goes wrong costs only the picture.</summary>
    public void Prepare(string text)
    {
        (page, canShow) = (HomePage.Read(text), false);
        if (page is null) return;
        if (File.Exists(page.LocalPath)) CheckHomePageIcon();
        else CoroutineManager.CreateCoroutine(CoroutineManagerType.PLUMAGE_VIEWMODULE_CLOSE_TIME, Fetch(page));
    }

    /// <summary>Counts a show of the picture; called whenever the menu comes up for the first time.</summary>
    public void ShowHomePageIcon()
    {
        if (page is null || !canShow || !File.Exists(page.LocalPath)) return;
        HomePageDataModule.CurrentId = page.Id;
        HomePageDataModule.ShowCount++;
    }

    IEnumerator<Wait> Fetch(HomePage wanted)
    {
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
        CheckHomePageIcon();
    }

    /// <summary>For whom, when and how often it may be seen.</summary>
    void CheckHomePageIcon()
    {
        bool isFirstStart = Modules.Find<UserStatsDataModule>()?.GetLoginTimes() == 1;
        if (isFirstStart && !page!.IsForNewPlayers || page!.Packages.Any(p => NativeUtils.Instance.Call_bool("isInstalled", p))) return;
        if (!TimeUtil.IsNowWithin(Time.Now, page.Start, page.Stop)) return;
        if (HomePageDataModule.CurrentId != page.Id) (HomePageDataModule.ShowCount, HomePageDataModule.ClickCount) = (0, 0);
        canShow = !(page.MostShows <= HomePageDataModule.ShowCount) && !(page.MostClicks <= HomePageDataModule.ClickCount);
        if (canShow && Singleton<ViewManager>.Instance.IsOpen(ViewNames.LoginViewModule)) ShowHomePageIcon();
    }
}
