using System.Globalization;

namespace Fivelane.Engine;

public enum InputFilter { None, Integer, Decimal }

/// <summary>
/// A line to type in. A click gives it the keys until another place is touched, or Enter or Escape is pressed; the game sees none
/// of them meanwhile.
/// </summary>
public sealed class TextInput : Component
{
    const double Blink = 0.5;

    [Copied] string value = "";

    /// <summary>The frame in which it got the keys. What went down there only chose it.</summary>
    int chosenIn;
    (Label?, string, bool, bool) shown;

    public bool IsEditable = true;
    /// <summary>Most letters; 0 sets no limit.</summary>
    public int Limit;
    public InputFilter Filter;

    /// <summary>Where the text is shown; the first label below when it is not set.</summary>
    public Label? Label;

    /// <summary>The one that has the keys.</summary>
    public static TextInput? Focused { get; private set; }

    public string Value
    {
        get => value;
        set
        {
            this.value = value ?? "";
            Show();
        }
    }

    public void OnClick()
    {
        if (!IsEditable) return;
        (Focused, chosenIn) = (this, Time.Frame);
        Input.KeysAreTaken = true;
        Show();
    }

    internal static void LeaveUnless(SceneObject? pressed)
    {
        if (Focused is not null && (pressed is null || !ReferenceEquals(Focused.Object, pressed))) Leave();
    }

    protected internal override void OnEnable() => Show();

    protected internal override void OnDisable()
    {
        if (ReferenceEquals(Focused, this)) Leave();
    }

    protected internal override void OnUpdate()
    {
        if (!ReferenceEquals(Focused, this) || chosenIn == Time.Frame) return;
        foreach (char c in Input.Typed) Type(c);
        if (Input.RepeatsForText(Key.Backspace) && value.Length > 0)
            value = new StringInfo(value) is { LengthInTextElements: > 1 } text ? text.SubstringByTextElements(0, text.LengthInTextElements - 1) : "";
        if (Input.WentDownForText(Key.Escape) || Input.WentDownForText(Key.Enter)) Leave();
        else Show();
    }

    void Type(char c)
    {
        if (char.IsControl(c) || Limit > 0 && value.Length >= Limit) return;
        bool fits = Filter == InputFilter.None || char.IsAsciiDigit(c) || c == '-' && value.Length == 0
            || Filter == InputFilter.Decimal && c == '.' && !value.Contains('.');
        if (fits) value += c;
    }

    static void Leave()
    {
        var left = Focused;
        Focused = null;
        Input.KeysAreTaken = false;
        left.OrNull()?.Show();
    }

    void Show()
    {
        if (ObjectOrNull is null) return;
        if (!Label.Exists()) Label = Object.GetComponentBelow<Label>(includeInactive: true);
        if (Label is null) return;
        bool caret = ReferenceEquals(Focused, this) && Time.Real % (2 * Blink) < Blink;
        var now = (Label, value, caret, ReferenceEquals(Focused, this));
        if (shown == now) return;
        shown = now;
        Label.Text = caret ? value + "|" : value;
        Label.MostLines = 1;
        Label.ShowsEnd = ReferenceEquals(Focused, this);
    }
}
