using System.Globalization;
using System.Text.RegularExpressions;

namespace Fivelane.Content;

/// <summary>
/// What every world consists of, and where. It is looked for before anything is baked, since whatever misses a piece fails without naming it.
/// </summary>
static class WorldPieces
{
    const string Design = "src/Game/Play/Path/Design/", Tables = "content/tables/";

    /// <summary>Files of a world's own; "#" stands for its number.</summary>
    static readonly string[] files =
    [
        "content/levels/worlds/Level#.txt", "content/levels/worlds/End#.txt",
        "content/music/world-#.txt", "content/pictures/worlds/#.webp",
    ];

    /// <summary>Files that have something for each world, and how its number stands there.</summary>
    static readonly (string File, string Number)[] rows =
    [
        (Design + "WorldTable.cs", """new\("(\d+)","""), (Design + "ThemeSchedules.cs", @"^ +(\d+) \|"),
        ("content/levels/checkpoints.txt", @"^(\d+):"),
        ("content/pools/plans.txt", @"^\[worlds?(?: (\d+))+\]"), ("content/look/faces.txt", @"^ *(\d+) "),
        (Tables + "Language_languagetable.tsv", @"^1(\d{4})\t"), // their names
        (Tables + "Levels_levelTable.tsv", @"^(\d+)\t"), (Tables + "Levels_LevelAttribute.tsv", @"^\d+\t(\d+)\t"),
        (Tables + "Levels_recommendPalette.tsv", @"^(\d+)\t"), (Tables + "Levels_LevelList.tsv", @"^\d+\t[^\t]*\t(?:(\d+)-?)+$"),
    ];

    public static IEnumerable<ContentFault> FindMissing(Sources sources)
    {
        int[] worlds = [.. Enumerable.Range(1, WorldNumbers.Last)];
        foreach (string file in worlds.SelectMany(static world => files.Select(file => file.Replace("#", $"{world}"))))
            if (sources.Find(file) is []) yield return new ContentFault(file, 1, "This file is missing");
        foreach (var (path, number) in rows)
        {
            var source = sources.File(path);
            int[] found = [.. Regex.Matches(source.Text.ReplaceLineEndings("\n"), number, RegexOptions.Multiline)
                .SelectMany(static m => m.Groups[1].Captures).Select(static c => int.Parse(c.Value, CultureInfo.InvariantCulture))];
            foreach (int world in worlds.Except(found)) yield return source.Fault(source.Lines.Length, $"World {world} is missing");
            if (found.Max() > WorldNumbers.Last)
                yield return source.Fault(1, $"World {found.Max()} is here, but WorldNumbers.Last is {WorldNumbers.Last}");
        }
    }
}
