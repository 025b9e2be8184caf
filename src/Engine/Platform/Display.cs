using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>Asks for a display before a window is opened, since the window library crashes where there is none.</summary>
public static class Display
{
    public static bool IsPresent
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return true;
            try
            {
                nint display = XOpenDisplay(0);
                if (display == 0) return false;
                XCloseDisplay(display);
                return true;
            }
            catch (DllNotFoundException) { return false; }
        }
    }

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(nint name);

    [DllImport("libX11.so.6")]
    static extern int XCloseDisplay(nint display);
}
