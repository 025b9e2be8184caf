using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>Asks for a display before a window is opened, since the window library crashes where there is none.</summary>
public static class Display
{
    // Never closed: a display server may start anew when its last client leaves, and a window opened meanwhile would get no OpenGL.
    static readonly Lazy<nint> connection = new(Connect);

    public static bool IsPresent => !OperatingSystem.IsLinux() || connection.Value != 0;

    /// <summary>Windows have title lines here, and the system's own bars take a part of the monitor. Not so where no window manager runs.</summary>
    public static bool HasBars => !OperatingSystem.IsLinux() || !IsPresent || HasWindowManager();

    /// <summary>
    /// Some window managers take a window that fills the monitor without a frame for one that has asked to be held there, and only let go when they are
    /// told. To be called while the window has the focus.
    /// </summary>
    internal static unsafe void LetGoOfMonitor()
    {
        const int ClientMessage = 33, ToWindowManager = 1 << 19 | 1 << 20, Remove = 0, FromProgram = 1;
        if (!OperatingSystem.IsLinux() || OnRoot("_NET_ACTIVE_WINDOW") is not { } window) return;
        nint display = connection.Value;
        nint* sent = stackalloc nint[24];
        new Span<nint>(sent, 24).Clear();
        (sent[0], sent[4], sent[5], sent[6]) = (ClientMessage, window, XInternAtom(display, "_NET_WM_STATE", false), 32);
        (sent[7], sent[8], sent[10]) = (Remove, XInternAtom(display, "_NET_WM_STATE_FULLSCREEN", false), FromProgram);
        XSendEvent(display, XDefaultRootWindow(display), false, ToWindowManager, sent);
        XSync(display, false); // the window library's wishes go another way, and must come after it
    }

    /// <summary>Every window manager names itself on the root window.</summary>
    static bool HasWindowManager() => OnRoot("_NET_SUPPORTING_WM_CHECK") is not null;

    /// <summary>A window that the root window names.</summary>
    static unsafe nint? OnRoot(string name)
    {
        const int Window = 33; // the type of what is asked for
        nint display = connection.Value, type, count, left;
        nint* value = null;
        int format;
        int refused = XGetWindowProperty(display, XDefaultRootWindow(display), XInternAtom(display, name, false), 0, 1, false,
            Window, &type, &format, &count, &left, &value);
        if (value == null) return null;
        nint? window = refused == 0 && count > 0 ? *value : null;
        XFree(value);
        return window;
    }

    static nint Connect()
    {
        try { return XOpenDisplay(0); }
        catch (DllNotFoundException) { return 0; }
    }

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(nint name);

    [DllImport("libX11.so.6")]
    static extern nint XDefaultRootWindow(nint display);

    [DllImport("libX11.so.6", CharSet = CharSet.Ansi, BestFitMapping = false)]
    static extern nint XInternAtom(nint display, string name, bool onlyIfExists);

    [DllImport("libX11.so.6")]
    static extern unsafe int XGetWindowProperty(nint display, nint window, nint property, nint offset, nint length, bool delete, nint wanted,
        nint* type, int* format, nint* count, nint* left, nint** value);

    [DllImport("libX11.so.6")]
    static extern unsafe int XFree(void* data);

    [DllImport("libX11.so.6")]
    static extern unsafe int XSendEvent(nint display, nint window, bool spreads, nint mask, void* sent);

    [DllImport("libX11.so.6")]
    static extern int XSync(nint display, bool discards);
}
