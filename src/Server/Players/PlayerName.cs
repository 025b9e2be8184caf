using System.Globalization;
using System.Text;

namespace Fivelane.Server;

/// <summary>Names and flags as they may stand in everybody's rankings.</summary>
static class PlayerName
{
    const int Longest = 20;

    /// <summary>Letters of Persian, Hindi and many pictures are written with them.</summary>
    const int NonJoiner = 0x200c, Joiner = 0x200d;

    /// <summary>They count as letters or signs, but show nothing, or only that something got lost.</summary>
    static readonly int[] blanks = [0x115f, 0x1160, 0x2800, 0x3164, 0xffa0, 0xfffd];

    /// <summary>
    /// One line without signs that can't be seen, cut to its length between whole letters. Empty when there is nothing to see, or another player's id:
    /// whoever runs the server would take one for the other.
    /// </summary>
    public static string Clean(string name)
    {
        var visible = new StringBuilder();
        foreach (var rune in (name.Length > 200 ? name[..200] : name).EnumerateRunes())
            if (!IsHidden(rune)) visible.Append(rune);
        string clean = visible.ToString().Trim();
        if (new StringInfo(clean) is { LengthInTextElements: > Longest } letters) clean = letters.SubstringByTextElements(0, Longest).Trim();
        return Accounts.IsUserId(clean) || clean.EnumerateRunes().All(static r => Rune.IsWhiteSpace(r) || IsJoiner(r)) ? "" : clean;
    }

    /// <summary>The code that names a flag's picture; null for anything else, as games make a file name of it.</summary>
    public static string? CleanFlag(string flag) => flag == "Default" || flag.Length == 2 && flag.All(char.IsAsciiLetterUpper) ? flag : null;

    static bool IsJoiner(Rune rune) => rune.Value is NonJoiner or Joiner;

    static bool IsHidden(Rune rune) =>
        !IsJoiner(rune) && (blanks.Contains(rune.Value) || Rune.GetUnicodeCategory(rune) is
            UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator
            or UnicodeCategory.PrivateUse or UnicodeCategory.Surrogate or UnicodeCategory.OtherNotAssigned);
}
