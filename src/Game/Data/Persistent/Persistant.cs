namespace Fivelane.Game;

/// <summary>Knows all stored values by key, and asks for a save when the player leaves.</summary>
public sealed class Persistant : Component
{
    static readonly Dictionary<string, string> registry = [];

    /// <summary>The name of the first value under each key.</summary>
    public static IReadOnlyDictionary<string, string> Registry => registry;

    internal static void Register(string key, string displayName) => registry.TryAdd(key, displayName);

    protected override void OnAppPause(bool paused) => SaveOnPauseOrQuit();
    protected override void OnAppQuit() => SaveOnPauseOrQuit();

    static void SaveOnPauseOrQuit() => PrefsGate.Save();
}
