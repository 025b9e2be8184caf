using System.Security;

namespace Fivelane.Game;

/// <summary>
/// An agent of macOS. It would come again every year, and what it misses while the machine is off is lost; the plan settles both, since the agent
/// also runs at each login.
/// </summary>
public sealed class LaunchAgent(WakeCall call) : IWaker
{
    readonly string label = $"{App.PackageId}.{call.Name}";

    string File => Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), "Library/LaunchAgents", label + ".plist");

    public void Wake(IReadOnlyList<DateTime> times)
    {
        string user = "gui/" + SystemCommand.Run("id", ["-u"]).Trim();
        SystemCommand.Run("launchctl", ["bootout", $"{user}/{label}"]);
        if (System.IO.File.Exists(File)) System.IO.File.Delete(File); // new users lack its folder, too
        if (times.Count == 0) return;
        Directory.CreateDirectory(Path.GetDirectoryName(File)!);
        System.IO.File.WriteAllText(File, AgentFor(times));
        SystemCommand.Run("launchctl", ["bootstrap", user, File]);
    }

    /// <summary>Were it not for AbandonProcessGroup, the game that a click opens would end with its question.</summary>
    internal string AgentFor(IEnumerable<DateTime> times) => $"""
        <?xml version="1.0" encoding="UTF-8"?>
        <plist version="1.0"><dict>
          <key>Label</key><string>{Escape(label)}</string>
          <key>ProgramArguments</key><array>{call.Line(static a => $"<string>{Escape(a)}</string>")}</array>
          <key>StartCalendarInterval</key><array>{string.Concat(times.Select(static t => Interval(t.ToLocalTime())))}</array>
          <key>RunAtLoad</key><true/>
          <key>AbandonProcessGroup</key><true/>
        </dict></plist>
        """;

    static string Interval(DateTime t) => $"<dict>{Key("Month", t.Month)}{Key("Day", t.Day)}{Key("Hour", t.Hour)}{Key("Minute", t.Minute)}</dict>";
    static string Key(string name, int value) => $"<key>{name}</key><integer>{value}</integer>";

    static string Escape(string text) => SecurityElement.Escape(text);
}
