using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>Passes what happens to the window on to <see cref="Input"/> and <see cref="App"/>.</summary>
sealed class WindowInput(WindowPlace place)
{
    static readonly (KeyboardKey From, Key To)[] keys =
    [
        (KeyboardKey.Escape, Key.Escape),
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.A, Key.A),
        (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down), (KeyboardKey.Tab, Key.Tab), (KeyboardKey.D, Key.D),
        (KeyboardKey.Space, Key.Space), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
        (KeyboardKey.F1, Key.F1), (KeyboardKey.F2, Key.F2), (KeyboardKey.F3, Key.F3), (KeyboardKey.F4, Key.F4),
    ];

    readonly bool hearsClicks = Clicks.Watch();
    bool hadFocus;

    /// <summary>Called several times a frame.</summary>
    public void Read()
    {
        Raylib.PollInputEvents();
        if (Raylib.WindowShouldClose()) App.Quit(); // the library forgets the wish when it is polled the next time
        ReadMouse();
        bool withAlt = Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
        foreach (var (from, to) in keys)
            if (Raylib.IsKeyReleased(from)) Input.ReleaseKey(to);
        for (var pressed = (KeyboardKey)Raylib.GetKeyPressed(); pressed != KeyboardKey.Null; pressed = (KeyboardKey)Raylib.GetKeyPressed())
            if (pressed == KeyboardKey.F11 || withAlt && pressed == KeyboardKey.Enter) place.FillMonitor();
            else if (pressed is KeyboardKey.C or KeyboardKey.V && IsCommanding) Tap(pressed == KeyboardKey.C ? Key.Copy : Key.Paste);
            else if (!withAlt) Press(pressed);
        for (int c = Raylib.GetCharPressed(); c != 0; c = Raylib.GetCharPressed())
            if (c <= char.MaxValue) Input.Type((char)c);
        ReadFocus();
    }

    /// <summary>What begins a command: Ctrl, on a Mac its own key.</summary>
    static bool IsCommanding => OperatingSystem.IsMacOS()
        ? Raylib.IsKeyDown(KeyboardKey.LeftSuper) || Raylib.IsKeyDown(KeyboardKey.RightSuper)
        : Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl);

    static void Tap(Key key)
    {
        Input.PressKey(key);
        Input.ReleaseKey(key);
    }

    /// <summary>The key was up before, if only for a moment, and may be so again by now.</summary>
    static void Press(KeyboardKey pressed)
    {
        foreach (var (from, to) in keys)
        {
            if (from != pressed) continue;
            Input.ReleaseKey(to);
            Input.PressKey(to);
            if (!Raylib.IsKeyDown(from)) Input.ReleaseKey(to);
        }
    }

    void ReadMouse()
    {
        var at = Raylib.GetMousePosition();
        if (!hearsClicks)
        {
            if (Raylib.IsMouseButtonPressed(MouseButton.Left)) Clicks.Add(true, at);
            if (Raylib.IsMouseButtonReleased(MouseButton.Left)) Clicks.Add(false, at);
        }
        // A click outside the window's picture still counts, as a finger may slide over its border.
        while (Clicks.Take() is var (down, place, byFinger))
            if (down) Input.PressPointer(OnScreen(place), byFinger);
            else Input.ReleasePointer(OnScreen(place));
        Input.MovePointer(OnScreen(at));
        if (!hearsClicks || OperatingSystem.IsMacOS() ? Raylib.IsMouseButtonPressed(MouseButton.Side) : Clicks.TakeWayBack()) Tap(Key.Back);
        if (Raylib.GetMouseWheelMove() is var notches and not 0) Input.TurnWheel(notches);
    }

    /// <summary>
    /// The mouse counts in the window's units, which on some systems are several pixels each. What the monitor enlarges has no part in it.
    /// </summary>
    static Vector2 OnScreen(Vector2 inWindow) =>
        Screen.FromWindow(inWindow * Raylib.GetRenderWidth() / Math.Max(1, Raylib.GetScreenWidth())); // Windows gives a minimised one no width

    /// <summary>A window that never had the focus has none to lose: it may have been opened by a test.</summary>
    void ReadFocus()
    {
        bool focused = Raylib.IsWindowFocused();
        hadFocus |= focused;
        bool present = (focused || !hadFocus) && !Raylib.IsWindowMinimized();
        if (present == App.HasFocus) return;
        App.SetAttention(present);
        if (present) return;
        Input.CancelTouch();
        foreach (var (_, key) in keys) Input.ReleaseKey(key); // their release will not be seen
    }
}
