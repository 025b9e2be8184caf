using System.Text;

namespace Fivelane.Engine;

/// <summary>Texts by key in several languages, for labels that name a key. The game's other texts have numbers and live elsewhere.</summary>
public static class Localization
{
    static readonly List<Label> labels = [];
    static readonly Dictionary<string, string[]> texts = [];
    static string[] languages = [];
    static int column;

    /// <summary>Name of the language that texts are shown in; one that the table lacks gives the first.</summary>
    public static string Language
    {
        get;
        set
        {
            field = value;
            Fonts.Language = SystemLanguages.CodeOf(value);
            Choose();
        }
    } = "English";

    /// <summary>The language is written from right to left.</summary>
    internal static bool RunsLeft => Fonts.Language == "ar";

    /// <summary>Replaces the table by one of comma-separated lines: the first names the languages, every other a key and its texts.</summary>
    public static void Load(ReadOnlySpan<byte> csv)
    {
        texts.Clear();
        var rows = Csv.Read(Encoding.UTF8.GetString(csv).TrimStart('\uFEFF'));
        languages = rows.Count > 0 ? rows[0][1..] : [];
        foreach (var row in rows.Skip(1))
            if (row[0].Length > 0) texts[row[0]] = row[1..];
        Choose();
    }

    /// <summary>The text of a key in the present language; the key itself, and a warning, when it is missing.</summary>
    public static string Get(string key, bool warn = true)
    {
        if (texts.TryGetValue(key, out var row) && column < row.Length) return row[column];
        if (warn) EngineLog.Warning($"There is no text for the key \"{key}\" in {Language}");
        return key;
    }

    internal static void Add(Label label)
    {
        labels.Add(label);
        label.ReadKey(); // the language may have changed while it was away
    }

    internal static void Remove(Label label) => labels.Remove(label);

    static void Choose()
    {
        column = Math.Max(0, Array.IndexOf(languages, Language));
        foreach (var l in labels)
        {
            l.ReadKey();
            l.Picture.IsStale = true; // lines may begin on the other side now
        }
    }
}
