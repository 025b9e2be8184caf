namespace Fivelane.Game;

public delegate void DownloadSuccessCallback();
public delegate void DownloadFailureCallback(Exception? error);

/// <summary>Percents, 0 to 100.</summary>
public delegate void DownloadProgressCallback(float percent);

/// <summary>One file to fetch.</summary>
/// <param name="alternatePath">where it goes when there is a file at its place already; empty to replace that one</param>
/// <param name="md5">Base64 of the digest that the file must have; empty when nobody knows it</param>
/// <param name="size">its bytes; 0 when nobody knows</param>
public sealed record DownloadItem(string url, string localPath, string alternatePath = "", string md5 = "", int size = 0);

/// <summary>Files that are fetched one after the other, with one end for all of them.</summary>
public sealed class DownloadBatch(int downloadKey)
{
    /// <summary>Known to the queue by it.</summary>
    public int downloadKey { get; } = downloadKey;

    public List<DownloadItem> items = [];

    /// <summary>Without a byte from the server.</summary>
    public int timeoutMs = 5000;

    /// <summary>That a file of unknown size may have.</summary>
    public long mostBytes = 512L << 20;

    public DownloadSuccessCallback? onSuccess;
    public DownloadFailureCallback? onFailure;
    public DownloadProgressCallback? onProgress;
}

/// <summary>Who fetches; each queue goes on beside the others.</summary>
public enum DownloadQueueType { DEFAULT = 100, ADVANCE = 101, DOWNLOADLEVELS = 102, AD = 103, DOWNLOAD_LEADERBOARD = 104 }
