namespace Fivelane.Game;

/// <summary>False, true or special.</summary>
public record struct Tri(bool Value, bool Special) : ITwoFlags<Tri>
{
    public static Tri Of(bool value, bool special) => new(value, special);

    public Tri(bool value) : this(value, false) { }

    /// <summary>0 false, 1 true, 2 special; anything else is logged.</summary>
    public Tri(int code) : this(code is 1 or 2 || code < 0, code == 2)
    {
        if (code is < 0 or > 2) Log.Message($"MTUT: ERROR: Tri struct recieved unexpected input INTEGER value of: {code}");
    }

    public readonly bool IsSpecial => Special;
    public readonly bool IsNotSpecial => !Special;
    public readonly bool IsTrue => Value && !Special;
    /// <summary>A special value that is not set counts too.</summary>
    public readonly bool IsFalse => !Value;
    public readonly bool IsFalseOrSpecial => !Value || Special;

    public void SetValue(bool v) => (Value, Special) = (v, false);
    public void SetSpecial(bool v) => (Value, Special) = (v, v);

    public override readonly string ToString() => Special ? "Special" : Value ? "True" : "False";
}
