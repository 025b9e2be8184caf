namespace Fivelane.Content;

/// <summary>Checks the table of themes and paints boards to judge them by.</summary>
public sealed class ThemesStep : IBuildStep
{
    public string[] Code =>
        ["content/Build/Look/*.cs", "content/Build/Look/Sheets/*.cs", "src/Game/Play/World/Themes/Theme*.cs",
            "src/Game/Play/World/Themes/ColorTheme.cs", "src/Game/Play/Path/Design/ThemeSchedules.cs", "src/Engine/Maths/Tone.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        var table = sources.File("content/look/themes.txt");
        yield return new Job("themes", table, output => Bake(table, output));
    }

    static void Bake(SourceFile table, Output output)
    {
        var themes = ThemeTable.Read(table.Text, Report);
        int worn = Enumerable.Range(1, WorldNumbers.Last).Max(static world => LevelDesigner.GetThemeChanges(world).Max(static t => t.themeNumber));
        if (themes.Length < worn) Report(table.Lines.Length, $"Worlds wear themes up to {worn}, there are {themes.Length}");
        int firstLine = Array.FindIndex(table.Lines, l => l.Length > 0 && l[0] != '#') + 1;
        for (int i = 0; i < themes.Length; i++)
        {
            if (!GroundPattern.Inlays.ContainsKey(themes[i].Inlay)) Report(firstLine + i, $"There is no inlay \"{themes[i].Inlay}\"");
            if (!LandPattern.Lands.ContainsKey(themes[i].Land)) Report(firstLine + i, $"There is no land \"{themes[i].Land}\"");
            foreach (string fault in ThemeCheck.FindFaults(themes[i].Look)) Report(firstLine + i, $"{themes[i].Name}: {fault}");
        }
        output.Write(ThemeTable.Path + ".txt", table.Bytes);
        var board = ThemeBoard.Paint(themes);
        output.Preview("themes.png", Pictures.EncodePng(board));
        foreach (var sight in Sight.Impaired) output.Preview($"themes without {sight.Name}.png", Pictures.EncodePng(sight.See(board)));

        void Report(int line, string fault) => output.Report(table.Fault(line, fault));
    }
}
