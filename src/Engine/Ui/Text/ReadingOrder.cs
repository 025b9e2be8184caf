using System.Text;

namespace Fivelane.Engine;

/// <summary>A part of a text whose letters stand in one direction.</summary>
readonly record struct TextRun(int First, int End, bool GoesRight);

/// <summary>
/// Finds out which parts of a text that runs to the left go right all the same: numbers and words of other scripts, with the signs that
/// belong to them. These are the rules of the Unicode standard (annex 9) as far as texts without control characters need them.
/// </summary>
static class ReadingOrder
{
    enum Kind { Neutral, Left, Right, Number }

    const string WithinNumbers = ".,:/", BetweenNumbers = "+-", BesideNumbers = "%°€$#", Pairs = "()[]{}<>«»";

    /// <summary>Nothing but a number can follow it, unlike a hyphen.</summary>
    const char Minus = '−';

    public static bool RunsLeft(int letter) => letter is >= 0x590 and < 0x900 or >= 0xFB1D and < 0xFE00 or >= 0xFE70 and < 0xFF00;

    /// <summary>What opens to the right in one direction opens to the left in the other.</summary>
    public static int Mirror(int letter) => Pairs.IndexOf((char)Math.Min(letter, char.MaxValue)) is >= 0 and var at ? Pairs[at ^ 1] : letter;

    /// <summary>The text from its beginning; whoever draws a line puts the first run to the right.</summary>
    public static IEnumerable<TextRun> Of(int[] text)
    {
        var kinds = Array.ConvertAll(text, KindOf);
        SettleNumbers(text, kinds);
        SettleNeutrals(text, kinds);
        for (int first = 0, end; first < text.Length; first = end)
        {
            bool right = GoesRight(kinds[first]), joins = RunsLeft(text[first]);
            // Joined letters make a run, and so does all that goes right; any other sign stands for itself.
            for (end = first + 1; end < text.Length && (right ? GoesRight(kinds[end]) : joins && RunsLeft(text[end])); end++) { }
            yield return new TextRun(first, end, right);
        }
    }

    static bool GoesRight(Kind kind) => kind is Kind.Right or Kind.Number;

    static Kind KindOf(int letter) =>
        RunsLeft(letter) ? Kind.Left : Rune.IsDigit(new Rune(letter)) ? Kind.Number : Rune.IsLetter(new Rune(letter)) ? Kind.Right : Kind.Neutral;

    /// <summary>Signs within a number belong to it; those beside it only where no letter that runs to the left came before.</summary>
    static void SettleNumbers(int[] text, Kind[] kinds)
    {
        var before = Kind.Neutral;
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] == '\n') before = Kind.Neutral;
            if (kinds[i] is Kind.Left or Kind.Right) before = kinds[i];
            if (kinds[i] == Kind.Number && before == Kind.Right) kinds[i] = Kind.Right; // a name's number
            if (kinds[i] != Kind.Neutral) continue;
            bool follows = i > 0 && GoesRight(kinds[i - 1]) && Rune.IsDigit(new Rune(text[i - 1])), leads = i + 1 < text.Length
                && kinds[i + 1] == Kind.Number, isPlain = before != Kind.Left;
            if (follows && leads && (Is(WithinNumbers) || isPlain && Is(BetweenNumbers)) || isPlain && (follows || leads) && Is(BesideNumbers)
                || leads && text[i] == Minus)
                kinds[i] = Kind.Number;

            bool Is(string signs) => signs.Contains((char)Math.Min(text[i], char.MaxValue));
        }
    }

    /// <summary>What stands between two words that go right goes with them, and so does the slash that begins a path.</summary>
    static void SettleNeutrals(int[] text, Kind[] kinds)
    {
        for (int first = 0, end; first < text.Length; first = end)
        {
            end = first + 1;
            if (kinds[first] != Kind.Neutral) continue;
            while (end < text.Length && kinds[end] == Kind.Neutral) end++;
            bool between = first > 0 && kinds[first - 1] == Kind.Right && end < text.Length && kinds[end] == Kind.Right
                && !text.AsSpan(first, end - first).Contains('\n');
            bool beginsPath = text[end - 1] == '/' && end < text.Length && kinds[end] == Kind.Right && (end < 2 || text[end - 2] is ' ' or '\n');
            if (between) Array.Fill(kinds, Kind.Right, first, end - first);
            else if (beginsPath) kinds[end - 1] = Kind.Right;
        }
    }
}
