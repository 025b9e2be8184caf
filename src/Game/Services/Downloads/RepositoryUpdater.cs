namespace Fivelane.Game;

/// <summary>Whether files are in order.</summary>
public delegate void VerifyFinishedCallback(bool isInOrder);

/// <summary>
/// Keeps the levels on this device in step with those on the server. At the launch it puts the local files in order; later it fetches what a
/// level needs when the player wants to enter it, and the pictures of all levels while he looks at the map.
/// </summary>
public sealed partial class RepositoryUpdater : IDownloads
{
    const int Worlds = WorldNumbers.Last, ThumbnailLoader = -1, BlockSize = 16384;

    /// <summary>What is on this device, by the list that came with it; null without a usable one.</summary>
    public RepositoryData? localManifest { get; private set; }

    /// <summary>What the server offers; asked for anew once a file turned out to be another one than it said.</summary>
    public RepositoryData? networkManifest => offered?.Files;

    FileOrigins origins = new();
    ServerList? offered;

    /// <summary>A server's list, and the text that it came as.</summary>
    sealed record ServerList(RepositoryData Files, string Text);

    static VersionData GameVersion => new(ServerUrls.VersionData);

    /// <summary>True when every file of the level is there. It looks at no file's content; the launch has done that.</summary>
    public void CheckLevel(int level, Action<bool> finished)
    {
        Log.Message("Check a level -> Start check");
        if (localManifest is not { } manifest || !FitsGame(manifest, "Check a level -> version comparison : "))
        {
            finished(false);
            return;
        }
        var missing = Missing(FilesOfLevel(manifest, level));
        foreach (var file in missing) Log.Message($"Check a level ->{file.path}, {file.md5}");
        finished(missing.Count == 0);
    }

    public void DownLoad(int level, Action succeeded, Action<Exception?> failed, Action<float> progress)
    {
        if (localManifest is null) failed(null);
        else GetNetworkManifest(level, list =>
        {
            if (list is null) failed(null);
            else if (!FitsGame(list.Files, "Download Level File -> Version Comparison ...")) Tell(Texts.GameTooOld, 0, () => GiveUp(level));
            else if (Missing(FilesOfLevel(list.Files, level)) is var missing && !HasSpaceFor(missing, out long lacking))
                ShowStorageFullDialog(Texts.SpaceMissing, lacking, () => GiveUp(level));
            else StartBatchDownload(missing, DownloadQueueType.DOWNLOADLEVELS, level, () =>
            {
                try { TakeOver(list.Text); } // first, so that the level counts as complete when it is entered now
                catch (IOException e)
                {
                    failed(e);
                    return;
                }
                succeeded();
            }, failed, progress);
        });
    }

    static bool HasSpaceFor(IEnumerable<DownloadFileInfo> files, out long lacking)
    {
        lacking = 0;
        return StorageSpace.IsCanMem((int)Math.Ceiling(WorldQueries.TotalFileSize(files) / (double)(1 << 20)), ref lacking);
    }

    static void ShowStorageFullDialog(int text, long lacking, Action confirmed)
    {
        Log.Message("Open the notification interface memory is full ！！！");
        Tell(text, lacking, confirmed);
    }

    static void Tell(int text, long megabytes, Action confirmed) =>
        UITools.ShowMessage(string.Format(LanguageManager.GetText(text), megabytes), confirmed);

    /// <summary>The world's page and the screen of the download begin anew.</summary>
    static void GiveUp(int level)
    {
        EventCenter.Send(LocalMessageType.CC_REFRESHSHOWWORLDNODE_STATE, new WorldNodeStateArgs(level, NodeWindowState.DAFAULE));
        EventCenter.Send(LocalMessageType.CC_REFRESHDOWNLOADVIEW_STATE, DownLoadState.RETRY);
    }

    /// <summary>Nothing can be played without the files that there is no room for.</summary>
    public static void QuitForStorage()
    {
        Singleton<RepositoryUpdater>.Instance.StopDownloadQueues();
        App.Quit();
    }

    public void CancelLevelDownload(int level)
    {
        DownloadRegistry.Unload(DownloadQueueType.DOWNLOADLEVELS, level, startNext: true);
        WWWLoader.Unload(level);
    }

