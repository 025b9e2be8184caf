namespace Fivelane.Game;

/// <summary>False or true, each plain or special.</summary>
public record struct Quad(bool Value, bool Special) : ITwoFlags<Quad>
{
    public static Quad Of(bool value, bool special) => new(value, special);

    /// <summary>0 false, 1 true, 2 special true, 3 special false; anything else is logged.</summary>
    public Quad(int code) : this(code is 1 or 2 || code < 0, code is 2 or 3)
    {
        if (code is < 0 or > 3) Log.Message($"MTUT: ERROR: Quad struct recieved unexpected input INTEGER value of: {code}");
    }

    public readonly bool IsSpecial => Special;
    public readonly bool IsTrue => Value && !Special;
    public readonly bool IsFalse => !Value && !Special;
    public readonly bool IsSpecialTrue => Value && Special;
    public readonly bool IsSpecialFalse => !Value && Special;

    public override readonly string ToString() => (Special ? "Special " : "") + (Value ? "True" : "False");
}
