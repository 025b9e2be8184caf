/*
 * Collects level files as JSON fragments and serves them, with an encrypted manifest, through a
 * LocalServer. Offer and OfferAll fill the shared lists, and Manifest joins them. Open publishes
 * the lists as they stand at that moment, so files have to be offered before it is called.
 */
using System.Security.Cryptography;
using System.Text;

namespace Fivelane.Tests;

/// <summary>A server that offers files for levels, the way the game expects them.</summary>
public sealed class PackServer : IDisposable
{
    const string Folder = "1_80_2/", Resources = Folder + "Repositorys/ANDROID/Resources/";

    readonly LocalServer server = new();
    readonly List<string> files = [], levels = [], thumbnails = [];

    public string Address => server.Address;
    /// <summary>
    /// The last part of each requested path: "GET /a/b.ab HTTP/1.1" gives "b.ab".
    /// </summary>
    public string[] Asked => [.. server.Requests.Select(r => r.Line.Split(' ')[1].Split('/')[^1])];

    /// <summary>
    /// Checksum and size are taken from content, so a different sent text plays a damaged file.
    /// Null sends content itself, and "" registers no answer.
    /// </summary>
    public void Offer(int level, string path, string content, string? sent = null, bool isThumbnail = false)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(content);
        int index = files.Count;
        files.Add($$"""{"index":"{{index}}","path":"{{path}}","md5":"{{Convert.ToBase64String(MD5.HashData(bytes))}}","scale":"{{bytes.Length}}"}""");
        (isThumbnail ? thumbnails : levels).Add($$"""{"level":"{{level}}","keys":[{"index":"{{index}}"}]}""");
        if (sent != "") server.Answer(Resources + path, sent ?? content);
    }

    /// <summary>Levels with several files name them all at once.</summary>
    public void OfferAll(int level, params string[] paths)
    {
        int first = files.Count;
        foreach (string path in paths) Offer(level, path, path);
        // Offer has added one level entry for each file. They give way to a single entry with all
        // keys: two paths after three earlier files get the keys 3 and 4.
        levels.RemoveRange(levels.Count - paths.Length, paths.Length);
        string keys = string.Join(',', Enumerable.Range(first, paths.Length).Select(i => $$"""{"index":"{{i}}"}"""));
        levels.Add($$"""{"level":"{{level}}","keys":[{{keys}}]}""");
    }

    public string Manifest(string version = "1.80.2") => CryptoUtil.StringEncryptByDES(
        $$"""{"version":"{{version}}","assetbundle":{"files":[{{string.Join(',', files)}}]"""
        + $$""","levelDatas":[{{string.Join(',', levels)}}],"thumbnailLevelDatas":[{{string.Join(',', thumbnails)}}] } }""",
        CryptoUtil.SecureKey, CryptoUtil.SecureIV);

    public void Open()
    {
        // The highest version stands between two lower ones, and only its folder is filled.
        server.Answer("versionBase.maggic",
            "\uFEFF{\"androidversions\":[{\"version\":\"1.80.0\"},{\"version\":\"1.80.2\"},{\"version\":\"1.79.5\"}],\"iosversions\":null}");
        server.Answer(Folder + "Repositorys/ANDROID/Repository.maggic", "\uFEFF" + Manifest());
    }

    public void Dispose() => server.Dispose();
}
