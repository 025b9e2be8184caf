namespace Fivelane.Game;

/// <summary>Fetches batches one after the other. A batch that was stopped hears nothing more.</summary>
public sealed class DownloadQueue(int queueId)
{
    readonly Dictionary<int, FileDownloader> downloaders = [];
    readonly List<FileDownloader> pending = [];
    FileDownloader? current;

    public bool Contains(int downloadKey) => downloaders.ContainsKey(downloadKey);

    /// <summary>Refuses a key that it is at work on already.</summary>
    public void Add(DownloadBatch? downloadData)
    {
        if (downloadData is null) return;
        int key = downloadData.downloadKey;
        if (Contains(key))
        {
            EngineLog.Info($"该下载下载编号已经在下载列表！！！下载队列编号 ：{queueId}, 下载编号 ：{key}");
            return;
        }
        var downloader = new FileDownloader(downloadData);
        // Behind the caller's own handlers, which may queue more, and even when they fail.
        var (succeeded, failed) = (downloadData.onSuccess, downloadData.onFailure);
        downloadData.onSuccess = () =>
        {
            try { succeeded?.Invoke(); }
            finally { Finish(downloader); }
        };
        downloadData.onFailure = error =>
        {
            try { failed?.Invoke(error); }
            finally { Finish(downloader); }
        };
        downloaders[key] = downloader;
        pending.Add(downloader);
        StartNext();
    }

    /// <param name="startNext">goes on with those that wait; otherwise they wait for the next batch</param>
    public void Unload(int downloadKey, bool startNext)
    {
        Log.Message($"Unload  ----> downloadKey :{downloadKey}");
        if (!downloaders.Remove(downloadKey, out var downloader)) return;
        downloader.Pause();
        if (pending.Remove(downloader)) EngineLog.Info("_download  ----> have");
        else if (current == downloader)
        {
            current = null;
            if (startNext) StartNext();
        }
    }

    public void Clear()
    {
        foreach (var downloader in downloaders.Values) downloader.Pause();
        current = null;
        pending.Clear();
        downloaders.Clear();
    }

    void StartNext()
    {
        if (pending.Count == 0)
        {
            Log.Message($"下载队列，待下载下载完成！！！队列ID : {queueId}");
            return;
        }
        if (current is { IsStopped: false }) return;
        current = pending[0];
        pending.RemoveAt(0);
        current.Start();
    }

    /// <summary>By now its key may belong to a batch that the caller has queued anew.</summary>
    void Finish(FileDownloader downloader)
    {
        int key = downloader.Batch.downloadKey;
        if (downloaders.GetValueOrDefault(key) == downloader) downloaders.Remove(key);
        if (current != downloader) return;
        current = null;
        StartNext();
    }
}

/// <summary>All download queues of the game, made when first asked for.</summary>
public static class DownloadRegistry
{
    static readonly Dictionary<int, DownloadQueue> queues = [];

    public static DownloadQueue GetQueue(DownloadQueueType queue) =>
        queues.TryGetValue((int)queue, out var known) ? known : queues[(int)queue] = new DownloadQueue((int)queue);
    public static void Add(DownloadQueueType queue, DownloadBatch? downloadData) => GetQueue(queue).Add(downloadData);
    public static void Unload(DownloadQueueType queue, int downloadKey, bool startNext) => GetQueue(queue).Unload(downloadKey, startNext);
    public static void Clear(DownloadQueueType queue) => GetQueue(queue).Clear();
}
