using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Fivelane.Engine;

/// <summary>
/// The file behind <see cref="Prefs"/>: a line for each value with its kind, its key and itself, and a last one that proves the
/// file whole. The file before it is kept and steps in when the newest can't be read.
/// </summary>
sealed class PrefsFile(string folder)
{
    const string End = "=";

    readonly string newest = Path.Combine(folder, "preferences"), previous = Path.Combine(folder, "preferences.previous");

    public string Folder { get; } = folder;

    public Dictionary<string, object> Read()
    {
        foreach (string file in (string[])[newest, previous])
            try
            {
                if (File.Exists(file)) return Parse(File.ReadAllText(file));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
            {
                EngineLog.Warning($"\"{file}\" can't be used: {e.Message}");
                // Out of the way, or the next write would put it in the place of the good one.
                if (e is FormatException) File.Move(file, file + ".unreadable", overwrite: true);
            }
        return [];
    }

    /// <summary>Null, or why it failed; the old file is still there then.</summary>
    public string? TryWrite(string text)
    {
        string made = newest + ".new";
        try
        {
            Directory.CreateDirectory(Folder);
            using (var stream = new FileStream(made, FileMode.Create, FileAccess.Write))
            {
                stream.Write(Encoding.UTF8.GetBytes(text));
                stream.Flush(flushToDisk: true);
            }
            if (File.Exists(newest)) File.Move(newest, previous, overwrite: true);
            File.Move(made, newest);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return e.Message; }
    }

    public static string Format(Dictionary<string, object> values)
    {
        var text = new StringBuilder();
        foreach (var (key, value) in values)
            text.Append(value switch { int => 'i', float => 'f', _ => 't' }).Append('\t').Append(Escape(key)).Append('\t')
                .Append(Escape(Convert.ToString(value, CultureInfo.InvariantCulture)!)).Append('\n');
        string lines = text.ToString();
        return lines + End + Proof(lines) + "\n";
    }

    static Dictionary<string, object> Parse(string text)
    {
        int end = text.LastIndexOf("\n" + End, StringComparison.Ordinal) + 1;
        if (!text.AsSpan(end).TrimEnd().SequenceEqual(End + Proof(text[..end]))) throw new FormatException("it is not whole");
        var values = new Dictionary<string, object>();
        foreach (string line in text[..end].Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = line.Split('\t'); // whole, so it has three
            string value = Unescape(parts[2]);
            values[Unescape(parts[1])] = parts[0] switch
            {
                "i" => int.Parse(value, CultureInfo.InvariantCulture),
                "f" => float.Parse(value, CultureInfo.InvariantCulture),
                _ => value,
            };
        }
        return values;
    }

    static string Proof(string text) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    static string Escape(string text) =>
        text.AsSpan().ContainsAny("\\\t\n\r") ? text.Replace("\\", "\\\\").Replace("\t", "\\t").Replace("\n", "\\n").Replace("\r", "\\r") : text;

    static string Unescape(string text)
    {
        if (!text.Contains('\\')) return text;
        var plain = new StringBuilder();
        for (int i = 0; i < text.Length; i++)
            plain.Append(text[i] != '\\' ? text[i] : text[++i] switch { 't' => '\t', 'n' => '\n', 'r' => '\r', var c => c });
        return plain.ToString();
    }
}
