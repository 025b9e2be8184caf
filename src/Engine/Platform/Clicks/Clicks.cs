using System.Collections.Concurrent;

namespace Fivelane.Engine;

/// <summary>
/// Every press and release of the left mouse button, and every press of the one that leads back, as it happens. The window library only
/// tells how the button stands when it is asked: a tap that begins and ends between two questions, as touchpads send them, would be lost.
/// </summary>
static class Clicks
{
    static readonly ConcurrentQueue<(bool Down, Vector2 At, bool ByFinger)> happened = new();
    static int ways;

    /// <summary>Begins to hear of the open window's clicks. False where the system doesn't tell of them.</summary>
    public static bool Watch()
    {
        happened.Clear();
        try { return OperatingSystem.IsWindows() ? WindowsMessages.Watch() : OperatingSystem.IsMacOS() ? MacClicks.Watch() : X11Clicks.Watch(); }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { return false; }
    }

    /// <param name="at">in the window's units, from its upper left corner</param>
    /// <param name="byFinger">The system makes clicks of touches, too.</param>
    public static void Add(bool down, Vector2 at, bool byFinger = false) => happened.Enqueue((down, at, byFinger));

    public static void AddWayBack() => ways++;

    /// <summary>The button that leads back was pressed, and nobody has taken that yet.</summary>
    public static bool TakeWayBack()
    {
        bool pressed = ways > 0;
        ways = 0;
        return pressed;
    }

    /// <summary>The next one that nobody has taken yet.</summary>
    public static (bool Down, Vector2 At, bool ByFinger)? Take() => happened.TryDequeue(out var next) ? next : null;
}
