namespace Fivelane.Engine;

/// <summary>
/// Something to press, as large as the widget on its object: it colours that widget by state, sinks a little under the finger and
/// calls its handlers on a click. Switched off it still takes the tap, and nothing behind or beside it hears of the click.
/// </summary>
public sealed class Button : Component
{
    enum Look { Normal, Hover, Pressed, Disabled }

    const float Darker = 0.75f, Lighter = 0.18f;

    /// <summary>What a face that can't get lighter looks like under the mouse.</summary>
    static readonly Color shade = new(0.9f, 0.92f, 0.98f);

    /// <summary>Smallest touch area; fingers need it even where the picture is smaller.</summary>
    const float LeastTouch = 96;

    [Copied] Color? normalColor, hoverColor, pressedColor, disabledColor;

    /// <summary>Besides its handlers a click calls this public operation of a component on <see cref="Target"/>.</summary>
    public string Operation = "";
    public SceneObject? Target;

    /// <summary>What a click lets hear, by its name among the <see cref="UiSounds"/>; may be empty.</summary>
    public string Sound = UiSounds.Button;

    /// <summary>Enter presses it as long as the keys are at no other.</summary>
    public bool IsMain;

    /// <summary>A press that stays goes on from it (see <see cref="LongPress"/>).</summary>
    public bool LeadsOn;

    readonly List<Action> clicks = [];
    readonly PressMotion motion = new();
    Look look;
    Color? painted;

    /// <summary>The widget's own colour unless it was set; the others follow it.</summary>
    public Color NormalColor { get => normalColor ?? Color.White; set => Set(ref normalColor, value); }
    public Color HoverColor { get => hoverColor ?? Lit(NormalColor); set => Set(ref hoverColor, value); }
    public Color PressedColor { get => pressedColor ?? Dark(NormalColor); set => Set(ref pressedColor, value); }
    public Color DisabledColor { get => disabledColor ?? Dark(NormalColor); set => Set(ref disabledColor, value); }

    /// <summary>Called on every click, in the order of adding, each as often as it was added.</summary>
    public void AddClick(Action handler) => clicks.Add(handler);

    /// <summary>A click does something.</summary>
    internal bool LeadsSomewhere => clicks.Count > 0 || Operation.Length > 0;

    public void ClearClicks()
    {
        clicks.Clear();
        Operation = "";
    }

    public void SetClick(Action handler)
    {
        ClearClicks();
        clicks.Add(handler);
    }

    internal void Click()
    {
        UiSounds.Play(Sound);
        if (Operation.Length > 0 && !Messages.Call(Target ?? Object, Operation, null))
            EngineLog.Warning($"\"{(Target ?? Object).Name}\" has no operation \"{Operation}\" for the button \"{Name}\"");
        foreach (var handler in clicks.ToArray()) Guard.Run(handler);
    }

    internal void ShowHover(bool on)
    {
        if (look is Look.Normal or Look.Hover) Show(on ? Look.Hover : Look.Normal);
    }

    internal void ShowPressed(bool on)
    {
        if (!IsRunning) return;
        Show(on ? Look.Pressed : Look.Normal);
        motion.Start(this, on);
    }

    /// <summary>Without a collider nothing can be pressed, so one of the widget's size is added where there is none.</summary>
    protected internal override void OnCreate()
    {
        if (GetComponent<Widget>() is not { } face) return;
        normalColor ??= face.Color;
        if (!Enabled) look = Look.Disabled;
        Paint(face);
        if (GetComponent<BoxCollider>() is not null) return;
        var box = face.LocalCorners.Bounds;
        Object.AddComponent<BoxCollider>(c => (c.Centre, c.Size) = (box.Centre, Vector3.Max(box.Size, new Vector3(LeastTouch, LeastTouch, 0))));
    }

    protected internal override void OnEnable() => Show(Look.Normal);

    protected internal override void OnDisable()
    {
        motion.End();
        if (!Enabled) Show(Look.Disabled);
    }

    void Show(Look now)
    {
        if (GetComponent<Widget>() is not { } face) return;
        Adopt(face);
        look = now;
        Paint(face);
    }

    /// <summary>A colour that was given to the widget itself in the meantime is the normal one from now on.</summary>
    void Adopt(Widget face)
    {
        if (face.Color != painted) normalColor = face.Color;
    }

    void Paint(Widget face)
    {
        painted = look switch { Look.Hover => HoverColor, Look.Pressed => PressedColor, Look.Disabled => DisabledColor, _ => NormalColor };
        face.Color = painted.Value;
        if (face is Sprite sprite) sprite.IsGlossy = look is Look.Normal or Look.Hover;
    }

    void Set(ref Color? setting, Color value)
    {
        var face = ObjectOrNull is { IsLive: true } o ? o.GetComponent<Widget>() : null;
        if (face is not null) Adopt(face);
        setting = value;
        if (face is not null) Paint(face);
    }

    static Color Lit(Color c) => MathF.Min(c.R, MathF.Min(c.G, c.B)) > 0.85f ? c * shade : Color.Lerp(c, Color.White.WithAlpha(c.A), Lighter);

    static Color Dark(Color c) => new(c.R * Darker, c.G * Darker, c.B * Darker, c.A);
}
