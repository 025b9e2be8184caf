using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// Texts under the fixed keys, as they are or enciphered. A value must be read in the form it was written in. Flags ("1" and "0") and
/// times are turned into text by their owners.
/// </summary>
public static class PrefsStore
{
    /// <summary>The key of one level, world or slot: the member's name and the number. Adding the number to the member would give another member.</summary>
    public static string For(this PrefsKey key, int number) => $"{key}{number}";

    public static string GetValue(PrefsKey key, string otherwise) => GetValue(key.ToString(), otherwise);
    public static string GetValue(string key, string otherwise) => Prefs.GetText(key, otherwise);
    public static void SetValue(PrefsKey key, string value) => SetValue(key.ToString(), value);
    public static void SetValue(string key, string value) => Prefs.SetText(key, value);

    /// <summary>A whole number kept as text; the default when there is none or it can't be read.</summary>
    public static int GetNumber(string key, int otherwise) => int.TryParse(GetValue(key, ""), CultureInfo.InvariantCulture, out int n) ? n : otherwise;
    public static int GetNumber(PrefsKey key, int otherwise) => GetNumber(key.ToString(), otherwise);
    public static void SetNumber(string key, int value) => SetValue(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetNumber(PrefsKey key, int value) => SetNumber(key.ToString(), value);

    public static string GetSecuredValue(PrefsKey key, string otherwise) => GetSecuredValue(key.ToString(), otherwise);

    /// <summary>The deciphered value; the default, as given, when there is none or it is damaged.</summary>
    public static string GetSecuredValue(string key, string otherwise)
    {
        if (!Prefs.Has(key)) return otherwise;
        if (CryptoUtil.TryDecipher(Prefs.GetText(key), out string value)) return value;
        Log.Warning($"The stored value of \"{key}\" is damaged; using \"{otherwise}\"");
        return otherwise;
    }

    public static void SetSecuredValue(PrefsKey key, string value) => SetSecuredValue(key.ToString(), value);

    /// <summary>Without a value the old one stays.</summary>
    public static void SetSecuredValue(string key, string? value)
    {
        if (value is null) Log.Warning($"There is no value to store under \"{key}\"");
        else Prefs.SetText(key, CryptoUtil.StringEncryptByDES(value, CryptoUtil.SecureKey, CryptoUtil.SecureIV));
    }
}
