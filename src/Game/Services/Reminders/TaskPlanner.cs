using System.Security;
using System.Text;

namespace Fivelane.Game;

/// <summary>A task of Windows. It catches up on what it missed, and deletes itself in the end.</summary>
public sealed class TaskPlanner(WakeCall call) : IWaker
{
    public void Wake(IReadOnlyList<DateTime> times)
    {
        if (times.Count == 0)
        {
            SystemCommand.Run("schtasks", ["/Delete", "/F", "/TN", call.Name]);
            return;
        }
        string file = Path.GetTempFileName();
        File.WriteAllText(file, TaskFor(times), Encoding.Unicode); // as the first line says
        SystemCommand.Run("schtasks", ["/Create", "/F", "/TN", call.Name, "/XML", file]); // what can be said without a file knows no catching up
        File.Delete(file);
    }

    internal string TaskFor(IEnumerable<DateTime> times) => $"""
        <?xml version="1.0" encoding="UTF-16"?>
        <Task version="1.2" xmlns="http://schemas.microsoft.com/windows/2004/02/mit/task">
          <Triggers>{string.Concat(times.Select(Trigger))}</Triggers>
          <Principals><Principal id="me"><UserId>{Escape($@"{Environment.UserDomainName}\{Environment.UserName}")}</UserId>
            <LogonType>InteractiveToken</LogonType><RunLevel>LeastPrivilege</RunLevel></Principal></Principals>
          <Settings><DisallowStartIfOnBatteries>false</DisallowStartIfOnBatteries><StopIfGoingOnBatteries>false</StopIfGoingOnBatteries>
            <StartWhenAvailable>true</StartWhenAvailable><DeleteExpiredTaskAfter>P1D</DeleteExpiredTaskAfter></Settings>
          <Actions Context="me"><Exec>
            <Command>{Escape(call.Program)}</Command><Arguments>{Escape(WindowsLine.Of(call.Arguments))}</Arguments></Exec></Actions>
        </Task>
        """;

    static string Trigger(DateTime t) =>
        $"<TimeTrigger><StartBoundary>{t:s}Z</StartBoundary><EndBoundary>{t.AddDays(30):s}Z</EndBoundary></TimeTrigger>";

    static string Escape(string text) => SecurityElement.Escape(text);
}
