namespace Fivelane.Game;

/// <summary>What of one kind there is to download: all files, and which of them each level and each level's picture needs.</summary>
public abstract class ManifestSection(string name)
{
    public Dictionary<string, RepositoryFileEntry> files { get; } = [];
    public Dictionary<string, ManifestFileRecord> levelDatas { get; } = [];
    public Dictionary<string, ManifestFileRecord> thumbnailLevelDatas { get; } = [];

    /// <summary>A list that is none ends the reading; otherwise only that list is left out.</summary>
    protected abstract bool IsStrict { get; }

    /// <summary>In the level's order; a file that it names twice comes twice.</summary>
    public List<RepositoryFileEntry> GetFilesOfLevel(int level) => ManifestQueries.GetFilesOfLevel(levelDatas, files, level);

    /// <summary>Each file once, however many levels share it.</summary>
    public List<RepositoryFileEntry> GetFilesOfLevels(params IEnumerable<int> levels) => ManifestQueries.GetFilesOfLevels(levelDatas, files, levels);
    public List<RepositoryFileEntry> GetThumbnailFiles(params IEnumerable<int> levels) =>
        ManifestQueries.GetFilesOfLevels(thumbnailLevelDatas, files, levels);

    /// <summary>Takes the section out of the whole list. Any mistake in it throws.</summary>
    public void ReadJson(Json root)
    {
        var json = root[name];
        if (!json.HasValue) return;
        if (json.Kind != JsonKind.Object) throw new FormatException("a section is no object");
        if (!Fill(json["files"], file => files[RepositoryParser.KeyOf(file, "index")] = RepositoryParser.FileOf(file)) && IsStrict) return;
        if (!Fill(json["levelDatas"], level => Add(levelDatas, level)) && IsStrict) return;
        foreach (var level in json["thumbnailLevelDatas"] is { Kind: JsonKind.List } thumbnails ? thumbnails.Items : [])
            if (!Add(thumbnailLevelDatas, level)) break;
    }

    /// <summary>False when there is something else than a list.</summary>
    static bool Fill(Json list, Action<Json> add)
    {
        if (!list.HasValue) return true;
        if (list.Kind != JsonKind.List) return false;
        foreach (var item in list.Items) add(item);
        return true;
    }

    static bool Add(Dictionary<string, ManifestFileRecord> levels, Json level)
    {
        if (RepositoryParser.LevelOf(level) is not { } record) return false;
        levels[RepositoryParser.KeyOf(level, "level")] = record;
        return true;
    }
}

/// <summary>Pictures; their paths begin at the data folder.</summary>
public sealed class ThemeManifest() : ManifestSection("theme")
{
    protected override bool IsStrict => true;
}

/// <summary>Bundles; their paths begin at the folder of resources.</summary>
public sealed class BundleManifest() : ManifestSection("assetbundle")
{
    protected override bool IsStrict => false;
}
