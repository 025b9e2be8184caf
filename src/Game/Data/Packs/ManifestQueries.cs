using System.Globalization;

namespace Fivelane.Game;

/// <summary>Finds the files of levels in a section's lists. A key without a file is left out.</summary>
public static class ManifestQueries
{
    public static IReadOnlyList<string> GetLevelKeys(IReadOnlyDictionary<string, ManifestFileRecord> levels, int level) =>
        levels.GetValueOrDefault(level.ToString(CultureInfo.InvariantCulture))?.keys ?? [];

    public static List<RepositoryFileEntry> GetFilesOfLevel(IReadOnlyDictionary<string, ManifestFileRecord> levels,
        IReadOnlyDictionary<string, RepositoryFileEntry> files, int level) =>
        Find(files, GetLevelKeys(levels, level));

    /// <summary>Each file once, where it comes first.</summary>
    public static List<RepositoryFileEntry> GetFilesOfLevels(IReadOnlyDictionary<string, ManifestFileRecord> levels,
        IReadOnlyDictionary<string, RepositoryFileEntry> files, IEnumerable<int> wanted) =>
        Find(files, wanted.SelectMany(l => GetLevelKeys(levels, l)).Distinct());

    static List<RepositoryFileEntry> Find(IReadOnlyDictionary<string, RepositoryFileEntry> files, IEnumerable<string> keys) =>
        [.. keys.Select(files.GetValueOrDefault).OfType<RepositoryFileEntry>()];
}
