using System.Diagnostics;
using System.Threading;

namespace Fivelane.Engine;

/// <summary>The file behind <see cref="Prefs"/>. The one before it is kept and steps in when the newest can't be used.</summary>
sealed class PrefsFile(string folder)
{
    const int MillisecondsBetween = 50;

    /// <summary>For a program that looks through a file, or copies it, before it counts as kept away.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    readonly string
        newest = Path.Combine(folder, "preferences"),
        previous = Path.Combine(folder, "preferences.previous"),
        next = Path.Combine(folder, "preferences.new");
    readonly PrefsText text = new();

    /// <summary>What is damaged, could not be set aside, and must not be overwritten.</summary>
    readonly HashSet<string> inTheWay = [];

    public string Folder { get; } = folder;

    /// <summary>What <see cref="Read"/> came upon. Nothing is written from then on, as that would replace what may be whole.</summary>
    public PrefsFault Fault { get; private set; }

    /// <summary>Values were there once, but no file is whole any more. Those that were are kept.</summary>
    public bool IsLost { get; private set; }

    /// <summary>The newest values that can be read, also while nothing can be written.</summary>
    public Dictionary<string, Pref> Read()
    {
        bool hadSome = File.Exists(newest) || File.Exists(previous);
        foreach (string file in IsTorn(next) ? (string[])[newest, next, previous] : [next, newest, previous])
        {
            if (!Path.Exists(file) || Open(file) is not { } values) continue;
            if (file == next) Promote();
            return values;
        }
        IsLost = hadSome && Fault == PrefsFault.None;
        return [];
    }

    /// <summary>
    /// The game ended while it wrote there. If not, that is the newest of all: the game ended right afterwards, or another program held the old file in
    /// its place.
    /// </summary>
    static bool IsTorn(string file)
    {
        try { PrefsText.Parse(File.ReadAllText(file)); }
        catch (FormatException) { return true; }
        catch (Exception e) when (e is NotSupportedException or IOException or UnauthorizedAccessException) { }
        return false;
    }

    Dictionary<string, Pref>? Open(string file)
    {
        try { return PrefsText.Parse(ReadPatiently(file)); }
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

    /// <summary>Ends the write that this is left of, since the next one begins in the same file.</summary>
    void Promote()
    {
        try { if (Fault == PrefsFault.None) PutInPlace(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { EngineLog.Warning(e.Message); }
    }

    void PutInPlace()
    {
        if (File.Exists(newest)) File.Move(newest, previous, overwrite: true);
        File.Move(next, newest);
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
    public void Format(Dictionary<string, Pref> values) => text.Write(values);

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
                RandomAccess.Write(made, text.Bytes, 0);
                RandomAccess.FlushToDisk(made);
            }
            PutInPlace();
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return e.Message; }
    }
}