    /// <summary>Stops all that is fetched for levels and their pictures.</summary>
    public void StopDownloadQueues()
    {
        foreach (var queue in (ReadOnlySpan<DownloadQueueType>)
            [DownloadQueueType.DOWNLOADLEVELS, DownloadQueueType.ADVANCE, DownloadQueueType.DEFAULT])
            DownloadRegistry.Clear(queue);
    }

    /// <summary>Ends all downloads, and the questions to the server, too.</summary>
    public void StopAllLoaders()
    {
        for (int id = -2; id <= Worlds; id++)
            if (id != 0) WWWLoader.Unload(id); // that one is everybody's
        StopDownloadQueues();
    }

    /// <summary>Asks for the server's list of versions and then for its list of files, unless that is here.</summary>
    /// <param name="finished">hears null when there is none to be had</param>
    void GetNetworkManifest(int loader, Action<ServerList?> finished)
    {
        finished = Once.Of(finished);
        if (offered is not null) finished(offered);
        else WWWLoader.Load(RepositoryPaths.VersionListUrl, (_, versions) =>
        {
            if (VersionBase.Parse(TextOf(versions))?.FindVersion(GameVersion) is not { } version)
            {
                Log.Message($"{RepositoryPaths.VersionListUrl} has no data for version {ServerUrls.VersionData}");
                finished(null);
                return;
            }
            RepositoryPaths.ChooseRemoteFolder(version);
            WWWLoader.Load(RepositoryPaths.RemoteManifestUrl, (_, manifest) =>
            {
                string text = TextOf(manifest);
                finished(offered = RepositoryParser.GetRepositorysDataByJson(text, decipher: true) is { } files ? new(files, text) : null);
            }, _ => finished(null), loader);
        }, _ => finished(null), loader);
    }

    /// <summary>The server's lists begin with the three bytes that mark UTF-8.</summary>
    static string TextOf(WebRequest request) => request.Bytes.Length < 3 ? "" : System.Text.Encoding.UTF8.GetString(request.Bytes.AsSpan(3));

    /// <summary>What already lies in its place is put beside it until the next launch, as it may be in use.</summary>
    void StartBatchDownload(List<DownloadFileInfo> files, DownloadQueueType queue, int key,
        Action succeeded, Action<Exception?> failed, Action<float>? progress)
    {
        Note(() => origins.NoteComing(files));
        var batch = new DownloadBatch(key)
        {
            onSuccess = () =>
            {
                Note(() => origins.NoteFetched(files.Where(static f => !Waits(f))));
                succeeded();
            },
            onFailure = error =>
            {
                offered = null; // the server may have newer files than when it was asked for its list
                failed(error);
            },
            onProgress = percent => progress?.Invoke(percent),
        };
        foreach (var file in files)
            batch.items.Add(new DownloadItem(file.url, file.path, PlaceBeside(file.path), file.md5, file.scale));
        DownloadRegistry.Add(queue, batch);
    }

    /// <summary>What isn't noted is looked for in the server's list.</summary>
    static void Note(Action write)
    {
        try { write(); }
        catch (IOException e) { EngineLog.Warning(e.Message); }
    }

    /// <summary>The list of what is on this device is the one that the last download went by.</summary>
    void TakeOver(string manifest)
    {
        FileUtil.CreateDirectory(Path.GetDirectoryName(RepositoryPaths.LocalManifestPath)!);
        FileUtil.WriteAllText(RepositoryPaths.LocalManifestPath, manifest);
        ReloadLocalManifest();
    }

    void ReloadLocalManifest() => localManifest = Read(RepositoryPaths.LocalManifestPath);

    static RepositoryData? Read(string path) =>
        FileUtil.ReadAllText(path) is { Length: > 0 } text ? RepositoryParser.GetRepositorysDataByJson(text, decipher: true) : null;

    /// <summary>Data of another version of the game are of no use to this one.</summary>
    static bool FitsGame(RepositoryData manifest, string who)
    {
        VersionDifference difference;
        try { difference = new VersionData(manifest.version).Compare(GameVersion); }
        catch (FormatException) { difference = VersionDifference.EVOLUTION; }
        Log.Message(who + difference);
        return difference is VersionDifference.MODIFY or VersionDifference.NULL;
    }
}
