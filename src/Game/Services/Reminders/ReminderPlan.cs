using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// What is due, and when: a file beside the player's data. It alone counts. The system's jobs only wake the game, which then looks here; one that
/// comes too early, or twice, finds nothing to say.
/// </summary>
public sealed class ReminderPlan(string folder)
{
    readonly string file = Path.Combine(folder, "reminders");

    /// <summary>What the file holds, in the order in which it was planned; nothing when it can't be read.</summary>
    public List<PlannedReminder> Read()
    {
        try { return File.Exists(file) ? JsonRecords.Read<Contents>(File.ReadAllText(file)).reminders : []; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            EngineLog.Warning($"The reminders can't be read: {e.Message}");
            return [];
        }
    }

    public void Write(IEnumerable<PlannedReminder> reminders)
    {
        var contents = new Contents { reminders = [.. reminders] };
        try
        {
            if (contents.reminders.Count == 0) File.Delete(file);
            else
            {
                File.WriteAllText(file + ".new", JsonRecords.Write(contents));
                File.Move(file + ".new", file, overwrite: true);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { EngineLog.Warning($"The reminders can't be kept: {e.Message}"); }
    }

    sealed class Contents
    {
        public List<PlannedReminder> reminders = [];
    }
}

/// <summary>A reminder as its file holds it, with all that is needed to show it while nothing of the game is loaded.</summary>
public sealed class PlannedReminder
{
    public int id, world = -1;
    public string due = "", title = "", message = "", play = "Play", notNow = "Not now";

    /// <summary>Universal. What can't be read is never due.</summary>
    internal DateTime Due =>
        DateTime.TryParse(due, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var time) ? time : DateTime.MaxValue;

    internal static PlannedReminder From(Reminder reminder, DateTime now)
    {
        var planned = new PlannedReminder { id = reminder.Id, due = (now + reminder.Delay).ToString("s", CultureInfo.InvariantCulture) + "Z" };
        planned.Say(reminder.Title, reminder.Message, reminder.World);
        return planned;
    }

    /// <summary>Its buttons speak the language of this moment.</summary>
    internal void Say(string title, string message, int world)
    {
        (this.title, this.message, this.world) = (title, message, world);
        (play, notNow) = (LanguageManager.GetText(Texts.Play), LanguageManager.GetText(Texts.NotNow));
    }
}
