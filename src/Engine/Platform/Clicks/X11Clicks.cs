using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>Looks at each event of the window's own connection while the system's library takes it over from the display.</summary>
static unsafe class X11Clicks
{
    const int Press = 4, Release = 5, LeftButton = 1, SideButton = 8, EventBytes = 32;

    /// <summary>The event itself doesn't say.</summary>
    static bool hasOnlyFingers;

    /// <summary>What the library does with the event.</summary>
    static delegate* unmanaged[Cdecl]<nint, nint, byte*, int> takeOver;

    public static bool Watch()
    {
        nint display = CurrentDisplay();
        if (display == 0) return false;
        hasOnlyFingers = TouchScreens.AreAlone;
        foreach (int kind in (ReadOnlySpan<int>)[Press, Release]) takeOver = XESetWireToEvent(display, kind, &TakeOver);
        return true;
    }

    /// <summary>The connection that the window library opened for the picture. It lies in one library or another, by the age of the system.</summary>
    static nint CurrentDisplay() =>
        (NativeLibrary.TryLoad("libGLX.so.0", out nint library) || NativeLibrary.TryLoad("libGL.so.1", out library))
        && NativeLibrary.TryGetExport(library, "glXGetCurrentDisplay", out nint current) ? ((delegate* unmanaged[Cdecl]<nint>)current)() : 0;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int TakeOver(nint display, nint into, byte* sent)
    {
        Read(new ReadOnlySpan<byte>(sent, EventBytes));
        return takeOver(display, into, sent);
    }

    /// <summary>The event as the display sends it, which has been the same since 1987.</summary>
    static void Read(ReadOnlySpan<byte> sent)
    {
        bool isDown = (sent[0] & 0x7F) == Press;
        if (sent[1] == LeftButton)
            Clicks.Add(isDown, new Vector2(BitConverter.ToInt16(sent[24..]), BitConverter.ToInt16(sent[26..])), hasOnlyFingers);
        else if (sent[1] == SideButton && isDown) Clicks.AddWayBack();
    }

    [DllImport("libX11.so.6")]
    static extern delegate* unmanaged[Cdecl]<nint, nint, byte*, int> XESetWireToEvent(nint display, int kind,
        delegate* unmanaged[Cdecl]<nint, nint, byte*, int> takeOver);
}
