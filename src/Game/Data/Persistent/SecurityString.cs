using System.Text;

namespace Fivelane.Game;

/// <summary>
/// What a secured value keeps beside itself: the number it last wrote, in a numeral of its own. It gives away edits by hand and
/// is no secret.
/// </summary>
public sealed class SecurityString(string valueKey, string owner) : PersistantString(KeyFor(valueKey), "securityString", owner)
{
    /// <summary>Digits run from the character "@" on, the lowest first.</summary>
    const int Base = 32, Zero = 64;
    const char Minus = '-';

    public bool IsEmpty => string.IsNullOrEmpty(Get());

    /// <summary>The number vouched for; 0 when there is none.</summary>
    public int StoredEncoded => FromNumeral(Get());

    public bool Matches(int encoded) => Get() == ToNumeral(encoded);

    public void SetFromEncoded(int encoded) => Set(ToNumeral(encoded));

    public static string ToNumeral(int value)
    {
        if (value is < 0 and > -Base) return ((char)(Zero + value)).ToString();
        var text = new StringBuilder();
        if (value < 0) text.Append(Minus); // never the first of several digits, so it can't be taken for one
        long rest = Math.Abs((long)value);
        do
        {
            text.Append((char)(Zero + rest % Base));
            rest /= Base;
        }
        while (rest > 0);
        return text.ToString();
    }

    public static int FromNumeral(string? text)
    {
        if (string.IsNullOrEmpty(text)) return 0;
        if (text.Length > 1 && text[0] == Minus) return -FromNumeral(text[1..]);
        int value = 0;
        for (int i = text.Length - 1; i >= 0; i--) value = value * Base + text[i] - Zero;
        return value;
    }

    static string KeyFor(string valueKey) => $"S{string.Concat(valueKey.Reverse())}K";
}
