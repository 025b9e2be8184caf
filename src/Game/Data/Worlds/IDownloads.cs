namespace Fivelane.Game;

/// <summary>Fetches levels that did not come with the game and keeps their files in order.</summary>
public interface IDownloads
{
    /// <summary>Whether the files of a downloaded level are whole and fit this version of the game.</summary>
    void CheckLevel(int level, Action<bool> finished);

    /// <summary>Fetches what a level lacks.</summary>
    /// <param name="progress">Hears percents, 0 to 100.</param>
    void DownLoad(int level, Action succeeded, Action<Exception?> failed, Action<float> progress);

    void CancelLevelDownload(int level);
    void StopDownloadQueues();

    /// <summary>Looks for newer files without anybody waiting.</summary>
    void LoadThumbnails();
    void StopAllLoaders();
}

/// <summary>For a game that brought all its levels along: nothing is wrong, and nothing can be fetched.</summary>
sealed class NoDownloads : IDownloads
{
    public void CheckLevel(int level, Action<bool> finished) => finished(true);
    public void DownLoad(int level, Action succeeded, Action<Exception?> failed, Action<float> progress) => failed(null);
    public void CancelLevelDownload(int level) { }
    public void StopDownloadQueues() { }
    public void LoadThumbnails() { }
    public void StopAllLoaders() { }
}

/// <summary>What the game fetches levels with.</summary>
public static class Downloads
{
    public static IDownloads Present { get; set; } = new NoDownloads();
}
