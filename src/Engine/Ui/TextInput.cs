using System.Globalization;

namespace Fivelane.Engine;

public enum InputFilter { None, Integer, Decimal }

/// <summary>
/// A line to type in. A click gives it the keys until another place is touched, or Enter or Escape is pressed;
/// the game sees none of them meanwhile. Enter also presses the screen's main button.
/// </summary>
public sealed class TextInput : Component
{
    const double Blink = 0.5;

    [Copied] string value = "";

    /// <summary>The character that it stands before.</summary>
    int caret;

    /// <summary>The frame in which it got the keys. What went down there only chose it.</summary>
    int chosenIn;
    (Label?, string, int, bool) shown;

    public bool IsEditable = true;
    /// <summary>Most letters; 0 sets no limit.</summary>
    public int Limit;
    /// <summary>What is longer than so many lines shows its end.</summary>
    public int Lines = 1;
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
            caret = this.value.Length;
            Show();
        }
    }

    public void OnClick()
    {
        if (!IsEditable) return;
        (Focused, chosenIn, caret) = (this, Time.Frame, value.Length);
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
        foreach (char c in Input.Typed) Type(c.ToString());
        Edit();
        bool isDone = Input.WentDownForText(Key.Enter);
        if (isDone || Input.WentDownForText(Key.Escape)) Leave();
        else Show();
        if (isDone) UiFocus.ChooseMain();
    }

    void Edit()
    {
        if (Input.RepeatsForText(Key.Backspace)) Remove(Before, caret);
        if (Input.RepeatsForText(Key.Delete)) Remove(caret, After);
        if (Input.RepeatsForText(Key.Left)) caret = Before;
        if (Input.RepeatsForText(Key.Right)) caret = After;
        if (Input.WentDownForText(Key.Home)) caret = 0;
        if (Input.WentDownForText(Key.End)) caret = value.Length;
        if (Input.WentDownForText(Key.Copy)) Clipboard.Present.Text = value;
        if (!Input.WentDownForText(Key.Paste)) return;
        for (var letters = StringInfo.GetTextElementEnumerator(Clipboard.Present.Text.Trim()); letters.MoveNext();) Type(letters.GetTextElement());
    }

    /// <summary>Where the letter before the caret begins; some letters are several characters.</summary>
    int Before => StringInfo.ParseCombiningCharacters(value).LastOrDefault(start => start < caret);

    int After => caret < value.Length ? caret + StringInfo.GetNextTextElementLength(value, caret) : caret;

    void Remove(int from, int to) => (value, caret) = (value.Remove(from, to - from), from);

    void Type(string letter)
    {
        if (char.IsControl(letter[0]) || Limit > 0 && value.Length + letter.Length > Limit) return;
        char c = letter[0];
        bool fits = Filter == InputFilter.None || char.IsAsciiDigit(c) || c == '-' && caret == 0 && !value.Contains('-')
            || Filter == InputFilter.Decimal && c == '.' && !value.Contains('.');
        if (!fits) return;
        value = value.Insert(caret, letter);
        caret += letter.Length;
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
        bool isFocused = ReferenceEquals(Focused, this);
        // At the end it blinks; between letters that would push them to and fro.
        int mark = isFocused && (caret < value.Length || Time.Real % (2 * Blink) < Blink) ? caret : -1;
        var now = (Label, value, mark, isFocused);
        if (shown == now) return;
        shown = now;
        Label.Text = mark < 0 ? value : value.Insert(mark, "|");
        Label.MostLines = Lines;
        Label.ShowsEnd = isFocused && caret > value.Length / 2;
    }
}
