using System.Globalization;

namespace Fivelane.Game;

/// <summary>A file that the server offers.</summary>
/// <param name="path">below the base folder of its section</param>
/// <param name="md5">Base64 of its digest</param>
/// <param name="scale">its bytes</param>
public sealed record RepositoryFileEntry(int index, string path, string md5, int scale);

/// <summary>The files that a level needs, by their keys.</summary>
public sealed record ManifestFileRecord(int level, List<string> keys);

/// <summary>What of one kind there is to download: all files, and which of them each level and each level's picture needs.</summary>
public sealed class ManifestSection
{
    public Dictionary<string, RepositoryFileEntry> files { get; } = [];
    public Dictionary<string, ManifestFileRecord> levelDatas { get; } = [];
    public Dictionary<string, ManifestFileRecord> thumbnailLevelDatas { get; } = [];

    /// <summary>In the level's order; a file that it names twice comes twice.</summary>
    public List<RepositoryFileEntry> GetFilesOfLevel(int level) => Find(KeysOf(levelDatas, level));

    /// <summary>Each file once, however many levels share it.</summary>
    public List<RepositoryFileEntry> GetFilesOfLevels(params IEnumerable<int> levels) => Find(levels.SelectMany(l => KeysOf(levelDatas, l)).Distinct());
    public List<RepositoryFileEntry> GetThumbnailFiles(params IEnumerable<int> levels) => Find(levels.SelectMany(l => KeysOf(thumbnailLevelDatas, l)).Distinct());

    static IEnumerable<string> KeysOf(Dictionary<string, ManifestFileRecord> levels, int level) =>
        levels.GetValueOrDefault(level.ToString(CultureInfo.InvariantCulture))?.keys ?? [];

    List<RepositoryFileEntry> Find(IEnumerable<string> keys) => [.. keys.Select(files.GetValueOrDefault).OfType<RepositoryFileEntry>()];
}

/// <summary>All that a server offers for one version of the game.</summary>
/// <param name="theme">pictures; their paths begin at the data folder</param>
/// <param name="assetbundle">bundles; their paths begin at the folder of resources</param>
public sealed record RepositoryData(string version, ManifestSection theme, ManifestSection assetbundle);
