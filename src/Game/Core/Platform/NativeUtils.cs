namespace Fivelane.Game;

/// <summary>Asks the platform for what the game itself cannot know.</summary>
public sealed class NativeUtils : Singleton<NativeUtils>
{
    /// <summary>A question that the platform doesn't know gives no.</summary>
    public bool Call_bool(string method, params object[] arguments) => method == "getBuildConfig" && !DebugSettings.ReleaseMode;

    /// <summary>Knows the free bytes at a path.</summary>
    public long Call_long(string method, params object[] arguments) => method == "getPathMemory" ? App.FreeSpace((string)arguments[0]) : 0;

    /// <summary>This platform has no texts to tell.</summary>
    public string Call_string(string method, params object[] arguments) => "";

    /// <summary>A short buzz, on devices that are held in the hand.</summary>
    public void ShakePhone() { }
}
