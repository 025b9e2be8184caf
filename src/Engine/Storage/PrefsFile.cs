using System.Buffers;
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

    /// <summary>A letter for each <see cref="PrefKind"/>.</summary>
    const string Kinds = "tif";
    const int ProofLength = MD5.HashSizeInBytes * 2, UsualSize = 1 << 16;

    readonly string newest = Path.Combine(folder, "preferences"), previous = Path.Combine(folder, "preferences.previous"), next = Path.Combine(folder, "preferences.new");
    readonly ArrayBufferWriter<byte> text = new(UsualSize);

    public string Folder { get; } = folder;

    public Dictionary<string, Pref> Read()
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

    /// <summary>Takes the values over for the next write.</summary>
    public void Format(Dictionary<string, Pref> values)
    {
        Span<char> room = stackalloc char[32];
        text.ResetWrittenCount();
        foreach (var (key, value) in values)
        {
            Append(Kinds.AsSpan((int)value.Kind, 1));
            Append("\t");
            AppendPlain(key);
            Append("\t");
            AppendPlain(value.Write(room));
            Append("\n");
        }
        Span<char> proof = stackalloc char[ProofLength];
        Prove(text.WrittenSpan, proof);
        Append(End);
        Append(proof);
        Append("\n");
    }

    /// <summary>Writes what was last taken over. Null, or why it failed; the old file is still there then.</summary>
    public string? TryWrite()
    {
        try
        {
            Directory.CreateDirectory(Folder);
            using (var made = File.OpenHandle(next, FileMode.Create, FileAccess.Write))
            {
                RandomAccess.Write(made, text.WrittenSpan, 0);
                RandomAccess.FlushToDisk(made);
            }
            if (File.Exists(newest)) File.Move(newest, previous, overwrite: true);
            File.Move(next, newest);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return e.Message; }
    }

    static Dictionary<string, Pref> Parse(string text)
    {
        int end = text.LastIndexOf("\n" + End, StringComparison.Ordinal) + 1;
        Span<char> proof = stackalloc char[ProofLength];
        Prove(Encoding.UTF8.GetBytes(text[..end]), proof);
        if (!text.AsSpan(end).TrimEnd().SequenceEqual($"{End}{proof}")) throw new FormatException("it is not whole");
        var values = new Dictionary<string, Pref>();
        foreach (string line in text[..end].Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = line.Split('\t'); // whole, so it has three
            string value = Unescape(parts[2]);
            var pref = values[Unescape(parts[1])] = new Pref();
            switch ((PrefKind)Kinds.IndexOf(parts[0][0]))
            {
                case PrefKind.Whole: pref.Set(int.Parse(value, CultureInfo.InvariantCulture)); break;
                case PrefKind.Real: pref.Set(float.Parse(value, CultureInfo.InvariantCulture)); break;
                default: pref.Set(value); break;
            }
        }
        return values;
    }

    /// <summary>Keeps the signs that part the file, and the one that marks them, out of a text.</summary>
    void AppendPlain(ReadOnlySpan<char> letters)
    {
        for (int at; (at = letters.IndexOfAny("\\\t\n\r")) >= 0; letters = letters[(at + 1)..])
        {
            Append(letters[..at]);
            Append(letters[at] switch { '\t' => "\\t", '\n' => "\\n", '\r' => "\\r", _ => "\\\\" });
        }
        Append(letters);
    }

    void Append(ReadOnlySpan<char> letters) => text.Advance(Encoding.UTF8.GetBytes(letters, text.GetSpan(letters.Length * 3 + 1)));

    static void Prove(ReadOnlySpan<byte> text, Span<char> proof)
    {
        Span<byte> hash = stackalloc byte[MD5.HashSizeInBytes];
        MD5.HashData(text, hash);
        Convert.TryToHexString(hash, proof, out _);
    }

    static string Unescape(string text)
    {
        if (!text.Contains('\\')) return text;
        var plain = new StringBuilder();
        for (int i = 0; i < text.Length; i++)
            plain.Append(text[i] != '\\' ? text[i] : text[++i] switch { 't' => '\t', 'n' => '\n', 'r' => '\r', var c => c });
        return plain.ToString();
    }
}
