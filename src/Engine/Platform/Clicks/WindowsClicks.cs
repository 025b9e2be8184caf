using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>Finds the clicks among a window's messages.</summary>
static class WindowsClicks
{
    const uint LeftDown = 0x201, LeftUp = 0x202, SideDown = 0x20B;

    /// <summary>What the system notes with a click that it made of a touch; the last byte counts them.</summary>
    const uint Touch = 0xFF515700;

    static bool IsByFinger => ((uint)GetMessageExtraInfo() & 0xFFFFFF00) == Touch;

    public static void Hear(uint message, nint keys, nint place)
    {
        if (message is LeftDown or LeftUp) Clicks.Add(message == LeftDown, new Vector2((short)place, (short)(place >> 16)), IsByFinger);
        if (message == SideDown && keys >> 16 == 1) Clicks.AddWayBack();
    }

    [DllImport("user32")]
    static extern nint GetMessageExtraInfo();
}
