namespace Fivelane.Engine;

/// <summary>How large a window looks good on a monitor.</summary>
static class WindowFit
{
    /// <summary>
    /// What a title line and the system's bars leave of a monitor's height. With much more of its width,
    /// too, some desktops let the window fill the monitor.
    /// </summary>
    const float Usable = 0.84f;

    /// <summary>On a smaller monitor a wide window would hide all others, and show little beside the path.</summary>
    const int LeastWide = 1280;

    /// <summary>The place for whoever has not chosen one yet.</summary>
    /// <param name="hasBars">otherwise the whole monitor is the game's</param>
    public static Area First(Area monitor, bool hasBars, bool isUpright)
    {
        var room = RoomOn(monitor, hasBars);
        bool isWide = !isUpright && monitor.Width >= LeastWide && monitor.Width > monitor.Height;
        return room.Largest(isWide ? Math.Min(Screen.WidestAspect, (float)room.Width / room.Height) : Screen.Aspect);
    }

    /// <summary>The place that a window had, or the nearest for which its monitor has room now.</summary>
    public static Area Again(Area place, Area monitor, bool hasBars) => monitor.Contains(place) ? place : RoomOn(monitor, hasBars).Hold(place);

    static Area RoomOn(Area monitor, bool hasBars) =>
        hasBars ? monitor.Middle((int)(monitor.Width * Usable), (int)(monitor.Height * Usable)) : monitor;
}
