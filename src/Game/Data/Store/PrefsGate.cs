namespace Fivelane.Game;

/// <summary>
/// The one way to the preferences, with a switch: while it is off nothing is read or written, and the game plays with its defaults. Values under
/// the fixed keys go through <see cref="PrefsStore"/>, values that somebody holds through the likes of <see cref="PersistantInt"/>; both come here.
/// </summary>
public static class PrefsGate
{
    /// <summary>What a number reads as while the gate is closed.</summary>
    const int Closed = -1;

    public static bool Enabled { get; set; } = true;

    public static bool HasKey(string key) => Enabled && Prefs.Has(key);
    public static string GetString(string key, string otherwise = "") => Enabled ? Prefs.GetText(key, otherwise) : "";
    public static int GetInt(string key, int otherwise = 0) => Enabled ? Prefs.GetInt(key, otherwise) : Closed;
    public static float GetFloat(string key) => Enabled ? Prefs.GetFloat(key) : Closed;

    public static void SetString(string key, string? value) { if (Enabled) Prefs.SetText(key, value); }
    public static void SetString(string key, ReadOnlySpan<char> value) { if (Enabled) Prefs.SetText(key, value); }
    public static void SetInt(string key, int value) { if (Enabled) Prefs.SetInt(key, value); }
    public static void SetFloat(string key, float value) { if (Enabled) Prefs.SetFloat(key, value); }
    public static void DeleteKey(string key) { if (Enabled) Prefs.Delete(key); }

    /// <summary>Nothing to do: the engine writes every change by itself.</summary>
    public static void Save() { }
}
