using System.Globalization;

namespace Fivelane.Game;

/// <summary>Reads numbers from text without ever failing. Numbers are written the same way whatever the system's language.</summary>
public static class ParseUtils
{
    /// <summary>The value is -1 for an empty text and 0 for one that is no number.</summary>
    public static bool CanParseToInt(string? text, bool trim, out int value)
    {
        value = -1;
        if (IsEmpty(ref text, trim)) return false;
        return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
    }

    /// <summary>The value is -1 for an empty text and 0 for one that is no number.</summary>
    public static bool CanParseToFloat(string? text, bool trim, out float value)
    {
        value = -1;
        if (IsEmpty(ref text, trim)) return false;
        return float.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out value);
    }

    public static bool CanParseToInt(string? text, out int value) => CanParseToInt(text, true, out value);
    public static bool CanParseToFloat(string? text, out float value) => CanParseToFloat(text, true, out value);
    public static bool CannotParseToInt(string? text, bool trim, out int value) => !CanParseToInt(text, trim, out value);
    public static bool CannotParseToInt(string? text, out int value) => !CanParseToInt(text, true, out value);
    public static bool CannotParseToFloat(string? text, bool trim, out float value) => !CanParseToFloat(text, trim, out value);
    public static bool CannotParseToFloat(string? text, out float value) => !CanParseToFloat(text, true, out value);

    public static int? ParseToNullableInt(string? text, bool trim = true) => CanParseToInt(text, trim, out int value) ? value : null;
    public static float? ParseToNullableFloat(string? text, bool trim = true) => CanParseToFloat(text, trim, out float value) ? value : null;

    static bool IsEmpty(ref string? text, bool trim)
    {
        if (trim) text = text?.Trim(' ');
        return string.IsNullOrEmpty(text);
    }
}
