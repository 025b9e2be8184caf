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

    /// <summary>Of any whole number, with its sign.</summary>
    const int MostDigits = 8;

    public bool IsEmpty => string.IsNullOrEmpty(Get());

    /// <summary>The number vouched for; 0 when there is none.</summary>
    public int StoredEncoded => FromNumeral(Get());

    public bool Matches(int encoded) => Get() == ToNumeral(encoded);

    /// <summary>Written without making a text of it: gems are counted in the middle of a run.</summary>
    public void SetFromEncoded(int encoded)
    {
        PrefsGate.SetString(Key, Write(encoded, stackalloc char[MostDigits]));
        Forget();
    }

    public static string ToNumeral(int value) => Write(value, stackalloc char[MostDigits]).ToString();

    public static int FromNumeral(string? text)
    {
        if (string.IsNullOrEmpty(text)) return 0;
        if (text.Length > 1 && text[0] == Minus) return -FromNumeral(text[1..]);
        int value = 0;
        for (int i = text.Length - 1; i >= 0; i--) value = value * Base + text[i] - Zero;
        return value;
    }

    static ReadOnlySpan<char> Write(int value, Span<char> numeral)
    {
        int length = 0;
        if (value is < 0 and > -Base)
        {
            numeral[length++] = (char)(Zero + value);
            return numeral[..length];
        }
        if (value < 0) numeral[length++] = Minus; // never the first of several digits, so it can't be taken for one
        long rest = Math.Abs((long)value);
        do
        {
            numeral[length++] = (char)(Zero + rest % Base);
            rest /= Base;
        }
        while (rest > 0);
        return numeral[..length];
    }

    static string KeyFor(string valueKey) => $"S{string.Concat(valueKey.Reverse())}K";
}
