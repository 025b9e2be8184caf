using System.Buffers;
using System.Globalization;
using System.Text;

namespace Fivelane.Engine;

/// <summary>
/// How preferences are written down: a version, a line for each value with its kind, its key and itself, and a last one that proves the text whole.
/// </summary>
sealed class PrefsText
{
    const string End = "=";

    /// <summary>
    /// Counts up when a file would mean something else to the game as it was. Its line stays the first,
    /// whatever becomes of the others: by it an older game knows to leave the file alone. It has the form of a
    /// value, so that games from before there were versions read the rest of the file as ever; theirs lacks it.
    /// </summary>
    const int Version = 1;
    const string VersionLine = "i\tfile version\t";

    /// <summary>A letter for each <see cref="PrefKind"/>.</summary>
    const string Kinds = "tif";

    const int ProofLength = Md5.Size * 2, UsualSize = 1 << 16;

    readonly ArrayBufferWriter<byte> written = new(UsualSize);

    public ReadOnlySpan<byte> Bytes => written.WrittenSpan;

    /// <summary>Takes the place of what was written before.</summary>
    public void Write(Dictionary<string, Pref> values)
    {
        Span<char> room = stackalloc char[32];
        written.ResetWrittenCount();
        Append(VersionLine);
        Version.TryFormat(room, out int digits, default, CultureInfo.InvariantCulture);
        Append(room[..digits]);
        Append("\n");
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
        Prove(Bytes, proof);
        Append(End);
        Append(proof);
        Append("\n");
    }

    /// <exception cref="NotSupportedException">a newer game wrote it</exception>
    /// <exception cref="FormatException">it is damaged</exception>
    public static Dictionary<string, Pref> Parse(string text)
    {
        bool hasVersion = text.StartsWith(VersionLine, StringComparison.Ordinal);
        if (hasVersion && ReadWhole(text[VersionLine.Length..].Split('\n')[0]) is var version and > Version)
            throw new NotSupportedException($"a newer game wrote it, in form {version}");
        int end = text.LastIndexOf("\n" + End, StringComparison.Ordinal) + 1;
        Span<char> proof = stackalloc char[ProofLength];
        Prove(Encoding.UTF8.GetBytes(text[..end]), proof);
        if (!text.AsSpan(end).TrimEnd().SequenceEqual($"{End}{proof}")) throw new FormatException("it is not whole");
        string[] lines = text[..end].Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var values = new Dictionary<string, Pref>();
        foreach (string line in lines.AsSpan(hasVersion ? 1 : 0))
        {
            string[] parts = line.Split('\t');
            if (parts is not [{ Length: 1 }, _, _]) throw new FormatException($"\"{line}\" is no value");
            var pref = values[Unescape(parts[1])] = new Pref();
            string value = Unescape(parts[2]);
            switch ((PrefKind)Kinds.IndexOf(parts[0][0]))
            {
                case PrefKind.Whole: pref.Set(ReadWhole(value)); break;
                case PrefKind.Real: pref.Set(float.Parse(value, CultureInfo.InvariantCulture)); break;
                case PrefKind.Text: pref.Set(value); break;
                default: throw new FormatException($"\"{line}\" has an unknown kind");
            }
        }
        return values;
    }

    static int ReadWhole(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : throw new FormatException($"\"{text}\" is no whole number");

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

    void Append(ReadOnlySpan<char> letters) => written.Advance(Encoding.UTF8.GetBytes(letters, written.GetSpan(letters.Length * 3 + 1)));

    static void Prove(ReadOnlySpan<byte> text, Span<char> proof)
    {
        Span<byte> hash = stackalloc byte[Md5.Size];
        Md5.Hash(text, hash);
        Convert.TryToHexString(hash, proof, out _);
    }

    static string Unescape(string text)
    {
        if (!text.Contains('\\')) return text;
        var plain = new StringBuilder();
        for (int i = 0; i < text.Length; i++)
            plain.Append(text[i] != '\\' || i == text.Length - 1 ? text[i] : text[++i] switch { 't' => '\t', 'n' => '\n', 'r' => '\r', var c => c });
        return plain.ToString();
    }
}
