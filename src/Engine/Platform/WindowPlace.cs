using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>
/// How large the window is: at first as high as the monitor has room for, later as the player left it. F11 or Alt and Enter fill the
/// monitor.
/// </summary>
sealed class WindowPlace
{
    const string WidthKey = "WindowWidth", HeightKey = "WindowHeight", FullKey = "WindowIsFull";

    /// <summary>What a title line and the system's bars leave of a monitor's height.</summary>
    const float Usable = 0.86f;

    /// <summary>Smaller, nothing on it can be read.</summary>
    const int LeastHeight = 480;

    (int, int, bool) last;

    /// <summary>The size for a monitor: the player's, if it fits.</summary>
    public static (int Width, int Height) SizeFor(int monitorWidth, int monitorHeight, bool hasBars, int width = 0, int height = 0)
    {
        int high = hasBars ? (int)(monitorHeight * Usable) : monitorHeight;
        if (height >= LeastHeight && height <= high && width > 0 && width <= monitorWidth) return (width, height);
        high = Math.Min(high, (int)(monitorWidth / Screen.Aspect));
        return ((int)MathF.Round(high * Screen.Aspect), high);
    }

    public void Show()
    {
        int monitor = Raylib.GetCurrentMonitor();
        var (most, high) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var (width, height) = SizeFor(most, high, Display.HasBars, Prefs.GetInt(WidthKey), Prefs.GetInt(HeightKey));
        Raylib.SetWindowMinSize((int)(LeastHeight * Screen.Aspect), LeastHeight);
        Raylib.SetWindowSize(width, height);
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition((int)corner.X + (most - width) / 2, (int)corner.Y + (high - height) / 2);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        last = (width, height, false);
        if (Prefs.GetInt(FullKey) != 0) FillMonitor();
    }

    public void FillMonitor() => Raylib.ToggleBorderlessWindowed();

    /// <summary>Remembers what the player makes of the window; called once a frame.</summary>
    public void Follow()
    {
        bool isFull = Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        var now = (Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), isFull);
        if (now == last) return;
        last = now;
        Prefs.SetInt(FullKey, isFull ? 1 : 0);
        if (isFull || Raylib.IsWindowMaximized() || Raylib.IsWindowMinimized()) return;
        Prefs.SetInt(WidthKey, now.Item1);
        Prefs.SetInt(HeightKey, now.Item2);
    }
}
