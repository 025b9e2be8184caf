using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Threading.Tasks;
using Tmds.DBus.Protocol;

namespace Fivelane.Engine;

/// <summary>What darkens the screen when nobody touches anything for a while. However the game ends, it holds nothing back any longer.</summary>
public abstract class ScreenSaver
{
    /// <summary>Without a window there is none.</summary>
    public static ScreenSaver Present { get; internal set; } = new NoScreenSaver();

    /// <summary>Holds it back, or lets it go on.</summary>
    public abstract void Hold(bool isHeld);

    internal static ScreenSaver OfSystem() =>
        OperatingSystem.IsWindows() ? new WindowsSaver() : OperatingSystem.IsMacOS() ? new MacSaver() : new LinuxSaver();
}

sealed class NoScreenSaver : ScreenSaver
{
    public override void Hold(bool isHeld) { }
}

sealed class WindowsSaver : ScreenSaver
{
    const uint Continuous = 0x80000000, System = 1, Display = 2;

    /// <summary>It counts for the thread that asks, and ends with it.</summary>
    public override void Hold(bool isHeld) => SetThreadExecutionState(isHeld ? Continuous | System | Display : Continuous);

    [DllImport("kernel32")]
    static extern uint SetThreadExecutionState(uint flags);
}

sealed class MacSaver : ScreenSaver
{
    Process? holder;

    public override void Hold(bool isHeld)
    {
        try
        {
            if (isHeld) holder = Process.Start("caffeinate", ["-d", "-w", $"{Environment.ProcessId}"]);
            else holder?.Kill();
        }
        catch (Exception e) when (e is Win32Exception or InvalidOperationException) { EngineLog.Warning($"The screen may go dark: {e.Message}"); }
    }
}

/// <summary>The desktop holds back as long as the connection lasts that asked for it. Nobody waits for its answer.</summary>
sealed class LinuxSaver : ScreenSaver
{
    const string Service = "org.freedesktop.ScreenSaver", Path = "/org/freedesktop/ScreenSaver";

    Task<DBusConnection?> held = Task.FromResult<DBusConnection?>(null);

    public override void Hold(bool isHeld)
    {
        var before = held;
        held = Task.Run(() => Change(before, isHeld)); // the first words take longer than a frame
    }

    static async Task<DBusConnection?> Change(Task<DBusConnection?> before, bool isHeld)
    {
        (await before.ConfigureAwait(false))?.Dispose();
        if (!isHeld || DBusAddress.Session is not { } address) return null;
        var desktop = new DBusConnection(address);
        try
        {
            await desktop.ConnectAsync().ConfigureAwait(false);
            await desktop.CallMethodAsync(Question(desktop)).ConfigureAwait(false);
            return desktop;
        }
        catch (Exception e) // a desktop without this service, or none at all
        {
            MainThread.Post(() => EngineLog.Info($"The screen may go dark: {e.Message}"));
            desktop.Dispose();
            return null;
        }
    }

    static MessageBuffer Question(DBusConnection desktop)
    {
        using var words = desktop.GetMessageWriter();
        words.WriteMethodCallHeader(Service, Path, Service, "Inhibit", "ss");
        words.WriteString(App.ProductName);
        words.WriteString("A run is going on");
        return words.CreateMessage();
    }
}
