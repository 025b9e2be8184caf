namespace Fivelane.Levels;

/// <summary>Judges any level text and draws it.</summary>
static class CheckCommand
{
    public static int Run(string file, LevelWorld world)
    {
        var faults = new List<LevelFault>();
        var level = LevelReader.Read(File.ReadAllText(file), faults);
        foreach (var (line, message) in faults) Console.WriteLine($"{file}({line}): {message}");
        if (faults.Count > 0) return 1;
        var verdict = Report.Print(level, world);
        string picture = Path.Combine(LevelFolders.Pictures, Path.GetFileNameWithoutExtension(file) + ".png");
        Strip.Draw(picture, level, world, Path.GetFileNameWithoutExtension(file), [.. world.Themes.Select(t => new Section($"theme {t.themeNumber}", t.row))], verdict, []);
        return verdict.Faults.Count > 0 ? 1 : 0;
    }
}
