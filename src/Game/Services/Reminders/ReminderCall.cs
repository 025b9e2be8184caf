using System.Diagnostics;
using System.Threading.Tasks;

namespace Fivelane.Game;

/// <summary>
/// What the program does when the system wakes it: it shows one reminder, starts the game if that is clicked, and ends. It never opens a window.
/// </summary>
public static class ReminderCall
{
    public static async Task Run(WakeCall call, INotice notice)
    {
        var plan = new ReminderPlan(call.Folder);
        // too early, twice, or while he plays
        if (NextDue(plan.Read(), DateTime.UtcNow) is not { } reminder || StorageLock.IsTaken(call.Folder)) return;
        var click = await notice.Show(reminder, () => plan.Write(plan.Read().Where(static r => r.Due > DateTime.UtcNow))).ConfigureAwait(false);
        if (click is null) return;
        var start = new ProcessStartInfo(call.Program, call.ArgumentsToPlay(reminder.world));
        foreach (var (name, value) in click.Surroundings) start.Environment[name] = value;
        Process.Start(start)?.Dispose();
    }

    /// <summary>Several missed ones are one reminder: the last.</summary>
    internal static PlannedReminder? NextDue(IEnumerable<PlannedReminder> planned, DateTime now) =>
        planned.Where(r => r.Due <= now).MaxBy(static r => r.Due);

    public static INotice NoticeOfSystem(WakeCall call, string picture)
    {
        if (OperatingSystem.IsWindows()) return new ToastNotice(call, picture);
        return OperatingSystem.IsMacOS() ? new QuestionNotice(picture) : new DesktopNotice(picture);
    }
}
