/*
 * Turns integers and text into members of an enum and reports whether that worked. Two
 * CanParseToEnum overloads do the work, one for integers and one for text. The CannotParseToEnum
 * forms negate their answer, and the ParseToEnum forms return the member and make the answer
 * optional.
 */
using System.Globalization;

namespace Fivelane.Game;

// From numbers and names to members. What can't be read gives the member for 0.
public static partial class EnumUtils<EnumType>
{
    /// <summary>
    /// Only values that a member bears count, so a combination of flags without a name of its own
    /// is refused.
    /// </summary>
    public static bool CanParseToEnum(int value) => Enum.IsDefined(FromInt(value));

    public static bool CanParseToEnum(int value, out EnumType result)
    {
        bool known = CanParseToEnum(value);
        // On failure the result equals the member for 0, so only the returned flag tells the two
        // apart.
        result = known ? FromInt(value) : default;
        return known;
    }

    /// <summary>
    /// Reads a name, in whatever case. With <paramref name="allowNumber"/> the number of a member counts as a number;
    /// any other one is taken as it stands, even if nothing bears it.
    /// </summary>
    public static bool CanParseToEnum(string? text, out EnumType result, bool allowNumber, out bool wasNumber)
    {
        (result, wasNumber) = (default, false);
        // Missing text fails without a log entry, while an unknown name is logged below.
        if (string.IsNullOrEmpty(text)) return false;
        // Has to come before the name lookup, which accepts digits as well but would leave
        // wasNumber false. An undefined number falls through to that lookup.
        if (allowNumber && int.TryParse(text, CultureInfo.InvariantCulture, out int number) && CanParseToEnum(number, out result))
            return wasNumber = true;
        // Enum.TryParse does not check that a number is defined. With members 0 to 2, "7" succeeds
        // here as the value 7 with wasNumber false, and so does "1" when allowNumber is false.
        if (Enum.TryParse(text, ignoreCase: true, out result)) return true;
        Log.Message($"Requested value '{text}' was not found.");
        return false;
    }

    public static bool CanParseToEnum(string? text, out EnumType result, bool allowNumber) => CanParseToEnum(text, out result, allowNumber, out _);
    public static bool CanParseToEnum(string? text, out EnumType result) => CanParseToEnum(text, out result, false, out _);
    public static bool CanParseToEnum(string? text, bool allowNumber, out bool wasNumber) => CanParseToEnum(text, out _, allowNumber, out wasNumber);
    public static bool CanParseToEnum(string? text, bool allowNumber) => CanParseToEnum(text, out _, allowNumber, out _);
    public static bool CanParseToEnum(string? text) => CanParseToEnum(text, out _, false, out _);

    /// <summary>
    /// The negated forms fill their out parameters just as the positive ones do, and text that
    /// can't be read is logged in the same way.
    /// </summary>
    public static bool CannotParseToEnum(int value) => !CanParseToEnum(value);
    public static bool CannotParseToEnum(int value, out EnumType result) => !CanParseToEnum(value, out result);
    public static bool CannotParseToEnum(string? text, out EnumType result, bool allowNumber, out bool wasNumber) =>
        !CanParseToEnum(text, out result, allowNumber, out wasNumber);
    public static bool CannotParseToEnum(string? text, out EnumType result, bool allowNumber) =>
        !CanParseToEnum(text, out result, allowNumber, out _);
    public static bool CannotParseToEnum(string? text, out EnumType result) => !CanParseToEnum(text, out result, false, out _);
    public static bool CannotParseToEnum(string? text, bool allowNumber, out bool wasNumber) =>
        !CanParseToEnum(text, out _, allowNumber, out wasNumber);
    public static bool CannotParseToEnum(string? text, bool allowNumber) => !CanParseToEnum(text, out _, allowNumber, out _);
    public static bool CannotParseToEnum(string? text) => !CanParseToEnum(text, out _, false, out _);

    /// <summary>
    /// Without the ok flag, a value that no member bears looks the same as 0.
    /// </summary>
    public static EnumType ParseToEnum(int value) => ParseToEnum(value, out _);

    public static EnumType ParseToEnum(int value, out bool ok)
    {
        ok = CanParseToEnum(value, out var result);
        return result;
    }

    /// <summary>
    /// The remaining text overloads come here and drop what their caller did not ask for;
    /// allowNumber is false unless given.
    /// </summary>
    public static EnumType ParseToEnum(string? text, out bool ok, bool allowNumber, out bool wasNumber)
    {
        ok = CanParseToEnum(text, out var result, allowNumber, out wasNumber);
        return result;
    }

    public static EnumType ParseToEnum(string? text) => ParseToEnum(text, out _, false, out _);
    public static EnumType ParseToEnum(string? text, out bool ok) => ParseToEnum(text, out ok, false, out _);
    public static EnumType ParseToEnum(string? text, bool allowNumber) => ParseToEnum(text, out _, allowNumber, out _);
    public static EnumType ParseToEnum(string? text, out bool ok, bool allowNumber) => ParseToEnum(text, out ok, allowNumber, out _);
    public static EnumType ParseToEnum(string? text, bool allowNumber, out bool wasNumber) => ParseToEnum(text, out _, allowNumber, out wasNumber);
}
