using System.Threading.Tasks;
using Tmds.DBus.Protocol;

namespace Fivelane.Game;

/// <summary>A notification as the desktops of Linux show it.</summary>
public sealed class DesktopNotice(string picture) : INotice
{
    const string Service = "org.freedesktop.Notifications", Path = "/org/freedesktop/Notifications";
    const int Attempts = 120;

    static readonly TimeSpan betweenAttempts = TimeSpan.FromSeconds(5);

    /// <summary>Some desktops take a notification away together with its sender, so this stays until the evening is over.</summary>
    static readonly TimeSpan longest = TimeSpan.FromHours(8);

    static readonly string[] surroundings = ["DISPLAY", "WAYLAND_DISPLAY", "XAUTHORITY"];

    public async Task<NoticeClick?> Show(PlannedReminder reminder, Action shown)
    {
        // the next reminder takes this one along
        if (await FindDesktop().ConfigureAwait(false) is not { } desktop || DBusAddress.Session is not { } address) return null;
        using var bus = new DBusConnection(address);
        var clicked = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        uint id = 0;
        try
        {
            await bus.ConnectAsync().ConfigureAwait(false);
            // lets the new window come to the front
            await Watch(bus, "ActivationToken",
                (n, token) => { if (n == id) desktop["XDG_ACTIVATION_TOKEN"] = desktop["DESKTOP_STARTUP_ID"] = token; }).ConfigureAwait(false);
            await Watch(bus, "ActionInvoked", (n, _) => { if (n == id) clicked.TrySetResult(true); }).ConfigureAwait(false);
            await Watch(bus, "NotificationClosed", (n, _) => { if (n == id) clicked.TrySetResult(false); }).ConfigureAwait(false);
            for (int attempt = 1; id == 0; attempt++)
                try { id = await Send(bus, reminder).ConfigureAwait(false); }
                catch (DBusErrorReplyException) when (attempt < Attempts)
                {
                    await Task.Delay(betweenAttempts).ConfigureAwait(false); // the desktop is still on its way
                }
        }
        catch (Exception e) when (e is DBusConnectFailedException or DBusErrorReplyException)
        {
            EngineLog.Warning($"Nobody here shows reminders: {e.Message}");
            return null;
        }
        shown();
        await Task.WhenAny(clicked.Task, Task.Delay(longest)).ConfigureAwait(false);
        return clicked.Task is { IsCompleted: true, Result: true } ? new NoticeClick(desktop) : null;
    }

    /// <summary>
    /// A job that was missed starts at the login, before the desktop is there. To call the notification service then would start it without a
    /// display, and it would answer nobody for two minutes. Jobs of systemd don't know the display; its user manager learns it from the desktop.
    /// </summary>
    static async Task<Dictionary<string, string>?> FindDesktop()
    {
        var own = Known(surroundings.Select(static name => $"{name}={Environment.GetEnvironmentVariable(name)}"));
        if (own.Count > 0) return own;
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            var known = Known(SystemCommand.Run("systemctl", ["--user", "show-environment"]).Split('\n'));
            if (known.Count > 0) return known;
            await Task.Delay(betweenAttempts).ConfigureAwait(false);
        }
        return null;
    }

    static Dictionary<string, string> Known(IEnumerable<string> lines) =>
        lines.Select(static l => l.Split('=', 2)).Where(static l => l is [var name, { Length: > 0 }] && surroundings.Contains(name))
            .ToDictionary(static l => l[0], static l => l[1]);

    static async Task Watch(DBusConnection bus, string signal, Action<uint, string> then) =>
        await bus.WatchSignalAsync(Service, Path, Service, signal, static (Message m, object? _) =>
        {
            var words = m.GetBodyReader();
            return (words.ReadUInt32(), m.SignatureAsString == "us" ? words.ReadString() : "");
        }, (Notification<(uint Id, string Text)> n) => { if (n.HasValue) then(n.Value.Id, n.Value.Text); }, ObserverFlags.None).ConfigureAwait(false);

    /// <summary>Answers the notification's number.</summary>
    Task<uint> Send(DBusConnection bus, PlannedReminder reminder) =>
        bus.CallMethodAsync(Message(bus, reminder), static (Message m, object? _) => m.GetBodyReader().ReadUInt32(), null);

    MessageBuffer Message(DBusConnection bus, PlannedReminder reminder)
    {
        using var words = bus.GetMessageWriter();
        words.WriteMethodCallHeader(Service, Path, Service, "Notify", "susssasa{sv}i");
        words.WriteString(App.ProductName);
        words.WriteUInt32(0); // replaces none
        words.WriteString(picture);
        words.WriteString(reminder.title);
        words.WriteString(reminder.message);
        words.WriteArray((string[])["default", App.ProductName]); // a click on the notification itself
        var hints = words.WriteDictionaryStart();
        words.WriteDictionaryEnd(hints);
        words.WriteInt32(-1); // as long as the desktop likes
        return words.CreateMessage();
    }
}
