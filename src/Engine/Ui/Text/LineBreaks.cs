using System.Text;

namespace Fivelane.Engine;

/// <summary>Where a line may end, in every script that the game is written in.</summary>
static class LineBreaks
{
    /// <summary>After a blank or hyphen, between the folders of a path, and between the signs of scripts that are written without blanks.</summary>
    public static bool IsAllowed(int before, int here)
    {
        if (before == ' ') return here != ' ';
        if (before == '-') return Rune.IsLetter(new Rune(here));
        if (before is '/' or '\\') return here is not (' ' or '/' or '\\') && !char.IsAsciiDigit((char)Math.Min(here, 0xFFFF)); // "1/53" stays whole
        return (IsIdeograph(before) || IsIdeograph(here)) && !ClosesPhrase(here) && !OpensPhrase(before);
    }

    static bool IsIdeograph(int c) => c is >= 0x2E80 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFF0 or >= 0x20000 and < 0x30000;

    static bool ClosesPhrase(int c) => "、。，．・：；？！）」』】〉》％ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.:;?!)%".Contains((char)Math.Min(c, 0xFFFF));

    static bool OpensPhrase(int c) => "（「『【〈《([".Contains((char)Math.Min(c, 0xFFFF));
}
