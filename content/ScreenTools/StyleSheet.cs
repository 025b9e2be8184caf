/*
 * Gathers one use of each style from the layouts under content/screens and draws them in a grid, a
 * page at a time. Show lays down the ground and then has Put build each use as a real panel,
 * shrunk to its cell, before the caption goes below it. Each Put writes the same scratch file in
 * the storage root and reads it back through the layout reader, so uses are built one after
 * another.
 */
namespace Fivelane.Screens;

/// <summary>Shows what screens are built from: every style, as the first layout that uses it does, with its name below.</summary>
sealed class StyleSheet(Sources sources)
{
    const int Columns = 4, Rows = 9, Page = Columns * Rows;
    const float Width = 180, Height = 142, Margin = 12, Caption = 26;

    readonly Layout layout = new(sources);
    readonly (string Style, string[] Words)[] uses =
    [
        .. sources.Find("content/screens/**/*.tree").SelectMany(LayoutLine.Read).Where(l => l.Kind == "Use")
            .Select(l => (l.Words[1], l.Words.ToArray())).DistinctBy(u => u.Item1).OrderBy(u => u.Item1),
    ];

    /// <summary>
    /// Rounds up: 36 styles fill one page, 37 need two, and none give zero.
    /// </summary>
    public int Pages => (uses.Length + Page - 1) / Page;

    /// <summary>Makes one page; whoever takes its picture destroys it.</summary>
    public SceneObject Show(int page)
    {
        var sheet = new SceneObject("styles", UiRoot.Instance!.Object);
        new SceneObject("ground", sheet)
            .AddComponent<Sprite>(s => (s.SpriteName, s.Width, s.Height, s.Color) = ("flat", 760, 1320, Color.Bytes(0x5a, 0x72, 0xa8)));
        foreach (var (i, (style, words)) in uses.Skip(page * Page).Take(Page).Index())
        {
            // Cells are counted from the centre of the sheet: the first one lies at x = -1.5 * 180
            // = -270 and y = 4 * 142 = 568. The division i / Columns has to stay a whole one, as
            // it gives the row.
            var middle = new Vector3((i % Columns - (Columns - 1) / 2f) * Width, ((Rows - 1) / 2f - i / Columns) * Height, 0);
            Put(sheet, words, middle + new Vector3(0, Caption / 2, 0));
            var name = new SceneObject("name", sheet)
                .AddComponent<Label>(l => (l.Text, l.FontSize, l.Width, l.Height) = (style, 20, (int)Width, (int)Caption));
            name.Transform.LocalPosition = middle - new Vector3(0, (Height - Caption) / 2, 0);
        }
        return sheet;
    }

    /// <summary>Builds one use of a style, and makes it as small as its place needs.</summary>
    void Put(SceneObject sheet, string[] words, Vector3 middle)
    {
        string file = Path.Combine(App.StorageRoot, "style.tree");
        File.WriteAllText(file, $"Panel \"{words[1]}\"\n  {string.Join(' ', words.Where(w => w != "off"))}\n");
        var lines = layout.Read(new SourceFile(file, file));
        if (TemplateFile.Read(
            string.Join('\n', lines), Assets.Load, [], (line, fault) => Console.Error.WriteLine(lines[line - 1].Fault(fault))) is not { } template)
            return;
        var panel = SceneObject.Instantiate(template, sheet.Transform).GetComponent<Panel>()!;
        panel.Object.SetActive(true);
        if (panel.DrawnBounds is not { } box) return;
        Vector3 size = box.Size / UiRoot.Unit, centre = sheet.Transform.PointToLocal(box.Centre);
        // The room is 168 by 104. A box of 336 by 104 is halved, while a smaller one keeps its
        // size because of the 1.
        float scale = MathF.Min(1, MathF.Min((Width - Margin) / size.X, (Height - Margin - Caption) / size.Y));
        panel.Transform.LocalScale = new Vector3(scale);
        // Scaling also moves the drawn centre towards the panel's origin, so the centre is scaled
        // before it is taken off.
        panel.Transform.LocalPosition = middle - centre * scale;
    }
}
