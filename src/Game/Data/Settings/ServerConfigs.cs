using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// Tuning values: the game brings a list of keys and values along, and the server's, which is kept in the preferences, overrules it. Reading
/// never fails; a value that is missing or can't be read gives the caller's own.
/// </summary>
public sealed class ServerConfigs : Component
{
    const string FileName = "config.txt", Prefix = "SC_", LastRefreshKey = Prefix + "LastRefreshDataDate";

    /// <summary>The game's own list.</summary>
    const string OwnList = "Config";

    static ServerConfigs? instance;
    static Dictionary<string, string>? own;
    static bool refreshed;

    /// <summary>Folder of the list on the server, with a slash at its end; empty for a game without a server.</summary>
    public static string ServerDirectory { get; set; } = "";

    /// <summary>Called when there may be new values.</summary>
    public static Action OnRefresh { get; set; } = () => { };

    /// <summary>Hosts the download; made when first asked for.</summary>
    public static ServerConfigs Instance
    {
        get
        {
            if (instance == null)
            {
                instance = new SceneObject("ServerConfig Controller").AddComponent<ServerConfigs>();
                instance.Object.SurviveSceneLoads();
            }
            return instance;
        }
    }

    /// <summary>Hands the stored values over, once in a process.</summary>
    public static void Refresh()
    {
        if (refreshed) return;
        refreshed = true;
        OnRefresh();
    }

    /// <summary>Whole numbers from -32768 to 32767.</summary>
    public static int GetIntFromLocalStore(int defaultValue, string key)
    {
        if (!TryGetStored(key, $"'{defaultValue}'", out string text)) return defaultValue;
        if (short.TryParse(text, CultureInfo.InvariantCulture, out short value)) return value;
        ReportUnreadable(key, text, "couldn't be pasred into an INTEGER.", defaultValue);
        return defaultValue;
    }

    public static string GetStringFromLocalStore(string defaultValue, string key) =>
        TryGetStored(key, $"'{(string.IsNullOrEmpty(defaultValue) ? "null" : defaultValue)}'", out string text) ? text : defaultValue;

    public static float GetFloatFromLocalStore(float defaultValue, string key)
    {
        if (!TryGetStored(key, $"'{defaultValue}'", out string text)) return defaultValue;
        if (float.TryParse(text, CultureInfo.InvariantCulture, out float value)) return value;
        ReportUnreadable(key, text, "couldn't be parsed into a FLOAT.", defaultValue);
        return defaultValue;
    }

    /// <summary>"true" or "false" in any case, or 1 or 0.</summary>
    public static bool GetBoolFromLocalStore(bool defaultValue, string key)
    {
        const string Words = "- please use one of the following values: true, false, 0, 1.\n";
        if (!TryGetStored(key, defaultValue.ToString(), out string text)) return defaultValue;
        if (bool.TryParse(text, out bool value)) return value;
        if (!short.TryParse(text, CultureInfo.InvariantCulture, out short number))
            ReportUnreadable(key, text, "couldn't be parsed into a BOOLEAN (or even an INTEGER) " + Words, defaultValue);
        else if (number is 0 or 1) return number == 1;
        else ReportUnreadable(key, text, "couldn't be parsed into a BOOLEAN " + Words, defaultValue);
        return defaultValue;
    }

    /// <summary>Fetches the list and hands its values over.</summary>
    public IEnumerator<Wait> DownloadConfigs()
    {
        Log.Message($"Server Configs: network reachable: {App.IsNetworkReachable}");
        if (!App.IsNetworkReachable) yield break;
        string url = ServerDirectory + FileName;
        var request = WebRequest.Get(url);
        yield return Wait.Until(() => request.IsDone);
        if (request.Error is { } error)
        {
            string told = $"Server Configs: Error: Problem trying to get www from: {url}.  Error message: {error}";
            if (request.IsMissing) Log.Warning(told); // a server needs no values of its own
            else EngineLog.Warning(told);
            yield break;
        }
        ParseConfigText(request.Text.Trim());
        PrefsGate.SetString(LastRefreshKey, Time.UtcNow.ToString("s", CultureInfo.InvariantCulture));
    }

    protected override void OnAppQuit() => instance = null;

    internal static void ParseConfigText(string text)
    {
        bool any = false;
        foreach (var (key, value) in Read(text))
        {
            PrefsGate.SetString(key, value);
            any = true;
        }
        if (any) OnRefresh();
    }

    /// <summary>Below a heading, each line holds a key and a value in double quotes.</summary>
    static IEnumerable<(string Key, string Value)> Read(string text)
    {
        foreach (string line in text.Split('\n').Skip(1))
            if (line.Split('"') is [_, var key, _, var value, ..] && key.Trim().Length > 0) yield return (KeyOf(key.Trim()), value.Trim());
    }

    static Dictionary<string, string> Own =>
        own ??= Read(ResourceLoader.Load<DataAsset>(OwnList)?.Text ?? "").ToDictionary(static p => p.Key, static p => p.Value);

    static string KeyOf(string key) => Prefix + key.ToLowerInvariant();

    static bool TryGetStored(string key, string otherwise, out string text)
    {
        string name = KeyOf(key);
        bool isSent = PrefsGate.HasKey(name);
        text = isSent ? PrefsGate.GetString(name) : Own.GetValueOrDefault(name, "");
        if (isSent || Own.ContainsKey(name)) return true;
        Log.Warning($"Server Configs: Warning: '{key}' couldn't be found in LocalStore. Defaulting to existing value of {otherwise}");
        return false;
    }

    static void ReportUnreadable(string key, string text, string why, object otherwise) =>
        EngineLog.Warning($"Server Configs: Error: problem parsing '{key}'s stored string-value of '{text}' {why}"
            + $"{(why.EndsWith('\n') ? "" : " ")}Defaulting to existing value of '{otherwise}'");
}
