namespace Fivelane.Engine;

/// <remarks>"Back" is the mouse's button for it.</remarks>
public enum Key { Escape, Left, Right, Up, Down, Tab, A, D, Space, Enter, Backspace, Back, Delete, Home, End, Copy, Paste, F1, F2, F3, F4 }

/// <summary>
/// What the player does, frame by frame. The window and scripted tests enter events through the same door; each is seen
/// for one whole frame, so that a press and release between two frames gives a beginning and, a frame later, an end.
/// </summary>
public static class Input
{
    /// <summary>Seconds after which a held key repeats, and from then on between two times.</summary>
    const double RepeatAfter = 0.4, RepeatStep = 0.05;

    static readonly Queue<(bool Down, Vector2 At)> buttons = new();
    static readonly HashSet<Key> down = [], went = [], entering = [];
    static readonly List<char> typing = [], typed = [];
    static Vector2 pointer;
    static Touch? touch;
    static bool cancel, taken;
    static float turning;
    static Key? latest, repeated;
    static double due;

    public static int TouchCount => touch is null ? 0 : 1;

    public static Touch GetTouch(int index) =>
        index == 0 && touch is { } t ? t : throw new ArgumentOutOfRangeException(nameof(index), "There is no such touch");

    /// <summary>Where the mouse or the first touch is, in pixels from the lower left corner.</summary>
    public static Vector2 PointerPosition => touch?.Position ?? pointer;

    /// <summary>The present touch was made by steering keys and never meets a widget.</summary>
    public static bool IsKeyboardTouch { get; private set; }

    /// <summary>A key presses in this frame, though the finger that the keys move may be there since the last one.</summary>
    public static bool KeyTouches => IsKeyboardTouch && (touch is { Phase: TouchPhase.Began } || KeyboardTouch.HasNewKey);

    /// <summary>The last press was a finger's on the picture, and not a mouse's.</summary>
    public static bool IsByFinger { get; private set; }

    /// <summary>Held in this frame, if only for a moment of it.</summary>
    public static bool IsDown(Key key) => !taken && (down.Contains(key) || went.Contains(key));

    /// <summary>The key went down in this frame.</summary>
    public static bool WentDown(Key key) => !taken && went.Contains(key);

    /// <summary>
    /// The player presses in this frame: with a finger, the mouse, or a key that does the same. Whatever is only to be watched ends then.
    /// </summary>
    public static bool PressBegan => touch is { Phase: TouchPhase.Began } || WentDown(Key.Enter) || WentDown(Key.Space);

    /// <summary>The same with any other key, too: he does something.</summary>
    public static bool IsUsed => PressBegan || !taken && went.Count > 0;

    /// <summary>The player wants to go back to where he was before, with the key or the button that means nothing else.</summary>
    public static bool WentBack => WentDown(Key.Backspace) || WentDown(Key.Back);

    /// <summary>A text input has the keys: nobody else sees any, to the end of the frame in which it gives them back.</summary>
    internal static bool KeysAreTaken
    {
        get;
        set
        {
            field = value;
            taken |= value;
        }
    }

    internal static bool WentDownForText(Key key) => went.Contains(key);

    /// <summary>The key went down, or is held long enough to count once more, as when one deletes letters or goes through a list.</summary>
    internal static bool Repeats(Key key) => !taken && RepeatsForText(key);

    internal static bool RepeatsForText(Key key) => went.Contains(key) || repeated == key;

    /// <summary>Characters typed since the last frame.</summary>
    public static IReadOnlyList<char> Typed => typed;

    /// <summary>When the player moved the mouse or pressed anything.</summary>
    internal static double LastUse { get; private set; }

    /// <summary>How far the mouse wheel was turned away from the player since the last frame, in notches.</summary>
    public static float Wheel { get; private set; }

    public static void TurnWheel(float notches)
    {
        turning += notches;
        LastUse = Time.Real;
    }

    public static void MovePointer(Vector2 to)
    {
        if (pointer == to) return;
        pointer = to;
        LastUse = Time.Real;
    }

    public static void PressPointer(Vector2 at) => PressPointer(at, byFinger: false);

    public static void PressPointer(Vector2 at, bool byFinger)
    {
        IsByFinger = byFinger;
        pointer = at;
        LastUse = Time.Real;
        buttons.Enqueue((true, at));
    }

    public static void ReleasePointer(Vector2 at)
    {
        pointer = at;
        LastUse = Time.Real;
        buttons.Enqueue((false, at));
    }

    /// <summary>The present touch ends without meaning anything, as when the window loses the focus.</summary>
    public static void CancelTouch() => cancel = true;

    public static void PressKey(Key key)
    {
        if (!down.Add(key)) return;
        entering.Add(key);
        LastUse = Time.Real;
    }

    public static void ReleaseKey(Key key) => down.Remove(key);

    public static void Type(char c) => typing.Add(c);

    internal static void BeginFrame()
    {
        taken = KeysAreTaken;
        went.Clear();
        went.UnionWith(entering);
        entering.Clear();
        Repeat();
        typed.Clear();
        typed.AddRange(typing);
        typing.Clear();
        (Wheel, turning) = (turning, 0);
        touch = Next();
    }

    /// <summary>Only the key that was pressed last repeats.</summary>
    static void Repeat()
    {
        repeated = null;
        foreach (var key in went) (latest, due) = (key, Time.Real + RepeatAfter);
        if (latest is not { } held || !down.Contains(held) || Time.Real < due) return;
        repeated = held;
        due = Time.Real + RepeatStep;
    }

    /// <summary>At most one change of the button a frame.</summary>
    static Touch? Next()
    {
        bool held = touch is { IsOver: false };
        if (cancel)
        {
            cancel = false;
            buttons.Clear();
            KeyboardTouch.Reset();
            if (held) return new Touch(touch!.Value.Position, TouchPhase.Canceled);
        }
        if (buttons.Count > 0 && held && IsKeyboardTouch) // the mouse takes over
            return new Touch(touch!.Value.Position, TouchPhase.Ended);
        while (buttons.TryDequeue(out var change))
        {
            if (change.Down == held) continue;
            IsKeyboardTouch = false;
            return new Touch(change.At, change.Down ? TouchPhase.Began : TouchPhase.Ended);
        }
        if (held && !IsKeyboardTouch)
            return new Touch(pointer, pointer == touch!.Value.Position ? TouchPhase.Stationary : TouchPhase.Moved);

        var keyed = KeyboardTouch.Next(held ? touch : null);
        IsKeyboardTouch = keyed is not null;
        return keyed;
    }
}
