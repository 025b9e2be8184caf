namespace Fivelane.Server;

/// <summary>Texts that are built into the program.</summary>
static class TextResource
{
    public static string Read(string name)
    {
        using var reader = new StreamReader(typeof(TextResource).Assembly.GetManifestResourceStream(name)!);
        return reader.ReadToEnd();
    }

    /// <summary>"#" begins a note.</summary>
    public static IEnumerable<string> Lines(string name) =>
        Read(name).Split('\n', StringSplitOptions.TrimEntries).Where(static line => line.Length > 0 && line[0] != '#');
}
