namespace Fivelane.Game;

/// <summary>
/// Fetches the files of a batch. Each is written beside its place first and moved there when it is whole and what it should be,
/// so nothing half-written is ever opened. Once paused it stays so.
/// </summary>
public sealed class FileDownloader(DownloadBatch batch)
{
    public const string TempSuffix = ".download";
    const int BlockSize = 16384;

    readonly Queue<DownloadItem> pending = new(batch.items);

    /// <summary>0 while any file's size is unknown.</summary>
    readonly long allBytes = batch.items.Any(static i => i.size <= 0) ? 0 : batch.items.Sum(static i => (long)i.size);

    WebDownload? request;
    int finishedCount;
    long finishedBytes;

    /// <summary>Counted for all: a world and its picture on the map may want the same file at once.</summary>
    static int tempCounter;

    public DownloadBatch Batch => batch;
    public bool IsStopped { get; private set; }

    public void Start()
    {
        if (batch.items.Count == 1)
            DownloadFile(pending.Dequeue(), percent => batch.onProgress?.Invoke(percent), () => batch.onSuccess?.Invoke(), Fail);
        else DownloadNext();
    }

    /// <summary>Nobody hears of it any more.</summary>
    public void Pause()
    {
        IsStopped = true;
        request?.Abort();
    }

    void DownloadNext()
    {
        if (IsStopped) return;
        if (!pending.TryDequeue(out var item))
        {
            batch.onProgress?.Invoke(100);
            Log.Message("批量下载完成.....");
            batch.onSuccess?.Invoke();
            return;
        }
        SetProgress(0.5f);
        DownloadFile(item, allBytes > 0 ? percent => SetProgress(percent / 100, item.size) : null, () => OnFileSucceeded(item), error =>
        {
            batch.onProgress?.Invoke(0);
            Fail(error);
        });
    }

    void OnFileSucceeded(DownloadItem item)
    {
        finishedCount++;
        finishedBytes += item.size;
        SetProgress(0);
        DownloadNext();
    }

    /// <summary>Where the sizes are known, bytes count, otherwise whole files, and a begun one by half.</summary>
    /// <param name="share">of the file that is being fetched</param>
    void SetProgress(float share, int size = 0)
    {
        double part = allBytes > 0 ? (finishedBytes + share * size) / allBytes : (finishedCount + share) / batch.items.Count;
        batch.onProgress?.Invoke((float)Math.Round(part * 100, 2));
    }

    void Fail(Exception error) => batch.onFailure?.Invoke(error);

    void DownloadFile(DownloadItem item, Action<float>? onProgress, Action onSuccess, Action<Exception> onFailure)
    {
        Log.Message($"开始下载文件------> {item.url}");
        tempCounter = (tempCounter + 1) % 1000;
        string temporary = $"{item.localPath}.{tempCounter}{TempSuffix}";
        onProgress?.Invoke(0);
        try { Directory.CreateDirectory(Path.GetDirectoryName(temporary)!); }
        catch (Exception e)
        {
            onFailure(e);
            return;
        }
        request = new WebDownload(item.url, temporary, WebLimits.File(batch.timeoutMs / 1000f, item.size > 0 ? item.size : batch.mostBytes),
            (received, total) => { if (total > 0) onProgress?.Invoke((float)received * 100 / total); },
            error =>
            {
                error ??= PutInPlace(item, temporary);
                if (error is null) onSuccess();
                else
                {
                    Discard(temporary);
                    onFailure(error);
                }
            });
    }

    /// <summary>What went wrong, or null.</summary>
    static Exception? PutInPlace(DownloadItem item, string temporary)
    {
        try
        {
            if (item.md5.Length > 0 && CryptoUtil.PathEncryptToStringByMD5(temporary, BlockSize) != item.md5)
                return new InvalidDataException($"{item.url} is not the file that was announced");
            string place = item.alternatePath.Length > 0 && File.Exists(item.localPath) ? item.alternatePath : item.localPath;
            FileUtil.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Move(temporary, place, overwrite: true);
            Log.Message($"下载完成 ->{item.url},下载到的路径-> {item.localPath}");
            return null;
        }
        catch (Exception e) { return e; }
    }

    /// <summary>Should it not go now, the next start clears it away.</summary>
    static void Discard(string temporary)
    {
        try { FileUtil.DeleteFile(temporary); }
        catch (IOException e) { EngineLog.Warning(e.Message); }
    }
}
