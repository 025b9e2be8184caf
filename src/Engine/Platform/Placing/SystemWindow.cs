using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>The window that the library has opened.</summary>
sealed class SystemWindow : ISystemWindow
{
    /// <summary>Linux's desktop has been asked; Windows sees by itself that a window fills the monitor.</summary>
    bool isHeld;

    public Area Place
    {
        get
        {
            var corner = Raylib.GetWindowPosition();
            return new((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        }
        set
        {
            if (OperatingSystem.IsMacOS() && MacFullScreen.IsOn) return; // the system has chosen it, and will bring back the one before
            Raylib.SetWindowSize(value.Width, value.Height);
            Raylib.SetWindowPosition(value.Left, value.Top);
        }
    }

    public bool HasFocus => Raylib.IsWindowFocused();
    public bool IsMinimized => Raylib.IsWindowMinimized();

    public bool IsMaximized
    {
        get => Raylib.IsWindowMaximized();
        set
        {
            if (value) Raylib.MaximizeWindow();
            else Raylib.RestoreWindow();
        }
    }

    public bool HasFrame
    {
        set
        {
            if (value && isHeld) Display.FillMonitor(isHeld = false);
            if (OperatingSystem.IsMacOS()) MacFullScreen.Turn(!value); // which hides the frame
            else if (value) Raylib.ClearWindowState(ConfigFlags.UndecoratedWindow);
            else Raylib.SetWindowState(ConfigFlags.UndecoratedWindow);
        }
    }

    public void HoldFull()
    {
        if (OperatingSystem.IsLinux() && !isHeld) Display.FillMonitor(isHeld = true);
    }

    public void ListMonitors(List<Area> monitors)
    {
        monitors.Clear();
        for (int i = 0; i < Raylib.GetMonitorCount(); i++)
        {
            var corner = Raylib.GetMonitorPosition(i);
            monitors.Add(new((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(i), Raylib.GetMonitorHeight(i)));
        }
    }
}
