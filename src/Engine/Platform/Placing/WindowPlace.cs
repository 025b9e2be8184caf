namespace Fivelane.Engine;

/// <summary>
/// Where the window stands and how large it is: at first as it looks good on its monitor,
/// later as the player left it. F11 or Alt and Enter fill the monitor.
/// </summary>
/// <param name="hasBars">the desktop gives windows a title line, and takes a part of the monitor for itself</param>
/// <param name="isKept">the player finds it again as he left it</param>
sealed class WindowPlace(ISystemWindow window, bool hasBars, bool isKept)
{
    const string Left = "WindowLeft", Top = "WindowTop", Width = "WindowWidth", Height = "WindowHeight";
    const string Full = "WindowIsFull", Maximized = "WindowIsMaximized";

    /// <summary>Smaller, nothing on it can be read.</summary>
    const int LeastHeight = 480;

    /// <summary>Seconds between two looks, for which the system has to be asked.</summary>
    const double Rhythm = 0.25;

    List<Area> monitors = [], monitorsBefore = [];
    double nextLook;
    bool isFull, isMaximized, fillsAsLeft;

    /// <summary>The player's place, whatever the window fills at the moment.</summary>
    Area own;

    /// <summary>What the system made of the last wish; null until the window stands.</summary>
    Area? given;
    Area seen;

    public static (int Width, int Height) Least => ((int)(LeastHeight * Screen.Aspect), LeastHeight);

    /// <param name="isUpright">a wide picture would cost this machine too much</param>
    /// <param name="size">what the player asks for this time</param>
    public void Begin(bool isUpright, (int Width, int Height)? size = null)
    {
        window.ListMonitors(monitors);
        var monitor = MonitorOf(window.Place);
        if (size is var (width, height)) own = monitor.Middle(Math.Max(width, Least.Width), Math.Max(height, Least.Height));
        else own = Remembered(monitor) ?? WindowFit.First(monitor, hasBars, isUpright);
        window.Place = own;
        fillsAsLeft = isKept && size is null;
    }

    /// <summary>Once the window is seen: a desktop keeps what it sees first as the place to come back to.</summary>
    public void FillAsLeft()
    {
        if (!fillsAsLeft) return;
        if (Prefs.GetInt(Maximized) != 0) window.IsMaximized = isMaximized = true;
        if (Prefs.GetInt(Full) != 0) FillMonitor();
    }

    public void FillMonitor()
    {
        isFull = !isFull;
        if (isFull && isMaximized) window.IsMaximized = false; // the desktop would hold it where it is
        window.HasFrame = !isFull;
        Arrange();
        if (!isFull && isMaximized) window.IsMaximized = true;
        Keep(Full, isFull ? 1 : 0);
    }

    /// <summary>Once a frame. The full window never asks to lie above all others: whoever turns to another one wants to see it.</summary>
    public void Follow(double now)
    {
        if (isFull && window.HasFocus) window.HoldFull();
        if (now < nextLook) return;
        nextLook = now + Rhythm;
        Look();
    }

    /// <summary>Remembers what the player makes of the window, and brings it back on to a monitor that has become smaller.</summary>
    void Look()
    {
        if (window.IsMinimized) return;
        (monitors, monitorsBefore) = (monitorsBefore, monitors);
        window.ListMonitors(monitors);
        if (!monitors.SequenceEqual(monitorsBefore)) Arrange();
        else if (!IsAtRest()) return;
        else if (!isFull) Note();
        else if (seen != given && seen != MonitorOf(seen)) FillAgain();
    }

    /// <summary>Remembers what the player has only just changed.</summary>
    public void End()
    {
        if (isFull || given is null || window.IsMinimized) return;
        seen = window.Place;
        Note();
    }

    void Arrange()
    {
        given = null;
        if (isFull) window.Place = MonitorOf(window.Place);
        else if (!window.IsMaximized) window.Place = WindowFit.Again(own, MonitorOf(own), hasBars);
    }

    /// <summary>The system may have left room for the frame, which was about to go.</summary>
    void FillAgain()
    {
        Arrange();
        given = seen;
    }

    /// <summary>There is none for a moment while one is exchanged for another.</summary>
    Area MonitorOf(Area place) => monitors.Count == 0 ? place : monitors.MaxBy(m => m.Share(place));

    /// <summary>While the window changes its size may be another one already, and the reason not known yet.</summary>
    bool IsAtRest()
    {
        var before = seen;
        return (seen = window.Place) == before;
    }

    void Note()
    {
        if (isMaximized != window.IsMaximized) Keep(Maximized, (isMaximized = !isMaximized) ? 1 : 0);
        if (isMaximized || seen == given) return;
        if (given is not null) Remember(own = seen);
        given = seen;
    }

    void Remember(Area place)
    {
        Keep(Left, place.Left);
        Keep(Top, place.Top);
        Keep(Width, place.Width);
        Keep(Height, place.Height);
    }

    Area? Remembered(Area monitor)
    {
        if (!isKept || !Prefs.Has(Width)) return null;
        var middle = monitor.Middle(Prefs.GetInt(Width), Prefs.GetInt(Height));
        var place = middle with { Left = Prefs.GetInt(Left, middle.Left), Top = Prefs.GetInt(Top, middle.Top) };
        return WindowFit.Again(place, MonitorOf(place), hasBars);
    }

    void Keep(string key, int value)
    {
        if (isKept) Prefs.SetInt(key, value);
    }
}
