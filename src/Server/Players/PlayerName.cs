using System.Globalization;
using System.Text;

namespace Fivelane.Server;

/// <summary>Names and flags as they may stand in everybody's rankings.</summary>
static class PlayerName
{
    const int Longest = 20;

    /// <summary>One line without signs that can't be seen, cut to its length between whole letters.</summary>
    public static string Clean(string name)
    {
        var letters = StringInfo.GetTextElementEnumerator(name.Length > 200 ? name[..200] : name);
        var clean = new StringBuilder();
        for (int count = 0; count < Longest && letters.MoveNext();)
        {
            string letter = letters.GetTextElement();
            if (letter.EnumerateRunes().Any(IsHidden)) continue;
            clean.Append(letter);
            count++;
        }
        return clean.ToString().Trim();
    }

    /// <summary>The code that names a flag's picture; null for anything else, as games make a file name of it.</summary>
    public static string? CleanFlag(string flag) => flag == "Default" || flag.Length == 2 && flag.All(char.IsAsciiLetterUpper) ? flag : null;

    static bool IsHidden(Rune rune) => Rune.GetUnicodeCategory(rune) is UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator
        or UnicodeCategory.ParagraphSeparator or UnicodeCategory.PrivateUse or UnicodeCategory.Surrogate or UnicodeCategory.OtherNotAssigned;
}
