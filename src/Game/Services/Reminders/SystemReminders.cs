using System.Threading.Tasks;

namespace Fivelane.Game;

/// <summary>
/// Reminders by way of the system's own scheduler, which wakes the game for them. There is no service that would have to run meanwhile.
/// </summary>
/// <param name="folder">the player's data, where the plan lies</param>
public sealed class SystemReminders(string folder, IWaker? waker) : IReminders
{
    readonly ReminderPlan plan = new(folder);
    readonly List<PlannedReminder> reminders = [];

    /// <summary>Asking the system takes longer than a frame; one question follows the other.</summary>
    Task asked = Task.CompletedTask;
    int changes;

    public bool CanWake => waker is not null;

    public void SendCustomNotification(Reminder reminder)
    {
        reminders.Add(PlannedReminder.From(reminder, DateTime.UtcNow)); // the system's calendar, as it is its jobs that come
        Change();
    }

    /// <summary>The system's jobs only come at a time, so it needn't hear of this.</summary>
    public void Reword(string title, string message, int world)
    {
        foreach (var reminder in reminders) reminder.Say(title, message, world);
        if (reminders.Count > 0) plan.Write(reminders);
    }

    public void CancelAll()
    {
        reminders.Clear();
        Change();
    }

    /// <summary>Waits until the system knows all.</summary>
    internal void Finish() => asked.Wait();

    void Change()
    {
        plan.Write(reminders);
        DateTime[] times = [.. reminders.Select(static r => r.Due)];
        int change = ++changes;
        asked = asked.ContinueWith(_ =>
        {
            if (change != changes) return; // there is newer already
            try { waker?.Wake(times); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                MainThread.Post(() => EngineLog.Warning($"The system can't remind the player: {e.Message}"));
            }
        }, TaskScheduler.Default);
    }
}
