namespace Fivelane.Content;

/// <summary>Reads a packed table back with the game's own row type: the file itself says nothing about its columns.</summary>
static class TableProof
{
    static readonly Dictionary<string, Func<TableReader>> newRows = GameTypes.All
        .Where(t => t.IsAssignableTo(typeof(TableReader)) && !t.IsAbstract)
        .Select(t => (Func<TableReader>)(() => (TableReader)Activator.CreateInstance(t)!)).ToDictionary(r => r().TableName);

    /// <summary>What is wrong, or null.</summary>
    public static string? Check(string name, byte[] bytes, int rows)
    {
        if (!newRows.TryGetValue(name, out var newRow)) return $"The game knows no table \"{name}\"";
        const string Mismatch = "The columns are not those that the game reads";
        int position = sizeof(int);
        try
        {
            for (int i = 0; i < rows; i++) position = newRow().ReadRow(bytes, position);
        }
        catch (Exception e)
        {
            return $"{Mismatch}: {e.Message}";
        }
        return position == bytes.Length ? null : Mismatch;
    }
}
