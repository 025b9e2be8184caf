namespace Fivelane.Game;

/// <summary>A file of a list, with its places on this device and on the server.</summary>
/// <param name="scale">its bytes</param>
public readonly record struct DownloadFileInfo(string path, string url, int scale, string md5);
