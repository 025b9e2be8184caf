namespace Fivelane.Game;

/// <summary>Fetches the pictures of all flags from the server, once.</summary>
public static class FlagPictures
{
    const string Archive = "/guoqi.zip";
    const int BatchKey = 1;

    /// <param name="arrived">called when they were not there before</param>
    public static void Fetch(Action arrived)
    {
        if (!UserServer.IsThere || Directory.Exists(Flag.Folder)) return;
        string file = Path.Combine(Path.GetDirectoryName(Flag.Folder)!, "guoqi.zip");
        DownloadRegistry.Add(DownloadQueueType.DOWNLOAD_LEADERBOARD, new DownloadBatch(BatchKey)
        {
            items = [new DownloadItem(UserServer.Address + Archive, file)],
            onSuccess = () =>
            {
                ZipUtil.Unzip(file, Flag.Folder);
                FileUtil.DeleteFile(file);
                arrived();
            },
            onFailure = static e => Log.Warning($"The flags can't be fetched: {e?.Message}"),
        });
    }
}
