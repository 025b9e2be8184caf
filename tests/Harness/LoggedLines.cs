namespace Fivelane.Tests;

/// <summary>Switches the game's log on and gives the lines written since.</summary>
sealed class LoggedLines : IDisposable
{
    readonly Action<LogLine>? console = EngineLog.Written;
    readonly bool wasEnabled = Log.Enabled;

    public LoggedLines()
    {
        Log.Enabled = true;
        EngineLog.Written = null;
        EngineLog.Clear();
    }

    /// <summary>The lines so far; the next call gives only what came after.</summary>
    public string[] Take()
    {
        string[] texts = [.. EngineLog.Lines.Select(l => l.Text)];
        EngineLog.Clear();
        return texts;
    }

    public void Dispose() => (Log.Enabled, EngineLog.Written) = (wasEnabled, console);
}
