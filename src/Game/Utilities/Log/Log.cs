namespace Fivelane.Game;

/// <summary>Diagnostic lines of the game: silent until the launcher or the debug settings switch them on.</summary>
public static class Log
{
    public static bool Enabled { get; set; }

    public static void Message(object? message, EngineObject? context = null)
    {
        if (Enabled) EngineLog.Info(message, context);
    }

    public static void Warning(object? message, EngineObject? context = null)
    {
        if (Enabled) EngineLog.Warning(message, context);
    }

    public static void Message(ref LogText message, EngineObject? context = null)
    {
        if (message.IsWanted) EngineLog.Info(message.Take(), context);
    }

    public static void Warning(ref LogText message, EngineObject? context = null)
    {
        if (message.IsWanted) EngineLog.Warning(message.Take(), context);
    }
}
