namespace Fivelane.Content;

/// <summary>Reads a packed table back with the game's own row type: the file itself says nothing about its columns.</summary>
static class TableProof
{
    static readonly Dictionary<string, Func<TableReader>> newRows = GameTypes.All
        .Where(t => t.IsAssignableTo(typeof(TableReader)) && !t.IsAbstract)
        .Select(t => (Func<TableReader>)(() => (TableReader)Activator.CreateInstance(t)!)).ToDictionary(r => r().TableName);

    /// <summary>What is wrong, or null.</summary>
    public static string? Check(string name, byte[] bytes, int rows, IEnumerable<string> types)
    {
        if (!newRows.TryGetValue(name, out var newRow)) return $"The game knows no table \"{name}\"";
        const string Mismatch = "The columns are not those that the game reads";
        int position = sizeof(int);
        string[] written = ["short", .. types.Select(KindOf)]; // each row begins with a number of its own
        var asked = TableReader.Asked = [];
        try
        {
            for (int i = 0; i < rows; i++)
            {
                asked.Clear();
                position = newRow().ReadRow(bytes, position);
                for (int column = 1; column < Math.Min(asked.Count, written.Length); column++)
                    if (asked[column] != written[column]) return $"Column {column} holds {written[column]}, and the game reads {asked[column]}";
            }
        }
        catch (Exception e)
        {
            return $"{Mismatch}: {e.Message}";
        }
        finally { TableReader.Asked = null; }
        return position == bytes.Length ? null : Mismatch;
    }

    /// <summary>How cells of a type are packed.</summary>
    static string KindOf(string type) => type switch { "float" => "float", "text" or "translation" or "color" => "text", _ => "int" };
}
