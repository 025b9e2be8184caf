namespace Fivelane.Engine;

/// <summary>
/// Something to press: colours its widget by state, sinks a little under the finger and calls its handlers on a click. Switched
/// off it still takes the tap, and nothing behind or beside it hears of the click.
/// </summary>
public sealed class Button : Component
{
    enum Look { Normal, Hover, Pressed, Disabled }

    const float Darker = 0.75f;

    [Copied] Color? normal, hover, pressed, disabled;

    /// <summary>Highlight over the button's face that vanishes while it is pressed.</summary>
    public Widget? Gloss;

    /// <summary>Besides its handlers a click calls this public operation of a component on <see cref="Target"/>.</summary>
    public string Operation = "";
    public SceneObject? Target;

    readonly List<Action> clicks = [];
    readonly PressMotion motion = new();
    Look look;

    /// <summary>The widget's own colour unless it was set; the others follow it.</summary>
    public Color NormalColor { get => normal ?? Color.White; set => Set(ref normal, value); }
    public Color HoverColor { get => hover ?? NormalColor; set => Set(ref hover, value); }
    public Color PressedColor { get => pressed ?? Dark(NormalColor); set => Set(ref pressed, value); }
    public Color DisabledColor { get => disabled ?? Dark(NormalColor); set => Set(ref disabled, value); }

    /// <summary>Called on every click, in the order of adding, each as often as it was added.</summary>
    public void AddClick(Action handler) => clicks.Add(handler);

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

    protected internal override void OnCreate() => normal ??= GetComponent<Widget>()?.Color;

    protected internal override void OnEnable() => Show(Look.Normal);

    protected internal override void OnDisable()
    {
        motion.End();
        if (!Enabled) Show(Look.Disabled);
    }

    void Show(Look now)
    {
        look = now;
        if (GetComponent<Widget>() is { } face)
            face.Color = now switch { Look.Hover => HoverColor, Look.Pressed => PressedColor, Look.Disabled => DisabledColor, _ => NormalColor };
        if (Gloss.Exists()) Gloss.Enabled = now is Look.Normal or Look.Hover;
    }

    void Set(ref Color? setting, Color value)
    {
        setting = value;
        if (ObjectOrNull is { IsLive: true }) Show(look);
    }

    static Color Dark(Color c) => new(c.R * Darker, c.G * Darker, c.B * Darker, c.A);
}
