namespace Fivelane.Game;

/// <summary>A timer among the user's own services of systemd. What was due while he was logged out comes at the next login.</summary>
public sealed class SystemdTimer(WakeCall call) : IWaker
{
    readonly string timer = call.Name + ".timer", service = call.Name + ".service";

    /// <summary>The door through which these services are spoken to.</summary>
    public static bool IsThere =>
        Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { Length: > 0 } own && File.Exists(Path.Combine(own, "systemd/private"));

    static string Units => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "systemd/user");

    public void Wake(IReadOnlyList<DateTime> times)
    {
        string timerFile = Path.Combine(Units, timer), serviceFile = Path.Combine(Units, service);
        if (times.Count == 0)
        {
            if (!File.Exists(timerFile)) return;
            Tell("disable", "--now", timer);
            Tell("clean", "--what=state", timer); // when it last ran
            File.Delete(timerFile);
            File.Delete(serviceFile);
            Tell("daemon-reload");
            return;
        }
        Directory.CreateDirectory(Units);
        File.WriteAllText(serviceFile, Service);
        File.WriteAllText(timerFile, TimerFor(times));
        Tell("daemon-reload");
        Tell("enable", timer);
        Tell("restart", timer); // "start" would leave one that has run out as it is
    }

    /// <summary>
    /// Through the shell, because systemd refuses a program with ' in its path, and so that a job whose game is gone switches itself off. Were it not
    /// for KillMode, the game that a click opens would end with its notification.
    /// </summary>
    internal string Service => $"""
        [Unit]
        Description={App.ProductName} says hello
        [Service]
        ExecStart=/bin/sh -c '[ -x "$$0" ] || exec systemctl --user disable --now {timer}; exec "$$0" "$$@"' {call.Line(Quote)}
        KillMode=process

        """;

    internal static string TimerFor(IEnumerable<DateTime> times) => $"""
        [Unit]
        Description={App.ProductName} says hello
        [Timer]
        {string.Join('\n', times.Select(static t => $"OnCalendar={t:yyyy-MM-dd HH:mm:ss} UTC"))}
        Persistent=true
        AccuracySec=1s
        [Install]
        WantedBy=timers.target

        """;

    static string Quote(string path) => '"' + path.Replace(@"\", @"\\").Replace("\"", "\\\"").Replace("%", "%%").Replace("$", "$$") + '"';
    static void Tell(params string[] words) => SystemCommand.Run("systemctl", ["--user", .. words]);
}
