namespace Fivelane.Content;

/// <summary>A column as the first line of a table names it: "name:type", or "name:type=value" where most cells are the same and stay empty.</summary>
public readonly record struct TableColumn(string Name, string Type, string Usual);

/// <summary>A line of a table: its cells and where it stands.</summary>
/// <param name="World">the one that it is about, if any</param>
public readonly record struct TableLine(int Line, string[] Cells, string World);

/// <summary>A tab-separated table. The first line names the columns; lines that begin with "#" are remarks.</summary>
public sealed class SourceTable
{
    public SourceTable(SourceFile source)
    {
        Source = source;
        string[] lines = source.Lines;
        Columns = [.. lines[0].Split('\t').Select(c => c.Split(':', '=') is [var name, var type, .. var usual] && usual.Length < 2
            ? new TableColumn(name, type, usual is [var value] ? value : "")
            : throw source.Fault(1, $"\"{c}\" is no column: it takes a name and a type, \"id:int\""))];
        int world = Columns.ToList().FindIndex(static c => c.Type == "world");
        for (int i = 1; i < lines.Length; i++)
        {
            if (lines[i].Length == 0 || lines[i][0] == '#') continue;
            string[] cells = lines[i].Split('\t');
            if (cells.Length > Columns.Count) throw source.Fault(i + 1, $"{cells.Length} cells, the table has {Columns.Count} columns");
            Array.Resize(ref cells, Columns.Count); // empty cells at a line's end may be left out
            cells = [.. cells.Zip(Columns, static (cell, column) => string.IsNullOrEmpty(cell) ? column.Usual : cell)];
            Rows.Add(new TableLine(i + 1, cells, world < 0 ? "" : cells[world]));
        }
    }

    public SourceFile Source { get; }
    public IReadOnlyList<TableColumn> Columns { get; }
    public List<TableLine> Rows { get; } = [];
}
