using System.Globalization;

namespace Fivelane.Game;

/// <summary>A theme as it was authored.</summary>
/// <param name="Inlay">Pattern in some tiles of the path.</param>
/// <param name="Land">Pattern of the land far below it.</param>
public sealed record WorldTheme(string Name, string Inlay, string Land, ColorTheme Palette)
{
    public ThemeLook Look { get; } = new(Palette);

    /// <summary>Which pattern the bodies of dangers have; most worlds share one.</summary>
    public string Danger { get; init; } = "Enemy";

    /// <summary>The path's colour.</summary>
    public Color Floor { get => field == default ? Look.Path : field; init; }

    /// <summary>What the patterns of the path are drawn in.</summary>
    public Color FloorInk { get => field == default ? Color.Lerp(Look.Path, Look.Trim, 0.34f) : field; init; }
}

/// <summary>
/// Reads the table of themes: a number from 1, a name, the two patterns, then the inputs of the palette with colours as rrggbb.
/// "#" begins a remark.
/// </summary>
public static class ThemeTable
{
    public const string Path = "Base/Look/Themes";
    const int WordsBefore = 4;

    /// <summary>The themes in order. A row that can't be read is reported with its line, counted from 1, and repeats the one before.</summary>
    public static WorldTheme[] Read(string text, Action<int, string> report)
    {
        var themes = new List<WorldTheme>();
        int line = 0;
        foreach (string row in text.Split('\n'))
        {
            line++;
            if (row.Length == 0 || row[0] == '#') continue;
            string[] words = row.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            try
            {
                if (!words[0].Equals((themes.Count + 1).ToString())) report(line, $"Theme {themes.Count + 1} is expected here");
                themes.Add(new(words[1], words[2], words[3], ReadPalette(words.AsSpan(WordsBefore))));
            }
            catch (Exception e) when (e is FormatException or ArgumentException or IndexOutOfRangeException)
            {
                report(line, e.Message);
                if (themes.Count > 0) themes.Add(themes[^1]);
            }
        }
        return [.. themes];
    }

    static ColorTheme ReadPalette(ReadOnlySpan<string> words)
    {
        var inputs = new List<float>(ColorTheme.InputCount);
        foreach (string word in words)
            if (word.Length != 6) inputs.Add(float.Parse(word, CultureInfo.InvariantCulture));
            else foreach (byte part in Convert.FromHexString(word)) inputs.Add(part);
        return new ColorTheme([.. inputs]);
    }
}
