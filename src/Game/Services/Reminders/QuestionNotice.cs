using System.Threading.Tasks;

namespace Fivelane.Game;

/// <summary>
/// A question with two buttons, on macOS. A real notification of a program without a signed bundle belongs to the system's script editor, and a click
/// would open that.
/// </summary>
public sealed class QuestionNotice(string picture) : INotice
{
    public Task<NoticeClick?> Show(PlannedReminder reminder, Action shown) => Task.Run(() =>
    {
        shown();
        return SystemCommand.Run("osascript", Question(reminder), longest: TimeSpan.FromMinutes(2)).Contains("button returned:" + reminder.play)
            ? NoticeClick.Plain : null;
    });

    /// <summary>The texts go as arguments, so that none of them can be taken for a part of the script.</summary>
    internal string[] Question(PlannedReminder reminder) =>
    [
        "-e", "on run a",
        "-e", "display dialog item 2 of a with title item 1 of a buttons {item 3 of a, item 4 of a} default button 2"
            + " with icon POSIX file (item 5 of a) giving up after 60",
        "-e", "end run",
        reminder.title, reminder.message, reminder.notNow, reminder.play, picture,
    ];
}
