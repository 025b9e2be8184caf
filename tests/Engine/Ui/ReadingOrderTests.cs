using System.Text;

namespace Fivelane.Tests;

/// <summary>Small letters stand for ones that run to the left.</summary>
public class ReadingOrderTests
{
    [Theory]
    [InlineData("left: 12 d e15 h", "h 15e d 12 :tfel")]
    [InlineData("night 3 opens in 10:05", "10:05 ni snepo 3 thgin")]
    [InlineData("rank in FIVELANE is 12. catch me!", "!em hctac .12 si FIVELANE ni knar")]
    [InlineData("at 30%.", ".%30 ta")]
    [InlineData("30% of it", "ti fo 30%")]
    [InlineData("go on (−1)", "(−1) no og")]
    [InlineData("WORLD 8 is here", "ereh si WORLD 8")]
    [InlineData("(lamp) is «HERO»", "«HERO» si (pmal)")]
    [InlineData("lies in /HOME/ME", "/HOME/ME ni seil")]
    public void Numbers_and_other_scripts_keep_their_direction(string text, string fromTheLeft)
    {
        int[] letters = [.. text.Select(static c => char.IsAsciiLetterLower(c) ? c - 'a' + 0x627 : c)];
        var line = new StringBuilder();
        foreach (var (first, end, right) in ReadingOrder.Of(letters).Reverse())
            for (int i = 0; i < end - first; i++)
                line.Append(right ? text[first + i] : (char)ReadingOrder.Mirror(text[end - 1 - i]));
        Assert.Equal(fromTheLeft, line.ToString());
    }
}
