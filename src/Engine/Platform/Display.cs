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
    /// Has the window manager hold the window that has the focus over the whole monitor, or let go of it. Some do the
    /// first by themselves when a window without a frame is as large as the monitor, but never the second.
    /// </summary>
    internal static unsafe void FillMonitor(bool isFull)
    {
        const int ClientMessage = 33, ToWindowManager = 1 << 19 | 1 << 20, FromProgram = 1;
        nint display = connection.Value, window;
        XGetInputFocus(display, &window, out _);
        nint* sent = stackalloc nint[24];
        new Span<nint>(sent, 24).Clear();
        (sent[0], sent[4], sent[5], sent[6]) = (ClientMessage, window, XInternAtom(display, "_NET_WM_STATE", false), 32);
        (sent[7], sent[8], sent[10]) = (isFull ? 1 : 0, XInternAtom(display, "_NET_WM_STATE_FULLSCREEN", false), FromProgram);
        XSendEvent(display, XDefaultRootWindow(display), false, ToWindowManager, sent);
        XSync(display, false); // the window library's wishes go another way, and must come after it
    }

    /// <summary>Every window manager names itself on the root window.</summary>
    static unsafe bool HasWindowManager()
    {
        const int Window = 33; // the type of what is asked for
        nint display = connection.Value, type, count, left, value = 0;
        int format;
        int refused = XGetWindowProperty(
            display, XDefaultRootWindow(display), XInternAtom(display, "_NET_SUPPORTING_WM_CHECK", false), 0, 1, false, Window,
            &type, &format, &count, &left, &value);
        if (value != 0) XFree(value);
        return refused == 0 && count > 0;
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
    static extern unsafe int XGetWindowProperty(
        nint display, nint window, nint property, nint offset, nint length, bool delete, nint wanted,
        nint* type, int* format, nint* count, nint* left, nint* value);

    [DllImport("libX11.so.6")]
    static extern int XFree(nint data);

    [DllImport("libX11.so.6")]
    static extern unsafe int XGetInputFocus(nint display, nint* window, out int whenItGoes);

    [DllImport("libX11.so.6")]
    static extern unsafe int XSendEvent(nint display, nint window, bool spreads, nint mask, void* sent);

    [DllImport("libX11.so.6")]
    static extern int XSync(nint display, bool discards);
}
