namespace Fivelane.Content;

/// <summary>Reads a packed table back with the game's own row type: the file itself says nothing about its columns.</summary>
static class TableProof
{
    static readonly Dictionary<string, TableReader> rowTypes = typeof(TableReader).Assembly.GetTypes()
        .Where(t => t.IsAssignableTo(typeof(TableReader)) && !t.IsAbstract && !t.ContainsGenericParameters)
        .Select(t => (TableReader)Activator.CreateInstance(t)!).ToDictionary(r => r.TableName);

    /// <summary>What is wrong, or null.</summary>
    public static string? Check(string name, byte[] bytes, int rows)
    {
        if (!rowTypes.TryGetValue(name, out var template)) return $"The game knows no table \"{name}\"";
        const string Mismatch = "The columns are not those that the game reads";
        int position = sizeof(int);
        try
        {
            for (int i = 0; i < rows; i++) position = template.NewRow().ReadRow(bytes, position);
        }
        catch (Exception e)
        {
            return $"{Mismatch}: {e.Message}";
        }
        return position == bytes.Length ? null : Mismatch;
    }
}
