namespace Fivelane.Engine;

/// <summary>
/// What the arrows to the sides do: move the focus, or turn pages, or that only where there is no focus or it can't go on. Where they steer, no
/// arrow begins at any other than the main button.
/// </summary>
public enum SideArrows { MoveFocus, MoveFocusFirst, TurnPages, Steer }

/// <summary>
/// Gives touches to screens. The topmost collider under a new touch gets all that follows, until the finger is lifted; a touch
/// that has moved far is a drag and never ends as a click, nor does one on what has only just come there (see <see cref="Steadiness"/>).
/// Steering keys never touch anything, though what covers the middle is in their way, too.
/// </summary>
public static class UiInput
{
    /// <summary>Canvas units after which a press becomes a drag.</summary>
    const float DragStart = 10;

    /// <summary>Canvas units that a notch of the mouse wheel moves a list by.</summary>
    const float WheelStep = 134;

    static SceneObject? pressed;
    static ScrollView? scroll;
    static Button? hoveredButton;
    static Vector2 from, last;
    static Vector2? pointer;
    static bool dragging, isMeant;

    /// <summary>Off during play: no widget hears anything.</summary>
    public static bool Enabled { get; set; } = true;

    public static SideArrows SideArrows { get; set; }

    /// <summary>An arrow moved the focus in this frame, and means nothing else.</summary>
    public static bool ArrowIsUsed { get; internal set; }

    /// <summary>The present touch began over a widget.</summary>
    public static bool IsOverWidget => Hovered is not null;

    /// <summary>The object that the present touch began on, or that its key is for, or null: a resting mouse hovers over nothing.</summary>
    public static SceneObject? Hovered { get; private set; }

    /// <summary>The present press has led past all screens and stays: it may mean what lies below them.</summary>
    public static bool HasLedOn => LongPress.IsDue && !IsOverWidget;

    /// <summary>Where the present touch began, in pixels.</summary>
    internal static Vector2 TouchStart { get; private set; }

    /// <summary>
    /// A screen, or a button, means something new and hears no click until somebody can have seen that.
    /// Other words and signs on a button tell it by themselves.
    /// </summary>
    public static void Renew(SceneObject o) => Steadiness.Renew(o);

    /// <summary>The keys are at no button any more: what has opened doesn't cover the one that they were at, and they are for that now.</summary>
    public static void LeaveByKeys() => UiFocus.Leave();

    internal static void Route()
    {
        ArrowIsUsed = false;
        if (Input.TouchCount > 0 && Input.GetTouch(0) is { Phase: TouchPhase.Began } began) TouchStart = began.Position;
        if (!Enabled || !UiCamera.IsOn)
        {
            LongPress.End();
            Forget();
            Hover(null);
            UiFocus.Leave();
            return;
        }
        Steadiness.Look();
        if (Input.TouchCount == 0 || Input.IsKeyboardTouch)
        {
            var over = Hovered;
            Forget();
            if (Input.IsKeyboardTouch) Hovered = Input.KeyTouches ? UnderKeys : over;
            FollowPointer();
            if (Input.Wheel != 0) TurnWheel(Input.PointerPosition);
            UiFocus.Route();
            return;
        }
        var touch = Input.GetTouch(0);
        var at = ToCanvas(touch.Position);
        switch (touch.Phase)
        {
            case TouchPhase.Began: Press(touch.Position, at); break;
            case TouchPhase.Canceled: Release(clicks: false); break;
            case TouchPhase.Ended:
                Drag(at);
                Release(clicks: true);
                break;
            default:
                Drag(at);
                if (LongPress.IsDue) LeadOn(Hovered = UiHits.Topmost(touch.Position), at);
                break;
        }
    }

    /// <summary>
    /// Beside the screen the wheel does what it would in the screen's middle: nobody aims there to scroll the only page that there is.
    /// </summary>
    static void TurnWheel(Vector2 pixel)
    {
        if (!Screen.Contains(pixel)) pixel.X = Screen.Width / 2f;
        ListFor(Vector2.UnitY, ListAt(pixel, UiHits.Topmost(pixel)))?.Push(new Vector2(Input.Wheel, -Input.Wheel) * WheelStep);
    }

    /// <summary>The keys' finger begins there.</summary>
    static SceneObject? UnderKeys => UiHits.Topmost(new Vector2(Screen.Width, Screen.Height) / 2);

    /// <param name="main">What the key would press now; without that it may mean what lies below the screens.</param>
    internal static void LeadOnByKey(Widget? main)
    {
        Hovered = main?.Object ?? UnderKeys;
        if (main is not null) LeadOn(main.Object, UiRoot.ToCanvas(main.WorldCorners.Centre));
    }

    internal static void LeadOn(SceneObject? o, Vector2 at)
    {
        if (!LongPress.Clicks(o, at)) return;
        Renew(o!); // in case it stays
        Click(o!);
    }

