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
            var data = new RepositoryData(Required(root, "version").Text, new ThemeManifest(), new BundleManifest());
            data.theme.ReadJson(root);
            data.assetbundle.ReadJson(root);
            return data;
        }
        catch (FormatException e)
        {
            Log.Message($"GetRepositorysDataByJson->{e.Message}");
            return null;
        }
    }

    /// <summary>The text by which others name an entry.</summary>
    internal static string KeyOf(Json entry, string name) => TextOf(Required(entry, name));

    internal static RepositoryFileEntry FileOf(Json file)
    {
        string path = KeyOf(file, "path");
        if (!StaysInside(path)) throw new FormatException($"\"{path}\" leads out of the data folder");
        return new RepositoryFileEntry(NumberOf(Required(file, "index")), path, KeyOf(file, "md5"), file["scale"] is { HasValue: true } scale
            ? NumberOf(scale) : 0);
    }

    /// <summary>Null when its keys are no list.</summary>
    internal static ManifestFileRecord? LevelOf(Json level)
    {
        var (number, keys) = (NumberOf(Required(level, "level")), Required(level, "keys"));
        return keys.Kind == JsonKind.List ? new ManifestFileRecord(number, [.. keys.Items.Select(static k => KeyOf(k, "index"))]) : null;
    }

    /// <summary>Files are written and deleted by these paths, so none may reach what isn't a download.</summary>
    static bool StaysInside(string path) =>
        !path.Split('/', '\\').Contains("..") && !Path.IsPathRooted(path) && !path.StartsWith('\\') && !path.Contains(':');

    static Json Required(Json json, string name) =>
        json.Kind == JsonKind.Object && json[name] is { HasValue: true } value ? value : throw new FormatException($"\"{name}\" is missing");

    /// <summary>Only a text is one: a number here is a mistake of whoever wrote the list.</summary>
    static string TextOf(Json value) => value.Kind == JsonKind.Text ? value.Text : "";

    static int NumberOf(Json value) =>
        int.TryParse(TextOf(value), NumberStyles.Integer, CultureInfo.InvariantCulture, out int n) ? n
        : throw new FormatException("a number is none");
}
