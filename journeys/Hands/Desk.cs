using System.Runtime.InteropServices;

namespace Fivelane.Journeys;

/// <summary>
/// The mouse and keyboard of a display. What is done with them reaches the game's window by the way that a player's own
/// devices take, and the window has it when the call returns.
/// </summary>
static class Desk
{
    /// <summary>The display's name for the key.</summary>
    public const nuint Escape = 0xff1b;

    /// <summary>A display takes the wheel for two buttons.</summary>
    const uint LeftButton = 1, WheelDown = 5;

    /// <summary>
    /// Milliseconds from one key to the next: a window takes two presses of a key in the same one for the display's echo, and drops one.
    /// </summary>
    const nuint BetweenKeys = 1;

    static readonly nint display = XOpenDisplay(0);

    /// <summary>Pixels count from the upper left corner.</summary>
    public static void MoveMouse(int x, int y)
    {
        XTestFakeMotionEvent(display, -1, x, y, 0);
        XSync(display, false);
    }

    public static void HoldButton(bool down) => HoldButton(LeftButton, down);

    public static void TurnWheelDown()
    {
        HoldButton(WheelDown, true);
        HoldButton(WheelDown, false);
    }

    static void HoldButton(uint button, bool down)
    {
        XTestFakeButtonEvent(display, button, down, 0);
        XSync(display, false);
    }

    /// <param name="symbol">The key's name on this kind of display, such as 0xff1b for Escape.</param>
    public static void HoldKey(nuint symbol, bool down)
    {
        XTestFakeKeyEvent(display, XKeysymToKeycode(display, symbol), down, BetweenKeys);
        XSync(display, false);
    }

    /// <summary>Lets go of all that somebody may have held whose game was killed: the next first press wouldn't count.</summary>
    public static void LetGo()
    {
        HoldButton(false);
        // And Tab, Enter, left, right, space.
        foreach (nuint key in (ReadOnlySpan<nuint>)[Escape, 0xff09, 0xff0d, 0xff51, 0xff53, ' ']) HoldKey(key, false);
    }

    /// <param name="frame">Lets a frame of the game pass.</param>
    public static void Tap(nuint symbol, Action frame)
    {
        HoldKey(symbol, true);
        frame();
        HoldKey(symbol, false);
        frame();
    }

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(nint name);

    [DllImport("libX11.so.6")]
    static extern int XSync(nint display, bool discard);

    [DllImport("libX11.so.6")]
    static extern byte XKeysymToKeycode(nint display, nuint symbol);

    [DllImport("libXtst.so.6")]
    static extern int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [DllImport("libXtst.so.6")]
    static extern int XTestFakeButtonEvent(nint display, uint button, bool down, nuint delay);

    [DllImport("libXtst.so.6")]
    static extern int XTestFakeKeyEvent(nint display, uint code, bool down, nuint delay);
}
