namespace Fivelane.Game;

/// <summary>
/// Keeps the levels on this device in step with those on the server. At the launch it puts the local files in order; later it fetches what a
/// level needs when the player wants to enter it, and the pictures of all levels while he looks at the map.
/// </summary>
public sealed partial class RepositoryUpdater : IDownloads
{
    const int Worlds = WorldNumbers.Last, ThumbnailLoader = -1, BlockSize = 16384;

    /// <summary>What is on this device, by the list that came with it; null without a usable one.</summary>
    public RepositoryData? localManifest { get; private set; }

    /// <summary>What the server offers, asked for once in a process.</summary>
    public RepositoryData? networkManifest { get; private set; }

    string networkManifestText = "";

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
        foreach (var file in missing) Log.Message($"Check a level ->{file.LocalPath}, {file.Entry.md5}");
        finished(missing.Count == 0);
    }

    public void DownLoad(int level, Action succeeded, Action<Exception?> failed, Action<float> progress)
    {
        if (localManifest is null) failed(null);
        else GetNetworkManifest(level, manifest =>
        {
            if (manifest is null) failed(null);
            else if (!FitsGame(manifest, "Download Level File -> Version Comparison ...")) Tell(Texts.GameTooOld, 0);
            else Fetch(Missing(FilesOfLevel(manifest, level)));
        });

        void Fetch(List<RepositoryFile> missing)
        {
            long lacking = 0;
            if (!StorageSpace.IsCanMem((int)Math.Ceiling(missing.Sum(f => (long)f.Entry.scale) / (double)(1 << 20)), ref lacking)) Tell(Texts.SpaceMissing, lacking);
            else StartBatchDownload(missing, DownloadQueueType.DOWNLOADLEVELS, level, () =>
            {
                try { TakeOver(networkManifestText); } // first, so that the level counts as complete when it is entered now
                catch (IOException e)
                {
                    failed(e);
                    return;
                }
                succeeded();
            }, failed, progress);
        }

        void Tell(int text, long megabytes) => UITools.ShowYesDialog(string.Format(LanguageManager.GetText(text), megabytes), LanguageManager.GetText(Texts.GotIt), () =>
        {
            var events = Singleton<EventCenter>.Instance;
            events.Dispatch(LocalMessageType.CC_REFRESHSHOWWORLDNODE_STATE, new WorldNodeStateArgs(level, NodeWindowState.DAFAULE));
            events.Dispatch(LocalMessageType.CC_REFRESHDOWNLOADVIEW_STATE, DownLoadState.RETRY);
        }, tall: false);
    }

    public void CancelLevelDownload(int level)
    {
        DownloadRegistry.Unload(DownloadQueueType.DOWNLOADLEVELS, level, startNext: true);
        WWWLoader.Unload(level);
    }

    /// <summary>Stops all that is fetched for levels and their pictures.</summary>
    public void CancelAllDownloads()
    {
        foreach (var queue in (ReadOnlySpan<DownloadQueueType>)[DownloadQueueType.DOWNLOADLEVELS, DownloadQueueType.ADVANCE, DownloadQueueType.DEFAULT]) DownloadRegistry.Clear(queue);
    }

    /// <summary>The same, and the questions to the server too.</summary>
    public void ReleaseLoaders()
    {
        for (int id = -2; id <= Worlds; id++)
            if (id != 0) WWWLoader.Unload(id); // that one is everybody's
        CancelAllDownloads();
    }

    /// <summary>Asks for the server's list of versions and then for its list of files, unless that is here.</summary>
    /// <param name="finished">hears null when there is none to be had</param>
    void GetNetworkManifest(int loader, Action<RepositoryData?> finished)
    {
        finished = Once.Of(finished);
        if (networkManifest is not null) finished(networkManifest);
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
                networkManifestText = TextOf(manifest);
                finished(networkManifest = RepositoryParser.GetRepositorysDataByJson(networkManifestText, decipher: true));
            }, _ => finished(null), loader);
        }, _ => finished(null), loader);
    }

    /// <summary>The server's lists begin with the three bytes that mark UTF-8.</summary>
    static string TextOf(WebRequest request) => request.Bytes.Length < 3 ? "" : System.Text.Encoding.UTF8.GetString(request.Bytes.AsSpan(3));

    /// <summary>What already lies in its place is put beside it until the next launch, as it may be in use.</summary>
    static void StartBatchDownload(List<RepositoryFile> files, DownloadQueueType queue, int key, Action succeeded, Action<Exception?> failed, Action<float>? progress)
    {
        var batch = new DownloadBatch(key) { onSuccess = () => succeeded(), onFailure = e => failed(e), onProgress = percent => progress?.Invoke(percent) };
        foreach (var file in files)
            batch.items.Add(new DownloadItem(file.RemoteUrl, file.LocalPath, file.LocalPath.Replace($"{RepositoryPaths.RepositoryFolderName}/", $"{RepositoryPaths.CopyFolderName}/"), file.Entry.md5, file.Entry.scale));
        DownloadRegistry.Add(queue, batch);
    }

    /// <summary>The list of what is on this device is the one that the last download went by.</summary>
    void TakeOver(string manifest)
    {
        FileUtil.CreateDirectory(Path.GetDirectoryName(RepositoryPaths.LocalManifestPath)!);
        FileUtil.WriteAllText(RepositoryPaths.LocalManifestPath, manifest);
        ReloadLocalManifest();
    }

    void ReloadLocalManifest() => localManifest = Read(RepositoryPaths.LocalManifestPath);

    static RepositoryData? Read(string path) => FileUtil.ReadAllText(path) is { Length: > 0 } text ? RepositoryParser.GetRepositorysDataByJson(text, decipher: true) : null;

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
