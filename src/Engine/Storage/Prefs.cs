namespace Fivelane.Engine;

/// <summary>What keeps the game from saving, apart from a disk that refuses: the file is left alone, as it may be whole.</summary>
public enum PrefsFault
{
    None,
    /// <summary>A newer game has written it.</summary>
    Newer,
    /// <summary>The player may not read it, or another program keeps it to itself.</summary>
    Unread,
}

/// <summary>
/// Small values by key that outlive the program. Nobody calls save: a change is on disk within a second, and at once when the
/// program pauses or ends. Each key holds one text, whole number or real; read as another kind it gives the default.
/// </summary>
public static class Prefs
{
    /// <summary>Seconds that changes are collected for before they are written.</summary>
    const double Patience = 0.4;
    /// <summary>Seconds until another try when the disk refused.</summary>
    const double Pause = 5;
    /// <summary>At the end there is no later: scanners hold a file for a moment that was written just now.</summary>
    const int LastAttempts = 6;

    static readonly Writing writing = new();
    static Dictionary<string, Pref> values = [];
    static PrefsFile? file;
    static double? due;

    public static bool Has(string key) => Values.ContainsKey(key);
    public static string GetText(string key, string otherwise = "") =>
        Values.GetValueOrDefault(key) is { Kind: PrefKind.Text } p ? p.Text : otherwise;
    public static int GetInt(string key, int otherwise = 0) => Values.GetValueOrDefault(key) is { Kind: PrefKind.Whole } p ? p.Whole : otherwise;
    public static float GetFloat(string key, float otherwise = 0) => Values.GetValueOrDefault(key) is { Kind: PrefKind.Real } p ? p.Real : otherwise;

    public static void SetText(string key, string? value) => SetText(key, value.AsSpan());
    public static void SetText(string key, ReadOnlySpan<char> value) => Note(ValueOf(key, out bool isNew).Set(value) || isNew);
    public static void SetInt(string key, int value) => Note(ValueOf(key, out bool isNew).Set(value) || isNew);
    public static void SetFloat(string key, float value) => Note(ValueOf(key, out bool isNew).Set(value) || isNew);

    /// <summary>Nothing is saved: the disk took nothing at the last try, or the game has to leave the file alone.</summary>
    public static bool IsRefused { get; private set; }

    /// <summary>It lasts until the next start.</summary>
    public static PrefsFault Fault => file?.Fault ?? PrefsFault.None;

    /// <summary>What was saved was damaged, and so was the copy of it: this start began with nothing.</summary>
    public static bool IsLost => file?.IsLost == true;

    /// <summary>A missing key is no error.</summary>
    public static void Delete(string key) => Note(Values.Remove(key));

    static Dictionary<string, Pref> Values
    {
        get
        {
            if (file?.Folder != App.StorageRoot) // the first use, or a test that moved
            {
                WriteNow();
                (file, due) = (new PrefsFile(App.StorageRoot), null); // another try at the last folder is none here
                values = file.Read();
                IsRefused = Fault != PrefsFault.None;
            }
            return values;
        }
    }

    /// <summary>Once a frame. A worker thread writes, since flushing a disk may take longer than a frame.</summary>
    internal static void WriteWhenDue()
    {
        if (due is not { } time || Time.Real < time || !writing.IsFree) return;
        due = null;
        file!.Format(values);
        writing.Start();
    }

    /// <summary>Writes what is not written yet, and returns when it is on disk.</summary>
    internal static void WriteNow()
    {
        if (file is null) return;
        Background.Settle();
        writing.Tell(); // at the end there is no next frame to hear that it failed
        if (due is null) return;
        due = null;
        file.Format(values);
        Report(file.TryWrite(LastAttempts));
    }

    static Pref ValueOf(string key, out bool isNew)
    {
        if (isNew = !Values.TryGetValue(key, out var value)) values[key] = value = new Pref();
        return value!;
    }

    static void Note(bool changed)
    {
        if (changed && Fault == PrefsFault.None) due ??= Time.Real + Patience;
    }

    static void Report(string? fault)
    {
        bool isNew = fault is not null && !IsRefused;
        IsRefused = fault is not null;
        if (IsRefused) due = Time.Real + Pause;
        if (isNew) EngineLog.Error($"Preferences can't be written: {fault}");
    }

    /// <summary>Brings what the file was last told to the disk.</summary>
    sealed class Writing : Errand
    {
        string? fault;

        /// <summary>The main thread has yet to hear what came of it.</summary>
        bool isAwaited;

        public bool IsFree => IsDone && !isAwaited;

        public void Start()
        {
            isAwaited = true;
            Background.Run(this);
        }

        /// <summary>On the main thread, as soon as the work is done.</summary>
        public void Tell()
        {
            if (isAwaited) Report(fault);
            isAwaited = false;
        }

        protected override void Work() => fault = file!.TryWrite();
        protected override void Finish() => Tell();
    }
}
