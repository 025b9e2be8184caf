namespace Fivelane.Game;

/// <summary>Diagnostic lines of the game: silent until the launcher or the debug settings switch them on.</summary>
public static class Log
{
    public static bool Enabled { get; set; }

    public static void Message(object? message)
    {
        if (Enabled) EngineLog.Info(message);
    }

    public static void Warning(object? message)
    {
        if (Enabled) EngineLog.Warning(message);
    }

    public static void Message(ref LogText message)
    {
        if (message.IsWanted) EngineLog.Info(message.Take());
    }

    public static void Warning(ref LogText message)
    {
        if (message.IsWanted) EngineLog.Warning(message.Take());
    }
}
