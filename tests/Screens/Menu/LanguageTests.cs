namespace Fivelane.Tests;

public class LanguageTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;

    [Fact]
    public void The_first_start_takes_the_systems_language_and_later_ones_the_players()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            App.Language = SystemLanguage.Italian;
            game.OpenPath();
            Assert.Equal("Lingua", LanguageManager.GetText(1));
            EventCenter.Send(LocalMessageType.CC_REFRESH_LANGUAGE, LanguageType.French);
            Assert.Equal("Langue", LanguageManager.GetText(1));
        });
        device.Start(static game =>
        {
            App.Language = SystemLanguage.Korean;
            game.OpenPath();
            Assert.Equal("fr", LanguageManager.CurrentLanguageCode);
        });
    }

    [Fact]
    public void A_language_is_chosen_from_the_list_and_all_texts_follow() => Device.Once(static game =>
    {
        game.OpenPath();
        Views.Open(ViewNames.SelectLanguageViewModule);
        game.Step();
        var list = RunDriver.Part(ViewNames.SelectLanguageViewModule, "LanguagesObject");
        var german = list.GetComponentsBelow<Label>().First(l => l.Text == "Deutsch").Transform.Parent!.Object;
        game.Tap(german);
        Assert.Equal((LanguageType.German, "Sprache"),
            (LanguageDataModule.GetLanguage(), RunDriver.Part(ViewNames.SelectLanguageViewModule, "TitleLabel").GetComponent<Label>()!.Text));
        for (int i = 0; i < 4; i++)
        {
            Assert.False(Views.IsOpen(ViewNames.RedeemViewModule));
            game.Tap(german);
        }
        Assert.True(Views.IsOpen(ViewNames.RedeemViewModule));
    });

    [Fact]
    public void A_text_that_nobody_wrote_is_named_by_language_and_number() =>
        Assert.Contains("(English,99999)",
            Assert.Throws<KeyNotFoundException>(() => LanguageManager.GetInfoByID(LanguageType.English, 99999)).Message);
}
