using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>Passes what happens to the window on to <see cref="Input"/> and <see cref="App"/>.</summary>
sealed class WindowInput(WindowPlace place)
{
    static readonly (KeyboardKey From, Key To)[] keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.A, Key.A),
        (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down), (KeyboardKey.Tab, Key.Tab), (KeyboardKey.D, Key.D), (KeyboardKey.Space, Key.Space), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.F1, Key.F1), (KeyboardKey.F2, Key.F2),
        (KeyboardKey.F3, Key.F3), (KeyboardKey.F4, Key.F4),
    ];

    bool hadFocus;

    /// <summary>Called several times a frame.</summary>
    public void Read()
    {
        Raylib.PollInputEvents();
        ReadMouse();
        bool withAlt = Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
        if (Raylib.IsKeyPressed(KeyboardKey.F11) || withAlt && Raylib.IsKeyPressed(KeyboardKey.Enter)) place.FillMonitor();
        foreach (var (from, to) in keys)
        {
            if (!withAlt && Raylib.IsKeyPressed(from)) Input.PressKey(to);
            if (Raylib.IsKeyReleased(from)) Input.ReleaseKey(to);
        }
        for (int c = Raylib.GetCharPressed(); c != 0; c = Raylib.GetCharPressed())
            if (c <= char.MaxValue) Input.Type((char)c);
        ReadFocus();
    }

    static void ReadMouse()
    {
        // The mouse counts in the window's units, which on some systems are several pixels each. What the monitor enlarges has no part in it.
        // A click outside the window's picture still counts, as a finger may slide over its border.
        var at = Screen.FromWindow(Raylib.GetMousePosition() * Raylib.GetRenderWidth() / Raylib.GetScreenWidth());
        Input.MovePointer(at);
        if (Raylib.GetMouseWheelMove() is var notches and not 0) Input.TurnWheel(notches);
        if (Raylib.IsMouseButtonPressed(MouseButton.Left)) Input.PressPointer(at);
        if (Raylib.IsMouseButtonReleased(MouseButton.Left)) Input.ReleasePointer(at);
    }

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
