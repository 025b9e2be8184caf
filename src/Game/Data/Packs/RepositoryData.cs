namespace Fivelane.Game;

/// <summary>A file that the server offers.</summary>
/// <param name="path">below the base folder of its section</param>
/// <param name="md5">Base64 of its digest</param>
/// <param name="scale">its bytes</param>
public sealed record RepositoryFileEntry(int index, string path, string md5, int scale);

/// <summary>The files that a level needs, by their keys.</summary>
public sealed record ManifestFileRecord(int level, List<string> keys);

/// <summary>All that a server offers for one version of the game.</summary>
public sealed record RepositoryData(string version, ThemeManifest theme, BundleManifest assetbundle);
