using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>Looks at each message of the window before the window library does.</summary>
static unsafe class WindowsClicks
{
    const int Procedure = -4;
    const uint LeftDown = 0x201, LeftUp = 0x202, SideDown = 0x20B;

    /// <summary>What the system notes with a click that it made of a touch; the last byte counts them.</summary>
    const uint Touch = 0xFF515700;

    static nint goOn;

    static bool IsByFinger => ((uint)GetMessageExtraInfo() & 0xFFFFFF00) == Touch;

    public static bool Watch()
    {
        goOn = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), Procedure, &OnMessage);
        return goOn != 0;
    }

    [UnmanagedCallersOnly]
    static nint OnMessage(nint window, uint message, nint keys, nint place)
    {
        if (message is LeftDown or LeftUp) Clicks.Add(message == LeftDown, new Vector2((short)place, (short)(place >> 16)), IsByFinger);
        if (message == SideDown && keys >> 16 == 1) Clicks.AddWayBack();
        return CallWindowProcW(goOn, window, message, keys, place);
    }

    [DllImport("user32")]
    static extern nint SetWindowLongPtrW(nint window, int what, delegate* unmanaged<nint, uint, nint, nint, nint> value);

    [DllImport("user32")]
    static extern nint GetMessageExtraInfo();

    [DllImport("user32")]
    static extern nint CallWindowProcW(nint procedure, nint window, uint message, nint keys, nint place);
}
