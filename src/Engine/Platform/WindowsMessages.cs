using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>Looks at each message that Windows sends to the window before the window library does, and heeds what that one lets pass.</summary>
static unsafe class WindowsMessages
{
    const int Procedure = -4;
    const uint SessionEnds = 0x16, Timer = 0x113, EdgeTaken = 0x231, EdgeLeft = 0x232;

    /// <summary>The timer's name, and its rhythm in milliseconds.</summary>
    const nint Beat = 1;
    const uint Rhythm = 15;

    static nint goOn;

    /// <summary>
    /// Runs a frame. While the player moves the window or pulls at its edge, Windows keeps whoever asks for events waiting until he lets go.
    /// </summary>
    public static Action? Frame { get; set; }

    public static bool Watch()
    {
        goOn = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), Procedure, &OnMessage);
        return goOn != 0;
    }

    [UnmanagedCallersOnly]
    static nint OnMessage(nint window, uint message, nint keys, nint place)
    {
        WindowsClicks.Hear(message, keys, place);
        switch (message)
        {
            case SessionEnds when keys != 0: // he logs out or shuts down, and the program may end as soon as this returns
                App.RunQuit();
                break;
            case EdgeTaken:
                SetTimer(window, Beat, Rhythm, 0);
                break;
            case EdgeLeft:
                KillTimer(window, Beat);
                break;
            case Timer when keys == Beat:
                Frame?.Invoke();
                return 0;
        }
        return CallWindowProcW(goOn, window, message, keys, place);
    }

    [DllImport("user32")]
    static extern nint SetWindowLongPtrW(nint window, int what, delegate* unmanaged<nint, uint, nint, nint, nint> value);

    [DllImport("user32")]
    static extern nint CallWindowProcW(nint procedure, nint window, uint message, nint keys, nint place);

    [DllImport("user32")]
    static extern nint SetTimer(nint window, nint name, uint milliseconds, nint procedure);

    [DllImport("user32")]
    static extern bool KillTimer(nint window, nint name);
}
