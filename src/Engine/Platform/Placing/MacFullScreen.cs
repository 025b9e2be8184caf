using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>Full screen as macOS has it. A window that is only as large as the monitor lies under the menu bar and the Dock.</summary>
static class MacFullScreen
{
    const string Library = "/usr/lib/libobjc.A.dylib";

    /// <summary>Among what a window is made of.</summary>
    const nint Full = 1 << 14;

    public static bool IsOn => (Send("styleMask") & Full) != 0;

    /// <summary>It takes the system a moment.</summary>
    public static void Turn(bool on)
    {
        if (IsOn != on) Send("toggleFullScreen:");
    }

    static unsafe nint Send(string operation) => objc_msgSend((nint)Raylib.GetWindowHandle(), sel_registerName(operation), 0);

    [DllImport(Library, CharSet = CharSet.Ansi, BestFitMapping = false)]
    static extern nint sel_registerName(string name);

    [DllImport(Library)]
    static extern nint objc_msgSend(nint receiver, nint operation, nint sender);
}
