namespace Fivelane.Content;

/// <summary>Packs the data tables: tab-separated text becomes the game's rows of numbers and texts.</summary>
public sealed class TablesStep : IBuildStep
{
    const string Folder = "content/tables/", Levels = "content/levels/worlds/Level*.txt";

    public string[] Code =>
        ["content/Build/Tables/*.cs", "src/Game/Data/Tables/**/*.cs", "content/LevelTools/Text/*.cs", "content/LevelTools/Rules/*"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        foreach (var source in sources.Find(Folder + "*.tsv"))
        {
            var table = new SourceTable(source);
            // What other files the cells refer to.
            List<SourceFile> others = [source];
            foreach (string type in table.Columns.Select(c => c.Type).Distinct())
                if (type == "gems") others.AddRange(sources.Find(Levels));
                else if (CellReader.TableOf(type) is { } name) others.Add(sources.File(Folder + name + ".tsv"));
            yield return new Job("table " + source.Name, [.. others.Distinct()], output => Pack(table, new CellReader([.. others.Skip(1)]), output));
        }
        // Texts that the widgets look up by key are read as they stand.
        foreach (var source in sources.Find(Folder + "*.csv"))
            yield return new Job("texts " + source.Name, source, output => output.Write(source.Name + ".csv", source.Bytes));
    }

    static void Pack(SourceTable table, CellReader cells, Output output)
    {
        var writer = new TableWriter();
        var known = new HashSet<string>();
        foreach (var row in table.Rows)
        {
            if (table.Columns[0].Name == "id" && !known.Add(row.Cells[0]))
                output.Report(table.Source.Fault(row.Line, $"The id {row.Cells[0]} is given twice"));
            writer.BeginRow();
            for (int i = 0; i < table.Columns.Count; i++)
                try { cells.Write(table.Columns[i].Type, row, i, writer); }
                catch (FormatException e) { output.Report(table.Source.Fault(row.Line, $"{table.Columns[i].Name}: {e.Message}")); }
        }
        byte[] bytes = writer.Finish();
        if (output.Faults.Count == 0 && TableProof.Check(table.Source.Name, bytes, table.Rows.Count, table.Columns.Select(c => c.Type)) is { } wrong)
            output.Report(table.Source.Fault(1, wrong));
        output.Write($"Base/ExcelData/{table.Source.Name}.bytes", bytes);
    }
}
