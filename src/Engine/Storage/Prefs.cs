namespace Fivelane.Engine;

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

    static Dictionary<string, object> values = [];
    static PrefsFile? file;
    static double? due;
    static bool isWriting;

    public static bool Has(string key) => Values.ContainsKey(key);
    public static string GetText(string key, string otherwise = "") => Values.GetValueOrDefault(key) as string ?? otherwise;
    public static int GetInt(string key, int otherwise = 0) => Values.GetValueOrDefault(key) is int i ? i : otherwise;
    public static float GetFloat(string key, float otherwise = 0) => Values.GetValueOrDefault(key) is float f ? f : otherwise;

    public static void SetText(string key, string? value) => Set(key, value ?? "");
    public static void SetInt(string key, int value) => Set(key, value);
    public static void SetFloat(string key, float value) => Set(key, value);

    /// <summary>A missing key is no error.</summary>
    public static void Delete(string key)
    {
        if (Values.Remove(key)) due ??= Time.Real + Patience;
    }

    static Dictionary<string, object> Values
    {
        get
        {
            if (file?.Folder != App.StorageRoot) // the first use, or a test that moved
            {
                WriteNow();
                file = new PrefsFile(App.StorageRoot);
                values = file.Read();
            }
            return values;
        }
    }

    /// <summary>Once a frame. A worker thread writes, since flushing a disk may take longer than a frame.</summary>
    internal static void WriteWhenDue()
    {
        if (due is { } time && Time.Real >= time && !isWriting) StartWriting();
    }

    static void StartWriting()
    {
        due = null;
        isWriting = true;
        string text = PrefsFile.Format(values);
        Background.Run(() => file!.TryWrite(text), Report);
    }

    /// <summary>Writes what is not written yet, and returns when it is on disk.</summary>
    internal static void WriteNow()
    {
        if (file is null) return;
        Background.Settle();
        if (due is null) return;
        due = null;
        Report(file.TryWrite(PrefsFile.Format(values)));
    }

    static void Set(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && old.Equals(value)) return;
        values[key] = value;
        due ??= Time.Real + Patience;
    }

    static void Report(string? fault)
    {
        isWriting = false;
        if (fault is null) return;
        EngineLog.Error($"Preferences can't be written: {fault}");
        due = Time.Real + Pause;
    }
}
