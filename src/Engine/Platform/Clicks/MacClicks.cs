using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>Puts itself before the two operations by which the window library's view learns of the button.</summary>
static unsafe class MacClicks
{
    const string Library = "/usr/lib/libobjc.A.dylib";

    static delegate* unmanaged<nint, nint, nint, void> press, release;

    public static bool Watch()
    {
        if (press != null) return true; // all windows share the view's class
        nint view = objc_getClass("GLFWContentView");
        nint down = class_getInstanceMethod(view, sel_registerName("mouseDown:")), up = class_getInstanceMethod(view, sel_registerName("mouseUp:"));
        if (down == 0 || up == 0) return false;
        press = method_getImplementation(down);
        release = method_getImplementation(up);
        method_setImplementation(down, &OnPress);
        method_setImplementation(up, &OnRelease);
        return true;
    }

    [UnmanagedCallersOnly]
    static void OnPress(nint view, nint operation, nint e)
    {
        Clicks.Add(true, PlaceOf(e));
        press(view, operation, e);
    }

    [UnmanagedCallersOnly]
    static void OnRelease(nint view, nint operation, nint e)
    {
        Clicks.Add(false, PlaceOf(e));
        release(view, operation, e);
    }

    /// <summary>The window library's place of the pointer is an old one when the click brings the window back.</summary>
    static Vector2 PlaceOf(nint e)
    {
        var (right, up) = objc_msgSend(e, sel_registerName("locationInWindow"));
        return new((float)right, Raylib.GetScreenHeight() - (float)up);
    }

    readonly record struct Point(double Right, double Up);

    [DllImport(Library)]
    static extern Point objc_msgSend(nint receiver, nint operation);

    [DllImport(Library, CharSet = CharSet.Ansi, BestFitMapping = false)]
    static extern nint objc_getClass(string name);

    [DllImport(Library, CharSet = CharSet.Ansi, BestFitMapping = false)]
    static extern nint sel_registerName(string name);

    [DllImport(Library)]
    static extern nint class_getInstanceMethod(nint type, nint operation);

    [DllImport(Library)]
    static extern delegate* unmanaged<nint, nint, nint, void> method_getImplementation(nint operation);

    [DllImport(Library)]
    static extern nint method_setImplementation(nint operation, delegate* unmanaged<nint, nint, nint, void> implementation);
}
