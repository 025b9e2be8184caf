namespace Fivelane.Game;

/// <summary>What the system tells the player while the game is closed.</summary>
/// <param name="Delay">From now on.</param>
/// <param name="World">Where a click leads; -1 for the home page.</param>
public sealed record Reminder(int Id, TimeSpan Delay, string Title, string Message, int World);

/// <summary>Plans reminders with the system.</summary>
public interface IReminders
{
    /// <summary>The system can wake the game. Where it can't, the player isn't asked either.</summary>
    bool CanWake { get; }

    void SendCustomNotification(Reminder reminder);

    /// <summary>Changes what all that are planned say, and where they lead, but not when they come.</summary>
    void Reword(string title, string message, int world);
    void CancelAll();
}

/// <summary>Keeps the plan to itself; nobody is ever reminded.</summary>
public sealed class ReminderList(bool canWake = false) : IReminders
{
    public List<Reminder> Planned { get; } = [];
    public bool CanWake => canWake;
    public void SendCustomNotification(Reminder reminder) => Planned.Add(reminder);
    public void Reword(string title, string message, int world)
    {
        for (int i = 0; i < Planned.Count; i++) Planned[i] = Planned[i] with { Title = title, Message = message, World = world };
    }

    public void CancelAll() => Planned.Clear();
}
