using System.Buffers;
using System.Diagnostics;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Threading;

namespace Fivelane.Engine;

/// <summary>
/// The file behind <see cref="Prefs"/>: its version, a line for each value with its kind, its key and itself, and a last one that proves
/// the file whole. The file before it is kept and steps in when the newest can't be used.
/// </summary>
sealed class PrefsFile(string folder)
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
    const int MillisecondsBetween = 50;
    const int ProofLength = MD5.HashSizeInBytes * 2, UsualSize = 1 << 16;

    /// <summary>For a program that looks through a file, or copies it, before it counts as kept away.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    readonly string
        newest = Path.Combine(folder, "preferences"),
        previous = Path.Combine(folder, "preferences.previous"),
        next = Path.Combine(folder, "preferences.new");
    readonly ArrayBufferWriter<byte> text = new(UsualSize);

    /// <summary>What is damaged, could not be set aside, and must not be overwritten.</summary>
    readonly HashSet<string> inTheWay = [];

    public string Folder { get; } = folder;

    /// <summary>What <see cref="Read"/> came upon. Nothing is written from then on, as that would replace what may be whole.</summary>
    public PrefsFault Fault { get; private set; }

    /// <summary>The newest values that can be read, also while nothing can be written.</summary>
    public Dictionary<string, Pref> Read()
    {
        foreach (string file in (string[])[newest, next, previous])
        {
            if (!Path.Exists(file) || Open(file) is not { } values) continue;
            if (file == next) Promote();
            return values;
        }
        return [];
    }

    Dictionary<string, Pref>? Open(string file)
    {
        try { return Parse(ReadPatiently(file)); }
        catch (Exception e) when (e is FormatException || Directory.Exists(file))
        {
            EngineLog.Warning($"\"{file}\" is damaged: {e.Message}");
            if (!SetAside(file)) inTheWay.Add(file);
        }
        catch (Exception e) when (e is NotSupportedException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"\"{file}\" can't be used, so nothing is saved: {e.Message}");
            Fault = e is NotSupportedException ? PrefsFault.Newer : PrefsFault.Unread;
        }
        return null;
    }

    static string ReadPatiently(string file)
    {
        for (var clock = Stopwatch.StartNew(); ; Thread.Sleep(MillisecondsBetween))
            try { return File.ReadAllText(file); }
            catch (IOException) when (clock.Elapsed < patience && File.Exists(file)) { }
    }

    /// <summary>The game ended between the two renames of a write: the second is made up for, since the next write begins in that file.</summary>
    void Promote()
    {
        try { if (Fault == PrefsFault.None && !Path.Exists(newest)) File.Move(next, newest); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { EngineLog.Warning(e.Message); }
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
        Prove(text.WrittenSpan, proof);
        Append(End);
        Append(proof);
        Append("\n");
    }

    /// <summary>Writes what was last taken over. Null, or why it failed; the old file is still there then.</summary>
    public string? TryWrite(int attempts = 1)
    {
        for (; ; Thread.Sleep(MillisecondsBetween))
            if (WriteOnce() is not { } fault) return null;
            else if (--attempts <= 0) return fault;
    }

    string? WriteOnce()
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
            plain.Append(text[i] != '\\' || i == text.Length - 1 ? text[i] : text[++i] switch { 't' => '\t', 'n' => '\n', 'r' => '\r', var c => c });
        return plain.ToString();
    }
}
