using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>Asks for a display before a window is opened, since the window library crashes where there is none.</summary>
public static class Display
{
    // Never closed: a display server may start anew when its last client leaves, and a window opened meanwhile would get no OpenGL.
    static readonly Lazy<nint> connection = new(Connect);

    public static bool IsPresent => !OperatingSystem.IsLinux() || connection.Value != 0;

    static nint Connect()
    {
        try { return XOpenDisplay(0); }
        catch (DllNotFoundException) { return 0; }
    }

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(nint name);
}
