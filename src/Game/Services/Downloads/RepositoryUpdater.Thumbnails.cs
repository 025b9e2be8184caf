namespace Fivelane.Game;

public sealed partial class RepositoryUpdater
{
    const int FilesAtOnce = 3;
    const string GuidePictures = "RewardLevelGuide/";

    /// <summary>
    /// Fetches the missing pictures of all levels, then what the publisher has mended in complete ones, a few files at a time. Whoever comes back to
    /// the map begins with what is left then; a failure ends it until that time.
    /// </summary>
    public void LoadThumbnails()
    {
        DownloadRegistry.Unload(DownloadQueueType.ADVANCE, ThumbnailLoader, startNext: true);
        if (localManifest is null) return;
        GetNetworkManifest(ThumbnailLoader, list =>
        {
            if (list is null || !FitsGame(list.Files, "Downloading the default level file -> ")) return;
            List<DownloadFileInfo> pictures = Missing(Thumbnails(list.Files, Enumerable.Range(1, Worlds)));
            var next = (pictures.Count > 0 ? PutRewardGuideFirst(pictures) : Mended(list.Files)).Take(FilesAtOnce).ToList();
            if (next.Count > 0 && HasSpaceFor(next, out _))
                StartBatchDownload(next, DownloadQueueType.ADVANCE, ThumbnailLoader, LoadThumbnails, _ => { }, null);
        });
    }

    /// <summary>Complete levels are played as they are until the next start.</summary>
    IEnumerable<DownloadFileInfo> Mended(RepositoryData manifest)
    {
        int[] levels = Levels.GetPerfectLevels(all: false);
        return FilesOfLevels(manifest, levels).Concat(Thumbnails(manifest, levels))
            .Where(f => !File.Exists(f.path) || origins.IsOutdated(f, Waits(f)));
    }

    static IEnumerable<DownloadFileInfo> PutRewardGuideFirst(IEnumerable<DownloadFileInfo> files) =>
        files.OrderBy(static f => !f.path.Contains(GuidePictures));
}
