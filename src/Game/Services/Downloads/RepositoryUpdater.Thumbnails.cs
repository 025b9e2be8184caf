namespace Fivelane.Game;

public sealed partial class RepositoryUpdater
{
    const int ThumbnailsAtOnce = 3;
    const string GuidePictures = "RewardLevelGuide/";

    /// <summary>
    /// Fetches the missing pictures of all levels, a few at a time. Whoever comes back to the map begins with what is missing then; a failure
    /// ends it until that time.
    /// </summary>
    public void LoadThumbnails()
    {
        DownloadRegistry.Unload(DownloadQueueType.ADVANCE, ThumbnailLoader, startNext: true);
        if (localManifest is null) return;
        GetNetworkManifest(ThumbnailLoader, manifest =>
        {
            if (manifest is null || !FitsGame(manifest, "Downloading the default level file -> ")) return;
            var next = PutRewardGuideFirst(Missing(Thumbnails(manifest, Enumerable.Range(1, Worlds)))).Take(ThumbnailsAtOnce).ToList();
            if (next.Count > 0) StartBatchDownload(next, DownloadQueueType.ADVANCE, ThumbnailLoader, LoadThumbnails, _ => { }, null);
        });
    }

    static IEnumerable<DownloadFileInfo> PutRewardGuideFirst(IEnumerable<DownloadFileInfo> files) =>
        files.OrderBy(static f => !f.path.Contains(GuidePictures));
}
