namespace Fivelane.Game;

/// <summary>A file of the server's list with its places here and there.</summary>
readonly record struct RepositoryFile(RepositoryFileEntry Entry, string LocalPath, string RemoteUrl);

public sealed partial class RepositoryUpdater
{
    static List<RepositoryFile> FilesOfLevel(RepositoryData manifest, int level) => [.. Themes(manifest.theme.GetFilesOfLevel(level)), .. Bundles(manifest.assetbundle.GetFilesOfLevel(level))];
    static List<RepositoryFile> FilesOfLevels(RepositoryData manifest, int[] levels) => [.. Themes(manifest.theme.GetFilesOfLevels(levels)), .. Bundles(manifest.assetbundle.GetFilesOfLevels(levels))];
    static List<RepositoryFile> Thumbnails(RepositoryData manifest, IEnumerable<int> levels) => [.. Themes(manifest.theme.GetThumbnailFiles(levels)), .. Bundles(manifest.assetbundle.GetThumbnailFiles(levels))];

    static IEnumerable<RepositoryFile> Themes(IEnumerable<RepositoryFileEntry> entries) =>
        entries.Select(e => new RepositoryFile(e, RepositoryPaths.LocalRoot + e.path, RepositoryPaths.RemoteBasePath + e.path));

    static IEnumerable<RepositoryFile> Bundles(IEnumerable<RepositoryFileEntry> entries) =>
        entries.Select(e => new RepositoryFile(e, RepositoryPaths.LocalResourcesPath + e.path, RepositoryPaths.RemoteResourcesUrl + e.path));

    static List<RepositoryFile> Missing(IEnumerable<RepositoryFile> files) => [.. files.Where(f => !File.Exists(f.LocalPath))];

    /// <summary>Also those that are there but hold something else.</summary>
    static List<RepositoryFile> Invalid(IEnumerable<RepositoryFile> files) => [.. files.Where(f => CryptoUtil.PathEncryptToStringByMD5(f.LocalPath, BlockSize) != f.Entry.md5)];
}
