using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Fivelane.Game;

/// <summary>Numbers out of short texts, without ever failing. Blanks around them are cut off first unless told otherwise.</summary>
public static class ParseUtils
{
    /// <summary>An empty text gives -1, one that is no number 0.</summary>
    public static bool CanParseToInt(string? text, bool trim, out int value) => CanParse(text, trim, -1, out value);

    /// <inheritdoc cref="CanParseToInt(string?, bool, out int)"/>
    public static bool CanParseToInt(string? text, out int value) => CanParseToInt(text, true, out value);
    public static bool CannotParseToInt(string? text, bool trim, out int value) => !CanParseToInt(text, trim, out value);
    public static bool CannotParseToInt(string? text, out int value) => !CanParseToInt(text, out value);

    /// <inheritdoc cref="CanParseToInt(string?, bool, out int)"/>
    public static bool CanParseToFloat(string? text, bool trim, out float value) => CanParse(text, trim, -1, out value);

    /// <inheritdoc cref="CanParseToInt(string?, bool, out int)"/>
    public static bool CanParseToFloat(string? text, out float value) => CanParseToFloat(text, true, out value);
    public static bool CannotParseToFloat(string? text, bool trim, out float value) => !CanParseToFloat(text, trim, out value);
    public static bool CannotParseToFloat(string? text, out float value) => !CanParseToFloat(text, out value);

    public static int? ParseToNullableInt(string? text, bool trim = true) => CanParseToInt(text, trim, out int value) ? value : null;
    public static float? ParseToNullableFloat(string? text, bool trim = true) => CanParseToFloat(text, trim, out float value) ? value : null;

    static bool CanParse<T>([NotNullWhen(true)] string? text, bool trim, T empty, out T value) where T : struct, ISpanParsable<T>
    {
        var letters = trim ? text.AsSpan().Trim(' ') : text;
        value = empty;
        return letters.Length > 0 && T.TryParse(letters, CultureInfo.InvariantCulture, out value);
    }
}
