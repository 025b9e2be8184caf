namespace Fivelane.Tests;

public class LocalizerTests
{
    [Theory]
    [InlineData(Localizer.Language.English, "Pausa", "PAUSA")] // English is not looked up
    [InlineData(Localizer.Language.Spanish, "paused", "PAUSA")]
    [InlineData(Localizer.Language.Spanish, "Upgrade", "ACTUALIZAR")]
    [InlineData(Localizer.Language.Korean, ".", ".")]
    [InlineData(Localizer.Language.Korean, "seldom", "SELDOM")]
    [InlineData(Localizer.Language.Korean, "", null)]
    public void Terms_are_known_by_their_English_wording(Localizer.Language language, string term, string? expected) => Device.Once(((int)language, term, expected), static (_, v) =>
    {
        Localizer.SetLanguageTo(v.Item1);
        Assert.Equal(v.expected, Localizer.GetTermCapitalized(v.term));
    });

    [Fact]
    public void Languages_go_round() => Device.Once(static _ =>
    {
        Localizer.SetLanguageTo(Localizer.Language.Korean);
        Localizer.NextLanguage();
        Assert.Equal(("English", "zh_tw", "en", "21"), (Localizer.GetCurrentLanguage(), Localizer.GetJaneByLanguage(Localizer.Language.ChineseTraditional),
            Localizer.GetJaneByLanguage((Localizer.Language)12), Localizer.GetNumber(21)));
    });
}
