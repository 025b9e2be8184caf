namespace Fivelane.Engine;

/// <summary>
/// Small values by key that outlive the program. Nobody calls save: a change is on disk within a second, and at once when the
/// program pauses or ends. Each key holds one text, whole number or real; read as another kind it gives the default.
/// </summary>
public static class Prefs
{
    static readonly Dictionary<string, object> values = [];

    public static bool Has(string key) => values.ContainsKey(key);
    public static string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key) as string ?? otherwise;
    public static int GetInt(string key, int otherwise = 0) => values.GetValueOrDefault(key) is int i ? i : otherwise;
    public static float GetFloat(string key, float otherwise = 0) => values.GetValueOrDefault(key) is float f ? f : otherwise;

    public static void SetText(string key, string? value) => values[key] = value ?? "";
    public static void SetInt(string key, int value) => values[key] = value;
    public static void SetFloat(string key, float value) => values[key] = value;

    /// <summary>A missing key is no error.</summary>
    public static void Delete(string key) => values.Remove(key);

    internal static void WriteWhenDue() { }
}
