namespace Fivelane.Game;

public sealed partial class RepositoryUpdater
{
    static List<DownloadFileInfo> FilesOfLevel(RepositoryData manifest, int level) =>
        [.. Themes(manifest.theme.GetFilesOfLevel(level)), .. Bundles(manifest.assetbundle.GetFilesOfLevel(level))];
    static List<DownloadFileInfo> FilesOfLevels(RepositoryData manifest, int[] levels) =>
        [.. Themes(manifest.theme.GetFilesOfLevels(levels)), .. Bundles(manifest.assetbundle.GetFilesOfLevels(levels))];
    static List<DownloadFileInfo> Thumbnails(RepositoryData manifest, IEnumerable<int> levels) =>
        [.. Themes(manifest.theme.GetThumbnailFiles(levels)), .. Bundles(manifest.assetbundle.GetThumbnailFiles(levels))];

    static IEnumerable<DownloadFileInfo> Themes(IEnumerable<RepositoryFileEntry> entries) =>
        entries.Select(static e => new DownloadFileInfo(RepositoryPaths.LocalRoot + e.path, RepositoryPaths.RemoteBasePath + e.path, e.scale, e.md5));

    static IEnumerable<DownloadFileInfo> Bundles(IEnumerable<RepositoryFileEntry> entries) => entries.Select(static e =>
        new DownloadFileInfo(RepositoryPaths.LocalResourcesPath + e.path, RepositoryPaths.RemoteResourcesUrl + e.path, e.scale, e.md5));

    static List<DownloadFileInfo> Missing(IEnumerable<DownloadFileInfo> files) => [.. files.Where(static f => !File.Exists(f.path))];

    /// <summary>Where a file waits for the next start while another one is in use.</summary>
    static string PlaceBeside(string path) => path.Replace($"{RepositoryPaths.RepositoryFolderName}/", $"{RepositoryPaths.CopyFolderName}/");

    static bool Waits(DownloadFileInfo file) => PlaceBeside(file.path) is var beside && beside != file.path && File.Exists(beside);

    static bool IsDamaged(string path, string md5) => CryptoUtil.PathEncryptToStringByMD5(path, BlockSize) != md5;
}
