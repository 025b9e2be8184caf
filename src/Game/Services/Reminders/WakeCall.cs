namespace Fivelane.Game;

/// <summary>How the system starts the game for its reminders, and how a click on one starts it to be played.</summary>
/// <param name="Program">whole path</param>
/// <param name="Folder">where this player's data lie</param>
/// <param name="Server">empty without one</param>
public sealed record WakeCall(string Program, string Folder, string Server = "")
{
    /// <summary>Of the system's job: every folder has its own.</summary>
    public string Name => $"fivelane-reminder-{StorageLock.KeyOf(Folder)}";

    public string[] Arguments => ["--remind", .. Lasting];

    /// <summary>Program and arguments, each written as a system wants it.</summary>
    public string Line(Func<string, string> quote) => string.Join(' ', Arguments.Prepend(Program).Select(quote));

    /// <summary>Opens the menu, at a world if one is named.</summary>
    public string[] ArgumentsToPlay(int world) => [.. Lasting, .. world > 0 ? (string[])["--page", $"{world}"] : []];

    string[] Lasting => ["--data", Folder, .. Server == "" ? (string[])[] : ["--server", Server]];

    /// <summary>Null where nobody can wake the game.</summary>
    public IWaker? FindWaker()
    {
        if (OperatingSystem.IsWindows()) return new TaskPlanner(this);
        if (OperatingSystem.IsMacOS()) return new LaunchAgent(this);
        if (SystemdTimer.IsThere) return new SystemdTimer(this);
        return AtJobs.IsThere ? new AtJobs(this) : null;
    }
}