    static void Press(Vector2 pixel, Vector2 at)
    {
        Forget();
        Hover(null);
        UiFocus.Leave();
        Hovered = pressed = UiHits.Topmost(pixel);
        TextInput.LeaveUnless(pressed);
        (from, last, dragging) = (at, at, false);
        scroll = ListAt(pixel, pressed);
        scroll?.Hold();
        isMeant = pressed is not null && Steadiness.IsSteady(pressed, at);
        if (pressed is null || !isMeant) return;
        if (LongPress.Begin(pressed))
        {
            var o = pressed;
            pressed = null;
            Click(o);
            return;
        }
        pressed.GetComponent<Button>()?.ShowPressed(true);
        Tell(pressed.GetComponent<EventSlots>()?.Press, pressed, true);
    }

    /// <summary>What a drag from there moves: the list that the touched object names or lies in, or the one between whose rows it began.</summary>
    static ScrollView? ListAt(Vector2 pixel, SceneObject? touched) =>
        touched?.GetComponent<EventSlots>()?.Scrolls.OrNull() ?? touched?.GetComponentAbove<ScrollView>() ?? UiHits.List(pixel, touched);

    /// <summary>A drag down on a strip that only goes sideways is meant for the list around it.</summary>
    static ScrollView? ListFor(Vector2 way, ScrollView? inner)
    {
        for (var list = inner; list is not null; list = list.Transform.Parent?.Object.GetComponentAbove<ScrollView>())
            if (list.Follows(way)) return list;
        return inner;
    }

    static void Drag(Vector2 at)
    {
        if (!pressed.Exists() && !scroll.Exists()) return;
        if (!dragging && Vector2.Distance(at, from) <= DragStart) return;
        if (!dragging)
        {
            dragging = true;
            if (isMeant) pressed.OrNull()?.GetComponent<Button>()?.ShowPressed(false);
            StartScrolling(at - from);
        }
        var way = at - last;
        if (way == Vector2.Zero) return;
        last = at;
        scroll.OrNull()?.DragBy(way);
        if (pressed.Exists()) Tell(pressed.GetComponent<EventSlots>()?.Drag, pressed, way);
    }

    static void StartScrolling(Vector2 way)
    {
        var list = ListFor(way, scroll.OrNull());
        if (!ReferenceEquals(list, scroll))
        {
            scroll.OrNull()?.LetGo();
            list?.Hold();
            scroll = list;
        }
        list?.StartDrag();
    }

    static void Release(bool clicks)
    {
        var (o, wasDrag, view) = (pressed, dragging, scroll);
        (pressed, scroll, dragging) = (null, null, false);
        LongPress.End();
        view.OrNull()?.LetGo();
        pointer = null;
        if (!o.Exists()) return;
        if (isMeant)
        {
            if (!wasDrag) o.GetComponent<Button>()?.ShowPressed(false);
            Tell(o.GetComponent<EventSlots>()?.Press, o, false);
            if (!o.Exists()) return;
        }
        if (wasDrag) Tell(o.GetComponent<EventSlots>()?.DragEnd, o);
        else if (clicks && isMeant && o.GetComponent<BoxCollider>() is { IsRunning: true }) Click(o);
    }

    /// <summary>The key is for that, until it is up: what it takes away uncovers nothing for the same press.</summary>
    internal static void PressByKey(SceneObject o) => Hovered = o;

    /// <summary>The button's handlers first, then the object's slot, then whatever on it has an operation for clicks.</summary>
    internal static void Click(SceneObject o)
    {
        if (o.GetComponent<Button>() is { } button)
        {
            if (!button.Enabled) return;
            button.Click();
        }
        if (o.Exists()) Tell(o.GetComponent<EventSlots>()?.Click, o);
        if (o.Exists()) Messages.Call(o, "OnClick", null);
    }

    /// <summary>The touch is gone or nobody may hear of it any more.</summary>
    static void Forget()
    {
        Hovered = null;
        if (pressed is null && scroll is null) return;
        if (pressed.Exists() && !dragging && isMeant) pressed.GetComponent<Button>()?.ShowPressed(false);
        scroll.OrNull()?.LetGo();
        (pressed, scroll, dragging) = (null, null, false);
    }

    /// <summary>Lights up the button under a mouse that is not pressed; nothing else hears of it.</summary>
    static void FollowPointer()
    {
        const int Patience = 15; // frames after which something else may lie under a mouse that rests
        if (Input.PointerPosition == pointer && Time.Frame % Patience != 0) return;
        pointer = Input.PointerPosition;
        Hover(UiHits.Topmost(Input.PointerPosition)?.GetComponent<Button>());
    }

    static void Hover(Button? button)
    {
        if (ReferenceEquals(button, hoveredButton)) return;
        hoveredButton.OrNull()?.ShowHover(false);
        hoveredButton = button;
        button?.ShowHover(true);
    }

    internal static Vector2 ToCanvas(Vector2 pixel) =>
        (pixel - new Vector2(Screen.Width, Screen.Height) / 2) * (UiRoot.ActiveHeight / Screen.Height);

    static void Tell(Action<SceneObject>? handler, SceneObject o)
    {
        try { handler?.Invoke(o); }
        catch (Exception e) { Guard.Report(e, o); }
    }

    static void Tell<T>(Action<SceneObject, T>? handler, SceneObject o, T what)
    {
        try { handler?.Invoke(o, what); }
        catch (Exception e) { Guard.Report(e, o); }
    }
}
