using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// Texts under the fixed keys, as they are or enciphered. A value must be read in the form it was written in. Flags are
/// "1" and "0".
/// </summary>
public static class PrefsStore
{
    /// <summary>
    /// The key of one level, world or slot: the member's name and the number. Adding the number to the member would give another member.
    /// </summary>
    public static string For(this PrefsKey key, int number) => $"{key}{number}";

    public static string GetValue(PrefsKey key, string otherwise) => GetValue(key.ToString(), otherwise);
    public static string GetValue(string key, string otherwise) => PrefsGate.Enabled ? PrefsGate.GetString(key, otherwise) : otherwise;
    public static void SetValue(PrefsKey key, string value) => SetValue(key.ToString(), value);
    public static void SetValue(string key, string value) => PrefsGate.SetString(key, value);

    public static bool GetFlag(PrefsKey key, bool otherwise = false) => GetFlag(key.ToString(), otherwise);
    public static bool GetFlag(string key, bool otherwise = false) => GetValue(key, TextOf(otherwise)) == TextOf(true);
    public static void SetFlag(PrefsKey key, bool value = true) => SetFlag(key.ToString(), value);
    public static void SetFlag(string key, bool value = true) => SetValue(key, TextOf(value));
    static string TextOf(bool flag) => flag ? "1" : "0";

    /// <summary>A whole number kept as text; the default when there is none or it can't be read.</summary>
    public static int GetNumber(string key, int otherwise) =>
        int.TryParse(GetValue(key, ""), CultureInfo.InvariantCulture, out int n) ? n : otherwise;
    public static int GetNumber(PrefsKey key, int otherwise) => GetNumber(key.ToString(), otherwise);
    public static void SetNumber(string key, int value) => SetValue(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetNumber(PrefsKey key, int value) => SetNumber(key.ToString(), value);

    /// <summary>A moment in universal time; null when there is none, or none that can be read.</summary>
    public static DateTime? GetTime(string key) => TimeUtil.ReadMoment(GetValue(key, ""));
    public static DateTime? GetTime(PrefsKey key) => GetTime(key.ToString());
    public static void SetTime(string key, DateTime moment) =>
        PrefsGate.SetString(key, TimeUtil.WriteMoment(moment, stackalloc char[TimeUtil.Longest]));
    public static void SetTime(PrefsKey key, DateTime moment) => SetTime(key.ToString(), moment);

    public static string GetSecuredValue(PrefsKey key, string otherwise) => GetSecuredValue(key.ToString(), otherwise);

    /// <summary>The deciphered value; the default, as given, when there is none or it is damaged.</summary>
    public static string GetSecuredValue(string key, string otherwise)
    {
        if (!PrefsGate.HasKey(key)) return otherwise;
        if (CryptoUtil.TryDecipher(PrefsGate.GetString(key), out string value)) return value;
        Log.Warning($"The stored value of \"{key}\" is damaged; using \"{otherwise}\"");
        return otherwise;
    }

    /// <summary>A whole number kept enciphered; the default when there is none or it can't be read.</summary>
    public static int GetSecuredNumber(string key, int otherwise) =>
        int.TryParse(GetSecuredValue(key, ""), CultureInfo.InvariantCulture, out int n) ? n : otherwise;
    public static void SetSecuredNumber(string key, int value) => SetSecuredValue(key, value.ToString(CultureInfo.InvariantCulture));

    public static void SetSecuredValue(PrefsKey key, string value) => SetSecuredValue(key.ToString(), value);

    /// <summary>Without a value the old one stays.</summary>
    public static void SetSecuredValue(string key, string? value)
    {
        if (value is null) Log.Warning($"There is no value to store under \"{key}\"");
        else PrefsGate.SetString(key, CryptoUtil.StringEncryptByDES(value, CryptoUtil.SecureKey, CryptoUtil.SecureIV));
    }
}
