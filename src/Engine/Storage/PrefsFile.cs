using System.Buffers;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Threading;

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
    const int Attempts = 5, MillisecondsBetween = 50;
    const int ProofLength = MD5.HashSizeInBytes * 2, UsualSize = 1 << 16;

    readonly string newest = Path.Combine(folder, "preferences"), previous = Path.Combine(folder, "preferences.previous"), next = Path.Combine(folder, "preferences.new");
    readonly ArrayBufferWriter<byte> text = new(UsualSize);

    /// <summary>What is there, can't be read, and must not be overwritten.</summary>
    readonly HashSet<string> inTheWay = [];

    public string Folder { get; } = folder;

    public Dictionary<string, Pref> Read()
    {
        foreach (string file in (string[])[newest, previous])
            for (int attempt = 1; Path.Exists(file); attempt++)
                try { return Parse(File.ReadAllText(file)); }
                catch (IOException) when (attempt < Attempts && File.Exists(file)) { Thread.Sleep(MillisecondsBetween); } // somebody looks through it
                catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
                {
                    EngineLog.Warning($"\"{file}\" can't be used: {e.Message}");
                    if (!SetAside(file)) inTheWay.Add(file);
                    break;
                }
        return [];
    }

    /// <summary>Makes room for the next write without losing anything: what can't be used now may be of use to somebody later.</summary>
    static bool SetAside(string path)
    {
        string to = path + ".unreadable";
        for (int n = 2; Path.Exists(to); n++) to = $"{path}.unreadable{n}";
        try
        {
            Directory.Move(path, to); // a file as well as a folder
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return !Path.Exists(path); }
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
            foreach (string file in (string[])[newest, previous, next])
                if (Directory.Exists(file)) inTheWay.Add(file);
            inTheWay.RemoveWhere(SetAside);
            if (inTheWay.Count > 0) return $"\"{inTheWay.First()}\" is in the way";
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
