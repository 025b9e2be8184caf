namespace Fivelane.Engine;

public enum LogLevel { Information, Warning, Error }

public readonly record struct LogLine(LogLevel Level, string Text);

/// <summary>Where log lines go. It never throws, whatever it is given. The last lines are kept for tests.</summary>
public static class EngineLog
{
    const int Kept = 1000;
    static readonly Queue<LogLine> lines = new();

    /// <summary>Called for every line; by default it is written to the console's error stream.</summary>
    public static Action<LogLine>? Written { get; set; } = static l =>
        Console.Error.WriteLine(l.Level == LogLevel.Information ? l.Text : $"{l.Level}: {l.Text}");

    public static IReadOnlyCollection<LogLine> Lines => lines;

    public static void Info(object? message) => Write(LogLevel.Information, message);
    public static void Warning(object? message) => Write(LogLevel.Warning, message);
    public static void Error(object? message) => Write(LogLevel.Error, message);

    public static void Clear() => lines.Clear();

    static void Write(LogLevel level, object? message)
    {
        string text;
        try { text = message?.ToString() ?? "null"; }
        catch (Exception e) { text = $"(text of a {message!.GetType().Name} failed: {e.GetType().Name})"; }
        var line = new LogLine(level, text);
        lines.Enqueue(line);
        if (lines.Count > Kept) lines.Dequeue();
        try { Written?.Invoke(line); }
        catch (IOException) { } // a closed console is no reason to stop
    }
}
