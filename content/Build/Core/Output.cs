namespace Fivelane.Content;

/// <summary>
/// Takes the package files of one job. A path is the one the game loads the asset by, plus an ending that says its kind.
/// </summary>
public sealed class Output
{
    readonly Dictionary<string, byte[]> files = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, byte[]> previews = [];
    readonly List<ContentFault> faults = [];

    public IReadOnlyDictionary<string, byte[]> Files => files;
    /// <summary>Pictures for the people who author content; the game doesn't get them.</summary>
    public IReadOnlyDictionary<string, byte[]> Previews => previews;
    public IReadOnlyList<ContentFault> Faults => faults;

    public void Write(string path, byte[] bytes)
    {
        if (path.StartsWith('/') || path.Contains('\\') || path.Contains("..")) throw new ArgumentException($"\"{path}\" is no package path");
        if (!files.TryAdd(path, bytes)) throw new ArgumentException($"\"{path}\" was written twice");
    }

    /// <summary>UTF-8 without a mark at its start.</summary>
    public void Write(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Puts a picture where authors find it, in artifacts/previews.</summary>
    public void Preview(string file, byte[] bytes) => previews[file] = bytes;

    /// <summary>Notes a mistake and lets the job go on, so that one build shows them all.</summary>
    public void Report(ContentFault fault) => faults.Add(fault);
}
