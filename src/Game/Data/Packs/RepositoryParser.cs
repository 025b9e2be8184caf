using System.Globalization;

namespace Fivelane.Game;

/// <summary>Reads the list of what can be downloaded. A list with any mistake counts as none.</summary>
public static class RepositoryParser
{
    public static RepositoryData? GetRepositorysDataByJson(string text, bool decipher)
    {
        try
        {
            var root = Json.Parse(decipher ? CryptoUtil.StringDecryptByDES(text, CryptoUtil.SecureKey, CryptoUtil.SecureIV) : text);
            return new RepositoryData(Required(root, "version").Text, Section(root["theme"], isTheme: true), Section(root["assetbundle"], isTheme: false));
        }
        catch (FormatException e)
        {
            Log.Message($"GetRepositorysDataByJson->{e.Message}");
            return null;
        }
    }

    /// <summary>In the section of themes a list that is none ends the reading; among bundles only that list is left out.</summary>
    static ManifestSection Section(Json json, bool isTheme)
    {
        var section = new ManifestSection();
        if (!json.HasValue) return section;
        if (json.Kind != JsonKind.Object) throw new FormatException("a section is no object");
        if (!Fill(json["files"], file => section.files[TextOf(Required(file, "index"))] = FileOf(file)) && isTheme) return section;
        if (!Fill(json["levelDatas"], level => Add(section.levelDatas, level)) && isTheme) return section;
        foreach (var level in json["thumbnailLevelDatas"] is { Kind: JsonKind.List } thumbnails ? thumbnails.Items : [])
            if (!Add(section.thumbnailLevelDatas, level)) break;
        return section;
    }

    /// <summary>False when there is something else than a list.</summary>
    static bool Fill(Json list, Action<Json> add)
    {
        if (!list.HasValue) return true;
        if (list.Kind != JsonKind.List) return false;
        foreach (var item in list.Items) add(item);
        return true;
    }

    static RepositoryFileEntry FileOf(Json file)
    {
        string path = TextOf(Required(file, "path"));
        if (!StaysInside(path)) throw new FormatException($"\"{path}\" leads out of the data folder");
        return new RepositoryFileEntry(NumberOf(Required(file, "index")), path, TextOf(Required(file, "md5")), file["scale"] is { HasValue: true } scale ? NumberOf(scale) : 0);
    }

    /// <summary>Files are written and deleted by these paths, so none may reach what isn't a download.</summary>
    static bool StaysInside(string path) => !path.Split('/', '\\').Contains("..") && !Path.IsPathRooted(path) && !path.StartsWith('\\') && !path.Contains(':');

    static bool Add(Dictionary<string, ManifestFileRecord> levels, Json level)
    {
        var (key, keys) = (Required(level, "level"), Required(level, "keys"));
        var record = new ManifestFileRecord(NumberOf(key), []);
        if (keys.Kind != JsonKind.List) return false;
        record.keys.AddRange(keys.Items.Select(k => TextOf(Required(k, "index"))));
        levels[TextOf(key)] = record;
        return true;
    }

    static Json Required(Json json, string name) => json.Kind == JsonKind.Object && json[name] is { HasValue: true } value ? value : throw new FormatException($"\"{name}\" is missing");

    /// <summary>Only a text is one: a number here is a mistake of whoever wrote the list.</summary>
    static string TextOf(Json value) => value.Kind == JsonKind.Text ? value.Text : "";

    static int NumberOf(Json value) => int.TryParse(TextOf(value), NumberStyles.Integer, CultureInfo.InvariantCulture, out int n) ? n : throw new FormatException("a number is none");
}
