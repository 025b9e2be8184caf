namespace Fivelane.Levels;

/// <summary>Makes a world's two texts from its plan and tells how they turned out.</summary>
static class ComposeCommand
{
    public static LevelWorld Run(string plan)
    {
        var c = new Composer(PhraseBook.Load()).Compose(File.ReadAllText(plan));
        int number = c.World.Number;
        File.WriteAllText(Path.Combine(LevelFolders.Worlds, $"Level{number}.txt"), c.Text.Write());
        File.WriteAllText(Path.Combine(LevelFolders.Worlds, $"End{number}.txt"), c.End.Write());
        Console.WriteLine($"World {number}, {c.Title}: {c.Text.Rows.Count} rows, {c.Text.SegmentCount} segments");
        foreach (var theme in c.World.Themes)
            if (c.Sections.Min(s => Math.Abs(s.Row - theme.row)) > c.World.Beat / 2 + 1) Console.WriteLine($"  no section begins where the theme changes at row {theme.row}");

        var verdict = Report.Print(c.Text, c.World);
        PrintSections(c, verdict);
        PrintRevivePlaces(c);
        Strip.Draw(Path.Combine(LevelFolders.Pictures, $"world{number:00}.png"), c.Text, c.World, $"World {number}: {c.Title}", c.Sections, verdict,
            [.. c.Phrases.Select(p => new Section(p.Phrase.Name, p.Row))]);
        return c.World;
    }

    static void PrintSections(Composition c, Verdict verdict)
    {
        for (int i = 0; i < c.Sections.Count; i++)
        {
            int start = c.Sections[i].Row, end = i + 1 < c.Sections.Count ? c.Sections[i + 1].Row : c.Text.Rows.Count;
            float falls = verdict.Players[0].ByRow[start..end].Sum() / (float)(end - start);
            float spare = Verdict.Quantile(verdict.Spare.Where(s => s.Row >= start && s.Row < end).Select(s => s.Time), 0.25f);
            Console.WriteLine($"  {start,5} {c.Sections[i].Name,-44} newcomer falls in 100 rows {falls,5:0.00}, spare time of the worst quarter {spare:0.0} s");
        }
        var hardest = c.Phrases.Select(p => (p.Phrase.Name, p.Row, Falls: verdict.Players[1].ByRow[p.Row..p.End].Sum())).OrderByDescending(p => p.Falls).Take(6);
        Console.WriteLine($"  where regular players fall most, in 100 runs: {string.Join(", ", hardest.Select(p => $"{p.Name} (row {p.Row}) {p.Falls}"))}");
    }

    /// <summary>Rows near the start of each section around which the middle lane stays plain.</summary>
    static void PrintRevivePlaces(Composition c)
    {
        int[] quiet = [.. Enumerable.Range(12, c.Text.Rows.Count - 40).Where(r => Enumerable.Range(r - 3, 14).All(n => (TileVal)c.Text.Rows[n][2] is TileVal.Ground or TileVal.Pickup))];
        if (quiet.Length > 0) Console.WriteLine($"  good rows to revive in: {string.Join(' ', c.Sections.Skip(1).Select(s => quiet.MinBy(r => Math.Abs(r - s.Row))).Distinct())}");
    }
}
