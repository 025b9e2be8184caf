/*
 * Puts every text into the label that shows it, in each language, and collects those that come out
 * larger than the label. One test walks the packed UI screens; the other builds labels from
 * rooms.tsv and fills them as places.tsv says. Both use Filled for the values that stand in a text
 * and Overflow to measure, and they report all faults at once instead of stopping at the first.
 */
using System.Globalization;

namespace Fivelane.Tests;

/// <summary>Measures translations where players read them. Letters of other scripts come from the system's fonts.</summary>
public class TextRoomTests
{

    [Fact]
    public void Every_text_of_a_screen_fits_its_label_in_every_language() => Device.Once(static _ =>
    {
        var root = UiRoot.Create();
        var faults = new List<string>();
        foreach (string file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "package/Prefab/UI"), "*.tree"))
        {
            string screen = Path.GetFileNameWithoutExtension(file);
            var tree = SceneObject.Instantiate(Assets.Load<SceneObject>("Prefab/UI/" + screen)!, root.Transform);
            // The search for LocalText below does not ask for inactive objects, so hidden parts
            // are switched on first.
            foreach (var o in tree.GetComponentsBelow<Transform>(includeInactive: true)) o.Object.SetActive(true);
            foreach (var language in Languages.All)
            {
                // The language must be set before label.Text is read, since the label's own words
                // are what gets measured.
                LanguageManager.CurrentLanguage = language;
                foreach (var text in tree.GetComponentsBelow<LocalText>())
                {
                    var label = text.GetComponent<Label>()!;
                    // Where one world's name stands, the code puts that of any.
                    foreach (string words in text.Id > WorldNumbers.NamesFollow ? Filled("{0}", "world") : [label.Text])
                    {
                        label.Text = words;
                        if (Overflow(label) is { } fault) faults.Add($"{screen} {language} {fault}");
                    }
                }
            }
            // The next screen hangs under the same root, so this one is taken away first.
            SceneObject.Destroy(tree);
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    });

    /// <summary>Most texts are chosen by code. content/texts says where they end up, and how much room there is.</summary>
    [Fact]
    public void Every_text_fits_the_places_that_the_code_puts_it_in() => Device.Once(FolderOfTexts(), static (_, folder) =>
    {
        // The first line of each file holds the headings and is skipped.
        IEnumerable<string[]> Rows(string file) => File.ReadLines(Path.Combine(folder, file)).Skip(1).Select(l => l.Split('\t'));
        // A width of "0" means there is nothing to measure, so such a room gets no label, and
        // places that name it are passed over below.
        var rooms = Rows("rooms.tsv").Where(r => r[3] != "0").ToDictionary(r => r[0], r => new SceneObject(r[0]).AddComponent<Label>(l =>
            (l.FontSize, l.Weight, l.Width, l.Height, l.Icon) = (Number(r[1]), Enum.Parse<FontWeight>(r[2]), Number(r[3]), Number(r[4]), r[5])));
        var faults = new List<string>();
        foreach (var language in Languages.All)
        {
            LanguageManager.CurrentLanguage = language;
            foreach (var row in Rows("places.tsv"))
                foreach (string place in row[1].Split(' '))
                    if (rooms.TryGetValue(place, out var label))
                        foreach (string text in Filled(LanguageManager.GetText(Number(row[0])), row[2]))
                        {
                            label.Text = text;
                            if (Overflow(label) is { } fault) faults.Add($"{language} {row[0]} {fault}");
                        }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    });

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    static string? Overflow(Label label)
    {
        // A width or height of 0 sets no limit. Half a unit is allowed for rounding: at a width of
        // 100, 100.5 fits and 100.6 does not.
        var (size, width, height) = (label.TextSize, label.Width, label.Height);
        bool fits = (width == 0 || size.X <= width + 0.5f) && (height == 0 || size.Y <= height + 0.5f);
        return fits ? null : $"{label.Name}: {size.X:0} x {size.Y:0} of {width} x {height}: {label.Text.ReplaceLineEndings("/")}";
    }

    /// <summary>A text as players see it: with its numbers, or with every name that may stand in it.</summary>
    static IEnumerable<string> Filled(string text, string values)
    {
        // Without a placeholder, only values that begin with + or ( are appended, the + itself
        // being dropped: "+12" adds "12", "(3)" adds "(3)".
        if (values.Length == 0) return [text];
        if (!text.Contains('{')) return [text + (values[0] is '+' or '(' ? values.TrimStart('+') : "")];
        if (values.Contains("world"))
            return Enumerable.Range(WorldNumbers.NamesFollow + 1, WorldNumbers.Last).Select(id => string.Format(text, LanguageManager.GetText(id)));
        // "hero" tries the names 501 to 513. Other values are split at commas, so "3,10" puts 3
        // for {0} and 10 for {1}; too few values make string.Format throw.
        return values.Contains("hero") ? Enumerable.Range(501, 13).Select(id => string.Format(text, LanguageManager.GetText(id)))
            : [string.Format(text, [.. values.Split(',')])];
    }

    /// <summary>
    /// Climbs from the test binaries to the folder that holds the solution, because content/texts
    /// is read from the sources and not from the package.
    /// </summary>
    static string FolderOfTexts()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Fivelane.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "content/texts");
    }
}
