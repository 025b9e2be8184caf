/*
 * Checks that Localizer finds words by their English wording, falls back to the term itself, and
 * goes through the languages in a circle.
 */
namespace Fivelane.Tests;

public class LocalizerTests
{
    /// <summary>
    /// A term without a translation comes back in capitals, as seldom does in Korean; an empty one
    /// gives null.
    /// </summary>
    [Theory]
    [InlineData(LanguageType.English, "Pausa", "PAUSA")] // English is not looked up
    [InlineData(LanguageType.Spanish, "paused", "PAUSA")]
    [InlineData(LanguageType.Spanish, "Upgrade", "ACTUALIZAR")]
    [InlineData(LanguageType.Korean, ".", ".")]
    [InlineData(LanguageType.Korean, "seldom", "SELDOM")]
    [InlineData(LanguageType.Korean, "", null)]
    public void Terms_are_known_by_their_English_wording(LanguageType language, string term, string? expected) =>
        Device.Once(((int)language, term, expected), static (game, v) =>
    {
        // Only the empty term logs a message, so only then may one be expected.
        if (v.term == "") game.Expect("Parsed NULL string");
        Localizer.SetLanguageTo(v.Item1);
        Assert.Equal(v.expected, Localizer.GetTermCapitalized(v.term));
    });

    [Fact]
    public void Languages_go_round() => Device.Once(static _ =>
    {
        // Starting from the last language makes the next step wrap round to English.
        Localizer.SetLanguageTo(Languages.All[^1]);
        Localizer.NextLanguage();
        // A language number that does not exist gets the code en.
        Assert.Equal(
            ("English", "zh_tw", "en", "21"),
            (Localizer.GetCurrentLanguage(), Localizer.GetJaneByLanguage(LanguageType.ChineseTraditional),
                Localizer.GetJaneByLanguage((LanguageType)99), Localizer.GetNumber(21)));
    });
}
