using System.Globalization;

namespace Fivelane.Game;

/// <summary>One-time jobs of "at", where there is no systemd. They come at whole minutes.</summary>
public sealed class AtJobs(WakeCall call) : IWaker
{
    const string Service = "/run/atd.pid";

    /// <summary>"at" keeps the surroundings of now for its jobs, but leaves these out.</summary>
    static readonly string[] surroundings = ["DISPLAY", "WAYLAND_DISPLAY"];

    /// <summary>Which jobs are ours.</summary>
    readonly string numbers = Path.Combine(call.Folder, "reminders.at");

    /// <summary>It takes orders without its service, too, and never carries them out.</summary>
    public static bool IsThere
    {
        get
        {
            try { return File.Exists("/usr/bin/at") && File.Exists(Service) && Directory.Exists("/proc/" + File.ReadAllText(Service).Trim()); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
        }
    }

    public void Wake(IReadOnlyList<DateTime> times)
    {
        if (File.Exists(numbers)) SystemCommand.Run("atrm", File.ReadAllLines(numbers));
        File.Delete(numbers);
        foreach (var time in times)
        {
            string minute = time.ToLocalTime().AddSeconds(59).ToString("yyyyMMddHHmm", CultureInfo.InvariantCulture);
            string answer = SystemCommand.Run("at", ["-t", minute], Order);
            if (answer.Split("job ") is [.., var job] && job != answer) File.AppendAllText(numbers, job.Split(' ')[0] + "\n");
        }
    }

    internal string Order
    {
        get
        {
            string known = "";
            foreach (string name in surroundings)
                if (Environment.GetEnvironmentVariable(name) is { Length: > 0 } value) known += $"{name}={Quote(value)} ";
            return $"{known}{call.Line(Quote)}\n";
        }
    }

    static string Quote(string text) => "'" + text.Replace("'", @"'\''") + "'";
}
