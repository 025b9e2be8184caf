namespace Fivelane.Server;

/// <summary>Texts that are built into the program; "#" begins a note.</summary>
static class TextResource
{
    public static IEnumerable<string> Lines(string name)
    {
        using var reader = new StreamReader(typeof(TextResource).Assembly.GetManifestResourceStream(name)!);
        while (reader.ReadLine() is { } line)
            if (line.Length > 0 && line[0] != '#') yield return line;
    }
}
